import { of, throwError } from 'rxjs';
import { expect, it } from 'vitest';
import {
  deleteCustomerAccountAction,
  getCustomerAccountAction,
  ProfileInfoFlow,
} from '#/state/actions/account/customerAccount';
import { startStore } from '#/state/store.testing';
import { createDeleteCustomerAccountEpic, createGetCustomerAccountEpic } from './customerAccount';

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
