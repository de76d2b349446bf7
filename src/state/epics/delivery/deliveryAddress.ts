/*
 * Turns the wishes of the delivery address search into requests and their replies into actions.
 * Typed text brings suggestions; a chosen or current place goes through goOn, which stores the
 * nearest stores and opens the next page, or through refuse, which explains why not. The
 * confirmation then reads those stores from the state, so a search has to succeed before it. A
 * newer wish of the same kind replaces the one on its way, and emptying the search field ends the
 * requests for suggestions and for stores.
 */
import { catchError, map, mergeMap, type Observable, of, switchMap, takeUntil, withLatestFrom } from 'rxjs';
import { DeliveryMethods } from '#/foundation/constants';
import {
  type ApiError,
  ErrorDisplayType,
  ErrorMapping,
  unreadableReply,
  validateErrorWrapper,
} from '#/foundation/errors';
import { navigateAction, to } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import {
  OrderConfigurationFlow,
  SET_ORDER_CONFIGURATION,
  setOrderConfigurationAction,
  setTemporaryOrderDeliveryMethodAction,
  setTemporaryOrderStoreAction,
} from '#/state/actions/bag/orderSetup';
import {
  CLEAR_ADDRESS_SEARCH_RESULTS,
  CONFIRM_DELIVERY_LOCATION,
  confirmDeliveryLocationFailureAction,
  confirmDeliveryLocationSuccessAction,
  GET_ADDRESS_SUGGESTIONS,
  GET_DELIVERY_STORES_NEAR_CURRENT_LOCATION,
  GET_NEAREST_STORE,
  GET_RECENT_ADDRESS,
  getDeliveryLocationsFailureAction,
  getDeliveryLocationsSuccessAction,
  getNearestStoreFailureAction,
  getNearestStoreSuccessAction,
  getRecentAddressFailureAction,
  getRecentAddressSuccessAction,
  getSelectedAddress,
  type NearestStoreReply,
  type PlaceDetails,
  parseNearestStore,
  parseRecentAddresses,
} from '#/state/actions/delivery/deliveryAddress';
import { clearMenuAction } from '#/state/actions/menu/menu';
import { parsePredictions } from '#/state/actions/stores/placeSearch';
import { loadOrderingSummaryAction } from '#/state/actions/tracking/orderingSummary';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { watchFailure } from '#/state/epics/pageFailure';
import type { Epic } from '#/state/epics/runner';
import { watchLeaving } from '#/state/epics/visit';
import type { confirmDeliveryLocation, getNearestStore, getRecentAddresses } from '#/state/services/delivery/delivery';
import type { getDeliveryLocations } from '#/state/services/stores/places';

/** Each further letter, or an emptied field, calls off what an earlier text has asked for. */
export const createGetDeliveryLocationsEpic =
  (suggest: typeof getDeliveryLocations): Epic =>
  on =>
    on(GET_ADDRESS_SUGGESTIONS).pipe(
      switchMap(({ searchString }) =>
        suggest(searchString).pipe(
          takeUntil(on(CLEAR_ADDRESS_SEARCH_RESULTS)),
          map(reply => getDeliveryLocationsSuccessAction({ predictions: parsePredictions(reply) })),
          catchError(error => epicFailureActionErrorHandler(error, getDeliveryLocationsFailureAction)),
        ),
      ),
    );

/**
 * Unlike the searches, this load isn't ended when the field is emptied; just another wish for the
 * earlier addresses replaces it.
 */
export const createGetRecentAddressEpic =
  (load: typeof getRecentAddresses): Epic =>
  (on, getState) =>
    on(GET_RECENT_ADDRESS).pipe(
      switchMap(wish => {
        // Made before the request goes out and anew for each wish, so a failure is handled with
        // regard to the wish that it belongs to.
        const fail = watchFailure(getState, wish);
        return load().pipe(
          map(reply => getRecentAddressSuccessAction(parseRecentAddresses(reply))),
          catchError(error => fail(error, getRecentAddressFailureAction)),
        );
      }),
    );

/** Each of these refusals is explained on a page of its own. */
const REFUSALS = {
  [ErrorMapping.ADDRESS_NOT_IN_RANGE]: 'AddressNotInRange',
  [ErrorMapping.DELIVERY_UNAVAILABLE]: 'DeliveryUnavailable',
} as const;

/**
 * Narrows the code to a key of REFUSALS, which lets refuse look up the route without a cast.
 */
const isRefusal = (code?: string): code is keyof typeof REFUSALS => code !== undefined && code in REFUSALS;

/**
 * Used by goOn as the handler for whatever fails, be it the request or an unreadable reply.
 * IAD2040, for one, gives the failure action and then the page AddressNotInRange; a code without a
 * page goes to the common handler, which is told that the customer is waiting.
 */
function refuse(failure: unknown): Observable<AppAction> {
  const error = validateErrorWrapper(failure);
  if (!isRefusal(error.error))
    return epicFailureActionErrorHandler(error, getNearestStoreFailureAction, { isAwaited: true });
  // The failure goes first, so the search is no longer loading when the page opens.
  const routeName = REFUSALS[error.error];
  return of(getNearestStoreFailureAction(error), navigateAction(to(routeName)));
}

/**
 * The common end of both searches for a store. The caller has to put its takeUntil on the reply it
 * passes in: a search that is called off then completes without a value, and neither success nor
 * failure follows.
 */
const goOn = (reply: Observable<NearestStoreReply>, address: string, location: PlaceDetails['location']) =>
  reply.pipe(
    map(sent => {
      // A reply may succeed and still lack its locations, as a 204 does. Throwing here sends it to
      // refuse like any other failure. An empty list passes, and the confirmation deals with it.
      if (!sent.locations) throw unreadableReply;
      return parseNearestStore(sent);
    }),
    mergeMap((nearestStore): AppAction[] => [
      navigateAction(to('DeliveryAdditionalInformation', { location })),
      getNearestStoreSuccessAction(nearestStore, address),
    ]),
    catchError(refuse),
  );

// The search empties its field when it is left: whoever goes back or elsewhere meanwhile isn't led on by a late answer.

export const createGetNearestStoreEpic =
  (findStore: typeof getNearestStore): Epic =>
  on =>
    on(GET_NEAREST_STORE).pipe(
      switchMap(({ address, additionalInformation }) =>
        goOn(
          findStore(address.placeId, address.addressId).pipe(takeUntil(on(CLEAR_ADDRESS_SEARCH_RESULTS))),
          getSelectedAddress(address, additionalInformation),
          additionalInformation.location,
        ),
      ),
    );

/**
 * The place comes from the phone's position, so there is no saved address id to send, and its
 * formatted address is stored just as it arrived.
 */
export const createGetNearestCurrentStoreEpic =
  (findStore: typeof getNearestStore): Epic =>
  on =>
    on(GET_DELIVERY_STORES_NEAR_CURRENT_LOCATION).pipe(
      switchMap(({ placeId, formattedAddress, location }) =>
        goOn(findStore(placeId).pipe(takeUntil(on(CLEAR_ADDRESS_SEARCH_RESULTS))), formattedAddress, location),
      ),
    );

/**
 * Written in the form of an API error, so the common handler can show it. It shares its code with
 * a refusal that has a page, but it doesn't pass through refuse and therefore ends in a dialog.
 */
const nobodyDelivers: ApiError = {
  displayType: ErrorDisplayType.CUSTOM_DIALOG,
  error: ErrorMapping.DELIVERY_UNAVAILABLE,
  title: 'Delivery Unavailable Now',
  messageDescription: 'No store delivers to this address right now. Please try another address, or order for pickup.',
  description: 'No delivering store',
};

/** The order is set up anew only once the gateway knows where it goes. */
export const createConfirmDeliveryAddressEpic =
  (confirm: typeof confirmDeliveryLocation): Epic =>
  (on, getState) =>
    on(CONFIRM_DELIVERY_LOCATION).pipe(
      switchMap(({ deliveryLocation }) => {
        // Read when the wish arrives and kept for the reply, so a search that changes the state
        // meanwhile can't mix another store into this order.
        const { locations, eta } = getState().addressSearch.nearestStore;
        // The first location is the one that delivers; the rest of the list isn't used.
        const [store] = locations;
        // With an empty list the gateway isn't asked at all, and the order stays as it is.
        if (!store)
          return epicFailureActionErrorHandler(nobodyDelivers, confirmDeliveryLocationFailureAction, {
            isAwaited: true,
          });
        // The operators depend on their order. withLatestFrom lets a reply through only once
        // watchLeaving has emitted, and it listens from the moment of the wish, so hasLeft covers
        // the whole wait. takeUntil stands last and so silences a late failure as well as a late
        // success. SET_ORDER_CONFIGURATION, which is also the signal for takeUntil, has to stay
        // the last action in the list: whatever came after it could be cut off. On failure, look
        // names what to load if the outcome is unknown.
        return confirm(deliveryLocation).pipe(
          withLatestFrom(watchLeaving(on)),
          mergeMap(([, hasLeft]): AppAction[] => [
            clearMenuAction(),
            confirmDeliveryLocationSuccessAction({
              eta,
              deliveryAddress: deliveryLocation.address,
              unit: deliveryLocation.secondaryAddress,
              deliveryPhoneNumber: deliveryLocation.mobilePhoneNumber,
            }),
            // Whoever went back and forth before may have given up the choice of a delivery on the way.
            setTemporaryOrderDeliveryMethodAction(DeliveryMethods.IN_APP_DELIVERY),
            setTemporaryOrderStoreAction(store),
            setOrderConfigurationAction(OrderConfigurationFlow.SETUP, hasLeft),
          ]),
          catchError(error =>
            epicFailureActionErrorHandler(error, confirmDeliveryLocationFailureAction, {
              isAwaited: true,
              look: loadOrderingSummaryAction(),
            }),
          ),
          // Whoever has chosen another way to get the order meanwhile keeps it.
          takeUntil(on(SET_ORDER_CONFIGURATION)),
        );
      }),
    );
