/*
 * Handles loading, adding, editing and removing of saved cards and in-app cards, each by calling a
 * service and turning its answer into actions. Loads use switchMap, so a newer one replaces an
 * older one; changes use mergeMap, so each gets its own answer. A confirmed change is followed by
 * whatever brings the lists up to date, and a failed one often leads to a look at the list, as the
 * card may have changed all the same. Errors from adding a card are stripped of card data before
 * they reach an action.
 */
import { catchError, defaultIfEmpty, map, mergeMap, of, switchMap, withLatestFrom } from 'rxjs';
import { PaymentMethodsType, ScreenName } from '#/foundation/constants';
import { type ApiError, ErrorDisplayType, ErrorMapping, validateErrorWrapper } from '#/foundation/errors';
import { backAction } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import { readCardId } from '#/state/actions/pay/cardId';
import * as card from '#/state/actions/pay/creditCard';
import { getPaymentMethodsAction } from '#/state/actions/pay/paymentMethod';
import { reAuthorizeAction } from '#/state/actions/session/session';
import { trackError } from '#/state/analytics/interactions';
import { ADD_CREDIT_CARD_SCREEN } from '#/state/analytics/vocabulary';
import { epicFailureActionErrorHandler, failOnPage } from '#/state/epics/failure';
import { loadPast } from '#/state/epics/loadOn';
import { watchFailure } from '#/state/epics/pageFailure';
import type { Epic } from '#/state/epics/runner';
import { closeVisit, watchVisit } from '#/state/epics/visit';
import type * as services from '#/state/services/pay/creditCard';
import { confirmed, unconfirmedError, withoutCardData } from './cardAnswer';
import { failCardChange } from './goneCard';
import { awaitFuelCard, reloadFuelWays } from './payWays';

/**
 * Keeps the error's content but forces a dialog, even where the error itself asks to be ignored.
 */
const inDialog = (error: unknown): ApiError => ({
  ...validateErrorWrapper(error),
  displayType: ErrorDisplayType.CUSTOM_DIALOG,
});

// Saved cards

export const createAddCreditCardEpic =
  (addCreditCard: typeof services.addCreditCard): Epic =>
  (on, getState) =>
    on(card.ADD_CREDIT_CARD).pipe(
      mergeMap(({ addCreditCardFields: fields }) =>
        addCreditCard(fields).pipe(
          confirmed(),
          withLatestFrom(watchVisit(on, getState, 'AddCreditCard')),
          mergeMap(([reply, isSameVisit]) => [
            card.addCreditCardSuccessAction(reply),
            reAuthorizeAction(isSameVisit ? 'AddCreditCard' : null),
            ...(reply.creditCards ? [] : [card.getCreditCardsAction()]),
          ]),
          catchError(error => {
            // Fixed words are sent whatever went wrong, so nothing the gateway said or the
            // customer typed gets into the analytics.
            trackError('pay_add_credit_card', { error: 'invalid_entry', app_screen_view: ADD_CREDIT_CARD_SCREEN });
            // Must come before the failure action is made, since that action carries the error
            // into the state and the dialog.
            const told = withoutCardData(error, [fields.cardNumber, fields.cvv]);
            return epicFailureActionErrorHandler(told, card.addCreditCardFailureAction, { isAwaited: true });
          }),
        ),
      ),
    );

/**
 * A request that ends without a value gives the clearing action; without that default no action
 * would follow and the list would stay in its loading state. Failures are left to the page and
 * open no dialog.
 */
export const createGetCreditCardsEpic =
  (getCreditCards: typeof services.getCreditCards): Epic =>
  on =>
    on(card.GET_CREDIT_CARDS).pipe(
      switchMap(() =>
        loadPast(on, [card.ADD_CREDIT_CARD_SUCCESS, card.EDIT_CREDIT_CARD_SUCCESS], () =>
          getCreditCards().pipe(
            map(card.getCreditCardsSuccessAction),
            defaultIfEmpty(card.clearCreditCardsAction()),
            catchError(error => failOnPage(error, card.getCreditCardsFailureAction)),
          ),
        ),
      ),
    );

/**
 * The form is closed by the actions from `closeVisit`, sent after the success. That stream must
 * have emitted before the service answers, because withLatestFrom drops values that come earlier.
 */
export const createEditCreditCardEpic =
  (editCreditCard: typeof services.editCreditCard): Epic =>
  (on, getState) =>
    on(card.EDIT_CREDIT_CARD).pipe(
      mergeMap(({ editCreditCardFields }) =>
        editCreditCard(editCreditCardFields).pipe(
          withLatestFrom(closeVisit(on, getState, 'EditCreditCard')),
          mergeMap(([reply, close]) => [card.editCreditCardSuccessAction(reply), ...close]),
          catchError(error =>
            failCardChange(error, card.editCreditCardFailureAction, { look: card.getCreditCardsAction() }),
          ),
        ),
      ),
    );

/**
 * A confirmed removal is followed by a reload of the list; a failed one passes the same load on as
 * the way to look whether the card is still there.
 */
export const createRemoveCreditCardByIdEpic =
  (removeCreditCard: typeof services.removeCreditCardById): Epic =>
  on =>
    on(card.REMOVE_CREDIT_CARD).pipe(
      mergeMap(removal =>
        removeCreditCard(removal).pipe(
          mergeMap(status => [card.removeCreditCardSuccessAction(status), card.getCreditCardsAction()]),
          catchError(error =>
            failCardChange(error, card.removeCreditCardFailureAction, { look: card.getCreditCardsAction() }),
          ),
        ),
      ),
    );

// In-app cards

/** Without the key no card can be encrypted: the customer hears of it and leaves the form. One that is there will do. */
export const createGetSupportedInAppCreditCardsEpic =
  (getSupportedCards: typeof services.getSupportedInAppCreditCards): Epic =>
  (on, getState) =>
    on(card.GET_SUPPORTED_INAPP_CREDIT_CARDS).pipe(
      switchMap(load => {
        const fail = watchFailure(getState, load);
        // The key is looked up when the failure arrives, not when the load starts. If one is there
        // by then, the form stays usable and the failure goes to the page.
        return getSupportedCards().pipe(
          map(card.getSupportedInAppCreditCardsSuccessAction),
          catchError(error =>
            getState().inAppCreditCard.publicKey
              ? failOnPage(error, card.getSupportedInAppCreditCardsFailureAction)
              : fail(inDialog(error), card.getSupportedInAppCreditCardsFailureAction, {
                  confirmAction: backAction('AddInAppCreditCard'),
                }),
          ),
        );
      }),
    );

export const createAddInAppCreditCardEpic =
  (addInAppCreditCard: typeof services.addInAppCreditCard): Epic =>
  (on, getState) =>
    on(card.ADD_INAPP_CREDIT_CARD).pipe(
      mergeMap(({ addInAppCreditCardFields: fields, from }) => {
        // Chosen once and used for both outcomes: with the new card's id after a success, without
        // one when the card's fate is unknown. The fuel page reloads its own ways to pay; any
        // other origin reloads the general ones and ignores the id.
        const reload: (added?: number) => AppAction =
          from === ScreenName.FUEL
            ? awaitFuelCard(getState, PaymentMethodsType.CREDIT_CARD)
            : () => getPaymentMethodsAction();
        // `confirmed` turns a reply without `userPaymentSourceId` into an error, so the steps
        // below can rely on that id. If the customer has left the form meanwhile, the tokens are
        // renewed with null and no form is named.
        return addInAppCreditCard(fields).pipe(
          confirmed('userPaymentSourceId'),
          withLatestFrom(watchVisit(on, getState, 'AddInAppCreditCard')),
          mergeMap(([reply, isSameVisit]) => [
            card.addInAppCreditCardSuccessAction(reply),
            reload(readCardId(reply.userPaymentSourceId)),
            reAuthorizeAction(isSameVisit ? 'AddInAppCreditCard' : null),
          ]),
          catchError(error => {
            // `told` is a new object, so the check below has to compare the caught `error`;
            // comparing `told` with `unconfirmedError` would never match.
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
  (on, getState) =>
    on(card.GET_INAPP_CREDIT_CARD).pipe(
      switchMap(load => {
        const fail = watchFailure(getState, load);
        // The loader is passed as a function along with the two changes that make its answer
        // outdated, so the request can be started from within `loadPast`.
        return loadPast(on, [card.ADD_INAPP_CREDIT_CARD_SUCCESS, card.REMOVE_IN_APP_CREDIT_CARD_SUCCESS], () =>
          getInAppCreditCards().pipe(
            map(card.getInAppCreditCardSuccessAction),
            catchError(error => {
              // Both conditions are needed to stay quiet: the page that manages cards must have
              // asked, and the error must say that in-app cards aren't available. The `true` marks
              // them as disabled in the state.
              const isUnavailable = error?.error === ErrorMapping.INAPP_CREDIT_CARD_NOT_AVAILABLE;
              return load.isManageCreditCard && isUnavailable
                ? of(card.getInAppCreditCardsFailureAction(validateErrorWrapper(error), true))
                : fail(error, card.getInAppCreditCardsFailureAction);
            }),
          ),
        );
      }),
    );

type Remove = typeof services.removeInAppCreditCardById;

/**
 * An in-app card appears both among the ways to pay and in its own list, so both are reloaded
 * after a removal.
 */
export const createRemoveInAppCreditCardByIdEpic =
  (removeCard: Remove): Epic =>
  on =>
    on(card.REMOVE_IN_APP_CREDIT_CARD).pipe(
      mergeMap(removal =>
        removeCard(removal).pipe(
          mergeMap(status => [
            card.removeInAppCreditCardSuccessAction(status),
            getPaymentMethodsAction(),
            card.getInAppCreditCardsAction(),
          ]),
          catchError(error =>
            failCardChange(error, card.removeInAppCreditCardFailureAction, { look: card.getInAppCreditCardsAction() }),
          ),
        ),
      ),
    );

/**
 * After a success the fuel page's ways to pay are reloaded at once. The reload is built from the
 * state at the time of the answer, not from that of the request.
 */
export const createRemoveFuelInAppCreditCardByIdEpic =
  (removeCard: Remove): Epic =>
  (on, getState) =>
    on(card.REMOVE_FUEL_IN_APP_CREDIT_CARD).pipe(
      mergeMap(removal =>
        removeCard(removal).pipe(
          mergeMap(status => [card.removeInAppCreditCardSuccessAction(status), reloadFuelWays(getState())]),
          catchError(error =>
            epicFailureActionErrorHandler(error, card.removeInAppCreditCardFailureAction, {
              isAwaited: true,
              // Once: each answer brings the amount at the pump back to the most there is.
              confirmAction: reloadFuelWays(getState()),
            }),
          ),
        ),
      ),
    );
