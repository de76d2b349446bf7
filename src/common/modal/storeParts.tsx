import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { colors } from '../../foundation/colors';
import { font, Weights } from '../../foundation/fonts';
import { Text } from '../../foundation/Text';
import { Icon } from '../Icon';
import { storeLabel } from '../storeLabel';

export const StoreNumber = ({ storeNumber }: { storeNumber?: string | null }) =>
  storeNumber ? <Text style={styles.number}>{storeLabel(storeNumber)}</Text> : null;

type AddressProps = { lines: readonly (string | null | undefined)[]; style?: StyleProp<TextStyle> };

/** Servers write streets and towns in capitals or small letters. */
export const StoreAddress = ({ lines, style }: AddressProps) => (
  <Text style={[styles.address, style]}>{lines.filter(Boolean).join('\n')}</Text>
);

/** How to find the store, in the words of its staff. */
export const StoreHint = ({ text }: { text?: string | null }) =>
  text ? (
    <View style={styles.hint}>
      <View>
        <Icon name="directions" size={18} color={colors.red} />
      </View>
      <Text style={styles.hintText} numberOfLines={2}>
        {text}
      </Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  number: { ...font(Weights.SemiBold), marginTop: 12, fontSize: 17, lineHeight: 23, color: colors.heavyMetal },
  address: {
    ...font(),
    marginTop: 4,
    fontSize: 15,
    lineHeight: 21,
    color: colors.charcoal,
    textAlign: 'center',
    textTransform: 'capitalize',
  },
  hint: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 12 },
  hintText: { ...font(), flexShrink: 1, fontSize: 14, lineHeight: 19, color: colors.gray },
});
