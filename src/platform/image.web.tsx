import { Image } from 'react-native';
import type { CachedImageProps } from './image';

/** A browser keeps pictures by itself. */
export const CachedImage = ({ uri, resizeMode, style, onLoad }: CachedImageProps) => (
  <Image
    source={{ uri }}
    resizeMode={resizeMode}
    style={style}
    onLoad={() => Image.getSize(uri, (width, height) => onLoad({ width, height }))}
  />
);
