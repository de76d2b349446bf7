import { API_HOST_MG } from '#/foundation/config';
import type { AuthStatusResponse } from '#/state/actions/session/authStatus';
import { getWithAuthorization } from '#/state/services/apiClient';
import { withStoredCredentials } from './storedCredentials';

export { AuthStatusCode } from '#/state/actions/session/authStatus';

/** Asks the server what has become of the session on its side. */
export const checkAuthStatus = () =>
  withStoredCredentials(({ deviceId }) =>
    getWithAuthorization<AuthStatusResponse>({
      url: `${API_HOST_MG}/customer/account/authStatus`,
      headers: { 'VRK-deviceID': deviceId },
    }),
  );
