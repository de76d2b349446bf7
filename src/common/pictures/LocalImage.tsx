import { Animated, Image, type ImageProps } from 'react-native';
import { getTestID } from '#/foundation/commonUtils';

type Props = ImageProps & {
  /** Takes animated tints and opacities. */
  isAnimated?: boolean;
};

/** A picture, one that ships with the app or a remote one. */
export function LocalImage({ isAnimated = false, testID, ...props }: Props) {
  const Drawing = isAnimated ? Animated.Image : Image;
  return <Drawing {...props} fadeDuration={0} testID={getTestID(testID)} />;
}
