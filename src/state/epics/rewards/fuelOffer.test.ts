/*
 * Runs the two epics that release a claimed fuel offer in a test store, with observables in place
 * of the gateway's answers, and looks at the actions that follow. The first test lets each answer
 * come at once and compares the whole sequence. The second holds the answer back, so that the
 * customer's fuel store can change between the request and its answer.
 */
import { of, Subject, throwError } from 'rxjs';
import { expect, it } from 'vitest';
import { loadFuelHomeDataAction, setSelectedFuelStoreAction } from '#/state/actions/fuel/fuel';
import {
  deselectOfferFromFuelFlowAction,
  removeInapplicableClaimedFuelOfferAction,
} from '#/state/actions/rewards/fuelOffer';
import { startStore } from '#/state/store.testing';
import { createRemoveClaimedFuelOfferEpic, removeInapplicableClaimedFuelOfferCheckoutEpic } from './fuelOffer';

const offer = { offerId: 1, isFuelOffer: true, isFuelOfferClaimed: true };
const done = of({ httpStatus: 200 });
const refused = throwError(() => ({ error: 'LOY500', description: 'No', displayType: 'Custom Dialog' }));
/**
 * Both outcomes of a release end with these two in this order, for a refusal too has to bring fuel
 * and points up to date.
 */
const AFTER = ['LOAD_FUEL_HOME_DATE', 'GET_REWARDS'];

// The last row passes no offer, so its refusing answer is never asked for and nothing but the
// navigation follows. A refusal that did reach the epic would add a failure and a dialog, as in
// the second row.
it.each([
  ['released', deselectOfferFromFuelFlowAction(offer), done, ['DESELECT_OFFER_SUCCESS', ...AFTER]],
  [
    'kept by the gateway',
    deselectOfferFromFuelFlowAction(offer),
    refused,
    ['DESELECT_OFFER_FAILURE ', 'OPEN_MODAL', ...AFTER],
  ],
  [
    'of no use here',
    removeInapplicableClaimedFuelOfferAction(offer),
    done,
    ['SHOW_LOADING', 'DESELECT_OFFER_SUCCESS', 'NAVIGATE', ...AFTER],
  ],
  ['not there any more', removeInapplicableClaimedFuelOfferAction(), refused, ['NAVIGATE']],
])('tells how fuel and points stand after a claimed offer was %s', (_, action, answer, types) => {
  const { dispatch, dispatched } = startStore(
    createRemoveClaimedFuelOfferEpic(() => answer),
    removeInapplicableClaimedFuelOfferCheckoutEpic(() => answer),
  );
  dispatch(action);
  // The first entry is the action that the test itself has dispatched.
  expect(dispatched.slice(1).map(({ type }) => type)).toEqual(types);
});

it.each([
  ['is shown the nearest store', loadFuelHomeDataAction(false, false), false],
  ['has chosen another store', setSelectedFuelStoreAction({ storeNumber: '2', isNewJersey: false }), false],
  ['has only come back to the app', loadFuelHomeDataAction(false, true), true],
])('asks for a pump only at the store it was released for: the customer %s meanwhile', (_, meanwhile, isAsked) => {
  // With a Subject the request stays open until the test answers. An answer made with of() would
  // be through before the customer could do anything meanwhile.
  const answer = new Subject<{ httpStatus: number }>();
  const { dispatch, dispatched } = startStore(removeInapplicableClaimedFuelOfferCheckoutEpic(() => answer));
  // The store has to be chosen before the release is asked for, because the epic starts to watch
  // the way to the pump when that action arrives.
  dispatch(setSelectedFuelStoreAction({ storeNumber: '1', isNewJersey: false }));
  dispatch(removeInapplicableClaimedFuelOfferAction(offer));
  dispatch(meanwhile);
  answer.next({ httpStatus: 200 });
  const types = dispatched.map(({ type }) => type);
  // The offer is released in all three cases. Only the step to the pump depends on what happened
  // meanwhile.
  expect(types).toContain('DESELECT_OFFER_SUCCESS');
  expect(types.includes('NAVIGATE')).toBe(isAsked);
});
