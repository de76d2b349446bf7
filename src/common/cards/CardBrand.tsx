import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { innerRadius } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { Icon } from '../pictures/Icon';

type Look = {
  name: string;
  /** Written on the card's ground, or two circles that overlap. */
  sign?: string;
  circles?: readonly [string, string];
  ground?: string;
  ink?: string;
};

/** By the letters of the name: each service writes the brands its own way. */
const looks: Readonly<Record<string, Look>> = {
  VISA: { name: 'Visa', sign: 'VISA', ink: '#1A2A78' },
  MASTERCARD: { name: 'MasterCard', circles: ['#E0272B', '#F2A03D'] },
  AMERICANEXPRESS: { name: 'American Express', sign: 'AMEX', ground: '#2B6CB8', ink: colors.white },
  AMEX: { name: 'American Express', sign: 'AMEX', ground: '#2B6CB8', ink: colors.white },
  DISCOVER: { name: 'Discover', sign: 'DISC', ink: '#C9571A' },
  DINERSCLUB: { name: 'Diners Club', sign: 'DINERS', ink: '#16588E' },
  JCB: { name: 'JCB', sign: 'JCB', ink: '#1C7A3E' },
};

export const getCardImage = (type?: string | null): Look | undefined =>
  looks[(type ?? '').replace(/[^a-z]/gi, '').toUpperCase()];

/** A small card of the brand. One without a brand, or of another, is a plain card. */
export function CardBrand({ type }: { type?: string | null }) {
  const look = getCardImage(type);
  if (!look) {
    return (
      <View style={styles.card}>
        <Icon name="creditCard" size={20} color={colors.boulder} />
      </View>
    );
  }
  const { name, sign, circles, ground, ink } = look;
  return (
    <View style={[styles.card, { backgroundColor: ground }]} accessibilityRole="image" accessibilityLabel={name}>
      {sign && <Text style={[styles.sign, { color: ink }]}>{sign}</Text>}
      {circles?.map((backgroundColor, index) => (
        <View key={backgroundColor} style={[styles.circle, { backgroundColor }, index > 0 && styles.second]} />
      ))}
    </View>
  );
}

const CIRCLE = 16;

const styles = StyleSheet.create({
  card: {
    width: 46,
    height: 30,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: innerRadius,
    borderWidth: 1,
    borderColor: colors.separator,
    backgroundColor: colors.white,
  },
  // As large as the little card bears.
  sign: { ...font(Weights.Bold), fontSize: 11, lineHeight: 14, letterSpacing: 0.3 },
  circle: { width: CIRCLE, height: CIRCLE, borderRadius: CIRCLE },
  second: { marginLeft: -6, opacity: 0.85 },
});
