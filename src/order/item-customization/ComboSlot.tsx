/*
 * Draws one row of a combo's card as a single button. An empty place shows just its name; a filled
 * one shows the picture, name, calories and condiments of its item. The row holds no state: the
 * choice comes from the parent, and a press hands the slot back to it.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { FoodPicture } from '#/common/pictures/FoodPicture';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { ImageSize, INVALID_CALORIES_COUNT } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { gap, innerRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { ComboCategory, ComboChoice, PricedCondiment } from '#/state/actions/items/comboRecord';

type Props = {
  slot: ComboCategory;
  /**
   * Missing while the place is empty; the wording, the test id and the contents of the row all
   * depend on it.
   */
  choice?: ComboChoice;
  isFirst: boolean;
  onPress: (slot: ComboCategory) => void;
};

/** "Regular" says something only beside its mayonnaise. */
const nameOf = ({ condimentChoiceTypeDisplayName, displayName }: PricedCondiment) =>
  condimentChoiceTypeDisplayName || displayName || [];

function Condiments({ selectedCondiments }: Pick<ComboChoice, 'selectedCondiments'>) {
  // `nameOf` gives an empty array for a condiment without any name, and `flatMap` drops it, so the
  // joined list gets no stray comma.
  const names = selectedCondiments.flatMap(nameOf);
  return names.length > 0 ? <Text style={textStyles.small}>{names.join(', ')}</Text> : null;
}

type ChosenProps = { place: string; choice: ComboChoice };

/**
 * Returns a fragment, so the picture and the text lie directly in the row, beside the deed and the
 * arrow. The calories are left out when the count is unknown, but the place still shows its item.
 */
const Chosen = ({ place, choice: { menuItem, totalCaloriesCount, selectedCondiments } }: ChosenProps) => (
  <>
    <View style={styles.picture}>
      <FoodPicture url={menuItem.imageUrl} size={ImageSize.CONDIMENT_LIST} style={PICTURE} resizeMode="contain" />
    </View>
    <View style={styles.text}>
      <Text style={textStyles.caption}>{place}</Text>
      <Text style={textStyles.heading}>{menuItem.displayName}</Text>
      {totalCaloriesCount > INVALID_CALORIES_COUNT && <Text style={textStyles.small}>{totalCaloriesCount} cal</Text>}
      <Condiments selectedCondiments={selectedCondiments} />
    </View>
  </>
);

/** One place of a combo: what fills it, or that it is still empty. */
export function ComboSlot({ slot, choice, isFirst, onPress }: Props) {
  const deed = choice ? 'EDIT' : 'Select';
  // An empty slot has its category id in the test id, or the word `id` where that is empty. Filled
  // slots all share one.
  const testID = choice ? 'edit_combo_item_bttn' : `select_combo_item_bttn_${slot.categoryId || 'id'}`;
  // The line between rows belongs to the lower one, so the first row has none and the card doesn't
  // begin with a border.
  return (
    <Pressable
      style={({ pressed }) => [styles.row, !isFirst && styles.separated, pressed && styles.pressed]}
      accessibilityRole="button"
      onPress={() => onPress(slot)}
      testID={getTestID(testID)}
    >
      {choice ? (
        <Chosen place={slot.displayName} choice={choice} />
      ) : (
        <Text style={styles.name}>{slot.displayName}</Text>
      )}
      <Text style={styles.deed}>{deed}</Text>
      <Icon name="next" size={18} color={colors.red} />
    </Pressable>
  );
}

/**
 * Has to stand above `styles`, which spreads it while the module loads. `Chosen` may stand before
 * it, as it reads it only when rendering. The frame and the picture share these measures, so they
 * can't drift apart.
 */
const PICTURE = { width: 96, height: 60 };

/**
 * `text` and `name` both take the free width, so the deed and the arrow sit at the right edge
 * whether the place is filled or not.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 72, paddingVertical: 12, paddingHorizontal: 16 },
  separated: { borderTopWidth: 1, borderTopColor: colors.separator },
  pressed: { backgroundColor: colors.lightGrey },
  picture: { ...PICTURE, marginRight: gap, borderRadius: innerRadius, overflow: 'hidden' },
  text: { flex: 1, gap: 2, marginRight: gap },
  name: { ...textStyles.heading, flex: 1, marginRight: gap },
  deed: { ...textStyles.small, ...font(Weights.SemiBold), marginRight: 2, color: colors.red },
});
