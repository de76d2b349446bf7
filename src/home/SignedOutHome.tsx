import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { PanelButton } from '#/common/buttons/PanelButton';
import { useOnce } from '#/common/hooks/useOnce';
import { CarouselWithDots } from '#/common/pictures/CarouselWithDots';
import { Icon } from '#/common/pictures/Icon';
import { Logo } from '#/common/pictures/Logo';
import { colors } from '#/foundation/colors';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { font, Weights } from '#/foundation/fonts';
import { getVersionUpgradeStatus, openRuvoAppStorePage } from '#/foundation/forcedUpgradeHelpers';
import { getDeviceWidth } from '#/foundation/layout';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { ScreenProps } from '#/router/types';
import { UserMobileVersionUpgrade } from '#/state/actions/session/appStart';
import { trackScreenView } from '#/state/analytics/analytics';
import { HOME_SCREEN_WITH_INVALID_TOKENS } from '#/state/analytics/vocabulary';
import { useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';
import fuel from '../images/onboarding/fuel.png';
import order from '../images/onboarding/order.png';
import pickup from '../images/onboarding/pickup.png';
import rewards from '../images/onboarding/rewards.png';
import { OnboardingPage } from './OnboardingPage';
import { SignUpTile } from './SignUpTile';

const pages = [
  { picture: rewards, text: 'Earn points, enjoy rewards' },
  { picture: fuel, text: 'Fuel up from your phone' },
  { picture: order, text: 'Order any time you like' },
  { picture: pickup, text: 'Pick it up on your way' },
];

const PAGE_WIDTH = Math.min(getDeviceWidth() - 90, 320);

/** Without a guest's token the app can show little more than this screen. */
function ConnectionNote() {
  useOnce(() => {
    captureSentryBreadcrumb('Home screen: Not logged in Invalid Tokens', APPLICATION_ACTION);
    trackScreenView({ app_screen_view: HOME_SCREEN_WITH_INVALID_TOKENS });
  });
  return (
    <View style={styles.note} accessibilityRole="alert">
      <Icon name="offline" size={32} color={colors.white} />
      <Text style={styles.noteText}>
        It looks like your device is experiencing low connectivity. Please check your wireless connection.
      </Text>
    </View>
  );
}

/** What the chain says to somebody whose app is too old; nothing until it has said anything. */
function findUpgrade({ session: { appSupport = {}, preferences } }: RootState) {
  const { userMobilePromptTitle: title, userMobilePromptDescription: text, userMobileVersionUpgrade } = appSupport;
  if (!title || !text) return undefined;
  const verdict = getVersionUpgradeStatus(preferences, userMobileVersionUpgrade ?? UserMobileVersionUpgrade.OK);
  return verdict === UserMobileVersionUpgrade.FORCE ? text : '';
}

/** The first word counts for as long as the screen stands. */
function useUpgrade() {
  const upgrade = useAppSelector(findUpgrade);
  const [first, setFirst] = useState(upgrade);
  if (first === undefined && upgrade !== undefined) setFirst(upgrade);
  return first;
}

/** Home for who is not signed in: what the app is good for, and the way in. */
export function SignedOutHome({ navigation }: ScreenProps) {
  const [shown, setShown] = useState(0);
  const upgrade = useUpgrade();
  const isStarting = useAppSelector(state => state.startUpAnimation.isLoading);
  const hasToken = useAppSelector(
    ({ session }) => session.isAnonymousUserTokenLoading || Boolean(session.anonymousUserToken),
  );
  return (
    <SafeAreaView style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        {!hasToken && <ConnectionNote />}
        <View style={styles.header}>
          <Logo height={44} />
        </View>
        <CarouselWithDots
          data={pages}
          renderItem={(page, index) => <OnboardingPage {...page} isPlaying={!isStarting && index === shown} />}
          loop
          itemWidth={PAGE_WIDTH}
          inactiveSlideScale={0.9}
          inactiveSlideOpacity={0.7}
          onSnapToItem={setShown}
          style={styles.pages}
          testID="onboarding-carousel"
        />
        <View style={styles.wayIn}>
          {upgrade ? (
            <View style={styles.upgrade}>
              <Text style={styles.upgradeText}>{upgrade}</Text>
              <PanelButton onPress={openRuvoAppStorePage} testID="login_screen_upgrade_button">
                Update Now
              </PanelButton>
            </View>
          ) : (
            <SignUpTile navigation={navigation} />
          )}
        </View>
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: { flexGrow: 1 },
  header: { alignItems: 'center', paddingTop: 20, paddingBottom: 20 },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    minHeight: 64,
    paddingHorizontal: sideMargin,
    paddingVertical: 8,
    backgroundColor: colors.boulder,
  },
  noteText: { ...textStyles.small, ...font(Weights.SemiBold), flex: 1, color: colors.white },
  // In the middle of what the others leave.
  pages: { marginVertical: 'auto' },
  wayIn: { paddingTop: 28, paddingBottom: 8 },
  upgrade: { gap: sideMargin, padding: sideMargin },
  upgradeText: { ...textStyles.body, textAlign: 'center' },
});
