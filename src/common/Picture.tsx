import { Animated, type ImageSourcePropType, type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { getTestID } from '../foundation/commonUtils';
import type { ButtonColor } from './buttonHoc';
import { Icon, type IconName } from './Icon';

/** One of the app's line icons by its name, or a picture. */
export type PictureSource = IconName | ImageSourcePropType;

type Props = {
  source: PictureSource;
  style?: StyleProp<ImageStyle>;
  tint?: ButtonColor;
  size?: number;
  testID?: string;
};

const AnimatedIcon = Animated.createAnimatedComponent(Icon);

/** An icon or picture in a control, tinted with the control's colour. */
export function Picture({ source, style, tint, size = 22, testID }: Props) {
  if (typeof source === 'string') {
    const { width } = StyleSheet.flatten(style) ?? {};
    return <AnimatedIcon name={source} size={typeof width === 'number' ? width : size} color={tint} />;
  }
  return (
    <Animated.Image
      fadeDuration={0}
      source={source}
      resizeMode="contain"
      style={[{ width: size, height: size }, style, tint ? { tintColor: tint } : null]}
      testID={getTestID(testID)}
    />
  );
}
