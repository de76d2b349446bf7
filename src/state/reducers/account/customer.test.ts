/*
 * Drives the customer state through a started store, with replies as the gateway may send them,
 * and reads the outcome from the state or through getBirthdate and isAgeVerified. The cases cover
 * preferences, the proof of age, a change that overlaps a read, birthdays across time zones and
 * social accounts.
 */
import { describe, expect, it } from 'vitest';
import { toBirthday } from '#/foundation/age';
import { setPhoneClock, withPhoneClock } from '#/foundation/phoneClock.testing';
import { updateIsAgeVerifiedAction } from '#/state/actions/account/ageVerification';
import {
  getCustomerAccountFailureAction,
  getCustomerAccountSuccessAction,
  updateAccountPreferencesAction,
} from '#/state/actions/account/customerAccount';
import { getSocialEnrollmentsSuccess, unlinkSocialAccountSuccess } from '#/state/actions/account/signIn';
import { startStore } from '#/state/store.testing';
import { getBirthdate, isAgeVerified } from './customer';

const preference = (preferenceCategory: string, description: string) => ({ preferenceCategory, description });

it('reads the preferences out of their list, and keeps what a reply leaves out', () => {
  const { dispatch, getState } = startStore();
  const preferences = [
    preference('COMMUNICATIONPREFERENCE', 'Both'),
    preference('EMAILPREFERENCE', 'YES'),
    preference('DISPLAYSTORE', 'no'),
    preference('ROUNDUPPREFERENCE', 'ACTIVE'),
    preference('TOBACCOLOYALTYPREFERENCE', ''),
  ];
  // "Both" stays a word but in lower case, and an empty description becomes null. pushPreference
  // is null because the list doesn't name it and nothing has set it before.
  const flags = {
    communicationPreference: 'both',
    emailPreference: true,
    displayStoreNumber: false,
    roundupPreference: true,
    tobaccoloyaltyPreference: null,
    pushPreference: null,
  };
  dispatch(getCustomerAccountSuccessAction({ customerId: '1', preferences }));
  expect(getState().customer).toMatchObject(flags);
  // A reply without a list must not reset the flags, so the same expectation has to hold again.
  dispatch(getCustomerAccountSuccessAction({ customerId: '1', preferences: null }));
  expect(getState().customer).toMatchObject(flags);
});

// The category is matched whatever its case. A word that means neither yes nor no makes the
// round-up false, where another flag would become null.
it.each([
  ['EmailPreference', 'Yes', { emailPreference: true }],
  // The page has the switch for it only where the account says something of it.
  ['ROUNDUPPREFERENCE', 'undecided', { roundupPreference: false }],
])('reads %s, "%s", as the gateway may write it', (category, word, flags) => {
  const { dispatch, getState } = startStore();
  dispatch(getCustomerAccountSuccessAction({ customerId: '1', preferences: [preference(category, word)] }));
  expect(getState().customer).toMatchObject(flags);
});

const proof = (verificationStatus: string, verificationMethod: string) => ({ verificationStatus, verificationMethod });

// The status alone proves nothing: VERIFIED counts or doesn't, depending on the method that stands
// beside it.
it.each([
  ['an outside service', [proof('VERIFIED', 'VERATAD')], true],
  ['an outside service, in its own word', [proof('PASS', 'VERATAD')], true],
  ['the customer alone', [proof('VERIFIED', 'SELF')], false],
  ['nobody', [], false],
])('counts an age as proved by %s: %s', (_, verifications, isProved) => {
  const { dispatch, getState } = startStore();
  expect(isAgeVerified(getState())).toBe(false);
  // A failed read leaves verificationCategory at null, so the age stays unproved.
  dispatch(getCustomerAccountFailureAction({ error: 'SE500' }));
  expect(isAgeVerified(getState())).toBe(false);
  dispatch(getCustomerAccountSuccessAction({ customerId: '1', verifications }));
  expect(isAgeVerified(getState())).toBe(isProved);
  // The update wins over what the account said, even where its list held no proof.
  dispatch(updateIsAgeVerifiedAction(true));
  expect(isAgeVerified(getState())).toBe(true);
});

it('goes on saving while the account is read', () => {
  const { dispatch, getState } = startStore();
  dispatch(updateAccountPreferencesAction({ tobaccoloyaltyPreference: false }));
  // Neither outcome of a read may end the saving, since isLoading belongs to the change.
  dispatch(getCustomerAccountSuccessAction({ customerId: '1' }));
  dispatch(getCustomerAccountFailureAction({ error: 'SE500' }));
  expect(getState().customer.isLoading).toBe(true);
});

describe('a phone that travels', () => {
  // The clock starts in Berlin and then moves west, where a date fixed at local midnight would
  // slip: when 5 May begins in Berlin, it is still 4 May in Denver.
  withPhoneClock('Europe/Berlin', '2026-05-02T10:00:00Z');

  it('has the same birthday everywhere', () => {
    const { dispatch, getState } = startStore();
    expect(getBirthdate(getState())).toBeUndefined();
    dispatch(getCustomerAccountSuccessAction({ customerId: '1', birthDay: 5, birthMonth: 'MAY', birthYear: 1990 }));
    const birthday = getBirthdate(getState());
    setPhoneClock('America/Denver', '2026-05-03T10:00:00Z');
    // The month comes back as "May", though the reply wrote "MAY".
    expect(toBirthday(birthday)).toEqual({ birthDay: 5, birthMonth: 'May', birthYear: 1990 });
  });
});

it('forgets a social account that was unlinked, and no other', () => {
  const { dispatch, getState } = startStore();
  const social_identities = [
    { provider: 'google-oauth2', user_id: '1', email: 'robin@example.com' },
    { provider: 'apple', user_id: '2' },
  ];
  dispatch(getSocialEnrollmentsSuccess({ social_identities }));
  // toEqual would fail if the email had been kept: it is dropped on the way into the state.
  expect(getState().customer.socialEnrollments[0]).toEqual({ provider: 'google-oauth2', user_id: '1' });
  // The list has been read anew since.
  dispatch(unlinkSocialAccountSuccess({ provider: 'google-oauth2', user_id: '1' }));
  // The unlinking carries a new object, so the entry has to be found by its content and not by
  // reference.
  expect(getState().customer.socialEnrollments).toEqual([{ provider: 'apple', user_id: '2' }]);
});
