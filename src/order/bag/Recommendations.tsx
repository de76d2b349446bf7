import { ScrollView, StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { useChange } from '../../common/useChange';
import { ImageSize } from '../../foundation/constants';
import { sideMargin, textStyles } from '../../foundation/scale';
import { Text } from '../../foundation/Text';
import { setMenuItemRecommendationIdAction, shouldShowMiniBagModalAction } from '../../state/actions/itemDetails';
import { openItemAction } from '../../state/actions/itemLoading';
import { isMenuCategory, type MenuEntry, type MenuItem } from '../../state/actions/menuRecord';
import { addItemToOrderAction } from '../../state/actions/orderBag';
import { trackViewCart, trackWhenUserTapOnRecommendedProduct } from '../../state/analytics/bag';
import { getDeliveryMethod } from '../../state/analytics/customerData';
import { trackAddToCart } from '../../state/analytics/item';
import { ORDER_BAG_SCREEN } from '../../state/analytics/vocabulary';
import { showTooManyItemsConfirmationAction } from '../../state/epics/bagFull';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { isBagFull } from '../../state/reducers/menuSelectors';
import type { RootState } from '../../state/storeRef';
import { MenuTile } from '../menu/MenuTile';
import { packCart } from './viewCart';

/** Tells once of each new recommendation what it was made for. */
function useCartViews(recommendationId: string) {
  const { getState } = useStore<RootState>();
  useChange(recommendationId, id => {
    if (!id) return;
    const { currentOrder, orderSetup, orderingSummary } = getState();
    const { menuItems, totalPrice } = currentOrder.currentOrder;
    const fulfillmentMethod = getDeliveryMethod(orderSetup.deliveryMethod);
    const storeId = orderingSummary.selectedStore?.storeId ?? undefined;
    trackViewCart({
      screen_view: ORDER_BAG_SCREEN,
      fulfillment_method: fulfillmentMethod,
      store_id: storeId,
      ...packCart({ lines: menuItems, totalPrice, storeId, fulfillmentMethod, recommendationId: id }),
    });
  });
}

/** What is sold as it is goes into the bag at once; anything else is made the customer's own first. */
function useRecommendedPress(recommendationId: string) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();

  function add(item: MenuItem, storeNumber: string) {
    const { deliveryMethod } = getState().orderSetup;
    const orderFulfillmentMethod = getDeliveryMethod(deliveryMethod);
    const { menuItemId, displayName, badgesList, price } = item;
    dispatch(
      addItemToOrderAction({
        storeNumber,
        menuItemId,
        displayName,
        deliveryMethod,
        quantity: 1,
        selectedCondiments: [],
        parentSelectedCategoryName: '',
        immediateCategory: '',
        menuItemRecommendationId: recommendationId,
        screenName: ORDER_BAG_SCREEN,
        orderFulfillmentMethod,
        reloadOnSuccess: true,
      }),
    );
    trackAddToCart({
      currency: 'USD',
      app_screen_view: ORDER_BAG_SCREEN,
      fulfillment_method: orderFulfillmentMethod,
      store_number: Number(storeNumber),
      item_id: menuItemId,
      item_name: displayName ?? '',
      badge_type: badgesList[0]?.type ?? '',
      badge_text: badgesList[0]?.displayName ?? '',
      price: price ?? undefined,
      quantity: 1,
      recommendation_uuid: recommendationId,
    });
  }

  return (entry: MenuEntry) => {
    const state = getState();
    const storeNumber = state.orderingSummary.selectedStore?.storeNumber;
    if (isBagFull(state)) return dispatch(showTooManyItemsConfirmationAction(ORDER_BAG_SCREEN));
    if (isMenuCategory(entry) || !storeNumber) return;
    trackWhenUserTapOnRecommendedProduct(entry.displayName ?? '');
    if (entry.isPackagedItem) return add(entry, storeNumber);
    dispatch(shouldShowMiniBagModalAction(false));
    dispatch(setMenuItemRecommendationIdAction(recommendationId));
    dispatch(openItemAction(entry, { storeNumber, deliveryMethod: state.orderSetup.deliveryMethod }));
  };
}

/** What goes with the things in the bag. */
export function Recommendations() {
  const recommended = useAppSelector(state => state.currentOrder.recommendedMenuItems);
  const preferences = useAppSelector(state => state.session.preferences);
  const [recommendationId = '', items = []] = recommended.entries().next().value ?? [];
  const press = useRecommendedPress(recommendationId);
  useCartViews(recommendationId);
  if (items.length === 0) return null;
  return (
    <View style={styles.section}>
      <Text style={styles.title} accessibilityRole="header">
        YOU MAY ALSO LIKE
      </Text>
      <ScrollView horizontal bounces={false} showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {items.map((item, index) => (
          <MenuTile
            key={item.menuItemId || item.productGroupId}
            entry={item}
            index={index}
            imageSize={ImageSize.SUBCATEGORY}
            preferences={preferences}
            onPress={press}
            onQuickAdd={press}
            style={styles.tile}
            testID="recommended_item"
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginHorizontal: -sideMargin },
  title: { ...textStyles.caption, marginHorizontal: sideMargin, marginBottom: 10 },
  row: { gap: 10, paddingHorizontal: sideMargin, paddingBottom: 6 },
  tile: { width: 150 },
});
