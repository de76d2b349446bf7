import { Image } from 'expo-image';
import type { ImageResizeMode, ImageStyle, StyleProp } from 'react-native';
import { noteLifeSign } from './lifeSigns';

type Size = { width: number; height: number };

export type CachedImageProps = {
  uri: string;
  resizeMode: ImageResizeMode;
  style?: StyleProp<ImageStyle>;
  onProgress?: () => void;
  onLoad?: (size: Size) => void;
  onError?: () => void;
};

const fits = {
  cover: 'cover',
  contain: 'contain',
  stretch: 'fill',
  repeat: 'none',
  center: 'none',
  none: 'none',
} as const;

/** Whether that is known before it is asked for. Otherwise `onProgress` tells. */
export const hasToTravel = (_uri: string) => false;

/** A remote picture that is fetched once and kept. */
export const CachedImage = ({ uri, resizeMode, style, onProgress, onLoad, onError }: CachedImageProps) => (
  <Image
    source={uri}
    // A list draws a row anew each time that it comes back: from the disk alone its picture would come late each time.
    cachePolicy="memory-disk"
    contentFit={fits[resizeMode]}
    style={style}
    onProgress={() => {
      noteLifeSign();
      onProgress?.();
    }}
    onLoad={({ source }) => onLoad?.(source)}
    onError={onError}
  />
);
