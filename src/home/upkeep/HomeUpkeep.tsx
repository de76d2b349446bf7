/*
 * Does the silent work of Home: it reports the screen view and a missing phone id once, and keeps
 * the customer's data fresh while somebody is signed in.
 */
import { useStore } from 'react-redux';
import { useOnce } from '#/common/hooks/useOnce';
import { captureException, DEVICE_UUID_IS_NULL_OR_UNDEFINED } from '#/foundation/crashReport';
import { ErrorMapping } from '#/foundation/errors';
import { phone } from '#/platform/phone';
import type { ScreenProps } from '#/router/types';
import { trackScreenView } from '#/state/analytics/analytics';
import { HOME_SCREEN } from '#/state/analytics/vocabulary';
import { useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';
import { useHomeAnalytics } from './useHomeAnalytics';
import { useHomeUpkeep } from './useHomeUpkeep';

/**
 * A component of its own, because hooks can't be called under a condition. Signing out unmounts
 * it, and the effects and subscriptions of its hooks end with it.
 */
function CustomerUpkeep({ navigation }: ScreenProps) {
  useHomeAnalytics();
  useHomeUpkeep(navigation);
  return null;
}

/** The server knows a phone by its id. */
function reportMissingId({ session, deviceSettings }: RootState) {
  const { deviceUniqueId } = deviceSettings;
  // The word "null" in any case counts as missing too, since an id may have been turned into text
  // on its way.
  if (deviceUniqueId && deviceUniqueId.toLowerCase() !== 'null') return;
  const place = session.authorized ? 'homeScreen-loggedIn' : 'homeScreen-loggedOut';
  const report = (name: string, found?: { UUID: string }) =>
    captureException(new Error(DEVICE_UUID_IS_NULL_OR_UNDEFINED), {
      extra: { caughtIn: `${place}-${name}`, errorCode: ErrorMapping.DEVICE_INFO, ...found },
    });
  report('UUID');
  if (phone.os !== 'ios') return;
  // One that has just been switched on may know it by now.
  phone.getUniqueId().then(
    UUID => report('NEW-UUID', { UUID }),
    () => {},
  );
}

/** What Home does beside what it shows. It draws nothing. */
export function HomeUpkeep({ navigation }: ScreenProps) {
  const isSignedIn = useAppSelector(state => state.session.authorized);
  const { getState } = useStore<RootState>();
  // The state is read once, at the start; an id that arrives later doesn't take back the report.
  useOnce(() => {
    trackScreenView({ app_screen_view: HOME_SCREEN });
    reportMissingId(getState());
  });
  return isSignedIn && <CustomerUpkeep navigation={navigation} />;
}
