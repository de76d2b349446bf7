import { toBirthday } from '#/foundation/age';
import { API_HOST_MG, APP_VERSION } from '#/foundation/config';
import { APPLICATION_SOURCE, CONTENT_TYPE } from '#/foundation/constants';
import type { CustomerAccountReply, CustomerProps } from '#/state/actions/account/customerAccount';
import {
  buildQueryString,
  deleteWithAuthorization,
  getWithAuthorization,
  putWithAuthorization,
} from '#/state/services/apiClient';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

export const ACCOUNT = `${API_HOST_MG}/customerAccount`;

export const getCustomerAccount = () =>
  withStoredCredentials(({ customerId }) =>
    getWithAuthorization<CustomerAccountReply>({ url: ACCOUNT + buildQueryString([['customerID', customerId]]) }),
  );

export const deleteCustomerAccount = () =>
  deleteWithAuthorization({
    url: ACCOUNT,
    headers: { 'Content-Type': CONTENT_TYPE, 'VRK-applicationSource': APPLICATION_SOURCE },
  });

export const updateCustomerAccount = ({ birthdate, ...customerProps }: CustomerProps) =>
  withStoredCredentials(({ customerId, deviceId }) =>
    putWithAuthorization({
      url: ACCOUNT,
      headers: { 'Content-Type': CONTENT_TYPE, 'VRK-ruvoAppVersion': APP_VERSION },
      body: {
        deviceId,
        customerId,
        applicationSource: APPLICATION_SOURCE,
        ...customerProps,
        ...(birthdate && toBirthday(birthdate)),
      },
    }),
  );
