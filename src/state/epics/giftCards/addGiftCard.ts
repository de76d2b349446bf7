import { catchError, filter, mergeMap } from 'rxjs';
import { AddPhysicalGiftCardFlow, PaymentMethodsType } from '#/foundation/constants';
import { unreadableReply } from '#/foundation/errors';
import { backAction } from '#/router/actions';
import { isOpen } from '#/router/routeRecords';
import { getFuelPaymentMethodsAction } from '#/state/actions/fuel/fuelPayment';
import * as add from '#/state/actions/giftCards/addGiftCard';
import { loadGiftCardsAction } from '#/state/actions/giftCards/giftCardList';
import { readCardId } from '#/state/actions/pay/cardId';
import { getCheckoutDetailsAction } from '#/state/actions/pay/checkoutDetails';
import { getPaymentMethodsAction } from '#/state/actions/pay/paymentMethod';
import { toMyCards } from '#/state/actions/rewards/ways';
import { oneAtATime } from '#/state/epics/bag/bagChange';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { withoutCardData } from '#/state/epics/pay/cardAnswer';
import type { Epic } from '#/state/epics/runner';
import type * as services from '#/state/services/giftCards/giftCards';
import type { RootState } from '#/state/storeRef';
import { checkWallet } from './wallet';

const { FUEL_PAYMENT, MY_CARDS_SCREEN, PICKUP_SCHEDULE } = AddPhysicalGiftCardFlow;

export const createAddCardEpic =
  (addGiftCard: typeof services.addGiftCard): Epic =>
  on =>
    oneAtATime(on, add.ADD_GIFT_CARD, ({ giftCardNumber, pin }) =>
      addGiftCard({ giftCardNumber, pin }).pipe(
        mergeMap(reply => {
          const giftCardID = readCardId(reply.giftCardID);
          if (giftCardID === undefined) throw unreadableReply;
          return [add.addGiftCardSuccessAction(), add.linkGiftCardAction({ giftCardID, alias: '', sortOrder: 1 })];
        }),
        catchError(error =>
          epicFailureActionErrorHandler(withoutCardData(error, [giftCardNumber, pin]), add.addGiftCardFailAction, {
            isAwaited: true,
          }),
        ),
      ),
    );

/** What can be paid with it, where the customer set out. */
function reloadWays({ addNewGiftCard, fuel, orderingSummary }: RootState, giftCardID: number) {
  const { giftCardAddedFrom } = addNewGiftCard;
  if (giftCardAddedFrom !== FUEL_PAYMENT) {
    const store = giftCardAddedFrom === PICKUP_SCHEDULE ? orderingSummary.selectedStore : undefined;
    return getPaymentMethodsAction(store?.storeNumber);
  }
  const card = { paymentMethodId: PaymentMethodsType.GIFT_CARD, paymentMethodServerId: giftCardID };
  return getFuelPaymentMethodsAction(fuel.currentFuelOrder?.selectedFuelStore?.storeId, card);
}

export const createLinkedCardEpic =
  (linkGiftCard: typeof services.linkGiftCard, getGiftCards: typeof services.getGiftCards): Epic =>
  (on, getState) =>
    oneAtATime(on, add.LINK_GIFT_CARD, link => {
      const { giftCardAddedFrom } = getState().addNewGiftCard;
      const reload = reloadWays(getState(), link.giftCardID);
      return linkGiftCard(link).pipe(
        catchError(error => checkWallet(getGiftCards, { giftCardID: link.giftCardID, isToBeHeld: true }, error)),
        mergeMap(() => [
          add.linkGiftCardSuccessAction(),
          getCheckoutDetailsAction(),
          reload,
          loadGiftCardsAction(),
          add.navigateOnLinkGiftCardSuccessAction(giftCardAddedFrom),
          add.resetGiftStateAction(),
        ]),
        catchError(error =>
          epicFailureActionErrorHandler(error, add.linkGiftCardFailAction, {
            isAwaited: true,
            look: loadGiftCardsAction(),
          }),
        ),
      );
    });

/** Closes the flow, both when it stands in a stack of its own and when checkout or the pump has opened it. */
export const createAddGiftCardNavigatorEpic = (): Epic => (on, getState) =>
  on(add.NAVIGATE_ON_LINK_GIFT_CARD_SUCCESS).pipe(
    // Who has left it stays where they are.
    filter(() => isOpen(getState().nav, 'AddNewGiftCard')),
    mergeMap(({ screenName }) =>
      screenName === MY_CARDS_SCREEN ? [toMyCards] : [backAction('AddGiftCard'), backAction('AddNewCheckoutGiftCard')],
    ),
  );
