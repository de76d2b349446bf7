import { useEffect, useRef, useState } from 'react';
import {
  Animated,
  type ImageResizeMode,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
} from 'react-native';
import { validImageUri } from '#/foundation/commonUtils';
import { hasNativeDriver } from '#/platform/animation';
import { CachedImage, hasToTravel } from '#/platform/image';
import imageUnavailable from '../../images/imageUnavailable.png';

type Props = {
  source: { uri?: string | null };
  /** The address is known to be good. */
  isValidImageUrl?: boolean;
  placeholderSource?: ImageSourcePropType;
  customStyle?: StyleProp<ImageStyle>;
  resizeMode?: ImageResizeMode;
  imageStyle?: StyleProp<ImageStyle>;
  fadeDuration?: number;
};

/** A remote picture that takes the place of another one once it has come. */
export function ImageWithPlaceholder(props: Props) {
  const { source, isValidImageUrl = false, placeholderSource, customStyle } = props;
  const { resizeMode = 'cover', imageStyle, fadeDuration = 300 } = props;
  const { uri } = source;
  // Next to a width and a height a phone obeys the ratio, and a browser doesn't.
  const isSquare = StyleSheet.flatten(imageStyle)?.height === undefined;
  // A picture that has to travel is faded in; one from the cache is simply there, and is never hidden again.
  const [isAwaited] = useState(() => Boolean(uri) && hasToTravel(uri ?? ''));
  const [image] = useState(() => new Animated.Value(isAwaited ? 0 : 1));
  const [placeholder] = useState(() => new Animated.Value(0));
  const willFade = useRef(isAwaited);
  const [showPlaceholder, setShowPlaceholder] = useState(true);

  useEffect(() => {
    const fade = fadeTo(placeholder, 1, fadeDuration);
    fade.start();
    return fade.stop;
  }, [fadeDuration, placeholder]);

  function hideUntilLoaded() {
    if (willFade.current) return;
    willFade.current = true;
    image.setValue(0);
  }

  function showImage({ width, height }: { width: number; height: number }) {
    if (!width || !height) return;
    if (!willFade.current) return setShowPlaceholder(false);
    const fades = [fadeTo(image, 1, fadeDuration), fadeTo(placeholder, 0, fadeDuration)];
    Animated.parallel(fades).start(() => setShowPlaceholder(false));
  }

  return (
    <View style={styles.box}>
      {showPlaceholder && placeholderSource && (
        <Animated.Image
          source={placeholderSource}
          style={[customStyle, { opacity: placeholder }]}
          resizeMode="contain"
        />
      )}
      {!!uri && (isValidImageUrl || validImageUri(uri)) && (
        <Animated.View style={[StyleSheet.absoluteFill, { opacity: image }]}>
          <CachedImage
            uri={uri}
            resizeMode={resizeMode}
            style={[styles.image, isSquare && styles.square, imageStyle]}
            onProgress={hideUntilLoaded}
            onLoad={showImage}
          />
        </Animated.View>
      )}
    </View>
  );
}

/** What stands in for a picture, whatever its address. */
export const getPlaceholderImage = (_url?: string | null, fallback: ImageSourcePropType = imageUnavailable) => fallback;

const fadeTo = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, { toValue, duration, useNativeDriver: hasNativeDriver });

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  image: { width: '100%' },
  square: { aspectRatio: 1 },
});
