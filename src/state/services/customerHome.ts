/*
 * Fetches the customer's home record for this phone, whose stored device id goes along in a
 * header; an undefined id becomes an empty string.
 */
import { API_HOST_MG } from '../../foundation/config';
import type { CustomerHomeReply } from '../actions/customerHome';
import { getWithAuthorization } from './apiClient';
import { withStoredCredentials } from './storedCredentials';

export const getCustomerHome = () =>
  withStoredCredentials(({ deviceId = '' }) =>
    getWithAuthorization<CustomerHomeReply>({
      url: `${API_HOST_MG}/application/customer/home`,
      headers: { 'VRK-deviceID': deviceId },
    }),
  );
