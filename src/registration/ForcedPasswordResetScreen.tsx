/*
 * Explains why signing in was refused, choosing the text by the error_code the page was opened
 * with. Codes with an entry of their own get it, and all others are treated as a passing problem.
 * An explanation either ends with its own advice or leaves that place to a link for contacting
 * support.
 */
import { StyleSheet } from 'react-native';
import { CloseButton } from '#/common/buttons/CloseButton';
import { InlineLink } from '#/common/buttons/InlineLink';
import { PageFace } from '#/common/faces/PageFace';
import { LogoTitle } from '#/common/headers/LogoTitle';
import type { IconName } from '#/common/pictures/Icon';
import { webPage } from '#/foundation/commonUtils';
import { Auth0Errors, ExternalLinks } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { Text } from '#/foundation/Text';
import type { ScreenProps } from '#/router/types';

/**
 * Leaving out end is a choice with an effect: the page then offers the contact link instead.
 * Adding an end to an entry therefore takes its link away.
 */
type Explanation = { picture: IconName; title: string; text: string; end?: string };

/**
 * The undefined in the type makes the compiler insist on a fallback, since a code from outside may
 * match no key.
 */
const explanations: Readonly<Record<string, Explanation | undefined>> = {
  [Auth0Errors.PASSWORD_RESET_REQUIRED]: {
    picture: 'mail',
    title: 'Reset your password',
    text: 'We’re sorry for the inconvenience, but you will need to reset your password to keep your account secure.',
    end: 'Please check your inbox for a message containing instructions to reset your password.',
  },
  [Auth0Errors.USER_IS_BLOCKED]: {
    picture: 'privacy',
    title: 'Your account is blocked',
    text: 'We’re sorry for the inconvenience. This can happen for a few different reasons, and it doesn’t necessarily mean your username or password is incorrect.',
  },
  [Auth0Errors.ACCESS_DENIED]: {
    picture: 'privacy',
    title: 'Access unavailable',
    text: 'This can happen for a few different reasons, and it doesn’t necessarily mean your username or password is incorrect.',
  },
};

/**
 * Has an end of its own, so a customer who is merely offline is told to check the connection and
 * isn't sent to a web page.
 */
const unavailable: Explanation = {
  picture: 'offline',
  title: 'Access temporarily unavailable',
  text: 'This is usually temporary and doesn’t mean there’s an issue with your username or password.',
  end: 'Please check your wifi and data access, or try again later.',
};

/**
 * Stands in the same place and weight as an entry's own ending, but with a link inside the
 * sentence.
 */
const Help = ({ onPress }: { onPress: () => void }) => (
  <Text style={styles.end}>
    If you continue to have trouble, <InlineLink onPress={onPress}>contact us</InlineLink>, and we’ll help get you back
    in.
  </Text>
);

/** Why the identity provider let nobody in, and what to do about it. */
export function ForcedPasswordResetScreen({ navigation }: ScreenProps) {
  // A listed code such as access_denied finds its entry; AUTH0_NETWORK_ERROR has none and falls
  // through to unavailable. A missing parameter takes the same way, so there is text to show in
  // each case.
  const { picture, title, text, end } = explanations[navigation.getParam('error_code', '')] ?? unavailable;
  // Opens the contact page inside the app's web view, with its back button turned off.
  const contactUs = () =>
    navigation.navigate(webPage(ExternalLinks.externalContactUsLink, { shouldShowBackButton: false }));
  return (
    <PageFace
      picture={picture}
      title={title}
      text={
        <>
          <Text>{`${text}\n\n`}</Text>
          {end ? <Text style={styles.end}>{end}</Text> : <Help onPress={contactUs} />}
        </>
      }
    />
  );
}
// The null removes the left header button, which leaves the close button on the right as the
// header's way out.
ForcedPasswordResetScreen.navigationOptions = {
  headerTitle: <LogoTitle />,
  headerLeft: null,
  headerRight: <CloseButton />,
};

const styles = StyleSheet.create({
  end: font(Weights.SemiBold),
});
