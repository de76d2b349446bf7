/*
 * Draws a round button that turns into a green check for a while when its item gets into the bag.
 * The check follows the `itemAddedToBag` event and not the press, so a press alone doesn't bring
 * it, and the same item added from elsewhere does. `useAdded` listens and runs the timer, and the
 * button draws what it says.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { type AddedItem, itemAddedToBag } from '#/foundation/bagEvents';
import { colors } from '#/foundation/colors';
import { DelayValue } from '#/foundation/constants';
import { pillRadius, touchSize } from '#/foundation/scale';
import { useButtonPress } from '../hooks/debounce';
import { Icon } from '../pictures/Icon';

type Item = AddedItem & { displayName?: string | null };

/** True for a moment once the item is in the bag. */
function useAdded({ menuItemId, productGroupId, savedId }: Item) {
  const [isAdded, setIsAdded] = useState(false);
  // `||` lets an empty or zero id fall through to the group's, here and for the added item below.
  const id = menuItemId || productGroupId;
  // Each event sets the state either way, so adding another item ends this check early. A tile
  // without a `savedId` answers to any version of its item; one with `savedId` 4 ignores an add
  // with 3. React calls `remove` apart from its object, so it must work without `this`.
  useEffect(
    () =>
      itemAddedToBag.add(added =>
        setIsAdded((added.menuItemId || added.productGroupId) === id && (!savedId || added.savedId === savedId)),
      ).remove,
    [id, savedId],
  );
  // A second add while the check is shown changes no state, so the first timer runs on and isn't
  // extended.
  useEffect(() => {
    if (!isAdded) return;
    const timer = setTimeout(() => setIsAdded(false), DelayValue.TWO_SECOND);
    return () => clearTimeout(timer);
  }, [isAdded]);
  return isAdded;
}

type Props = { item: Item; onPress: () => void; testID?: string };

/** Puts an item into the bag from its tile, and shows that it is there. */
export function QuickAddButton({ item, onPress, testID = 'menu_subCategory_add_bag_bttn' }: Props) {
  const isAdded = useAdded(item);
  const press = useButtonPress(onPress);
  return (
    <Pressable
      style={styles.touch}
      accessibilityRole="button"
      accessibilityLabel={`Add ${item.displayName || 'this'} to bag`}
      onPress={press}
      testID={testID}
    >
      {({ pressed }) => (
        <View style={[styles.circle, pressed && styles.pressed, isAdded && styles.added]}>
          <Icon name={isAdded ? 'check' : 'more'} size={20} color={colors.white} strokeWidth={3} />
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  touch: { width: touchSize, height: touchSize, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: 32,
    height: 32,
    borderRadius: pillRadius,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.red,
  },
  pressed: { backgroundColor: colors.redDark },
  added: { backgroundColor: colors.darkGreen },
});
