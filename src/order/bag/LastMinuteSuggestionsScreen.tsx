/*
 * Offers packaged extras between the bag and checkout. The recommendations come from the store and
 * are filtered; a tap on a tile or its quick-add button puts the item into the bag without leaving
 * the page. The footer button leads on to checkout, by a different way for delivery than for
 * pickup. With no suggestions the page shows only its footer.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { PageFooter } from '#/common/faces/PageFooter';
import { BagButton } from '#/common/headers/BagButton';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { MenuNotes } from '#/common/order/menuDisclaimers';
import { useAddOne } from '#/common/order/useAddOne';
import { colors } from '#/foundation/colors';
import { DeliveryMethods, ImageSize } from '#/foundation/constants';
import { flex1 } from '#/foundation/layout';
import { gap, sideMargin } from '#/foundation/scale';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import { setCheckoutModeAction } from '#/state/actions/bag/orderBag';
import type { MenuEntry } from '#/state/actions/menu/menuRecord';
import { loadOrderingSummaryAndNavigateToCheckoutAction } from '#/state/actions/tracking/orderingSummary';
import { trackLastMinuteSuggestionsContinueToCheckoutPress } from '#/state/analytics/bag';
import { LAST_MINUTE_SUGGESTIONS_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { MenuTile } from '../menu/MenuTile';

/** The shelf beside the register: what goes into the bag with one tap on the way to checkout. */
export function LastMinuteSuggestionsScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const recommended = useAppSelector(state => state.recommendedMenuItems.menuItems);
  // Nothing here is made to order.
  const suggestions = recommended.filter(({ isPackagedItem }) => isPackagedItem);
  const preferences = useAppSelector(state => state.session.preferences);
  // Taken from the order itself, which decides below how checkout is reached.
  const { storeNumber, deliveryMethod } = useAppSelector(state => state.currentOrder.currentOrder);
  const { addItem } = useAddOne(LAST_MINUTE_SUGGESTIONS_SCREEN);
  // The tile hands back a general menu entry, while the recommendation id is read from the item.
  // So the item is looked up by its index, which counts in the filtered list: if the first of
  // three recommendations isn't packaged, index 0 means the second.
  const press = (_: MenuEntry, index: number) => {
    const item = suggestions[index];
    // An index that no longer has an item does nothing.
    if (item) addItem(item, { recommendationId: item.menuItemRecommendationId });
  };

  // Checkout mode is set before either way on, so it is in the store by the time the checkout page
  // opens.
  const goOn = () => {
    trackLastMinuteSuggestionsContinueToCheckoutPress(storeNumber ?? undefined);
    dispatch(setCheckoutModeAction());
    // Delivery needs the order summary first, and the action that loads it also navigates.
    // Navigating here as well would open checkout twice; pickup has no such step and goes
    // directly.
    if (deliveryMethod === DeliveryMethods.IN_APP_DELIVERY) {
      dispatch(loadOrderingSummaryAndNavigateToCheckoutAction(deliveryMethod));
    } else navigation.navigate(to('OrderStorePickupCheckout'));
  };

  // An odd number of suggestions gets an empty cell at the end. Without it the last of five tiles
  // would grow across the whole row.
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
                  isOffer
                  onPress={press}
                  onQuickAdd={press}
                  style={styles.tile}
                  testID="suggested_item"
                  quickAddTestID="menu_family_add_bag_bttn"
                />
              ))}
              {suggestions.length % 2 === 1 && <View style={styles.tile} />}
            </View>
            <MenuNotes navigation={navigation} isWithoutSodium />
          </>
        )}
      </ScrollView>
      <PageFooter main={{ text: 'Continue to Checkout', onPress: goOn, testID: 'continue_to_checkout_button' }} />
    </View>
  );
}

// Set on the component itself, so these header parts are the same for each visit and can't depend
// on props.
LastMinuteSuggestionsScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Last Minute Suggestions</ToolbarTitle>,
  headerLeft: <BackButton />,
  headerRight: <BagButton />,
};

/**
 * A basis of 45% leaves room for two tiles and the gap but not for a third; growing then fills
 * what is left of the row.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.concrete },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap, paddingTop: 16, paddingHorizontal: sideMargin },
  // Two in a row, whatever the width of the phone.
  tile: { flexBasis: '45%', flexGrow: 1 },
});
