import { ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { PageFooter } from '#/common/faces/PageFooter';
import { BagButton } from '#/common/headers/BagButton';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { MenuNotes } from '#/common/order/menuDisclaimers';
import { colors } from '#/foundation/colors';
import { DeliveryMethods, ImageSize } from '#/foundation/constants';
import { flex1 } from '#/foundation/layout';
import { gap, sideMargin } from '#/foundation/scale';
import type { ScreenProps } from '#/router/types';
import { setCheckoutModeAction } from '#/state/actions/bag/orderBag';
import type { LastMinuteSuggestion } from '#/state/actions/bag/orderRecommendations';
import { askAgeFirstAction } from '#/state/actions/menu/menuOpening';
import type { MenuEntry } from '#/state/actions/menu/menuRecord';
import { loadOrderingSummaryAndNavigateToCheckoutAction } from '#/state/actions/tracking/orderingSummary';
import { trackLastMinuteSuggestionsContinueToCheckoutPress } from '#/state/analytics/bag';
import { getDeliveryMethod } from '#/state/analytics/customerData';
import { LAST_MINUTE_SUGGESTIONS_SCREEN } from '#/state/analytics/vocabulary';
import { showTooManyItemsConfirmationAction } from '#/state/epics/bag/bagFull';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { isBagFull } from '#/state/reducers/menu/menuSelectors';
import { MenuTile } from '../menu/MenuTile';
import { addOfferAction } from './offers';

/** One tap, one of it. */
function useSuggestionPress(suggestions: readonly LastMinuteSuggestion[]) {
  const dispatch = useAppDispatch();
  const isFull = useAppSelector(isBagFull);
  const categories = useAppSelector(state => state.menu.categories);
  const order = useAppSelector(state => state.currentOrder.currentOrder);
  const { storeNumber } = order;
  const deliveryMethod = order.deliveryMethod ?? DeliveryMethods.IN_STORE_PICKUP;
  return (_: MenuEntry, index: number) => {
    const item = suggestions[index];
    if (isFull) return dispatch(showTooManyItemsConfirmationAction(LAST_MINUTE_SUGGESTIONS_SCREEN));
    if (!item || !storeNumber) return;
    const add = addOfferAction({
      item,
      recommendationId: item.menuItemRecommendationId,
      storeNumber,
      deliveryMethod,
      orderFulfillmentMethod: getDeliveryMethod(deliveryMethod),
      screenName: LAST_MINUTE_SUGGESTIONS_SCREEN,
    });
    dispatch(askAgeFirstAction(item, categories, add));
  };
}

/** The shelf beside the register: what goes into the bag with one tap on the way to checkout. */
export function LastMinuteSuggestionsScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const suggestions = useAppSelector(state => state.recommendedMenuItems.menuItems);
  const preferences = useAppSelector(state => state.session.preferences);
  const { storeNumber, deliveryMethod } = useAppSelector(state => state.currentOrder.currentOrder);
  const press = useSuggestionPress(suggestions);

  const goOn = () => {
    trackLastMinuteSuggestionsContinueToCheckoutPress(storeNumber ?? undefined);
    dispatch(setCheckoutModeAction());
    if (deliveryMethod === DeliveryMethods.IN_APP_DELIVERY) {
      dispatch(loadOrderingSummaryAndNavigateToCheckoutAction(deliveryMethod));
    } else navigation.navigate({ routeName: 'OrderStorePickupCheckout', key: 'OrderStorePickupCheckout' });
  };

  return (
    <View style={styles.screen}>
      <ScrollView style={flex1}>
        {suggestions.length > 0 && (
          <>
            <View style={styles.grid}>
              {suggestions.map((item, index) => (
                <MenuTile
                  key={item.menuItemId || index}
                  entry={item}
                  index={index}
                  imageSize={ImageSize.SUBCATEGORY}
                  preferences={preferences}
                  hasPrice
                  onPress={press}
                  onQuickAdd={press}
                  style={styles.tile}
                  testID="suggested_item"
                  quickAddTestID="menu_family_add_bag_bttn"
                />
              ))}
              {suggestions.length % 2 === 1 && <View style={styles.tile} />}
            </View>
            <MenuNotes navigation={navigation} />
          </>
        )}
      </ScrollView>
      <PageFooter main={{ text: 'Continue to Checkout', onPress: goOn, testID: 'continue_to_checkout_button' }} />
    </View>
  );
}

LastMinuteSuggestionsScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Last Minute Suggestions</ToolbarTitle>,
  headerLeft: <BackButton />,
  headerRight: <BagButton />,
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.concrete },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap, paddingTop: 16, paddingHorizontal: sideMargin },
  // Two in a row, whatever the width of the phone.
  tile: { flexBasis: '45%', flexGrow: 1 },
});
