/*
 * Lays out a pressable row: a picture in a narrow column, a title with an optional line below it,
 * and an arrow at the end. The caller's handler is wrapped by `useRowPress` before the row gets
 * it.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { useRowPress } from '../hooks/debounce';
import { Icon } from '../pictures/Icon';

type Props = {
  /** A `GiftCardPicture` or an icon. */
  picture: ReactNode;
  title: string;
  subtitle?: string;
  /**
   * Fades the row to half its strength and keeps the `Pressable` from reporting presses.
   */
  disabled?: boolean;
  onPress: () => void;
  testID?: string;
};

/** The way to one more card, in a `ListCard`. */
export function GiftCardTile({ picture, title, subtitle, disabled = false, onPress, testID }: Props) {
  // A hook, so it has to run on every render and in the same order; keep it above any early
  // return.
  const press = useRowPress(onPress);
  return (
    <Pressable
      style={({ pressed }) => [styles.tile, pressed && styles.pressed, disabled && styles.faint]}
      accessibilityRole="button"
      disabled={disabled}
      onPress={press}
      testID={getTestID(testID)}
    >
      <View style={styles.picture}>{picture}</View>
      <View style={styles.texts}>
        <Text style={textStyles.heading}>{title}</Text>
        {subtitle && <Text style={textStyles.small}>{subtitle}</Text>}
      </View>
      <Icon name="next" size={22} color={colors.boulder} />
    </Pressable>
  );
}

/**
 * The picture column is 46 wide, the same as a `GiftCardPicture`, so titles line up whether a row
 * shows a card or a smaller icon.
 */
const styles = StyleSheet.create({
  tile: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    padding: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  pressed: { backgroundColor: colors.lightGrey },
  faint: { opacity: 0.5 },
  picture: { width: 46, alignItems: 'center' },
  texts: { flex: 1 },
});
