/*
 * Starts the listeners and upkeep that go with Home and reports one screen view when it is
 * mounted. Deep links are handled signed in or not; the rest waits for a sign-in.
 */
import { useEffect } from 'react';
import type { ScreenProps } from '../../router/types';
import { trackScreenView } from '../../state/analytics/analytics';
import { HOME_SCREEN } from '../../state/analytics/vocabulary';
import { useAppSelector } from '../../state/hooks';
import { useDeepLinks } from './useDeepLinks';
import { useForcedUpgrade } from './useForcedUpgrade';
import { useHomeAnalytics } from './useHomeAnalytics';
import { useHomeUpkeep } from './useHomeUpkeep';
import { usePushMessages } from './usePushMessages';
import { usePushRegistration } from './usePushRegistration';

/**
 * A component of its own because hooks can't be called conditionally: mounting it at sign-in
 * starts them, and unmounting it at sign-out runs their effects' cleanups.
 */
function SignedInOutside({ navigation }: ScreenProps) {
  useForcedUpgrade();
  useHomeAnalytics();
  useHomeUpkeep(navigation);
  usePushRegistration();
  usePushMessages();
  return null;
}

/** Home stands for as long as the customer uses the app. Here it hears what comes from outside. It draws nothing. */
export function HomeOutside({ navigation }: ScreenProps) {
  const isSignedIn = useAppSelector(state => state.session.authorized);
  useEffect(() => trackScreenView({ app_screen_view: HOME_SCREEN }), []);
  useDeepLinks(isSignedIn);
  return isSignedIn && <SignedInOutside navigation={navigation} />;
}
