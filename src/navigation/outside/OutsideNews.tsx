import { useAppSelector } from '#/state/hooks';
import { useDeepLinks } from './useDeepLinks';
import { useLane } from './useLane';
import { usePushMessages } from './usePushMessages';
import { usePushRegistration } from './usePushRegistration';
import { useTracking } from './useTracking';

function CustomerNews() {
  useDeepLinks(true);
  usePushRegistration();
  usePushMessages();
  useTracking();
  useLane();
  return null;
}

function GuestNews() {
  useDeepLinks(false);
  return null;
}

/** Hears what comes from outside. */
export function OutsideNews() {
  const isSignedIn = useAppSelector(state => state.session.authorized);
  return isSignedIn ? <CustomerNews /> : <GuestNews />;
}
