import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { FlowErrorBoundary } from '#/common/faces/FlowErrorBoundary';
import { useBrightScreen } from '#/common/hooks/useBrightScreen';
import { useChange } from '#/common/hooks/useChange';
import { useIsInFront } from '#/common/hooks/useIsInFront';
import { useNoWayBack } from '#/common/hooks/useNoWayBack';
import { colors } from '#/foundation/colors';
import { DelayValue, PlainLocalStorage } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { getPlainItem } from '#/foundation/localStorage';
import { CustomerGreetingTile } from '#/home/CustomerGreetingTile';
import { ActiveOffers } from '#/pay/active-rewards/ActiveOffers';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { reportFailure } from '#/state/epics/report';
import { useAppSelector, useIsOnline } from '#/state/hooks';
import { CustomerRewardsTile } from './CustomerRewardsTile';
import { loadOfflineRewards } from './loadOfflineRewards';
import { OfflineCardsScreen } from './OfflineCards';
import { RuvoLogo } from './RuvoLogo';
import { UnauthorizedUserOfflineModeMessage } from './UnauthorizedUserOfflineModeMessage';

/** Whether somebody is signed in on this phone; nothing until that is read. */
function useIsLoggedIn() {
  const [isLoggedIn, setIsLoggedIn] = useState<boolean>();
  useEffect(() => {
    getPlainItem<boolean>(PlainLocalStorage.IS_LOGGED_IN_USER).then(
      stored => setIsLoggedIn(stored === true),
      error => {
        captureSentryBreadcrumb('offlineLanding-storage', APPLICATION_ACTION);
        reportFailure(error, 'getPlainItem-offlineLanding');
        setIsLoggedIn(false);
      },
    );
  }, []);
  return isLoggedIn;
}

/** Home without a network: whatever works at a register, and what the phone remembers. */
export function OfflineLandingScreen({ navigation }: ScreenProps) {
  const isLoggedIn = useIsLoggedIn();
  const isOnline = useIsOnline();
  const activeOffers = useAppSelector(state => state.redeemedRewards.activeRedeemedOffers);
  const isRewardsTilePressed = useRef(false);
  const scroll = useRef<ScrollView>(null);
  useNoWayBack(navigation);
  useBrightScreen(useIsInFront(navigation));

  useNavigationEvent(navigation, 'didFocus', () => {
    loadOfflineRewards();
    isRewardsTilePressed.current = false;
  });

  useChange(isOnline, isNowOnline => {
    if (!isNowOnline || !isRewardsTilePressed.current) return;
    isRewardsTilePressed.current = false;
    navigation.popToTop();
  });

  // An offer that was activated just now stands at the end.
  const isInStoreOfferActivated = navigation.getParam('isInStoreOfferActivated', false);
  const { setParams } = navigation;
  useEffect(() => {
    if (!isInStoreOfferActivated) return;
    const timer = setTimeout(() => {
      scroll.current?.scrollToEnd({ animated: true });
      setParams({ isInStoreOfferActivated: false });
    }, DelayValue.HALF_SECOND);
    return () => clearTimeout(timer);
  }, [isInStoreOfferActivated, setParams]);

  const openRewards = () => {
    isRewardsTilePressed.current = true;
    navigation.navigate(to('RewardsLanding'));
  };

  if (isLoggedIn === undefined) return <View style={styles.home} />;
  return (
    <FlowErrorBoundary caughtIn="componentDidCatch" reportAs="offline-landing-screen-error">
      {isLoggedIn ? (
        <ScrollView ref={scroll} bounces={false} style={styles.home} contentContainerStyle={styles.content}>
          <RuvoLogo />
          <CustomerGreetingTile />
          <View style={styles.cards}>
            <OfflineCardsScreen />
          </View>
          <CustomerRewardsTile onRewardTilePress={openRewards} />
          {activeOffers.length > 0 && (
            <View style={styles.offers}>
              <ActiveOffers offers={activeOffers} />
            </View>
          )}
        </ScrollView>
      ) : (
        <ScrollView style={styles.message}>
          <UnauthorizedUserOfflineModeMessage />
        </ScrollView>
      )}
    </FlowErrorBoundary>
  );
}

const styles = StyleSheet.create({
  home: { flex: 1, backgroundColor: colors.white },
  content: { paddingBottom: 32 },
  cards: { marginTop: 16 },
  offers: { marginTop: 24 },
  message: { flex: 1, backgroundColor: colors.concrete },
});
