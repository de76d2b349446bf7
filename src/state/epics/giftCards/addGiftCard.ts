import { catchError, filter, mergeMap } from 'rxjs';
import { AddPhysicalGiftCardFlow } from '#/foundation/constants';
import { unreadableReply } from '#/foundation/errors';
import { backAction } from '#/router/actions';
import { isOpen } from '#/router/routeRecords';
import * as add from '#/state/actions/giftCards/addGiftCard';
import { loadGiftCardsAction } from '#/state/actions/giftCards/giftCardList';
import { readCardId } from '#/state/actions/pay/cardId';
import { getCheckoutDetailsAction } from '#/state/actions/pay/checkoutDetails';
import { toMyCards } from '#/state/actions/rewards/ways';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { oneAtATime } from '#/state/epics/oneAtATime';
import { withoutCardData } from '#/state/epics/pay/cardAnswer';
import { reloadWays } from '#/state/epics/pay/payWays';
import type { Epic } from '#/state/epics/runner';
import type * as services from '#/state/services/giftCards/giftCards';
import { checkWallet } from './wallet';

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

export const createLinkedCardEpic =
  (linkGiftCard: typeof services.linkGiftCard, getGiftCards: typeof services.getGiftCards): Epic =>
  (on, getState) =>
    oneAtATime(on, add.LINK_GIFT_CARD, link => {
      const { giftCardAddedFrom } = getState().addNewGiftCard;
      const reload = reloadWays(getState(), giftCardAddedFrom, link.giftCardID);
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
      screenName === AddPhysicalGiftCardFlow.MY_CARDS_SCREEN
        ? [toMyCards]
        : [backAction('AddGiftCard'), backAction('AddNewCheckoutGiftCard')],
    ),
  );
