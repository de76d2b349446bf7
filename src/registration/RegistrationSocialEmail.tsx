/*
 * Asks somebody who came through a social account for an email address, and hands it with the
 * draft's names and the sign-up source to `verifyEmailAction`. The form starts from the address in
 * the store's draft, which is copied at mount and not followed afterwards. A wrong address stops
 * "Continue" and shows its message. The phone's back and the header's close button are both given
 * the same warning modal.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CloseButton } from '#/common/buttons/CloseButton';
import { FormField } from '#/common/forms/FormField';
import { FormPage } from '#/common/forms/FormPage';
import { useForm } from '#/common/forms/useForm';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useOnce } from '#/common/hooks/useOnce';
import { useScreenBack } from '#/common/hooks/useScreenBack';
import { socialBackWarningModal } from '#/common/modal/sharedConfirmationModals';
import { validateEmail } from '#/foundation/entries';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { dismissKeyboard } from '#/platform/keyboard';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { verifyEmailAction } from '#/state/actions/account/registration';
import { trackViewSocialEmailAddressLink } from '#/state/analytics/account';
import { segmentRewardsRegistrationStepViewed } from '#/state/analytics/customerDataEvents';
import { CDP_REGISTRATION_PAGE_MESSAGES, ENTER_EMAIL_ADDRESS_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { useSocialSource } from './useSocialSource';

/** Somebody who came through a social account tells which account here it belongs to, or is to. */
export function RegistrationSocialEmailScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  // Whoever comes back from the next step has left an empty draft there.
  const [draft] = useState(useAppSelector(state => state.newCustomer.customerDetailsStep1));
  // The names aren't asked for on this page: they go along unchanged with the address.
  const { emailAddress, firstName, lastName } = draft;
  const socialSource = useSocialSource();
  // A check gives a message for a fault and `false` for none. The address is trimmed first, so a
  // space that a keyboard adds after a suggestion is no fault.
  const form = useForm({ email: emailAddress }, ({ email }) => ({
    email: !validateEmail(email.trim()) && 'Enter an email address, like ann@example.com.',
  }));

  // The handler just opens the warning and doesn't navigate, so whether the page is left is
  // settled by the modal.
  useScreenBack(navigation, () => dispatch(socialBackWarningModal));
  // Counts the view once, however often typing draws the page again.
  useOnce(() => {
    trackViewSocialEmailAddressLink();
    const { MOBILE_REGISTRATION_ENTER_EMAIL_STEP } = CDP_REGISTRATION_PAGE_MESSAGES;
    segmentRewardsRegistrationStepViewed(ENTER_EMAIL_ADDRESS_SCREEN, MOBILE_REGISTRATION_ENTER_EMAIL_STEP);
  });

  function goOn() {
    dismissKeyboard();
    // Brings out the message even if the field was never left, so that a tap on "Continue" that
    // does nothing more is explained.
    form.showAll();
    if (!form.wrong) {
      dispatch(verifyEmailAction({ email: form.values.email.trim(), socialSource, firstName, lastName }));
    }
  }

  // The field takes the focus at once when the draft has no address; a filled-in one can be read
  // first. The keyboard's own key runs `goOn` too, so both ways pass the same check.
  return (
    <FormPage main={{ text: 'Continue', onPress: goOn, testID: 'signin_bttn' }} whyOff={form.wrong}>
      <Text style={styles.text}>
        Please enter the email address that is currently associated with your Ruvo account.{'\n'}
        Not currently set up? Just add your email here to continue to registration.
      </Text>
      <FormField
        {...form.field('email')}
        kind="email"
        label="Email"
        autoFocus={!emailAddress}
        onGo={goOn}
        testID="email_txt_field"
      />
    </FormPage>
  );
}

// Without a back arrow, the close button is the header's way out, and it brings the same warning
// as the phone's back.
RegistrationSocialEmailScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Enter Email Address</ToolbarTitle>,
  headerLeft: null,
  headerRight: <CloseButton appScreenName={ENTER_EMAIL_ADDRESS_SCREEN} confirmationModal={socialBackWarningModal} />,
} satisfies ScreenOptions;

const styles = StyleSheet.create({ text: { ...textStyles.body, marginVertical: 12 } });
