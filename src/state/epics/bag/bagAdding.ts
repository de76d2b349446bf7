import { catchError, concat, mergeMap, type Observable } from 'rxjs';
import { itemAddedToBag } from '#/foundation/bagEvents';
import { DeliveryMethods } from '#/foundation/constants';
import { validateErrorWrapper } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { hideLoadingAction, noAction, unseen } from '#/state/actions/app/common';
import * as bag from '#/state/actions/bag/orderBag';
import { getAddedToBagModal } from '#/state/actions/bag/orderDialogs';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import type { SavedItemOrder } from '#/state/actions/home/savedItemOrder';
import { trackReviewOrderIssue } from '#/state/analytics/checkout';
import { segmentProductAdded } from '#/state/analytics/customerDataMenu';
import { HOME_SCREEN, LAST_MINUTE_SUGGESTIONS_SCREEN, ORDER_BAG_SCREEN } from '#/state/analytics/screenNames';
import { inLine } from '#/state/epics/inLine';
import { lookAgain } from '#/state/epics/lookAgain';
import { reportFailure } from '#/state/epics/report';
import type { Epic } from '#/state/epics/runner';
import type { addComboToOrder, addItemToOrder } from '#/state/services/bag/orderBag';
import type { RootState } from '#/state/storeRef';
import { failAdd } from './bagChange';
import { addIfRoom } from './bagFull';

type Added = Omit<SavedItemOrder, 'menuItemId' | 'productGroupId' | 'selectedCondiments'>;

export const recordAdded = (added: Added, productId: string | number | null | undefined) =>
  segmentProductAdded({
    fulfillmentMethod: added.orderFulfillmentMethod,
    screen: added.screenName ?? '',
    storeNumber: added.storeNumber ?? undefined,
    productId: productId ?? '',
    name: added.displayName,
    quantity: added.quantity,
    price: added.price,
    parentCategory: added.parentSelectedCategoryName,
    immediateCategory: added.immediateCategory,
  });

function reportFailedAdd(error: unknown) {
  reportFailure(error, 'createAddItemToOrderEpic', new Error('ADD_TO_BAG'));
  const { displayType, messageDescription } = validateErrorWrapper(error);
  trackReviewOrderIssue({
    app_screen_view: ORDER_BAG_SCREEN,
    review_issue: displayType || 'Custom Dialog',
    review_issue_type: messageDescription || 'Unknown error',
  });
}

export const createAddItemToOrderEpic =
  (addItem: typeof addItemToOrder): Epic =>
  (on, getState) =>
    inLine(on, getState, bag.ADD_ITEM_TO_ORDER, ({ type, reloadOnSuccess, ...item }) =>
      addIfRoom(getState, () => addItem(item)).pipe(
        mergeMap((reply): AppAction[] => {
          const { menuItemId, productGroupId, menuItemRecommendationId } = item;
          const { screenName, shouldRequestRecommendations } = item;
          recordAdded(item, menuItemId);
          if (!shouldRequestRecommendations) itemAddedToBag.call({ menuItemId, productGroupId });
          const shouldResetOrder = screenName !== LAST_MINUTE_SUGGESTIONS_SCREEN;
          return [
            loadCustomerHomeAction(),
            bag.addItemToOrderSuccessAction({ ...reply, shouldRequestRecommendations, shouldResetOrder }),
            ...(reloadOnSuccess ? [unseen(bag.loadBagDetailsAction(!menuItemRecommendationId))] : []),
          ];
        }),
        catchError((error): Observable<AppAction> => {
          reportFailedAdd(error);
          const failed = failAdd(error, bag.addItemToOrderFailureAction);
          if (!reloadOnSuccess) return failed;
          return concat(failed, lookAgain(validateErrorWrapper(error), bag.loadBagDetailsAction(true)));
        }),
      ),
    );

/** The first thing in the bag, put there from Home: the customer has not said yet where it is to come from. */
export const isFirstInBag = ({ home, orderSetup }: RootState) =>
  !home.itemsInCart && Boolean(orderSetup.orderSelectedStore?.storeNumber);

/** Home has no menu behind it: the first item of a bag is followed by the question for the store. */
export const asksForStore = (
  state: RootState,
  { screenName, deliveryMethod = state.orderSetup.deliveryMethod }: Pick<Added, 'screenName' | 'deliveryMethod'>,
) => isFirstInBag(state) && screenName === HOME_SCREEN && deliveryMethod !== DeliveryMethods.IN_APP_DELIVERY;

export const createAddComboToOrderEpic =
  (addCombo: typeof addComboToOrder): Epic =>
  (on, getState) =>
    inLine(on, getState, bag.ADD_COMBO_TO_ORDER, ({ type, ...combo }) => {
      const isStoreAsked = asksForStore(getState(), combo);
      return addIfRoom(getState, () => addCombo(combo)).pipe(
        mergeMap((reply): AppAction[] => {
          const { comboMenuItem, savedId, shouldRequestRecommendations } = combo;
          recordAdded(combo, comboMenuItem.comboId);
          const added = { menuItemId: String(comboMenuItem.comboId), savedId };
          if (!shouldRequestRecommendations) itemAddedToBag.call(added);
          return [
            loadCustomerHomeAction(),
            bag.addComboToOrderSuccessAction({ ...reply, shouldRequestRecommendations }),
            hideLoadingAction(),
            isStoreAsked ? getAddedToBagModal() : noAction(),
          ];
        }),
        catchError(error => failAdd(error, bag.addComboToOrderFailureAction)),
      );
    });
