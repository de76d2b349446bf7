import type { LoadingTable } from '#/state/reducers/app/loadingTable';
import type { SlicesOf } from '#/state/storeRef';
import { associatesReducer } from './associates';
import { profileReducer } from './customer';
import { createAccountReducer } from './newCustomer';
import { unauthenticatedUserReducer } from './unauthenticatedUser';

export const accountSlices = {
  associates: associatesReducer,
  customer: profileReducer,
  newCustomer: createAccountReducer,
  unauthenticatedUser: unauthenticatedUserReducer,
};

export const accountLoading: LoadingTable = {
  starts: [
    'DELETE_CUSTOMER_ACCOUNT',
    'UPDATE_CUSTOMER_ACCOUNT',
    'CREATE_ACCOUNT',
    'GET_ACCOUNT',
    'GET_VERIFY_AGE_URL',
    'GET_ASSOCIATE_STATUS',
    'LINK_ASSOCIATE_ACCOUNT',
    'UNLINK_SOCIAL_ACCOUNT_ACTION',
    'UPDATE_PASSWORD',
    'ENABLE_MFA',
    'VERIFY_EMAIL',
    'UPDATE_ACCOUNT_PREFERENCES',
  ],
  ends: [
    'DELETE_CUSTOMER_ACCOUNT_SUCCESS',
    'DELETE_CUSTOMER_ACCOUNT_FAILURE',
    'UPDATE_CUSTOMER_ACCOUNT_SUCCESS',
    'UPDATE_CUSTOMER_ACCOUNT_FAILURE',
    'CREATE_ACCOUNT_SUCCESS',
    'CREATE_ACCOUNT_FAILURE',
    'GET_ACCOUNT_SUCCESS',
    'GET_ACCOUNT_FAILURE',
    'GET_VERIFY_AGE_URL_SUCCESS',
    'GET_VERIFY_AGE_URL_FAILURE ',
    'GET_ASSOCIATE_STATUS_SUCCESS',
    'GET_ASSOCIATE_STATUS_FAILURE',
    'LINK_ASSOCIATE_ACCOUNT_SUCCESS',
    'LINK_ASSOCIATE_ACCOUNT_FAILURE',
    'UNLINK_SOCIAL_ACCOUNT_SUCCESS',
    'UNLINK_SOCIAL_ACCOUNT_FAILURE',
    'UPDATE_PASSWORD_FAILURE',
    'ENABLE_MFA_FAILURE ',
    'VERIFY_EMAIL_FAILURE',
    'UPDATE_ACCOUNT_PREFERENCES_SUCCESS',
    'UPDATE_ACCOUNT_PREFERENCES_FAILURE',
  ],
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof accountSlices> {}
}
