/*
 * Draws one pressable row of a menu, a title with an arrow after it, and keeps no state: where the
 * row leads is up to the `onPress` it is given.
 */
import { Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { font, Weights } from '#/foundation/fonts';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { Icon } from '../pictures/Icon';

type Props = {
  title: string;
  onPress: () => void;
  /** Drawn faint; a press still reaches `onPress`. */
  disabled?: boolean;
  /**
   * Goes on the row and on its title alike.
   */
  testID?: string;
  /**
   * Laid over the row's own style, so a `height` here replaces the 50. The faint and pressed looks
   * come after it and win.
   */
  cellMarginStyle?: StyleProp<ViewStyle>;
  /**
   * For the title, not for the row.
   */
  style?: StyleProp<TextStyle>;
};

/** A row of a menu that leads to another screen. */
export const MenuLink = ({ title, onPress, disabled = false, testID, cellMarginStyle, style }: Props) => (
  <Pressable
    style={({ pressed }) => [styles.row, cellMarginStyle, disabled && styles.faint, pressed && styles.pressed]}
    accessibilityRole="button"
    onPress={onPress}
    testID={getTestID(testID)}
  >
    <Text style={[styles.title, style]} numberOfLines={1} testID={getTestID(testID)}>
      {title}
    </Text>
    <Icon name="next" size={20} color={colors.boulder} />
  </Pressable>
);

/**
 * The title's `flex: 1` pushes the arrow to the far edge, and has a long title cut off instead of
 * crowding it out.
 */
const styles = StyleSheet.create({
  row: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  faint: { opacity: 0.3 },
  pressed: { backgroundColor: colors.lightGrey },
  title: { ...textStyles.body, ...font(Weights.Medium), flex: 1 },
});
