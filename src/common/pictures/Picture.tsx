import { Animated, type ImageSourcePropType, type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { getTestID } from '#/foundation/commonUtils';
import { type ButtonColor, inStyle } from '../buttons/buttonHoc';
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

type IconProps = { name: IconName; size: number; tint?: ButtonColor };

/** The phone moves no colour of a line: the pressed icon fades in over the one at rest. */
function TintedIcon({ name, size, tint }: IconProps) {
  if (!tint || typeof tint === 'string') return <Icon name={name} size={size} color={tint} />;
  return (
    <View>
      <Icon name={name} size={size} color={tint.atRest} />
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: tint.progress }]}>
        <Icon name={name} size={size} color={tint.pressed} />
      </Animated.View>
    </View>
  );
}

/** An icon or picture in a control, tinted with the control's colour. */
export function Picture({ source, style, tint, size = 22, testID }: Props) {
  if (typeof source === 'string') {
    const { width } = StyleSheet.flatten(style) ?? {};
    return <TintedIcon name={source} size={typeof width === 'number' ? width : size} tint={tint} />;
  }
  return (
    <Animated.Image
      fadeDuration={0}
      source={source}
      resizeMode="contain"
      style={[{ width: size, height: size }, style, tint ? { tintColor: inStyle(tint) } : null]}
      testID={getTestID(testID)}
    />
  );
}
