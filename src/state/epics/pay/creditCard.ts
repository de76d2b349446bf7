import { catchError, defaultIfEmpty, map, mergeMap, of, switchMap } from 'rxjs';
import { PaymentMethodsType, ScreenName } from '#/foundation/constants';
import { type ApiError, ErrorDisplayType, ErrorMapping, validateErrorWrapper } from '#/foundation/errors';
import { backAction } from '#/router/actions';
import { readCardId } from '#/state/actions/pay/cardId';
import * as card from '#/state/actions/pay/creditCard';
import { getPaymentMethodsAction } from '#/state/actions/pay/paymentMethod';
import { reAuthorizeAction } from '#/state/actions/session/session';
import { trackError } from '#/state/analytics/interactions';
import { ADD_CREDIT_CARD_SCREEN } from '#/state/analytics/vocabulary';
import { epicFailureActionErrorHandler, failOnPage } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import type * as services from '#/state/services/pay/creditCard';
import { confirmed, unconfirmedError, withoutCardData } from './cardAnswer';
import { reloadFuelWays } from './payWays';

const inDialog = (error: unknown): ApiError => ({
  ...validateErrorWrapper(error),
  displayType: ErrorDisplayType.CUSTOM_DIALOG,
});

// Saved cards

export const createAddCreditCardEpic =
  (addCreditCard: typeof services.addCreditCard): Epic =>
  on =>
    on(card.ADD_CREDIT_CARD).pipe(
      mergeMap(({ addCreditCardFields: fields }) =>
        addCreditCard(fields).pipe(
          confirmed('creditCards'),
          mergeMap(reply => [card.addCreditCardSuccessAction(reply), reAuthorizeAction('AddCreditCard')]),
          catchError(error => {
            trackError('pay_add_credit_card', { error: 'invalid_entry', app_screen_view: ADD_CREDIT_CARD_SCREEN });
            const told = withoutCardData(error, [fields.cardNumber, fields.cvv]);
            return epicFailureActionErrorHandler(told, card.addCreditCardFailureAction, { isAwaited: true });
          }),
        ),
      ),
    );

export const createGetCreditCardsEpic =
  (getCreditCards: typeof services.getCreditCards): Epic =>
  on =>
    on(card.GET_CREDIT_CARDS).pipe(
      switchMap(() =>
        getCreditCards().pipe(
          map(card.getCreditCardsSuccessAction),
          defaultIfEmpty(card.clearCreditCardsAction()),
          catchError(error => failOnPage(error, card.getCreditCardsFailureAction)),
        ),
      ),
    );

export const createEditCreditCardEpic =
  (editCreditCard: typeof services.editCreditCard): Epic =>
  on =>
    on(card.EDIT_CREDIT_CARD).pipe(
      mergeMap(({ editCreditCardFields }) =>
        editCreditCard(editCreditCardFields).pipe(
          // Only the form closes: the customer may be elsewhere by now.
          mergeMap(reply => [card.editCreditCardSuccessAction(reply), backAction('EditCreditCard')]),
          catchError(error =>
            epicFailureActionErrorHandler(error, card.editCreditCardFailureAction, { isAwaited: true }),
          ),
        ),
      ),
    );

export const createRemoveCreditCardByIdEpic =
  (removeCreditCard: typeof services.removeCreditCardById): Epic =>
  on =>
    on(card.REMOVE_CREDIT_CARD).pipe(
      switchMap(removal =>
        removeCreditCard(removal).pipe(
          mergeMap(status => [card.removeCreditCardSuccessAction(status), card.getCreditCardsAction()]),
          catchError(error =>
            epicFailureActionErrorHandler(error, card.removeCreditCardFailureAction, {
              isAwaited: true,
              look: card.getCreditCardsAction(),
            }),
          ),
        ),
      ),
    );

// In-app cards

/** Without the key no card can be encrypted: the customer hears of it and leaves the form. */
export const createGetSupportedInAppCreditCardsEpic =
  (getSupportedCards: typeof services.getSupportedInAppCreditCards): Epic =>
  on =>
    on(card.GET_SUPPORTED_INAPP_CREDIT_CARDS).pipe(
      switchMap(() =>
        getSupportedCards().pipe(
          map(card.getSupportedInAppCreditCardsSuccessAction),
          catchError(error =>
            epicFailureActionErrorHandler(inDialog(error), card.getSupportedInAppCreditCardsFailureAction, {
              confirmAction: backAction('AddInAppCreditCard'),
            }),
          ),
        ),
      ),
    );

export const createAddInAppCreditCardEpic =
  (addInAppCreditCard: typeof services.addInAppCreditCard): Epic =>
  (on, getState) =>
    on(card.ADD_INAPP_CREDIT_CARD).pipe(
      mergeMap(({ addInAppCreditCardFields: fields, from }) => {
        const state = getState();
        const reload = (added?: number) =>
          from === ScreenName.FUEL
            ? reloadFuelWays(state, PaymentMethodsType.CREDIT_CARD, added)
            : getPaymentMethodsAction();
        return addInAppCreditCard(fields).pipe(
          confirmed('userPaymentSourceId'),
          mergeMap(reply => [
            card.addInAppCreditCardSuccessAction(reply),
            reload(readCardId(reply.userPaymentSourceId)),
            reAuthorizeAction('AddInAppCreditCard'),
          ]),
          catchError(error => {
            const told = inDialog(withoutCardData(error, [fields.cvv, fields.ecd]));
            // The customer is told to look, and must find the card if it was saved.
            const look = error === unconfirmedError ? reload() : undefined;
            return epicFailureActionErrorHandler(told, card.addInAppCreditCardFailureAction, { confirmAction: look });
          }),
        );
      }),
    );

export const createGetInAppCreditCardsEpic =
  (getInAppCreditCards: typeof services.getInAppCreditCards): Epic =>
  on =>
    on(card.GET_INAPP_CREDIT_CARD).pipe(
      switchMap(({ isManageCreditCard }) =>
        getInAppCreditCards().pipe(
          map(card.getInAppCreditCardSuccessAction),
          catchError(error => {
            const isUnavailable = error?.error === ErrorMapping.INAPP_CREDIT_CARD_NOT_AVAILABLE;
            return isManageCreditCard && isUnavailable
              ? of(card.getInAppCreditCardsFailureAction(validateErrorWrapper(error), true))
              : epicFailureActionErrorHandler(error, card.getInAppCreditCardsFailureAction);
          }),
        ),
      ),
    );

type Remove = typeof services.removeInAppCreditCardById;

export const createRemoveInAppCreditCardByIdEpic =
  (removeCard: Remove): Epic =>
  on =>
    on(card.REMOVE_IN_APP_CREDIT_CARD).pipe(
      switchMap(removal =>
        removeCard(removal).pipe(
          mergeMap(status => [
            card.removeInAppCreditCardSuccessAction(status),
            getPaymentMethodsAction(),
            card.getInAppCreditCardsAction(),
          ]),
          catchError(error =>
            epicFailureActionErrorHandler(error, card.removeInAppCreditCardFailureAction, {
              isAwaited: true,
              look: card.getInAppCreditCardsAction(),
            }),
          ),
        ),
      ),
    );

export const createRemoveFuelInAppCreditCardByIdEpic =
  (removeCard: Remove): Epic =>
  (on, getState) =>
    on(card.REMOVE_FUEL_IN_APP_CREDIT_CARD).pipe(
      mergeMap(removal => {
        const reload = reloadFuelWays(getState());
        return removeCard(removal).pipe(
          mergeMap(status => [card.removeInAppCreditCardSuccessAction(status), reload]),
          catchError(error =>
            epicFailureActionErrorHandler(error, card.removeInAppCreditCardFailureAction, { isAwaited: true }),
          ),
        );
      }),
    );
