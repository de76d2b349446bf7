/*
 * Draws one line of the bag with its edit and remove links and a quantity picker. The component
 * holds no state: it reads order and limits from the store and hands each press to the deeds from
 * its parent, together with the line and, for removal and quantity, its index. The quantity shown
 * comes from the deeds first, so a choice can show before the order in the store has changed.
 */
import { StyleSheet, View } from 'react-native';
import { ListPickerPanelButton } from '#/common/buttons/ListPickerPanelButton';
import { WordLink } from '#/common/buttons/WordLink';
import { OrderBagItemCell } from '#/common/order/OrderBagItemCell';
import { countItems } from '#/foundation/bagChecks';
import { colors } from '#/foundation/colors';
import {
  getMaxItemsForPicker,
  getOrderEachItemLimit,
  getOrderLimitQuantity,
  getQuantityArrayRange,
} from '#/foundation/commonUtils';
import { DEFAULT_ORDER_MIN_QUANTITY } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { condimentSetIsValid } from '#/foundation/orderItemHelpers';
import { textStyles, touchSize } from '#/foundation/scale';
import type { OrderMenuItem } from '#/state/actions/bag/orderRecord';
import { useAppSelector } from '#/state/hooks';
import type { LineDeeds } from './useLineDeeds';

/**
 * What is unavailable or packaged can't be edited, whatever else holds. Otherwise being a combo or
 * having extras is enough, and only without both do the condiments decide.
 */
const canBeEdited = ({ isAvailable, isPackagedItem, isCombo, hasExtras, menuItemDetails }: OrderMenuItem) =>
  isAvailable && !isPackagedItem && (isCombo || hasExtras || condimentSetIsValid(menuItemDetails));

/**
 * The visible text is the same on every line of the bag; name is what a screen reader says, such
 * as "Edit Club", and tells the lines apart.
 */
type DeedProps = { text: string; name: string; onPress: () => void; testID: string };

const Deed = ({ text, name, onPress, testID }: DeedProps) => (
  <WordLink containerStyle={styles.deed} accessibilityLabel={name} onPress={onPress} testID={testID}>
    {text}
  </WordLink>
);

/**
 * The index has to be the line's place in the list the deeds work with, since it is passed on
 * unchanged.
 */
type Props = { line: OrderMenuItem; index: number; deeds: LineDeeds };

/** Its picker offers as many as the bag still has room for. */
function Quantity({ line, index, deeds }: Props) {
  const order = useAppSelector(state => state.currentOrder.currentOrder);
  const preferences = useAppSelector(state => state.session.preferences);
  // First the limit of the whole bag, then that of a single line. The order matters, as both are
  // plain numbers by now and are passed on by position.
  const limits = [getOrderLimitQuantity(preferences), getOrderEachItemLimit(preferences)].map(Number);
  // The same item can lie in the bag twice: each line counts for itself.
  const most = getMaxItemsForPicker({ menuItems: [line] }, countItems(order.menuItems), limits[0], limits[1], line);
  // The first quantity that isn't 0 or missing wins: the one from the deeds, the one in the order,
  // then the minimum. The picker works with text, so the value goes in as a string and comes back
  // through Number.
  return (
    <ListPickerPanelButton
      label="QUANTITY"
      items={getQuantityArrayRange(DEFAULT_ORDER_MIN_QUANTITY, most)}
      defaultValue={String(deeds.getQuantity(line) || line.menuItemQuantity || DEFAULT_ORDER_MIN_QUANTITY)}
      hasDoneBar
      onDonePress={quantity => deeds.chooseQuantity(line, Number(quantity), index)}
      style={styles.quantity}
      contentStyle={styles.quantityText}
      color={colors.whiteRock}
      pressedColor={colors.grayHighlightColor}
    />
  );
}

/**
 * Removing is offered for each line, also for one that is no longer available; editing only where
 * canBeEdited allows it.
 */
export const BagLine = ({ line, index, deeds }: Props) => (
  <OrderBagItemCell line={line} shouldDisplayMissingIngredients>
    <View style={styles.deeds}>
      {canBeEdited(line) && (
        <Deed text="EDIT" name={`Edit ${line.displayName}`} onPress={() => deeds.edit(line)} testID="bag_edit_bttn" />
      )}
      <Deed
        text="REMOVE"
        name={`Remove ${line.displayName}`}
        onPress={() => deeds.remove(line, index)}
        testID="bag_remove_bttn"
      />
    </View>
    <Quantity line={line} index={index} deeds={deeds} />
  </OrderBagItemCell>
);

const styles = StyleSheet.create({
  deeds: { flexDirection: 'row', gap: 8 },
  deed: { paddingRight: 12 },
  quantity: { height: touchSize },
  quantityText: { ...textStyles.small, ...font(Weights.Bold), color: colors.heavyMetal },
});
