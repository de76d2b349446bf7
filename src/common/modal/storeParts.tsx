import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { innerRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { Store } from '#/state/actions/stores/stores';
import { Icon } from '../pictures/Icon';
import { storeLabel } from '../stores/storeLabel';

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

type NoteProps = { text: string; style?: StyleProp<ViewStyle> };

/** What is worth knowing of the store's times. */
export const StoreNote = ({ text, style }: NoteProps) => (
  <View style={[styles.note, style]}>
    <Icon name="clock" size={15} color={colors.charcoal} />
    <Text style={styles.noteText}>{text}</Text>
  </View>
);

type Opening = Pick<Store, 'isStoreOpen' | 'storeClosedMessage'>;

/** Says that a store is closed, in the chain's own words where it has sent some. */
export const ClosedNote = ({ store, style }: { store: Opening; style?: StyleProp<ViewStyle> }) =>
  store.isStoreOpen === false ? (
    <StoreNote text={store.storeClosedMessage || 'This store is closed now.'} style={style} />
  ) : null;

const styles = StyleSheet.create({
  number: { ...textStyles.heading, marginTop: 12 },
  address: { ...textStyles.body, marginTop: 4, textAlign: 'center', textTransform: 'capitalize' },
  hint: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 12 },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'stretch',
    gap: 6,
    marginTop: 16,
    paddingVertical: 8,
    paddingHorizontal: 10,
    borderRadius: innerRadius,
    backgroundColor: colors.concrete,
  },
  noteText: { ...textStyles.small, flexShrink: 1, color: colors.charcoal },
  hintText: { ...textStyles.small, flexShrink: 1 },
});
