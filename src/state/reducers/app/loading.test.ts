import { expect, it } from 'vitest';
import { OfflineModeTrigger } from '#/foundation/constants';
import { showLoadingAction } from '#/state/actions/app/common';
import { setOnlineAction } from '#/state/actions/app/network';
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

it.each([
  ['waits for another store', ['SET_ORDER_CONFIGURATION'], true],
  ['calls off what only opens a page', ['SET_ORDER_CONFIGURATION', 'HIDE_LOADING', 'GET_ACCOUNT'], false],
])('lets the phone’s back button know when it %s', (_, types, isBlocked) =>
  expect(after(...types).isBackBlocked === true).toBe(isBlocked),
);

it.each([
  ['GET_STORES', false],
  ['GET_FUEL_STORES', false],
  ['ADJUST_ITEM_QUANTITY_IN_ORDER', false],
  ['REMOVE_CREDIT_CARD', false],
  ['LOAD_REVIEW_ORDER', false],
  ['PROCESS_ORDER', true],
])('keeps whoever goes back during %s waiting: %s', (type, isActive) =>
  expect(after(type, 'BACK').isActive).toBe(isActive),
);

it('stays the same record for an action that is none of its business', () => {
  const state = after('SHOW_LOADING');
  expect(loadingReducer(state, { type: 'LOGIN_SUCCESS' })).toBe(state);
});

it('doesn’t cover the screen for a look that nobody waits for', () => {
  const look = { type: 'GET_ACCOUNT', isUnseen: true };
  expect(loadingReducer(undefined, look).isActive).toBe(false);
  expect(loadingReducer(after('SHOW_LOADING'), look).isActive).toBe(true);
});

it.each([
  ['ends with the network', ['GET_ACCOUNT', 'lost'], false],
  ['isn’t raised by what loads without one', ['lost', 'GET_ACCOUNT', 'SHOW_LOADING'], false],
  ['shows that the customer is trying again', ['lost', 'GET_ACCOUNT', 'tries'], true],
  ['covers what the return changes', ['lost', 'tries', 'found'], true],
  ['is raised as ever after the return', ['lost', 'found', 'GET_ACCOUNT'], true],
  ['still warns of the nozzle', ['AUTHORIZE_FUEL_PAYMENT', 'lost', 'HIDE_LOADING'], true],
  [
    'ends with the pump’s answer',
    ['AUTHORIZE_FUEL_PAYMENT', 'lost', 'AUTHORIZE_FUEL_PAYMENT_FAILURE', 'GET_ACCOUNT'],
    false,
  ],
])('%s', (_, steps, isActive) => {
  const actions: Record<string, { type: string }> = {
    lost: setOnlineAction(false, OfflineModeTrigger.NETWORK),
    found: setOnlineAction(true, OfflineModeTrigger.INAPPLICABLE_APP_ONLINE),
    tries: showLoadingAction({ isTryingAgain: true }),
  };
  const end = steps.reduce((state, step) => loadingReducer(state, actions[step] ?? { type: step }), after(''));
  expect(end.isActive).toBe(isActive);
});
