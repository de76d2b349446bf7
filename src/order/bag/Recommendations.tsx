import { useStore } from 'react-redux';
import { setMenuItemRecommendationIdAction, shouldShowMiniBagModalAction } from '#/state/actions/items/itemDetails';
import { openItemAction } from '#/state/actions/items/itemLoading';
import { askAgeFirstAction } from '#/state/actions/menu/menuOpening';
import { isMenuCategory, type MenuEntry } from '#/state/actions/menu/menuRecord';
import { trackWhenUserTapOnRecommendedProduct } from '#/state/analytics/bag';
import { getDeliveryMethod } from '#/state/analytics/customerData';
import { ORDER_BAG_SCREEN } from '#/state/analytics/vocabulary';
import { showTooManyItemsConfirmationAction } from '#/state/epics/bag/bagFull';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';
import { getStoreNumber, isOrderFull } from './bagState';
import { OfferRow } from './OfferRow';
import { addOfferAction, getOffers, trackOfferAdded } from './offers';

/** What is sold as it is goes into the bag at once; anything else is made the customer's own first. */
function useRecommendedPress(recommendationId: string) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();

  return (entry: MenuEntry) => {
    const state = getState();
    const storeNumber = state.orderingSummary.selectedStore?.storeNumber || getStoreNumber(state);
    if (isOrderFull(state)) return dispatch(showTooManyItemsConfirmationAction(ORDER_BAG_SCREEN));
    if (isMenuCategory(entry) || !storeNumber) return;
    trackWhenUserTapOnRecommendedProduct(entry.displayName ?? '');
    const { deliveryMethod } = state.orderSetup;
    const { categories } = state.menu;
    if (entry.isPackagedItem) {
      const offer = {
        item: entry,
        recommendationId,
        storeNumber,
        deliveryMethod,
        orderFulfillmentMethod: getDeliveryMethod(deliveryMethod),
        screenName: ORDER_BAG_SCREEN,
      };
      dispatch(askAgeFirstAction(entry, categories, addOfferAction(offer, { reloadOnSuccess: true })));
      trackOfferAdded(offer);
      return;
    }
    dispatch(shouldShowMiniBagModalAction(false));
    dispatch(setMenuItemRecommendationIdAction(recommendationId));
    dispatch(askAgeFirstAction(entry, categories, openItemAction(entry, { storeNumber, deliveryMethod })));
  };
}

/** What goes with the things in the bag. */
export function Recommendations() {
  const recommended = useAppSelector(state => state.currentOrder.recommendedMenuItems);
  const [recommendationId = '', items = []] = getOffers(recommended);
  const press = useRecommendedPress(recommendationId);
  return <OfferRow items={items} onPress={press} testID="recommended_item" />;
}
