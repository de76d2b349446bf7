/*
 * Tells the customer to open the link in the activation email, and leads on to signing in or to
 * the home screen. The `registration` parameter tells the two visits apart: straight after
 * registering the step bars show, otherwise the offer to send the email again. Both buttons end at
 * a fresh home screen; signing in also starts the login and empties the draft. `Resend` keeps no
 * state of its own but follows the store.
 */
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { WordLink } from '#/common/buttons/WordLink';
import { PageFace } from '#/common/faces/PageFace';
import { PageFooter } from '#/common/faces/PageFooter';
import { LogoTitle } from '#/common/headers/LogoTitle';
import { HEADER_HEIGHT } from '#/common/headers/navigatorConfig';
import { useOnce } from '#/common/hooks/useOnce';
import { useScreenBack } from '#/common/hooks/useScreenBack';
import { colors } from '#/foundation/colors';
import { Auth0Prompt, PlainLocalStorage } from '#/foundation/constants';
import { captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import { font, Weights } from '#/foundation/fonts';
import { setPlainItem } from '#/foundation/localStorage';
import { sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { navigateAction, resetAction, to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import { clearAccountInfoAction, resendEmailAction } from '#/state/actions/account/registration';
import { auth0UniversalLoginAction } from '#/state/actions/session/login';
import { trackResendRegistrationEmail, trackUserRegistrationActivity } from '#/state/analytics/account';
import { segmentRewardsRegistrationStepViewed } from '#/state/analytics/customerDataEvents';
import { CDP_REGISTRATION_PAGE_MESSAGES, REGISTRATION, REGISTRATION_3 } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { StepTitle } from './StepTitle';

/** The letter that never came. */
function Resend() {
  const dispatch = useAppDispatch();
  // `letter` decides what is drawn: "none" gives the link, "sent" the confirmation, anything else
  // "Sending…". Once it leaves "none" the link is gone and can't be tapped a second time.
  const { letter, customerID } = useAppSelector(state => state.newCustomer);

  const resend = () => {
    captureSentryBreadcrumb('After registration, resent email button', USER_ACTION_BUTTON_CLICK);
    trackResendRegistrationEmail();
    dispatch(resendEmailAction(customerID));
  };
  // The answer takes the link's place as a polite live region, so a screen reader can tell of the
  // change from "Sending…" to "EMAIL SENT!" without interrupting.
  return (
    <View style={styles.resend}>
      <Text style={textStyles.body}>Didn’t see an email? Send it again.</Text>
      {letter === 'none' ? (
        <WordLink color={colors.red} onPress={resend} testID="resend_bttn">
          RESEND EMAIL
        </WordLink>
      ) : (
        <Text style={styles.answer} aria-live="polite">
          {letter === 'sent' ? 'EMAIL SENT!' : 'Sending…'}
        </Text>
      )}
    </View>
  );
}

/** The account waits for the letter's link. The same page meets whoever signs in before that. */
export function RegistrationStep3Screen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const deviceUniqueId = useAppSelector(state => state.deviceSettings.deviceUniqueId);
  // Without the parameter the visit counts as one from signing in, so the page offers the email
  // again and shows no steps.
  const isRegistering = navigation.getParam('registration', false);
  // The handler does nothing, so the phone's back doesn't return to a form whose account has
  // already been made.
  useScreenBack(navigation, () => {});

  useOnce(() => {
    trackUserRegistrationActivity({ action: 'step 3', app_screen_view: REGISTRATION });
    segmentRewardsRegistrationStepViewed(REGISTRATION_3, CDP_REGISTRATION_PAGE_MESSAGES.MOBILE_REGISTRATION_STEP3);
    // Neither the page nor its buttons wait for this write. The empty `catch` keeps a failed one
    // from becoming an unhandled rejection.
    setPlainItem(PlainLocalStorage.HAS_CREDENTIALS, false).catch(() => {});
  });

  // Replaces the whole history with the home screen at index 0, so going back from there can't
  // lead into registration again.
  const goHome = () => dispatch(resetAction(0, [navigateAction(to('HomeScreen'))]));

  function signIn() {
    captureSentryBreadcrumb('After registration, login button', USER_ACTION_BUTTON_CLICK);
    trackUserRegistrationActivity({ action: 'complete', app_screen_view: REGISTRATION });
    // The login is started and not waited for: the draft is emptied and the home screen set in the
    // same tap, whatever comes of it. "Sign In Later" calls `goHome` alone and so leaves the draft
    // in the store.
    dispatch(auth0UniversalLoginAction(deviceUniqueId, Auth0Prompt.LOGIN));
    dispatch(clearAccountInfoAction());
    goHome();
  }

  // The route has no header, so the page draws the logo itself and keeps clear of the top edge,
  // where a header would otherwise do so.
  return (
    <SafeAreaView style={styles.page} edges={['top']}>
      <View style={styles.head}>
        <LogoTitle />
      </View>
      {isRegistering && (
        <View style={styles.steps}>
          <StepTitle step={3} />
        </View>
      )}
      <PageFace
        picture="mail"
        title="We sent you an email!"
        text={
          <Text>
            To activate your account,{' '}
            <Text style={styles.bold}>you must click on the verification link in the email we sent to you.</Text> Then,
            come back to the app and tap the button below to Sign In.
          </Text>
        }
      />
      {!isRegistering && <Resend />}
      <PageFooter
        isStacked
        main={{ text: 'Continue to Sign In', onPress: signIn, testID: 'next_bttn' }}
        other={{ text: 'Sign In Later', onPress: goHome, testID: 'next_bttn' }}
      />
    </SafeAreaView>
  );
}

/**
 * `answer` is as high as a touch target, with a line height to match, so that its single line sits
 * in the middle of that space.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  // Both stand where they stood on the steps before.
  head: { height: HEADER_HEIGHT },
  steps: { paddingHorizontal: sideMargin, paddingTop: 8 },
  bold: font(Weights.Bold),
  resend: { alignItems: 'center', marginBottom: 16 },
  answer: { ...textStyles.small, ...font(Weights.Bold), height: touchSize, lineHeight: touchSize },
});
