/*
 * Takes a gift card away for two different pages with one shared epic. A failed removal isn't
 * believed at once: checkWallet asks for the list of cards, and if the card is gone the flow goes
 * on as after a success. Then come the page's success action, the one for the checkout, a reload
 * of Home and whatever goOn adds. If the card is still held, or nobody can tell, the original
 * error goes to the failure handler.
 */
import { catchError, mergeMap, type Observable, of, withLatestFrom } from 'rxjs';
import type { ApiError } from '#/foundation/errors';
import { isRouteOpen } from '#/router/routeRecords';
import type { AppAction } from '#/state/actions';
import { loadGiftCardsAction } from '#/state/actions/giftCards/giftCardList';
import * as removal from '#/state/actions/giftCards/removeGiftCard';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { removeGiftCardSuccessAction } from '#/state/actions/pay/checkoutDetails';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import type { Epic, On } from '#/state/epics/runner';
import { closeVisit } from '#/state/epics/visit';
import type * as services from '#/state/services/giftCards/giftCards';
import { checkWallet } from './wallet';

type Removal<Wish> = {
  listen: (on: On) => Observable<Wish>;
  succeed: () => AppAction;
  fail: (error: ApiError) => AppAction;
  /** What the customer sees next. */
  goOn: (wish: Wish, ...place: Parameters<Epic>) => Observable<readonly AppAction[]>;
};

/**
 * mergeMap lets removals run side by side, so a second wish doesn't cancel the first. Failures are
 * caught inside it, so one refused removal doesn't end the listening. goOn is called when the wish
 * arrives, and withLatestFrom drops an answer that comes before goOn has emitted, so goOn has to
 * emit at once, as `of` does.
 */
const createRemovalEpic =
  <Wish extends { giftCardId: number }>({ listen, succeed, fail, goOn }: Removal<Wish>) =>
  (removeGiftCard: typeof services.removeGiftCard, getGiftCards: typeof services.getGiftCards): Epic =>
  (on, getState) =>
    listen(on).pipe(
      mergeMap(wish =>
        removeGiftCard(wish).pipe(
          catchError(error =>
            checkWallet(getGiftCards, { giftCardID: wish.giftCardId, isToBeHeld: false }, error, getState()),
          ),
          withLatestFrom(goOn(wish, on, getState)),
          mergeMap(([, next]) => [succeed(), removeGiftCardSuccessAction(wish), loadCustomerHomeAction(), ...next]),
          catchError(error =>
            epicFailureActionErrorHandler(error, fail, {
              isAwaited: true,
              hasBanner: !isRouteOpen(getState().nav, 'GiftCardDetail'),
              look: loadGiftCardsAction(),
            }),
          ),
        ),
      ),
    );

export const createRemoveGiftCardEpic = createRemovalEpic({
  listen: on => on(removal.REMOVE_CARD),
  succeed: removal.removeCardsSuccessAction,
  fail: removal.removeCardsFailureAction,
  // The screen's key comes from the action that asked, not from the route that is open when the
  // answer arrives.
  goOn: ({ screenKey }, on, getState) => closeVisit(on, getState, screenKey),
});

/** In the profile's list the customer stays. */
export const createRemoveGiftCardProfileEpic = createRemovalEpic({
  listen: on => on(removal.REMOVE_PROFILE_GIFT_CARD),
  succeed: removal.removeProfileGiftCardSuccessAction,
  fail: removal.removeProfileGiftCardFailureAction,
  goOn: () => of([loadGiftCardsAction()]),
});
