import { catchError, map, mergeMap, of, switchMap } from 'rxjs';
import { unreadableReply } from '#/foundation/errors';
import { requireEntries } from '#/foundation/sent';
import { backAction } from '#/router/actions';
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
import { getCheckoutDetailsAction, modifyGiftCardsSuccessAction } from '#/state/actions/pay/checkoutDetails';
import {
  epicFailureActionErrorHandler,
  errorModalOpenAction,
  failOnPage,
  nameMissingAnswer,
} from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import type * as services from '#/state/services/giftCards/giftCards';

export const createGiftCardsEpic =
  (getGiftCards: typeof services.getGiftCards): Epic =>
  on =>
    on(list.LOAD_GIFTCARD).pipe(
      switchMap(() =>
        getGiftCards().pipe(
          map(({ giftCards }) => list.loadGiftCardsSuccessAction(parseGiftCards(requireEntries(giftCards)))),
          catchError(error => failOnPage(error, list.loadGiftCardsFailureAction)),
        ),
      ),
    );

export const createGetBalanceDetailsEpic =
  (getBalance: typeof services.getBalanceDetails): Epic =>
  on =>
    on(GET_BALANCE_DETAILS).pipe(
      // Two cards can be asked about at once.
      mergeMap(({ giftCardID }) =>
        getBalance(giftCardID).pipe(
          map(details => {
            // An unknown balance would pass for an empty card.
            if (readBalance(details) === undefined) throw unreadableReply;
            return getBalanceDetailsSuccessAction(giftCardID, details);
          }),
          catchError(error =>
            epicFailureActionErrorHandler(error, getBalanceDetailsFailureAction, { isAwaited: true }),
          ),
        ),
      ),
    );

const look = list.loadGiftCardsAction();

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
          catchError(error =>
            epicFailureActionErrorHandler(error, detail.setPrimaryCardFailureAction, { isAwaited: true, look }),
          ),
        ),
      ),
    );

export const createSetCardNameEpic =
  (setCardName: typeof services.setCardName): Epic =>
  on =>
    on(detail.SET_CARD_NAME).pipe(
      switchMap(({ giftCardID, alias }) =>
        setCardName({ giftCardID, alias }).pipe(
          mergeMap(reply => [
            modifyGiftCardsSuccessAction(reply, alias, giftCardID),
            detail.setCardNameSuccessAction(reply),
            list.modifyGiftCardAliasSuccessAction(reply, alias, giftCardID),
            loadCustomerHomeAction(),
          ]),
          catchError(error =>
            epicFailureActionErrorHandler(error, detail.setCardNameFailureAction, { isAwaited: true, look }),
          ),
        ),
      ),
    );

export const createGiftCardTransactionEpic =
  (getTransactions: typeof services.getGiftCardTransactions): Epic =>
  on =>
    on(transaction.LOAD_GIFT_CARD_TRANSACTIONS).pipe(
      switchMap(({ pageNum, giftCardID }) =>
        getTransactions(pageNum, giftCardID).pipe(
          map(reply => transaction.loadGiftCardTransactionsSuccessAction(transaction.parseTransactionPage(reply))),
          catchError(error => failOnPage(error, transaction.loadTransactionsFailureAction)),
        ),
      ),
    );

// What the customer calls a low balance

export const createGetReloadAlertValuesEpic =
  (getValues: typeof services.getReloadAlertValues): Epic =>
  on =>
    on(alert.GET_RELOAD_ALERT).pipe(
      switchMap(({ giftCardID }) =>
        getValues(giftCardID).pipe(
          map(reply => alert.getReloadAlertSuccessAction(alert.parseThresholds(reply))),
          catchError(error => failOnPage(error, alert.getReloadAlertFailureAction)),
        ),
      ),
    );

export const CreateLoadReloadAlertValuesEpic =
  (setValue: typeof services.setReloadAlertValue): Epic =>
  on =>
    on(alert.LOAD_RELOAD_ALERT).pipe(
      switchMap(choice =>
        setValue(choice).pipe(
          mergeMap(() => [getCheckoutDetailsAction(), backAction('ReloadAlert')]),
          catchError(error => of(errorModalOpenAction({ error: nameMissingAnswer(error), confirmText: 'OK' }))),
        ),
      ),
    );
