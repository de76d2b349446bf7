/*
 * Reads and deletes the customer's account at one gateway address, with the same time limit for
 * both.
 */
import { API_HOST_MG } from '../../foundation/config';
import { ApiTimeout, CONTENT_TYPE } from '../../foundation/constants';
import type { CustomerAccountReply } from '../actions/customerAccount';
import { buildQueryString, deleteWithAuthorization, getWithAuthorization } from './apiClient';
import { withStoredCredentials } from './storedCredentials';

const ACCOUNT = `${API_HOST_MG}/customerAccount`;
/** The customer waits behind the loading overlay. */
const timeout = ApiTimeout.THIRTY_SECONDS;

/**
 * The address is built inside the callback because the customer's id is known only once the stored
 * credentials are handed over; it travels in the query.
 */
export const getCustomerAccount = () =>
  withStoredCredentials(({ customerId }) =>
    getWithAuthorization<CustomerAccountReply>({
      url: ACCOUNT + buildQueryString([['customerID', customerId]]),
      timeout,
    }),
  );

/**
 * Passes no customer id of its own, in contrast to the read.
 */
export const deleteCustomerAccount = () =>
  deleteWithAuthorization({
    url: ACCOUNT,
    headers: { 'Content-Type': CONTENT_TYPE, 'VRK-applicationSource': 'mobile' },
    timeout,
  });
