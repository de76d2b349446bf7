import { of, throwError } from 'rxjs';
import { expect, it, vi } from 'vitest';
import * as account from '#/state/actions/account/customerAccount';
import { startStore } from '#/state/store.testing';
import {
  createDeleteCustomerAccountEpic,
  createGetCustomerAccountEpic,
  createUpdateAccountPreferencesEpic,
  createUpdateCustomerAccountEpic,
} from './customerAccount';
import { createUpdateEmailAddressEpic } from './emailAddress';

const { deleteCustomerAccountAction, getCustomerAccountAction, ProfileInfoFlow } = account;
const saved = () => of({ httpStatus: 200 });
const failing = (error: string) => () => throwError(() => ({ error, displayType: 'Ignore' }));

it.each([
  [ProfileInfoFlow.EDIT_PROFILE, [{ routeName: 'EditPersonalInfo', key: 'EditPersonalInfo' }]],
  [ProfileInfoFlow.EDIT_PREFERENCE, [{ routeName: 'AccountSettingsAndPreferences' }]],
  [ProfileInfoFlow.ASSOCIATE_DEEP_LINK, [{ routeName: 'EditPersonalInfo', params: { navigateFrom: 'deepLink' } }]],
  [ProfileInfoFlow.LOAD, []],
  [undefined, []],
])('opens what the account was loaded for: %s', (flow, screens) => {
  const { dispatch, dispatched } = startStore(
    createGetCustomerAccountEpic(() => of({ customerId: '100021', httpStatus: 200 })),
  );
  dispatch(getCustomerAccountAction(flow));
  expect(dispatched.slice(1)).toMatchObject([{ type: 'GET_ACCOUNT_SUCCESS' }, ...screens]);
});

it.each([
  [ProfileInfoFlow.EDIT_PROFILE, true],
  [ProfileInfoFlow.LOAD, false],
])('tells of a lost connection only who waits for a screen: %s', (flow, isTold) => {
  const lost = throwError(() => ({ error: 'Error-0', displayType: 'Ignore' }));
  const { dispatch, getState } = startStore(createGetCustomerAccountEpic(() => lost));
  dispatch(getCustomerAccountAction(flow));
  expect(getState().modal.isActive).toBe(isTold);
});

it('signs out once the account is closed, and only then', () => {
  const refused = startStore(
    createDeleteCustomerAccountEpic(() => throwError(() => ({ error: 'SE500', displayType: 'Ignore' }))),
  );
  refused.dispatch(deleteCustomerAccountAction());
  expect(refused.dispatched.slice(1)).toMatchObject([{ type: 'DELETE_CUSTOMER_ACCOUNT_FAILURE' }]);

  const closed = startStore(createDeleteCustomerAccountEpic(() => of({ httpStatus: 200 })));
  closed.dispatch(deleteCustomerAccountAction());
  expect(closed.dispatched.slice(1)).toMatchObject([
    { type: 'DELETE_CUSTOMER_ACCOUNT_SUCCESS' },
    { type: 'LOGOUT_SUCCESS' },
  ]);
});

it('closes the form once the change is saved, by its own key, and tells Home', () => {
  const { dispatch, dispatched, getState } = startStore(createUpdateCustomerAccountEpic(saved));
  const change = { firstName: 'Anna', birthdate: new Date(1990, 4, 14) };
  dispatch(account.updateCustomerAccountAction(change, { closes: 'EditPersonalInfo' }));
  expect(dispatched.slice(1)).toMatchObject([
    { type: 'UPDATE_CUSTOMER_ACCOUNT_SUCCESS' },
    { type: 'LOAD_CUSTOMER_HOME' },
    { type: 'BACK', key: 'EditPersonalInfo' },
  ]);
  expect(getState().customer).toMatchObject({ firstName: 'Anna', birthDay: 14, birthMonth: 'May', isLoading: false });
});

it('looks what has become of a change that nobody answered', () => {
  const { dispatch, dispatched, getState } = startStore(createUpdateCustomerAccountEpic(failing('Error-0')));
  dispatch(account.updateCustomerAccountAction({ firstName: 'Anna' }, { closes: 'EditPersonalInfo' }));
  expect(dispatched.slice(1)).toMatchObject([
    { type: 'UPDATE_CUSTOMER_ACCOUNT_FAILURE' },
    { modalName: 'ERROR_MODAL' },
    { type: 'GET_ACCOUNT' },
    { type: 'LOAD_CUSTOMER_HOME' },
  ]);
  expect(getState().customer.firstName).toBe('');
});

it('sends only the preferences that are meant, and stays where it is', () => {
  const update = vi.fn(saved);
  const { dispatch, dispatched } = startStore(createUpdateAccountPreferencesEpic(update));
  dispatch(account.updateAccountPreferencesAction({ tobaccoloyaltyPreference: false }));
  expect(update).toHaveBeenCalledWith({
    preferences: [{ preferenceCategory: 'TOBACCOLOYALTYPREFERENCE', description: 'NO' }],
    verifications: [{ verificationResponse: 'NO', verificationType: 'TOBACCO_AGE' }],
  });
  expect(dispatched.slice(1)).toMatchObject([{ type: 'UPDATE_ACCOUNT_PREFERENCES_SUCCESS' }]);
});

it.each([
  ['VE409', [{ type: 'UPDATE_EMAIL_ADDRESS_UNAVAILABLE' }], 'VE409'],
  ['SE500', [{ type: 'UPDATE_EMAIL_ADDRESS_FAILURE' }], 'SE500'],
])('keeps the customer signed in when the new address is refused with %s', (code, answers, error) => {
  const { dispatch, dispatched, getState } = startStore(createUpdateEmailAddressEpic(failing(code), saved));
  dispatch(account.updateEmailAddressAction('anna@example.com'));
  expect(dispatched.slice(1)).toMatchObject(answers);
  expect(getState().customer).toMatchObject({ isLoading: false, error: { error } });

  dispatch(account.updateEmailAddressAction('anna@example.com'));
  expect(dispatched).toHaveLength(2 * (answers.length + 1));
});
