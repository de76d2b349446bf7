import { useAppSelector } from '#/state/hooks';
import { useDeepLinks } from './useDeepLinks';
import { useForcedUpgrade } from './useForcedUpgrade';
import { useLane } from './useLane';
import { usePushMessages } from './usePushMessages';
import { usePushRegistration } from './usePushRegistration';
import { useTracking } from './useTracking';

function CustomerNews() {
  useForcedUpgrade();
  useDeepLinks(true);
  usePushRegistration();
  usePushMessages();
  useTracking();
  useLane();
  return null;
}

/** Nothing can be opened for a guest, and for nobody without a network. */
function WaitingNews() {
  useDeepLinks(false);
  return null;
}

/** Hears what comes from outside. */
export function OutsideNews({ isWaiting = false }: { isWaiting?: boolean }) {
  const isSignedIn = useAppSelector(state => state.session.authorized);
  return isSignedIn && !isWaiting ? <CustomerNews /> : <WaitingNews />;
}
