/*
 * Checks how the tobacco reducer chooses between a picked store and the one found around the
 * phone, when it closes the programme, and how it matches store numbers. States are built by
 * running real actions through the reducer, so each case starts from one that the app could reach.
 */
import { expect, it } from 'vitest';
import { setTobaccoLoyaltyFoundationAction } from '#/state/actions/tobacco/foundation';
import {
  getSelectedTobaccoRewardStoreDetailsSuccessAction,
  getTobaccoRewardsSuccessAction,
  parseTobaccoRewards,
  setSelectedTobaccoRewardStoreAction,
} from '#/state/actions/tobacco/tobacco';
import { tobaccoLoyaltyReducer } from './tobaccoLoyalty';

const picked = { storeNumber: '01204', storeName: 'Ruvo Linden Street' };
/**
 * An undefined state makes the reducer take its default, and an unknown type returns that
 * unchanged.
 */
const nothing = tobaccoLoyaltyReducer(undefined, { type: 'NO_ACTION' });
const pick = (state: typeof nothing) => tobaccoLoyaltyReducer(state, setSelectedTobaccoRewardStoreAction(picked));
const withPick = pick(nothing);
const located = { tobaccoOffersAvailable: true, locatedStoreNumber: '00571' };
/**
 * With no store selected before, this both selects the given store and remembers it as the located
 * one.
 */
const find = (storeNumber: string) =>
  tobaccoLoyaltyReducer(
    nothing,
    setTobaccoLoyaltyFoundationAction({ ...located, locatedStoreNumber: storeNumber }, true),
  );

// A move shows only against a remembered number: from 02105 to 00571 the selection changes, while
// from 00571 to 00571 a picked 01204 stays. withPick remembers none, so its first location isn't a
// move.
it.each([
  ['a customer without a store gets the one that was found', nothing, located, false, '00571'],
  ['a phone that has moved brings the store around it', find('02105'), located, true, '00571'],
  ['it does so even where the customer had picked one', pick(find('02105')), located, true, '00571'],
  ['a phone that is where it was leaves the customer’s own choice', pick(find('00571')), located, true, '01204'],
  ['so does one that says for the first time where it is', withPick, located, true, '01204'],
  ['so does a load that doesn’t know where the phone is', pick(find('02105')), located, false, '01204'],
  ['no store around is no reason to forget it', withPick, { tobaccoOffersAvailable: true }, true, '01204'],
  ['an empty number names no store', nothing, { ...located, locatedStoreNumber: '' }, true, undefined],
])('%s', (_, state, setup, isPhoneLocated, expected) => {
  const next = tobaccoLoyaltyReducer(state, setTobaccoLoyaltyFoundationAction(setup, isPhoneLocated));
  expect(next.selectedTobaccoLoyaltyStore?.storeNumber).toBe(expected);
  expect(next.isTobaccoOffersAccessible).toBe(true);
});

it('keeps what it knows of a picked store that the phone has come to', () => {
  const setup = { ...located, locatedStoreNumber: picked.storeNumber };
  // The phone moves from 00571 to 01204, which is already selected, so the record with its name
  // must not give way to a bare number.
  const next = tobaccoLoyaltyReducer(pick(find('00571')), setTobaccoLoyaltyFoundationAction(setup, true));
  expect(next.selectedTobaccoLoyaltyStore).toMatchObject(picked);
});

it.each([
  ['nothing is said of it', undefined],
  ['it says no', { tobaccoOffersAvailable: false }],
  ['it doesn’t say yes', { locatedStoreNumber: '00571' }],
])('closes the programme when %s', (_, setup) => {
  // It starts from an open programme, since a closed one would pass without any change.
  const open = tobaccoLoyaltyReducer(withPick, setTobaccoLoyaltyFoundationAction({ tobaccoOffersAvailable: true }));
  const next = tobaccoLoyaltyReducer(open, setTobaccoLoyaltyFoundationAction(setup));
  expect(next.isTobaccoOffersAccessible).toBe(false);
});

it('knows the store that was found by its number with and without zeros before it', () => {
  const details = { storeNumber: '00571', storeName: 'Ruvo Main Street' };
  // The selected number is 571 and the details say 00571; they must still replace the bare record.
  const named = tobaccoLoyaltyReducer(find('571'), getSelectedTobaccoRewardStoreDetailsSuccessAction(details));
  expect(named.selectedTobaccoLoyaltyStore).toEqual(details);
  const rewards = parseTobaccoRewards({ tobaccoOffers: [{ offerId: '6301' }] });
  // Now the other way round: 00571 is selected and the offers come for 571.
  const filled = tobaccoLoyaltyReducer(named, getTobaccoRewardsSuccessAction('571', rewards));
  expect(filled.tobaccoOffers).toHaveLength(1);
});
