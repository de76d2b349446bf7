import { firstValueFrom } from 'rxjs';
import { CredentialsValidatorPeriod, RefreshTokenFlow } from '#/foundation/constants';
import {
  API_CALL_CATEGORY,
  APPLICATION_ACTION,
  captureException,
  captureSentryBreadcrumb,
} from '#/foundation/crashReport';
import { checkAuthStatusAction } from '#/state/actions/session/authStatus';
import { logoutAction } from '#/state/actions/session/logout';
import { type Credentials, refreshTokenUpdateProgressAction } from '#/state/actions/session/session';
import { getCredentials, isValidCredentials } from '#/state/services/session/credentials';
import { isOverFor } from '#/state/services/session/refreshFailure';
import { updateRefreshToken } from '#/state/services/session/tokenRefresh';
import { getDispatch, getStoreState } from '#/state/storeRef';

/** A request that can't be sent signs nobody out. But once none can, and nobody renews the tokens, only the way in helps. */
export function endSpentSession(credentials: Credentials, failure: unknown) {
  // Somebody else may have signed in meanwhile.
  const isTheirs = getStoreState()?.session.credentials.accessToken === credentials.accessToken;
  if (isTheirs && !isValidCredentials(credentials) && isOverFor(credentials, failure)) getDispatch()(logoutAction());
}

/** Makes sure that the tokens last a little longer, then asks the server whether the session still stands. */
export async function credentialsValidator() {
  const dispatch = getDispatch();
  dispatch(refreshTokenUpdateProgressAction(true));
  try {
    const credentials = await getCredentials().catch(() => undefined);
    if (!credentials) return;
    if (!isValidCredentials(credentials, CredentialsValidatorPeriod.THREE_MINUTES)) {
      captureSentryBreadcrumb('A-U-T-H-refresh-token', APPLICATION_ACTION);
      await firstValueFrom(updateRefreshToken(credentials, RefreshTokenFlow.AUTH_CALL)).catch(failure => {
        endSpentSession(credentials, failure);
        throw failure;
      });
    }
    dispatch(checkAuthStatusAction());
  } catch {
    captureSentryBreadcrumb('A-U-T-H-Status-Token-Update', API_CALL_CATEGORY);
    captureException(new Error('update-refresh-token-A-U-T-H'), { extra: { caughtIn: 'A-U-T-H-Check' } });
  } finally {
    dispatch(refreshTokenUpdateProgressAction(false));
  }
}
