import { expect, it } from 'vitest';
import { loadingReducer } from './loading';

const after = (...types: string[]) =>
  types.reduce((state, type) => loadingReducer(state, { type }), loadingReducer(undefined, { type: '' }));

it.each([
  ['one end hides it, however many starts came before', ['SHOW_LOADING', 'GET_STORES', 'HIDE_LOADING'], false],
  ['an end of another operation hides it too', ['LOGOUT', 'GET_RECENT_STORES_SUCCESS'], false],
  ['a look into the phone’s wallet hides no card from the register', ['GET_GOOGLE_WALLET_PASS'], false],
  ['a card form that waits for its key can still be left', ['GET_SUPPORTED_INAPP_CREDIT_CARDS'], false],
  ['the blank at the end of a type counts', ['GET_VERIFY_AGE_URL', 'GET_VERIFY_AGE_URL_FAILURE'], true],
  ['the type with its blank hides it', ['GET_VERIFY_AGE_URL', 'GET_VERIFY_AGE_URL_FAILURE '], false],
])('%s', (_, types, isActive) => expect(after(...types).isActive).toBe(isActive));

it('drops the texts of an earlier request', () => {
  expect(after('AUTHORIZE_FUEL_PAYMENT').messageAbove).toBe('Activating...');
  expect(after('AUTHORIZE_FUEL_PAYMENT', 'SHOW_LOADING')).not.toHaveProperty('messageAbove');
});

it('stays the same record for an action that is none of its business', () => {
  const state = after('SHOW_LOADING');
  expect(loadingReducer(state, { type: 'LOGIN_SUCCESS' })).toBe(state);
});

it('doesn’t cover the screen for a look that nobody waits for', () => {
  const look = { type: 'GET_ACCOUNT', isUnseen: true };
  expect(loadingReducer(undefined, look).isActive).toBe(false);
  expect(loadingReducer(after('SHOW_LOADING'), look).isActive).toBe(true);
});
