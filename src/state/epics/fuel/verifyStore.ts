/*
 * Compares the phone's place with the store's before the customer goes on to the pump. Both
 * possible outcomes, the next step and a question, are prepared as plain actions, and at most one
 * is sent. Neither is sent if page or store has changed meanwhile, if a store is set, if the tab
 * loads without keeping the store, or on logout. A newer request replaces one still under way.
 */
import { concat, filter, map, merge, of, switchMap, takeUntil, timeout } from 'rxjs';
import { getInAppFuelStoreSearchRadiusInMeters } from '#/foundation/commonUtils';
import { getDistanceBetweenCoordinates } from '#/foundation/distance';
import { navigateAction, to } from '#/router/actions';
import { openModalAction } from '#/state/actions/app/modal';
import * as fuel from '#/state/actions/fuel/fuel';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { findPhone } from '#/state/epics/findPhone';
import type { Epic } from '#/state/epics/runner';
import type { getCurrentPosition } from '#/state/services/app/location';
import type { RootState } from '#/state/storeRef';
import { watchPumpWay } from './pumpWay';

/** A phone can take half a minute to find itself. Asking the customer for the store is quicker. */
const PATIENCE_MS = 8000;

const open = (routeName: 'FuelPumpNumberEntry' | 'FuelStoresList') => navigateAction(to(routeName));

function getFuelLocationData({ fuel: { currentFuelOrder }, home }: RootState) {
  const { address, storeNumber, locationDescription } = currentFuelOrder?.selectedFuelStore ?? {};
  const { streetAddress, crossRoadsText, city, state, zipcode } = address ?? {};
  return {
    streetAddress: streetAddress ?? '',
    crossRoadsText: crossRoadsText ?? '',
    cityState: `${city ?? ''}, ${state ?? ''} ${zipcode ?? ''}`,
    storeNumber: home.showStoreNumberPreference ? (storeNumber ?? '') : '',
    locationDescription,
  };
}

/** Without a setting the customer has to stand on the store's very place. */
function getReach({ session }: RootState) {
  const reach = Number.parseInt(getInAppFuelStoreSearchRadiusInMeters(session.preferences), 10);
  // Text without leading digits parses to NaN, and no distance is <= NaN, so even 0 metres would
  // fail. With 0 that one still passes.
  return Number.isFinite(reach) ? reach : 0;
}

/** Leads on to the pump's number, by way of a question where the phone seems to be elsewhere or can't be found. */
export const createVerifyUserLocationWithStoreEpic =
  (getPosition: typeof getCurrentPosition): Epic =>
  (on, getState) =>
    on(fuel.VERIFY_USER_LOCATION_WITH_STORE).pipe(
      switchMap(({ coordinates, shouldShowInapplicableRewardModal }) => {
        // This snapshot supplies the dialog's texts, the location setting and the reach. isOnWay
        // reads the state afresh when the position arrives.
        const state = getState();
        const isOnWay = watchPumpWay(getState);
        const next = shouldShowInapplicableRewardModal
          ? fuel.fuelRewardInapplicableModalOpenAction()
          : open('FuelPumpNumberEntry');
        const question = openModalAction(
          'LOCATION_CONFIRMATION_MODAL',
          {
            coordinates,
            ...getFuelLocationData(state),
            continueAction: next,
            changeStoreAction: open('FuelStoresList'),
          },
          { closeWithBackButton: true },
        );
        const isSkipped = !state.deviceSettings.isLocationServicesEnabled;
        // After 8 seconds without a position, undefined takes its place and the chain goes on. An
        // undefined distance leads to the question. With a reach of 500, 320 metres lead to the
        // next step and 501 to the question.
        const step = findPhone(getPosition, isSkipped, 'createVerifyUserLocationWithStoreEpic').pipe(
          timeout({ first: PATIENCE_MS, with: () => of(undefined) }),
          map(phone => getDistanceBetweenCoordinates(phone, coordinates, true)),
          filter(isOnWay),
          map(meters => (meters !== undefined && meters <= getReach(state) ? next : question)),
          takeUntil(
            merge(
              on(fuel.SET_SELECTED_FUEL_STORE),
              on(fuel.LOAD_FUEL_HOME_DATE).pipe(filter(({ preserveSelectedFuelStore }) => !preserveSelectedFuelStore)),
              on(LOGOUT_SUCCESS),
            ),
          ),
        );
        // concat sends the success action once the step has completed, even if the step was
        // filtered out or stopped and opened nothing.
        return concat(step, of(fuel.verifyUserLocationWithStoreSuccessAction()));
      }),
    );
