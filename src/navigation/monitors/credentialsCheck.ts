import { firstValueFrom } from 'rxjs';
import { CredentialsValidatorPeriod, RefreshTokenFlow } from '#/foundation/constants';
import {
  API_CALL_CATEGORY,
  APPLICATION_ACTION,
  captureException,
  captureSentryBreadcrumb,
} from '#/foundation/crashReport';
import { checkAuthStatusAction } from '#/state/actions/session/authStatus';
import { refreshTokenUpdateProgressAction } from '#/state/actions/session/session';
import { getCredentials, isValidCredentials } from '#/state/services/session/credentials';
import { updateRefreshToken } from '#/state/services/session/tokenRefresh';
import { getDispatch } from '#/state/storeRef';

/** Makes sure that the tokens last a little longer, then asks the server whether the session still stands. */
export async function credentialsValidator() {
  const dispatch = getDispatch();
  dispatch(refreshTokenUpdateProgressAction(true));
  try {
    const credentials = await getCredentials().catch(() => undefined);
    if (!credentials) return;
    if (!isValidCredentials(credentials, CredentialsValidatorPeriod.THREE_MINUTES)) {
      captureSentryBreadcrumb('A-U-T-H-refresh-token', APPLICATION_ACTION);
      await firstValueFrom(updateRefreshToken(credentials, RefreshTokenFlow.AUTH_CALL));
    }
    dispatch(checkAuthStatusAction());
  } catch {
    captureSentryBreadcrumb('A-U-T-H-Status-Token-Update', API_CALL_CATEGORY);
    captureException(new Error('update-refresh-token-A-U-T-H'), { extra: { caughtIn: 'A-U-T-H-Check' } });
  } finally {
    dispatch(refreshTokenUpdateProgressAction(false));
  }
}
