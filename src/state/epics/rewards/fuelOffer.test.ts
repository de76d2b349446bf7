import { of, throwError } from 'rxjs';
import { expect, it } from 'vitest';
import {
  deselectOfferFromFuelFlowAction,
  removeInapplicableClaimedFuelOfferAction,
} from '#/state/actions/rewards/fuelOffer';
import { startStore } from '#/state/store.testing';
import { createRemoveClaimedFuelOfferEpic, removeInapplicableClaimedFuelOfferCheckoutEpic } from './fuelOffer';

const offer = { offerId: 1, isFuelOffer: true, isFuelOfferClaimed: true };
const done = of({ httpStatus: 200 });
const refused = throwError(() => ({ error: 'LOY500', description: 'No', displayType: 'Custom Dialog' }));
const AFTER = ['LOAD_FUEL_HOME_DATE', 'GET_REWARDS'];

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
    ['DESELECT_OFFER_SUCCESS', 'NAVIGATE', ...AFTER],
  ],
  ['not there any more', removeInapplicableClaimedFuelOfferAction(), refused, ['NAVIGATE']],
])('tells how fuel and points stand after a claimed offer was %s', (_, action, answer, types) => {
  const { dispatch, dispatched } = startStore(
    createRemoveClaimedFuelOfferEpic(() => answer),
    removeInapplicableClaimedFuelOfferCheckoutEpic(() => answer),
  );
  dispatch(action);
  expect(dispatched.slice(1).map(({ type }) => type)).toEqual(types);
});
