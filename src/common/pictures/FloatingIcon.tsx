/*
 * Pins a picture, tinted on request, to the right edge of its parent, above the normal layout.
 */
import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { Picture, type PictureSource } from './Picture';

type Props = { source: PictureSource; tint?: string; style?: StyleProp<ImageStyle>; testID?: string };

/** A small picture at the right end of a field. */
export const FloatingIcon = ({ source, tint, style, testID }: Props) => (
  <View style={[styles.place, style]}>
    <Picture source={source} tint={tint} testID={testID} />
  </View>
);

/**
 * Being absolute, it takes no room from its neighbours; the caller's style comes later and
 * overrides these values.
 */
const styles = StyleSheet.create({ place: { position: 'absolute', right: 0, top: 14, padding: 5 } });
