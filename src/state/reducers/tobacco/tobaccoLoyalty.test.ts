import { expect, it } from 'vitest';
import { setTobaccoLoyaltyFoundationAction } from '#/state/actions/tobacco/foundation';
import { setSelectedTobaccoRewardStoreAction } from '#/state/actions/tobacco/tobacco';
import { tobaccoLoyaltyReducer } from './tobaccoLoyalty';

const picked = { storeNumber: '01204', address: undefined, storeName: 'Ruvo Linden Street' };
const nothing = tobaccoLoyaltyReducer(undefined, { type: 'NO_ACTION' });
const withPick = tobaccoLoyaltyReducer(nothing, setSelectedTobaccoRewardStoreAction(picked));
const located = { tobaccoOffersAvailable: true, locatedStoreNumber: '00571' };

it.each([
  ['a customer without a store gets the one that was found', nothing, located, false, '00571'],
  ['a load that knows where the phone is brings another store', withPick, located, true, '00571'],
  ['any other load leaves the customer’s own choice', withPick, located, false, '01204'],
  ['no store around is no reason to forget it', withPick, { tobaccoOffersAvailable: true }, true, '01204'],
  ['an empty number names no store', nothing, { ...located, locatedStoreNumber: '' }, true, undefined],
])('%s', (_, state, setup, isPhoneLocated, expected) => {
  const next = tobaccoLoyaltyReducer(state, setTobaccoLoyaltyFoundationAction(setup, isPhoneLocated));
  expect(next.selectedTobaccoLoyaltyStore?.storeNumber).toBe(expected);
  expect(next.isTobaccoOffersAccessible).toBe(true);
});

it.each([
  ['nothing is said of it', undefined],
  ['it says no', { tobaccoOffersAvailable: false }],
  ['it doesn’t say yes', { locatedStoreNumber: '00571' }],
])('closes the programme when %s', (_, setup) => {
  const open = tobaccoLoyaltyReducer(withPick, setTobaccoLoyaltyFoundationAction({ tobaccoOffersAvailable: true }));
  const next = tobaccoLoyaltyReducer(open, setTobaccoLoyaltyFoundationAction(setup));
  expect(next.isTobaccoOffersAccessible).toBe(false);
});
