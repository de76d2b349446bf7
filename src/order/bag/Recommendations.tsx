/*
 * Shows what is recommended along with the bag and handles a tap on it. The store holds
 * recommendations by id; the first id and its items are used, and the id travels with the tapped
 * item into the bag, the analytics or the item's own page. Until recommendations are known, blank
 * tiles hold their place in the scrolling bag.
 */
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { useAddOne } from '#/common/order/useAddOne';
import { colors } from '#/foundation/colors';
import { cardRadius, sideMargin } from '#/foundation/scale';
import { setMenuItemRecommendationIdAction, shouldShowMiniBagModalAction } from '#/state/actions/items/itemDetails';
import { openItemAction } from '#/state/actions/items/itemLoading';
import { askAgeFirstAction } from '#/state/actions/menu/menuOpening';
import { isMenuCategory, type MenuEntry } from '#/state/actions/menu/menuRecord';
import { trackWhenUserTapOnRecommendedProduct } from '#/state/analytics/bag';
import { getDeliveryMethod } from '#/state/analytics/customerData';
import { ORDER_BAG_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { nothingRecommended } from '#/state/reducers/bag/currentOrder';
import type { RootState } from '#/state/storeRef';
import { OfferRow } from './OfferRow';
import { getOffers, trackOfferAdded } from './offers';

/** What is sold as it is goes into the bag at once; anything else is made the customer's own first. */
function useRecommendedPress(recommendationId: string) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const { addItem, hasRoom } = useAddOne(ORDER_BAG_SCREEN);

  return (entry: MenuEntry) => {
    // A category can't be added or opened as an item, so it ends here, before the tap is tracked.
    if (!hasRoom() || isMenuCategory(entry)) return;
    trackWhenUserTapOnRecommendedProduct(entry.displayName ?? '');
    // Read at the time of the press, so that the store and delivery method are the current ones
    // without a new render for each change.
    const { menu, orderSetup } = getState();
    const { deliveryMethod, orderSelectedStore } = orderSetup;
    const storeNumber = orderSelectedStore?.storeNumber ?? '';
    if (entry.isPackagedItem) {
      addItem(entry, { recommendationId, reloadOnSuccess: true });
      const orderFulfillmentMethod = getDeliveryMethod(deliveryMethod);
      trackOfferAdded({
        item: entry,
        recommendationId,
        storeNumber,
        orderFulfillmentMethod,
        screenName: ORDER_BAG_SCREEN,
      });
      return;
    }
    // Both settings outlast this press and have to be in place before the item opens. The callback
    // that useBag runs at the end of a visit sets them back.
    dispatch(shouldShowMiniBagModalAction(false));
    dispatch(setMenuItemRecommendationIdAction(recommendationId));
    // The opening is handed over as an action, not dispatched here, so the question of age can
    // come before it.
    dispatch(askAgeFirstAction(entry, menu.categories, openItemAction(entry, { storeNumber, deliveryMethod })));
  };
}

/** What comes with the bag's answer must not push away what somebody is about to tap. */
const Room = () => (
  <View style={styles.room} testID="recommended_room">
    <View style={styles.tile} />
    <View style={styles.tile} />
    <View style={styles.tile} />
  </View>
);

/** What goes with the things in the bag. */
export function Recommendations() {
  const recommended = useAppSelector(state => state.currentOrder.recommendedMenuItems);
  const [recommendationId = '', items = []] = getOffers(recommended);
  const press = useRecommendedPress(recommendationId);
  // Compared by identity, not by size: a different empty collection passes this check and gives a
  // row without items.
  if (recommended === nothingRecommended) return <Room />;
  return <OfferRow items={items} onPress={press} testID="recommended_item" />;
}

/**
 * Of the 266 in height, 26 are padding, which leaves 240 for the tiles. Three of them with two
 * gaps are 470 wide, and what doesn't fit is cut off. The negative margin lets the row run to the
 * screen's edge.
 */
const styles = StyleSheet.create({
  /** As high as most rows are, with their title. */
  room: { flexDirection: 'row', gap: 10, height: 266, marginRight: -sideMargin, paddingTop: 26, overflow: 'hidden' },
  tile: { width: 150, borderRadius: cardRadius, backgroundColor: colors.white },
});
