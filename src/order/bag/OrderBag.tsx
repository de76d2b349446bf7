/*
 * Draws the customer's open order and offers the ways on from it: to more items, to checkout, or
 * to another try after a failure. The screen reads the order, the loading flag and the error from
 * the store, while useBag asks for the bag and tells whether that has happened since the customer
 * came. From these, useBagFace decides whether something stands in for the lines. A press on Check
 * Out takes a detour: it goes to useBag, which calls back into useCheckOut only when no load is
 * running and no error is known.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { CloseButton } from '#/common/buttons/CloseButton';
import { PageArea } from '#/common/faces/PageArea';
import { PageFace } from '#/common/faces/PageFace';
import { PageFooter } from '#/common/faces/PageFooter';
import { OrderBagRewardsSection } from '#/common/order/OrderBagRewardsSection';
import { NutritionNotes } from '#/common/order/OrderNotes';
import { OrderTitle } from '#/common/order/OrderTitle';
import { PriceSummary } from '#/common/order/PriceSummary';
import { colors } from '#/foundation/colors';
import { getInAppDeliveryPriceDisclaimer } from '#/foundation/commonUtils';
import { DeliveryMethods, ReviewType } from '#/foundation/constants';
import { isDelivery } from '#/foundation/isDelivery';
import { cardRadius, gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { navigateAction } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import { clearCurrentOrderAction } from '#/state/actions/bag/orderBag';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import { OrderSetupEdit, setTemporaryOrderSetupConfigurationsAction } from '#/state/actions/bag/orderSetup';
import { orderStart, toMenu } from '#/state/actions/bag/ways';
import { deselectOfferFromBagAction } from '#/state/actions/rewards/orderRewards';
import { offerBagDetailsActionSheetModalAction } from '#/state/actions/rewards/sheets';
import { ORDER_BAG_SCREEN } from '#/state/analytics/vocabulary';
import { showTooManyItemsConfirmationAction } from '#/state/epics/bag/bagFull';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { isBagFull } from '#/state/reducers/menu/menuSelectors';
import { isUndecided } from '#/state/services/api/lostAnswers';
import { FulfilmentBanner } from '../menu/FulfilmentBanner';
import { BagErrorHeaders } from './BagErrorHeaders';
import { BagLine } from './BagLine';
import { getBagLines, hasDaypartError, whyNoCheckOut } from './bagState';
import { Recommendations } from './Recommendations';
import { useBag } from './useBag';
import { useCheckOut } from './useCheckOut';
import { useLineDeeds } from './useLineDeeds';

/** On to the menu; with nothing to go on from, to the start of an order. */
function useOrderMore() {
  const dispatch = useAppDispatch();
  const isFull = useAppSelector(isBagFull);
  // Both halves are needed to go on: with 2 items but no selected store, or with a store and 0
  // items, this is false and the press leads to orderStart.
  const hasStart = useAppSelector(
    ({ currentOrder, orderSetup }) =>
      currentOrder.currentOrder.totalItemCount > 0 && Boolean(orderSetup.orderSelectedStore?.storeNumber),
  );
  return () => {
    if (!hasStart) return dispatch(navigateAction(orderStart));
    // Only an order that can go on gets here. A full bag brings up the confirmation in place of
    // the menu.
    dispatch(isFull ? showTooManyItemsConfirmationAction(ORDER_BAG_SCREEN) : toMenu);
  };
}

function Notes({ order }: { order: OrderRecord }) {
  const price = useAppSelector(state => getInAppDeliveryPriceDisclaimer(state.session.preferences));
  const isForDelivery = useAppSelector(state => isDelivery(state.orderSetup));
  // React Native takes text only inside a Text, so a falsy `price` becomes null instead of being
  // handed to the View itself.
  return (
    <View style={styles.notes}>
      {isForDelivery && <Text style={textStyles.small}>*Additional service fee still applies to delivery orders.</Text>}
      {price ? <Text style={textStyles.small}>{price}</Text> : null}
      <NutritionNotes order={order} />
    </View>
  );
}

/** The bag's own rewards, and the way to more of them. */
function Rewards({ onStartOrderPress }: { onStartOrderPress?: () => void }) {
  const dispatch = useAppDispatch();
  // Only the empty bag hands in onStartOrderPress; above a bag's price summary it stays undefined.
  return (
    <OrderBagRewardsSection
      flow={ReviewType.BAG}
      onRemovePress={offer => dispatch(deselectOfferFromBagAction(offer))}
      onAddRewardPress={() => dispatch(offerBagDetailsActionSheetModalAction())}
      onStartOrderPress={onStartOrderPress}
    />
  );
}

/** In place of a bag that nobody can show, or that holds nothing. */
function useBagFace(isAskedFor: boolean, load: () => void) {
  const dispatch = useAppDispatch();
  const { currentOrder: order, isLoading, error } = useAppSelector(state => state.currentOrder);
  const orderMore = useOrderMore();
  const isEmpty = order.totalItemCount === 0;
  // What was known before is shown until the answer comes. Without one it may be wrong: who misses something adds it twice.
  const isOutdated = isAskedFor && !isLoading && !hasDaypartError(error);
  // With 3 items and a failed request, the old lines stay as long as a new request is loading;
  // once that has ended with an error, this face replaces them. A daypart error is the exception:
  // the lines stay, because the customer has to remove the items in question there. An empty bag
  // has nothing to keep, so any error brings up the face at once.
  if (error && (isEmpty || isOutdated)) {
    const tryAgain = () => {
      // Clearing comes before load, so that it can't undo what the new request puts into the
      // store.
      dispatch(clearCurrentOrderAction());
      load();
    };
    return (
      <PageFace
        namesPage
        picture="warning"
        title="We can’t show your bag"
        text="Everything in it is safe. Please try again in a moment."
        button={{ text: 'Try Again', onPress: tryAgain, testID: 'try_again_bttn' }}
      />
    );
  }
  // Undefined means that nothing stands in for the bag, and the screen's own children are the
  // content.
  if (!isEmpty) return undefined;
  return (
    <View style={styles.empty}>
      <Rewards onStartOrderPress={orderMore} />
    </View>
  );
}

/** The customer's order as long as it isn't placed, and the way to checkout. */
export function OrderBagScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { currentOrder: order, isLoading, error } = useAppSelector(state => state.currentOrder);
  const { deliveryMethod, orderSelectedStore } = useAppSelector(state => state.orderSetup);
  const deeds = useLineDeeds();
  // The two hooks need each other: useCheckOut takes the checkOut made here, and useBag has to
  // call goOn later. The arrow function breaks the circle, as it reads goOn only when it is
  // called. Passing goOn itself would throw, because the constant isn't initialised until the next
  // statement.
  const { load, isAskedFor, checkOut } = useBag(navigation, () => goOn());
  const goOn = useCheckOut({ checkOut, editLine: deeds.edit });
  const orderMore = useOrderMore();
  // An order whose status is set to something other than INCART has no lines here, even if it
  // still counts 2 items. The recommendations and the footer therefore go by `lines`, while the
  // banner and the face go by totalItemCount.
  const lines = getBagLines(order);
  const isEmpty = order.totalItemCount === 0;
  // After a change without an answer, the lines on the screen may be out of date.
  const isUnknown = isEmpty || (error !== null && isUndecided(error));
  const face = useBagFace(isAskedFor, load);
  const keepSetUp = () =>
    dispatch(setTemporaryOrderSetupConfigurationsAction(deliveryMethod, orderSelectedStore, OrderSetupEdit.RESET_ONLY));

  // A filled bag stays in view during a reload unless its last error left the outcome undecided;
  // an empty one counts as loading until it has been asked for and answered. A missing total is
  // handed on as 0. The footer gets one reason at a time for Check Out being off: food at the
  // wrong hour comes before the age restriction, which doesn't apply to IN_APP_DELIVERY.
  return (
    <View style={styles.screen}>
      {!isEmpty && deliveryMethod !== DeliveryMethods.IN_APP_DELIVERY && (
        <FulfilmentBanner navigation={navigation} onChange={keepSetUp} />
      )}
      <PageArea isLoading={isUnknown && (isLoading || !isAskedFor)} face={face}>
        <ScrollView contentContainerStyle={styles.content}>
          <BagErrorHeaders order={order} />
          <Text style={styles.title} accessibilityRole="header" aria-level={1}>
            Bag
          </Text>
          <View style={styles.card}>
            {lines.map((line, index) => (
              <View key={line.orderMenuItemId ?? line.comboId} style={index > 0 && styles.next} testID="bag_line">
                <BagLine line={line} index={index} deeds={deeds} />
              </View>
            ))}
          </View>
          {lines.length > 0 && (
            <>
              <Recommendations />
              <Rewards />
              <View style={styles.card}>
                <PriceSummary order={order} bill={{ total: order.totalPrice ?? 0 }} />
              </View>
            </>
          )}
          <Notes order={order} />
        </ScrollView>
        {lines.length > 0 ? (
          <PageFooter
            other={{ text: 'Order More', onPress: orderMore, testID: 'order_more_bttn' }}
            main={{ text: 'Check Out', onPress: checkOut, testID: 'check_out_bttn' }}
            whyOff={whyNoCheckOut(order, deliveryMethod, error)}
          />
        ) : (
          <PageFooter main={{ text: 'Start Order', onPress: orderMore, testID: 'start_order_bttn' }} />
        )}
      </PageArea>
    </View>
  );
}

/**
 * The header gets no props from the screen, so the title follows the item count in the store by
 * itself and disappears when that reaches 0.
 */
function BagTitle() {
  const isEmpty = useAppSelector(state => state.currentOrder.currentOrder.totalItemCount === 0);
  return isEmpty ? null : <OrderTitle routeBack="OrderBag" />;
}

OrderBagScreen.navigationOptions = {
  headerLeft: null,
  headerTitle: <BagTitle />,
  headerRight: <CloseButton appScreenName={ORDER_BAG_SCREEN} />,
};

/**
 * `next` draws its border above a line and is left out for index 0, so 3 lines have 2 separators
 * between them. `content` has no padding at the top; the title's margin makes that space.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.concrete },
  empty: { flexGrow: 1, padding: sideMargin },
  content: { gap, paddingHorizontal: sideMargin, paddingBottom: 24 },
  title: { ...textStyles.title, marginTop: 16 },
  card: { paddingHorizontal: 14, borderRadius: cardRadius, backgroundColor: colors.white },
  next: { borderTopWidth: 1, borderTopColor: colors.separator },
  notes: { gap: 8 },
});
