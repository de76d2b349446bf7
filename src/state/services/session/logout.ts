import { defer, switchMap } from 'rxjs';
import { API_HOST_MG } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import { postWithoutRenewal } from '#/state/services/apiClient';
import { noteSignedOut } from './credentials';
import { withStoredCredentials } from './storedCredentials';

const LOGOUT_TIMEOUT = 10_000;

/** Ends the gateway's session. One that keeps silent must not hold the customer back. */
export const logout = () =>
  defer(noteSignedOut).pipe(
    switchMap(() =>
      withStoredCredentials(({ deviceId }) =>
        postWithoutRenewal({
          url: `${API_HOST_MG}/logout`,
          headers: { 'Content-Type': CONTENT_TYPE },
          body: { deviceId },
          timeout: LOGOUT_TIMEOUT,
        }),
      ),
    ),
  );
