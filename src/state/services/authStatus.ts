import { defer, switchMap } from 'rxjs';
import { API_HOST_MG } from '../../foundation/config';
import { SecureLocalStorage } from '../../foundation/constants';
import { getSensitiveItem } from '../../foundation/localStorage';
import type { AuthStatusResponse } from '../actions/authStatus';
import { getWithAuthorization } from './apiClient';

export { AuthStatusCode } from '../actions/authStatus';

/** Asks the server what has become of the session on its side. */
export const checkAuthStatus = () =>
  defer(() => getSensitiveItem(SecureLocalStorage.CREDENTIALS)).pipe(
    switchMap(credentials =>
      getWithAuthorization<AuthStatusResponse>({
        url: `${API_HOST_MG}/customer/account/authStatus`,
        headers: { 'VRK-deviceID': credentials?.deviceId },
      }),
    ),
  );
