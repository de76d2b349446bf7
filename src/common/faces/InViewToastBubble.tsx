/*
 * Shows a hint that is a single image, centred in its box. The image is fitted whole into the size
 * that imageStyle gives it, so nothing is cut off.
 */
import { type ImageSourcePropType, type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { LocalImage } from '../pictures/LocalImage';

type Props = { imageSource: ImageSourcePropType; imageStyle?: StyleProp<ImageStyle> };

/** A hint above the button that it speaks of. */
export const InViewToastBubble = ({ imageSource, imageStyle }: Props) => (
  <View style={styles.box}>
    <LocalImage source={imageSource} style={imageStyle} resizeMode="contain" />
  </View>
);

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
