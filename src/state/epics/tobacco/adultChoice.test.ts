/*
 * Runs the epic in a test store and counts the `GET_REWARDS` actions that follow one change to a
 * customer who is already loaded.
 */
import { expect, it } from 'vitest';
import {
  getCustomerAccountSuccessAction,
  updateAccountPreferencesSuccessAction,
  updateCustomerAccountSuccessAction,
} from '#/state/actions/account/customerAccount';
import { startStore } from '#/state/store.testing';
import { followAdultChoiceEpic } from './adultChoice';

it.each([
  ['the offers are chosen', updateAccountPreferencesSuccessAction({ tobaccoloyaltyPreference: true }), 1],
  ['the birthday is corrected', updateCustomerAccountSuccessAction({ birthdate: '2010-05-14' }), 1],
  ['only the name has changed', updateCustomerAccountSuccessAction({ firstName: 'Anna' }), 0],
])('asks whether the offers for adults are open once %s', (_, change, times) => {
  const { dispatch, dispatched } = startStore(followAdultChoiceEpic);
  // The first account only sets the baseline, which the epic skips, so a count of 1 can come from
  // the change alone.
  dispatch(getCustomerAccountSuccessAction({ customerId: '1', birthDay: 14, birthMonth: 'MAY', birthYear: 1990 }));
  dispatch(change);
  expect(dispatched.filter(({ type }) => type === 'GET_REWARDS')).toHaveLength(times);
});
