/*
 * Takes a physical gift card from its typed number into the customer's wallet in three steps, each
 * an epic set off by an action of the one before. The number and PIN are traded for a card id, the
 * id is linked, and a successful link closes the flow. Where the flow was opened from travels
 * along in the actions as `from`, and so does whether the form has been left.
 */
import { catchError, filter, mergeMap, takeUntil, withLatestFrom } from 'rxjs';
import { AddPhysicalGiftCardFlow } from '#/foundation/constants';
import { unreadableReply } from '#/foundation/errors';
import { backAction } from '#/router/actions';
import { isRouteOpen } from '#/router/routeRecords';
import * as add from '#/state/actions/giftCards/addGiftCard';
import { loadGiftCardsAction } from '#/state/actions/giftCards/giftCardList';
import { readCardId } from '#/state/actions/pay/cardId';
import { getCheckoutDetailsAction } from '#/state/actions/pay/checkoutDetails';
import { toMyCards } from '#/state/actions/rewards/ways';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { withoutCardData } from '#/state/epics/pay/cardAnswer';
import { awaitGiftCard } from '#/state/epics/pay/payWays';
import type { Epic } from '#/state/epics/runner';
import { watchVisit } from '#/state/epics/visit';
import type * as services from '#/state/services/giftCards/giftCards';
import { checkWallet } from './wallet';

/**
 * A second number doesn't cancel the first, as mergeMap keeps both requests. withLatestFrom lets a
 * reply through only once watchVisit has given a value, so that value has to come first, or the
 * reply is dropped without success or failure.
 */
export const createAddCardEpic =
  (addGiftCard: typeof services.addGiftCard): Epic =>
  (on, getState) =>
    on(add.ADD_GIFT_CARD).pipe(
      mergeMap(({ giftCardNumber, pin }) => {
        // Read before the request goes out, so that the link keeps the origin of this submission
        // even if the state changes before the answer.
        const { giftCardAddedFrom: from } = getState().addNewGiftCard;
        return addGiftCard({ giftCardNumber, pin }).pipe(
          withLatestFrom(watchVisit(on, getState, 'AddNewGiftCard')),
          mergeMap(([reply, isSameVisit]) => {
            const giftCardID = readCardId(reply.giftCardID);
            // The catchError below takes this, so a reply without a usable id ends as a failed add
            // and no link is tried.
            if (giftCardID === undefined) throw unreadableReply;
            const link = { giftCardID, alias: '', sortOrder: 1, from, isFormLeft: !isSameVisit };
            return [add.addGiftCardSuccessAction(), add.linkGiftCardAction(link)];
          }),
          catchError(error =>
            epicFailureActionErrorHandler(withoutCardData(error, [giftCardNumber, pin]), add.addGiftCardFailAction, {
              isAwaited: true,
              hasBanner: true,
            }),
          ),
          takeUntil(on(LOGOUT_SUCCESS)),
        );
      }),
    );

/**
 * A failed link goes to `checkWallet` first. What that emits counts as a success, so a card found
 * in the wallet goes on as if the reply had come; what it throws reaches the second catchError.
 * Swapped, the failure would be told before the wallet was asked.
 */
export const createLinkedCardEpic =
  (linkGiftCard: typeof services.linkGiftCard, getGiftCards: typeof services.getGiftCards): Epic =>
  (on, getState) =>
    on(add.LINK_GIFT_CARD).pipe(
      mergeMap(link => {
        const { giftCardID, from, isFormLeft } = link;
        const reloadWays = awaitGiftCard(getState, from);
        return linkGiftCard(link).pipe(
          catchError(error => checkWallet(getGiftCards, { giftCardID, isToBeHeld: true }, error, getState())),
          withLatestFrom(watchVisit(on, getState, 'AddNewGiftCard')),
          mergeMap(([, isSameVisit]) => [
            add.linkGiftCardSuccessAction(),
            getCheckoutDetailsAction({ isToldOnPage: true }),
            reloadWays(giftCardID),
            loadGiftCardsAction(),
            ...(isSameVisit && !isFormLeft
              ? [add.navigateOnLinkGiftCardSuccessAction(from), add.resetGiftStateAction()]
              : []),
          ]),
          catchError(error =>
            epicFailureActionErrorHandler(error, add.linkGiftCardFailAction, {
              isAwaited: true,
              hasBanner: true,
              look: loadGiftCardsAction(),
            }),
          ),
          takeUntil(on(LOGOUT_SUCCESS)),
        );
      }),
    );

/** Closes the flow, both when it stands in a stack of its own and when checkout or the pump has opened it. */
export const createAddGiftCardNavigatorEpic = (): Epic => (on, getState) =>
  on(add.NAVIGATE_ON_LINK_GIFT_CARD_SUCCESS).pipe(
    // A customer who has left the flow stays where they are.
    filter(() => isRouteOpen(getState().nav, 'AddNewGiftCard')),
    mergeMap(({ screenName }) =>
      screenName === AddPhysicalGiftCardFlow.MY_CARDS_SCREEN
        ? [toMyCards]
        : [backAction('AddGiftCard'), backAction('AddNewCheckoutGiftCard')],
    ),
  );
