import { useDeepLinks } from './useDeepLinks';
import { usePushMessages } from './usePushMessages';
import { usePushRegistration } from './usePushRegistration';

/** Hears what comes from outside for whoever is signed in. */
export function OutsideNews() {
  useDeepLinks(true);
  usePushRegistration();
  usePushMessages();
  return null;
}
