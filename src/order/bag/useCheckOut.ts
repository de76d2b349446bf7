/*
 * Takes the customer from the bag to checkout, or opens a dialog that says what stands in the way.
 * The function that useCheckOut returns reads the order from the store and hands it to check,
 * which asks findBagIssue for an obstacle; refuse turns an obstacle into a dialog, while goOn
 * records the checkout and starts it. Where the customer may go on regardless, the dialog's action
 * calls check again with that kind of issue added to the accepted list. The list lives in
 * arguments and closures, not in the store, so a new press starts with nothing accepted.
 */
import { useStore } from 'react-redux';
import { type BagIssue, findBagIssue } from '#/foundation/bagChecks';
import { DeliveryMethods, MODAL_DISPLAY_MODE, RECOMMENDATION_SCREEN_NAME_LAST_MINUTE } from '#/foundation/constants';
import { captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import { formatDisplayList } from '#/foundation/formatters';
import { isDelivery } from '#/foundation/isDelivery';
import { getPromoCode } from '#/foundation/orderingHelpers';
import { navigateAction, to } from '#/router/actions';
import { type Deed, openModalAction } from '#/state/actions/app/modal';
import {
  loadRecommendedMenuItemsAction,
  removeMissingIngredientsAction,
  setCheckoutModeAction,
} from '#/state/actions/bag/orderBag';
import { rewardInapplicableModalOpenAction } from '#/state/actions/bag/orderDialogs';
import type { OrderMenuItem, OrderRecord } from '#/state/actions/bag/orderRecord';
import { OrderSetupEdit, setTemporaryOrderSetupConfigurationsAction } from '#/state/actions/bag/orderSetup';
import { orderStart } from '#/state/actions/bag/ways';
import { trackBagIssue } from '#/state/analytics/bag';
import { trackBeginCheckout } from '#/state/analytics/checkout';
import { createBeginCheckoutEventObject } from '#/state/analytics/checkoutEventObjects';
import { getDeliveryMethod } from '#/state/analytics/customerData';
import {
  trackCancelDeliveryUnavailableNowPress,
  trackDeliveryUnavailableNowView,
  trackRestartOrderDeliveryUnavailableNow,
} from '#/state/analytics/delivery';
import { trackRewardInapplicable } from '#/state/analytics/rewardsInBag';
import { ORDER_BAG_SCREEN } from '#/state/analytics/vocabulary';
import { showTooManyItemsConfirmationAction } from '#/state/epics/bag/bagFull';
import { useAppDispatch } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';

type Issue = BagIssue<OrderMenuItem>;

const leaveMark = (message: string) => captureSentryBreadcrumb(message, USER_ACTION_BUTTON_CLICK);

/**
 * A dialog that states a problem. Without an action there is nothing to follow it; choiceNeeded
 * passes one that leads to editing the line.
 */
const tell = (title: string, content: string, action?: Deed) =>
  openModalAction('CONFIRMATION_MODAL', { title, content, action, isConfirmationModal: false });

/**
 * The verb follows the count of names, not their wording: one name gives "is", two give "are".
 */
const areUnavailable = (names: readonly string[]) =>
  `${formatDisplayList(names)} ${names.length === 1 ? 'is' : 'are'} unavailable right now.`;

/**
 * Built once for the whole module, since nothing in it depends on the order. It carries trackers
 * for the two answers but none for being shown, so refuse has to count the view itself.
 */
const deliveryUnavailable = openModalAction('CONFIRMATION_MODAL', {
  title: 'We’re Sorry!',
  content:
    'Delivery is not available in your area at this time. Please restart your order and select store pickup, or try a different delivery address.',
  closeText: 'Restart Order',
  closeTextFlexSize: 1.5,
  action: navigateAction(orderStart),
  onSuccessFunction: trackRestartOrderDeliveryUnavailableNow,
  onDismissFunction: trackCancelDeliveryUnavailableNowPress,
});

const toPickupOptions = navigateAction(to('OrderStorePickupCheckout'));

/**
 * The wording for orders that can't be paid for in the store either, so it offers no way to
 * continue.
 */
const PAYMENT_TROUBLE =
  'We are currently experiencing problems processing payments in the app. Please try again later.';

/**
 * Continuing means something different for delivery and for pickup, so the caller supplies the
 * action.
 */
const askToPayInStore = (action: Deed) =>
  openModalAction(
    'CONFIRMATION_MODAL',
    {
      title: 'We’re Sorry…',
      content:
        'We are currently experiencing problems processing payments in the app. You can continue to check out and pay for your order at the store, or try again later. Please check to make sure you are ordering from your desired screen.',
      closeText: 'Continue',
      action,
    },
    { hasBlurredBackground: false },
  );

const askToGoWithout = (names: readonly string[], action: Deed) =>
  openModalAction('CONFIRMATION_MODAL', {
    title: 'Continue?',
    content: areUnavailable(names),
    closeText: 'Yes',
    dismissText: 'No',
    displayMode: MODAL_DISPLAY_MODE.HORIZONTAL,
    action,
  });

/**
 * Mixes two sources: the store, total, coupon and lines come from the order passed in, the offers
 * and the parent category from the state. Missing values turn into '' or 0, so every field is
 * filled. The delivery method is compared with undefined and null rather than tested for truth,
 * because a method whose value is 0 would otherwise lose its name.
 */
function recordCheckout({ menu, currentOrder }: RootState, order: OrderRecord) {
  const { storeNumber, deliveryMethod, totalPrice, menuItems } = order;
  trackBeginCheckout(
    {
      currency: 'USD',
      store_number: String(storeNumber ?? ''),
      fulfillment_method:
        deliveryMethod === undefined || deliveryMethod === null ? '' : getDeliveryMethod(deliveryMethod),
      value: totalPrice ?? 0,
      reward_offer: currentOrder.inBagOffers.map(({ description }) => description).join(','),
      coupon: getPromoCode(order) ?? '',
      parent_caterogy: menu.parentSelectedCategoryName ?? '',
    },
    createBeginCheckoutEventObject(menuItems),
  );
}

type Ways = {
  /** Loads the bag anew, and goes on with what it holds then. */
  checkOut: () => void;
  /**
   * Called with the line that findBagIssue singled out, once the customer answers the "Edit Item"
   * dialog.
   */
  editLine: (line: OrderMenuItem) => void;
};

/**
 * The way from the bag to checkout. The first thing that stands in the way opens a dialog with a way out; what the customer
 * goes on with is asked once, and the rest is checked all the same.
 */
export function useCheckOut({ checkOut, editLine }: Ways) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();

  // Reached when check finds no issue beyond the accepted ones. The event describes the same order
  // that was checked, while store and delivery method for the recommendations come from the
  // current state.
  function goOn(order: OrderRecord) {
    const state = getState();
    leaveMark('Submit order: Got to Checkout');
    recordCheckout(state, order);
    // The selected store wins over the order's own. With 1204 selected the id is '1204', whatever
    // the order says; with neither known it is ''.
    dispatch(
      loadRecommendedMenuItemsAction({
        storeId: String(state.orderingSummary.selectedStore?.storeId ?? order.store?.storeId ?? ''),
        screenName: RECOMMENDATION_SCREEN_NAME_LAST_MINUTE,
        deliveryMethod: state.orderSetup.deliveryMethod,
      }),
    );
    dispatch(setCheckoutModeAction());
  }

  // Each kind of issue gets its own way out. Only taxUnknown and rewardInapplicable can be
  // accepted as they are; the others need a change to the bag, the store or the delivery method
  // first.
  function refuse(issue: Issue, order: OrderRecord, accepted: readonly Issue['kind'][]) {
    // Checks the same order again with a longer list. Accepting taxUnknown first gives
    // ['taxUnknown'], and a reward issue accepted after that gives ['taxUnknown',
    // 'rewardInapplicable'], so neither question comes back. Passing on only the latest kind would
    // bring the earlier dialog up again.
    const accept = () => check(order, [...accepted, issue.kind]);
    switch (issue.kind) {
      case 'deliveryUnavailable':
        trackDeliveryUnavailableNowView();
        return dispatch(deliveryUnavailable);
      case 'tooManyItems':
        return dispatch(showTooManyItemsConfirmationAction(ORDER_BAG_SCREEN));
      case 'itemsUnavailable':
        leaveMark('Submit order: Error some items not available');
        trackBagIssue({ bag_issue: 'item_unavailable', continue: 'no', app_screen_view: ORDER_BAG_SCREEN });
        return dispatch(tell('Item(s) Unavailable', 'Please remove items or try another store.'));
      case 'choiceNeeded': {
        leaveMark('Submit order: Error missing required ingredient');
        trackBagIssue({ bag_issue: 'ingredient_unavailable', continue: 'yes', app_screen_view: ORDER_BAG_SCREEN });
        const text = `${areUnavailable(issue.names)}\nPlease select another ingredient.`;
        return dispatch(tell('Edit Item', text, () => editLine(issue.line)));
      }
      // This can't go through accept: the removal changes the bag, and accept would check the old
      // order, which still has the missing ingredients.
      case 'ingredientsMissing':
        leaveMark('Submit order: Error missing ingredient');
        return dispatch(
          askToGoWithout(issue.names, () => {
            // The removal is dispatched before checkOut, which loads the bag anew and goes on with
            // the result.
            dispatch(removeMissingIngredientsAction(order));
            checkOut();
          }),
        );
      case 'taxUnknown':
        // Without its tax an order can't be paid in the app, and one with age-restricted items neither at the door nor in the
        // store.
        if (order.hasAgeRestrictedMenuItems) return dispatch(tell('We’re Sorry…', PAYMENT_TROUBLE));
        return dispatch(
          askToPayInStore(() => {
            // Read when the customer presses Continue, not when the dialog opens, so the temporary
            // setup starts from the current method and store.
            const { deliveryMethod, orderSelectedStore } = getState().orderSetup;
            const edit = OrderSetupEdit.RESET_ONLY;
            dispatch(setTemporaryOrderSetupConfigurationsAction(deliveryMethod, orderSelectedStore, edit));
            // Nobody takes the money at the customer's door: the order has to be picked up.
            if (isDelivery({ deliveryMethod })) dispatch(toPickupOptions);
            else accept();
          }),
        );
      // The dialog's own action creator takes accept as its callback, so going on without the
      // reward still runs the remaining checks.
      case 'rewardInapplicable':
        trackRewardInapplicable(getState().currentOrder.inBagOffers);
        return dispatch(rewardInapplicableModalOpenAction(accept));
    }
  }

  // Stops at the first issue that findBagIssue reports; later ones surface in the next round,
  // after this one is accepted or solved. The first call comes without a list, so nothing is
  // accepted yet.
  function check(order: OrderRecord, accepted: readonly Issue['kind'][] = []) {
    const { orderSetup, session } = getState();
    // Without a chosen method the order is checked as an in-store pickup.
    const deliveryMethod = orderSetup.deliveryMethod ?? DeliveryMethods.IN_STORE_PICKUP;
    const issue = findBagIssue({ order, deliveryMethod, preferences: session.preferences, accepted });
    if (issue) refuse(issue, order, accepted);
    else goOn(order);
  }

  // The order is read at the press, so the component needn't render again for each change to the
  // bag, and a function kept from an earlier render still sees the current order.
  return () => check(getState().currentOrder.currentOrder);
}
