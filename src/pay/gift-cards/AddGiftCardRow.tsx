/*
 * Draws a pressable row with a picture, a text and an arrow, and leaves all decisions to its
 * parent. isOff does two things at once: it blocks the press and fades the row to half its
 * opacity.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

type Props = { picture: ReactNode; text: string; isOff: boolean; onPress: () => void; testID: string };

/** One of the two ways to a gift card. */
export const AddGiftCardRow = ({ picture, text, isOff, onPress, testID }: Props) => (
  <Pressable
    style={({ pressed }) => [styles.row, pressed && styles.pressed, isOff && styles.off]}
    accessibilityRole="button"
    disabled={isOff}
    onPress={onPress}
    testID={getTestID(testID)}
  >
    <View style={styles.picture}>{picture}</View>
    <Text style={styles.text}>{text}</Text>
    <Icon name="next" size={22} color={colors.boulder} />
  </Pressable>
);

/**
 * The text takes the width that is left, which pushes the arrow to the right edge. The fixed width
 * of the picture makes the texts of several rows start at the same place, however wide their
 * pictures are.
 */
const styles = StyleSheet.create({
  // The line of the last row lies outside the card.
  row: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    marginBottom: -1,
    padding: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  pressed: { backgroundColor: colors.lightGrey },
  off: { opacity: 0.5 },
  picture: { width: 46, alignItems: 'center' },
  text: { ...textStyles.heading, flex: 1 },
});
