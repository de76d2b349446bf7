/*
 * Lets the customer type the code from the email and moves on to the card form once it is
 * verified. usePasscode holds the digits, the verdict, the address and the countdown, and this
 * screen draws them and passes typing and presses back. The verdict ties it together: it colours
 * the boxes, fills the line below them, and decides whether the keyboard's Done leads on.
 * useEmailApps adds a shortcut to the mail apps of the phone.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BackButton } from '#/common/buttons/BackButton';
import { WordLink } from '#/common/buttons/WordLink';
import { BulletInfoItem } from '#/common/cells/BulletInfoItem';
import { CustomKeyboardAwareScrollView } from '#/common/fields/CustomKeyboardAwareScrollView';
import { LogoTitle } from '#/common/headers/LogoTitle';
import { useLeadingEdge } from '#/common/hooks/debounce';
import { useScreenBack } from '#/common/hooks/useScreenBack';
import { cardForm } from '#/common/modal/firstCreditCard';
import { Icon } from '#/common/pictures/Icon';
import { IconDisc } from '#/common/pictures/IconDisc';
import { colors } from '#/foundation/colors';
import { getTestID, webPage } from '#/foundation/commonUtils';
import { DelayValue, EXTRA_SCROLL_HEIGHT, ExternalLinks } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { dismissKeyboard } from '#/platform/keyboard';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { readOpener } from '../credit-card/readOpener';
import { OneTimeCode } from './OneTimeCode';
import { useEmailApps } from './useEmailApps';
import { OTP_MAX_LENGTH, usePasscode } from './usePasscode';

/** Proves that the customer reads the account's letters, and leads on to the card form. */
export function OtpVerificationScreen({ navigation }: ScreenProps) {
  // Replaces this screen instead of stacking the form on it, so going back from the form doesn't
  // land on a used code. The parameters are read at the moment of leaving, and isInApp counts as
  // false when it wasn't given.
  const goOn = () => navigation.replace(cardForm(navigation.getParam('isInApp', false), readOpener(navigation)));
  const code = usePasscode({ navigation, onLeave: () => navigation.goBack(), onVerified: goOn });
  // The sheet has to be drawn below, because showEmailAppActionSheet reaches it through a ref and
  // does nothing while that is empty. hasApps starts as false and stays so if the lookup fails,
  // which keeps the link hidden.
  const { hasApps, showEmailAppActionSheet, emailAppSheet } = useEmailApps();
  // The link goes through this wrapper and not straight to code.resend, since a hasty second tap
  // would otherwise ask for another letter.
  const resend = useLeadingEdge(code.resend, DelayValue.TWO_SECOND);

  // A slip of the finger would cost the code. The way out is in the header.
  useScreenBack(navigation, () => {});

  // There are three cases: no verdict yet, verified, or refused. That is why hasError compares
  // with false below: a missing verdict must not paint the boxes red.
  const { verdict } = code;
  // Runs on Done, from the keyboard or the bar above it. With no verdict or a refusal it only puts
  // the keyboard away, and the customer stays to correct the code.
  const finish = () => {
    dismissKeyboard();
    if (verdict?.isVerified) goOn();
  };
  const contact = () =>
    navigation.navigate(webPage(ExternalLinks.externalContactUsLink, { shouldShowBackButton: false }));

  // The verdict's row is drawn even while it is empty. A screen reader announces changes in a live
  // region that is already there, and the row's minimum height keeps the help below from jumping
  // for a short message. Until the address is known the text says "you". The link for a new code
  // and the countdown take turns in the same place, as canResend tells.
  return (
    <SafeAreaView style={styles.screen} edges={['bottom', 'left', 'right']}>
      <CustomKeyboardAwareScrollView contentContainerStyle={styles.page} extraScrollHeight={EXTRA_SCROLL_HEIGHT}>
        <IconDisc name="mail" />
        <Text style={styles.title} accessibilityRole="header">
          Check Your Email
        </Text>
        <Text style={styles.text}>
          Enter the secure code we sent to <Text style={styles.address}>{code.address || 'you'}</Text> to add your first
          credit card. Your code will expire in 15 minutes.
        </Text>
        <OneTimeCode
          length={OTP_MAX_LENGTH}
          value={code.otp}
          hasError={verdict?.isVerified === false}
          onChange={code.enter}
          onDone={finish}
        />
        <View style={styles.verdict} aria-live="polite">
          {verdict && (
            <>
              <View testID={getTestID('validation_icon')}>
                <Icon
                  name={verdict.isVerified ? 'done' : 'alert'}
                  size={18}
                  color={verdict.isVerified ? colors.darkGreen : colors.red}
                />
              </View>
              <Text
                style={[styles.verdictText, verdict.isVerified && styles.verified]}
                testID={getTestID('validation_message')}
              >
                {verdict.text}
              </Text>
            </>
          )}
        </View>
        {hasApps && (
          <WordLink onPress={showEmailAppActionSheet} testID="open_email_app_button">
            OPEN EMAIL APP
          </WordLink>
        )}
        <View style={styles.help}>
          <Text style={styles.question}>Don't see the email in your inbox?</Text>
          <BulletInfoItem>Check your spam folder</BulletInfoItem>
          {code.canResend ? (
            <BulletInfoItem viewStyle={styles.resend}>
              <WordLink onPress={resend} testID="resend_bttn">
                Email me a new code
              </WordLink>
            </BulletInfoItem>
          ) : (
            <BulletInfoItem>{`Resend a new code in ${code.countdown} seconds`}</BulletInfoItem>
          )}
        </View>
        <View style={styles.contact}>
          <Text style={textStyles.small}>Need help?</Text>
          <Pressable
            style={styles.contactLink}
            accessibilityRole="link"
            onPress={contact}
            testID={getTestID('contact_us_link')}
          >
            <Text style={styles.contactText}>Contact Us</Text>
          </Pressable>
        </View>
      </CustomKeyboardAwareScrollView>
      {emailAppSheet}
    </SafeAreaView>
  );
}

// Attached to the component, where the navigator looks for it. The back button matters here,
// because the screen's own back handler does nothing. Using satisfies checks the shape but keeps
// the exact type.
OtpVerificationScreen.navigationOptions = {
  headerLeft: <BackButton />,
  headerTitle: <LogoTitle testID="header_tulve_logo" />,
} satisfies ScreenOptions;

/**
 * The page grows to at least the height of the screen, and the automatic margin above the contact
 * row pushes it to the bottom; when the content is taller, the row simply follows it. In the
 * verdict, flexShrink lets a long message wrap beside its icon instead of running off the side.
 * The resend link's negative margins take 3 above and 11 below, 14 in all, from the room it fills.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  page: { flexGrow: 1, paddingHorizontal: sideMargin, paddingTop: 20, paddingBottom: 8 },
  title: { ...textStyles.title, marginTop: 16, textAlign: 'center' },
  text: { ...textStyles.body, marginTop: 8, marginBottom: 20, textAlign: 'center' },
  address: font(Weights.SemiBold),
  verdict: {
    minHeight: touchSize,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingVertical: 8,
  },
  verdictText: { ...textStyles.small, flexShrink: 1, color: colors.red },
  verified: { color: colors.darkGreen },
  help: { marginTop: 12, paddingTop: 16, borderTopWidth: 1, borderTopColor: colors.separator },
  question: { ...textStyles.heading, marginBottom: 4 },
  // As tall as a finger needs, in the room of the line that it replaces.
  resend: { alignItems: 'center', marginTop: -3, marginBottom: -11 },
  contact: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginTop: 'auto', paddingTop: 8 },
  contactLink: { height: touchSize, paddingHorizontal: 8, justifyContent: 'center' },
  contactText: { ...textStyles.small, ...font(Weights.Bold), textDecorationLine: 'underline' },
});
