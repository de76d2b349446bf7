/*
 * Answers gift card actions with gateway calls and turns the replies, or the failures, into
 * further actions. The factories take their service function as an argument, so what they call is
 * decided where they are put together. Plain reads go through loadOn with a parser between reply
 * and success action. Changes to a card catch their own failures and then ask for fresh data,
 * because after a failure the state may no longer match what the gateway holds.
 */
import { catchError, concat, map, mergeMap, of, switchMap, withLatestFrom } from 'rxjs';
import { ScreenName } from '#/foundation/constants';
import { unreadableReply } from '#/foundation/errors';
import { isRouteOpen } from '#/router/routeRecords';
import {
  GET_BALANCE_DETAILS,
  getBalanceDetailsFailureAction,
  getBalanceDetailsSuccessAction,
  parseGiftCards,
  readBalance,
} from '#/state/actions/giftCards/giftCard';
import * as detail from '#/state/actions/giftCards/giftCardDetail';
import * as list from '#/state/actions/giftCards/giftCardList';
import * as transaction from '#/state/actions/giftCards/giftCardTransaction';
import * as alert from '#/state/actions/giftCards/reloadAlert';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { getCheckoutDetailsAction } from '#/state/actions/pay/checkoutDetails';
import { errorModalOpenAction, nameMissingAnswer } from '#/state/epics/failure';
import { inTurn } from '#/state/epics/inTurn';
import { loadOn } from '#/state/epics/loadOn';
import { lookAgain } from '#/state/epics/lookAgain';
import { watchFailure } from '#/state/epics/pageFailure';
import { failCardChange, lookForCard } from '#/state/epics/pay/goneCard';
import { awaitGiftCard } from '#/state/epics/pay/payWays';
import type { Epic } from '#/state/epics/runner';
import { closeVisit } from '#/state/epics/visit';
import { CARD_CHANGES } from '#/state/reducers/giftCards/heldCards';
import type * as services from '#/state/services/giftCards/giftCards';

export const createGiftCardsEpic = (getGiftCards: typeof services.getGiftCards) =>
  loadOn(
    list.LOAD_GIFTCARD,
    getGiftCards,
    ({ giftCards }) => list.loadGiftCardsSuccessAction(parseGiftCards(giftCards)),
    list.loadGiftCardsFailureAction,
    CARD_CHANGES,
  );

/**
 * The catchError sits inside mergeMap, so a failed request ends only its own inner stream. Placed
 * after mergeMap, the first error would replace the whole stream, and later balance requests would
 * go unanswered.
 */
export const createGetBalanceDetailsEpic =
  (getBalance: typeof services.getBalanceDetails): Epic =>
  (on, getState) =>
    on(GET_BALANCE_DETAILS).pipe(
      // Two cards can be asked about at once.
      mergeMap(wish => {
        const { giftCardID } = wish;
        const fail = watchFailure(getState, wish);
        return getBalance(giftCardID).pipe(
          map(details => {
            // An unknown balance would pass for an empty card.
            if (readBalance(details) === undefined) throw unreadableReply;
            // The id comes from the request and not from the reply, so with two requests under way
            // each balance goes out with the card it was asked for.
            return getBalanceDetailsSuccessAction(giftCardID, details);
          }),
          catchError(error => {
            // Read when the request has failed and not when it was made, since the customer can
            // change screens in between. It decides both whether there is a banner and what is
            // loaded again.
            const isOnCard = isRouteOpen(getState().nav, 'GiftCardDetail');
            const reloadWays = awaitGiftCard(getState, ScreenName.CHECKOUT);
            // The failure goes out first: concat starts lookForCard only once the stream before it
            // has completed.
            return concat(
              fail(error, getBalanceDetailsFailureAction, { isAwaited: true, hasBanner: isOnCard }),
              lookForCard(error, isOnCard ? list.loadGiftCardsAction() : reloadWays()),
            );
          }),
        );
      }),
    );

/**
 * Shared by the changes of the primary card and of the name. The action in it is created once,
 * when the module loads, so the same object goes out again and must not be altered.
 */
const onPage = { hasBanner: true, look: list.loadGiftCardsAction() };

/**
 * A newer choice replaces one still waiting: if card B is chosen before the answer for card A
 * arrives, switchMap drops A's answer and only B's success actions and dialog follow.
 */
export const createSetPrimaryCardEpic =
  (setAsPrimary: typeof services.setAsPrimaryCard): Epic =>
  on =>
    on(detail.SET_PRIMARY_CARD).pipe(
      switchMap(wish =>
        setAsPrimary(wish).pipe(
          mergeMap(() => [
            detail.setPrimaryCardSuccessAction(),
            loadCustomerHomeAction(),
            detail.primaryCardSuccessModalOpenAction(),
          ]),
          catchError(error => failCardChange(error, detail.setPrimaryCardFailureAction, onPage)),
        ),
      ),
    );

export const createSetCardNameEpic =
  (setCardName: typeof services.setCardName): Epic =>
  on =>
    inTurn(on, detail.SET_CARD_NAME, ({ giftCardID, alias }) =>
      setCardName({ giftCardID, alias }).pipe(
        mergeMap(reply => [detail.setCardNameSuccessAction(reply, { giftCardID, alias }), loadCustomerHomeAction()]),
        catchError(error => failCardChange(error, detail.setCardNameFailureAction, onPage)),
      ),
    );

/**
 * The page number is taken from the request twice: a wish for page 2 calls getTransactions with 2
 * and then the card, and the reply is parsed as page 2.
 */
export const createGiftCardTransactionEpic = (getTransactions: typeof services.getGiftCardTransactions) =>
  loadOn(
    transaction.LOAD_GIFT_CARD_TRANSACTIONS,
    ({ pageNum, giftCardID }) => getTransactions(pageNum, giftCardID),
    (reply, { pageNum }) =>
      transaction.loadGiftCardTransactionsSuccessAction(transaction.parseTransactionPage(reply, pageNum)),
    transaction.loadTransactionsFailureAction,
  );

// What the customer calls a low balance

export const createGetReloadAlertValuesEpic = (getValues: typeof services.getReloadAlertValues) =>
  loadOn(
    alert.GET_RELOAD_ALERT,
    ({ giftCardID }) => getValues(giftCardID),
    reply => alert.getReloadAlertSuccessAction(alert.parseThresholds(reply)),
    alert.getReloadAlertFailureAction,
    [alert.LOAD_RELOAD_ALERT_SUCCESS],
  );

/**
 * Sent after a success and handed to lookAgain after a failure, so both outcomes ask for the same
 * two loads.
 */
const showAlert = [getCheckoutDetailsAction({ isToldOnPage: true }), list.loadGiftCardsAction()];

/**
 * withLatestFrom subscribes to closeVisit before the request starts and takes its latest value
 * when the answer comes. If closeVisit had emitted nothing by then, the answer would be dropped
 * without any action. The closing actions come last, after the success and the loads.
 */
export const CreateLoadReloadAlertValuesEpic =
  (setValue: typeof services.setReloadAlertValue): Epic =>
  (on, getState) =>
    inTurn(on, alert.LOAD_RELOAD_ALERT, choice =>
      setValue(choice).pipe(
        withLatestFrom(closeVisit(on, getState, 'ReloadAlert')),
        mergeMap(([, close]) => [alert.loadReloadAlertSuccessAction(choice), ...showAlert, ...close]),
        catchError(failure => {
          const error = nameMissingAnswer(failure);
          return concat(of(errorModalOpenAction({ error, confirmText: 'OK' })), lookAgain(error, ...showAlert));
        }),
      ),
    );
