import { defer, switchMap } from 'rxjs';
import { API_HOST_MG } from '../../foundation/config';
import { CONTENT_TYPE, SecureLocalStorage } from '../../foundation/constants';
import { getSensitiveItem } from '../../foundation/localStorage';
import { postWithAuthorization } from './apiClient';

/** Ends the gateway's session. */
export const logout = () =>
  defer(() => getSensitiveItem(SecureLocalStorage.CREDENTIALS)).pipe(
    switchMap(credentials =>
      postWithAuthorization({
        url: `${API_HOST_MG}/logout`,
        headers: { 'Content-Type': CONTENT_TYPE },
        body: { deviceId: credentials?.deviceId },
      }),
    ),
  );
