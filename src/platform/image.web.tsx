import { useEffect, useRef } from 'react';
import { Image } from 'react-native';
import type { CachedImageProps } from './image';

/** What a browser has kept is there sooner. */
const KEPT_MS = 60;

/** A browser keeps pictures by itself, and doesn't tell whether one has to travel. */
export function CachedImage({ uri, resizeMode, style, onProgress, onLoad, onError }: CachedImageProps) {
  const travel = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(travel.current), []);

  return (
    <Image
      source={{ uri }}
      resizeMode={resizeMode}
      style={style}
      onLoadStart={() => {
        if (onProgress) travel.current = setTimeout(onProgress, KEPT_MS);
      }}
      onLoad={() => {
        clearTimeout(travel.current);
        if (onLoad) Image.getSize(uri, (width, height) => onLoad({ width, height }));
      }}
      onError={onError}
    />
  );
}
