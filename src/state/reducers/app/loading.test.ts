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
  expect(after('GET_FUEL_STORES').messageBelow).toBe('We are locating the closest Ruvo store');
  expect(after('GET_FUEL_STORES', 'SHOW_LOADING').messageBelow).toBe('');
});

it('warns of the nozzle until the pump has answered, whatever ends meanwhile', () => {
  const types = ['AUTHORIZE_FUEL_PAYMENT', 'LOAD_FUEL_HOME_DATE_SUCCESS', 'SHOW_LOADING', 'HIDE_LOADING'];
  expect(after(...types).messageAbove).toBe('Activating...');
  expect(after(...types, 'AUTHORIZE_FUEL_PAYMENT_FAILURE').isActive).toBe(false);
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
