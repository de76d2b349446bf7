import { Image } from 'react-native';
import type { CachedImageProps } from './image';
import { noteLifeSign } from './lifeSigns';

/** A browser keeps pictures by itself, and paints at once those that it has at hand. */
export function hasToTravel(uri: string) {
  const picture = new window.Image();
  picture.src = uri;
  if (picture.complete) return false;
  // A picture that arrives shows that the network is alive, even if its page is gone by then.
  picture.onload = noteLifeSign;
  return true;
}

export const CachedImage = ({ uri, resizeMode, style, onLoad, onError }: CachedImageProps) => (
  <Image
    source={{ uri }}
    resizeMode={resizeMode}
    style={style}
    onLoad={() => {
      noteLifeSign();
      if (onLoad) Image.getSize(uri, (width, height) => onLoad({ width, height }));
    }}
    onError={onError}
  />
);
