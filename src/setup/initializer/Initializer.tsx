import { type ReactNode, useEffect } from 'react';
import { LoadingIndicator } from '#/common/faces/LoadingIndicator';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { getDeviceInfoSettingsAction } from '#/state/actions/session/session';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { checkStoredCredentials } from './credentialCheck';

/** The gate of the signed-in app: nothing of it is drawn before the session stands. */
export function Initializer({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const authorized = useAppSelector(state => state.session.authorized);

  useEffect(() => {
    const callOff = checkStoredCredentials();
    dispatch(getDeviceInfoSettingsAction());
    return callOff;
  }, [dispatch]);

  useEffect(() => {
    if (authorized) captureSentryBreadcrumb('initializeTheApp-onSuccess', APPLICATION_ACTION);
  }, [authorized]);

  return authorized ? children : <LoadingIndicator isLoading />;
}
