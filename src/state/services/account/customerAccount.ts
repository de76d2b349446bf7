import { API_HOST_MG, APP_VERSION } from '#/foundation/config';
import { ApiTimeout, CONTENT_TYPE, DonationRoundupValues, Preferences } from '#/foundation/constants';
import type {
  AccountPreference,
  CustomerAccountReply,
  PreferenceUpdate,
} from '#/state/actions/account/customerAccount';
import {
  buildQueryString,
  deleteWithAuthorization,
  getWithAuthorization,
  putWithAuthorization,
} from '#/state/services/apiClient';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

const ACCOUNT = `${API_HOST_MG}/customerAccount`;
/** The customer waits behind the loading overlay. */
const timeout = ApiTimeout.THIRTY_SECONDS;

export const getCustomerAccount = () =>
  withStoredCredentials(({ customerId }) =>
    getWithAuthorization<CustomerAccountReply>({
      url: ACCOUNT + buildQueryString([['customerID', customerId]]),
      timeout,
    }),
  );

export const deleteCustomerAccount = () =>
  deleteWithAuthorization({
    url: ACCOUNT,
    headers: { 'Content-Type': CONTENT_TYPE, 'VRK-applicationSource': 'mobile' },
    timeout,
  });

const { ACTIVE, INACTIVE } = DonationRoundupValues;

const toPreferences = ({ enableDonationRoundup: isOn }: PreferenceUpdate): AccountPreference[] =>
  isOn === undefined
    ? []
    : [{ preferenceCategory: Preferences.ROUNDUPPREFERENCE, description: isOn ? ACTIVE : INACTIVE }];

export const updateAccountPreferences = (update: PreferenceUpdate) =>
  withStoredCredentials(({ customerId, deviceId }) =>
    putWithAuthorization({
      url: ACCOUNT,
      headers: { 'Content-Type': CONTENT_TYPE, 'VRK-ruvoAppVersion': APP_VERSION },
      body: { deviceId, customerId, applicationSource: 'mobile', preferences: toPreferences(update) },
      timeout,
    }),
  );
