/*
 * Writes the name as text, not as an image, with every measure taken from the height: 32 gives a
 * line height of 36.8 and letters drawn together by about 1.45.
 */
import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { Text } from '#/foundation/Text';

type Props = { height?: number; color?: string };

/** The chain's name as it stands above its doors. */
export const Logo = ({ height = 32, color = colors.red }: Props) => (
  <Text
    style={[styles.name, { fontSize: height, lineHeight: height * 1.15, letterSpacing: -height / 22, color }]}
    accessibilityRole="image"
    accessibilityLabel="Ruvo"
  >
    Ruvo
  </Text>
);

const styles = StyleSheet.create({ name: { ...font(Weights.Bold), textAlign: 'center' } });
