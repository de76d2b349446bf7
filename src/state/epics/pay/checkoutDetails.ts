/*
 * Loads the checkout details and pins a gift card to the front, turning each request's answer into
 * actions. A successful pin starts the load again through the store, so the first epic also serves
 * the second.
 */
import { catchError, map, mergeMap, switchMap } from 'rxjs';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import * as checkout from '#/state/actions/pay/checkoutDetails';
import { failOnPage } from '#/state/epics/failure';
import { loadPast } from '#/state/epics/loadOn';
import { watchFailure } from '#/state/epics/pageFailure';
import type { Epic } from '#/state/epics/runner';
import { CARD_CHANGES } from '#/state/reducers/giftCards/heldCards';
import type * as services from '#/state/services/pay/checkoutDetails';
import { failCardChange } from './goneCard';

export const createGetCheckoutDetailsEpic =
  (getCheckoutDetails: typeof services.getCheckoutDetails): Epic =>
  (on, getState) =>
    on(checkout.GET_CHECKOUT_DETAILS).pipe(
      switchMap(load => {
        // The watcher is made before the request goes out, because it has to know where the
        // customer was when the load began.
        const fail = load.isToldOnPage ? failOnPage : watchFailure(getState, load);
        return loadPast(on, CARD_CHANGES, () =>
          getCheckoutDetails().pipe(
            map(checkout.getCheckoutDetailsSuccessAction),
            catchError(error => fail(error, checkout.getCheckoutDetailsFailureAction)),
          ),
        );
      }),
    );

/**
 * The reload after a successful pin reports its failure on the page, since the pin itself worked.
 * As switchMap is used, a newer pin drops the follow-up actions of one still unanswered.
 */
export const createPinnedCardToFrontEpic =
  (setPinCardToFront: typeof services.setPinCardToFront): Epic =>
  on =>
    on(checkout.PIN_CARD_TO_FRONT).pipe(
      switchMap(({ giftCardID, shouldPinToFront }) =>
        setPinCardToFront(giftCardID, shouldPinToFront).pipe(
          mergeMap(status => [
            checkout.pinCardToFrontSuccessAction(status),
            checkout.getCheckoutDetailsAction({ isToldOnPage: true }),
            loadCustomerHomeAction(false),
          ]),
          catchError(error =>
            failCardChange(error, checkout.pinCardToFrontFailureAction, { look: checkout.getCheckoutDetailsAction() }),
          ),
        ),
      ),
    );
