/*
 * Lets a customer replace the address they sign in with. The form checks both entries on the
 * phone, save sends the trimmed address, and a refusal comes back through state.customer.error to
 * be shown at the field it concerns. For that the page remembers which address it sent last.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { AnimatedTextInput } from '#/common/fields/AnimatedTextInput';
import { FormField } from '#/common/forms/FormField';
import { FormPage } from '#/common/forms/FormPage';
import { useForm } from '#/common/forms/useForm';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useOnce } from '#/common/hooks/useOnce';
import { captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import { validateEmail } from '#/foundation/entries';
import { ErrorMapping } from '#/foundation/errors';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { dismissKeyboard } from '#/platform/keyboard';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { useVisit } from '#/router/useVisit';
import { clearProfileErrorAction, updateEmailAddressAction } from '#/state/actions/account/customerAccount';
import { trackEditEmailView } from '#/state/analytics/account';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/**
 * Gives the first fault that applies, or false when there is none. The order matters: an empty
 * entry gets its own hint instead of being called invalid, and just a well-formed address is
 * compared with the current one.
 */
function findEmailFault(email: string, currentEmail: string, whenEmpty: string) {
  if (!email) return whenEmpty;
  if (!validateEmail(email)) return 'Invalid email';
  return email === currentEmail && 'Please enter a unique email address';
}

/** Another address to sign in with. It is typed twice, since a slip would lock its owner out. */
export function EditEmailScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { emailAddress, isLoading, error } = useAppSelector(state => state.customer);
  // Also serves as the key of the read-only field: defaultValue counts only when an input mounts,
  // so a changed address has to mount it anew.
  const currentEmail = emailAddress ?? '';
  // The address of the last attempt, needed to tell whether a refusal still concerns what is typed
  // now.
  const [sent, setSent] = useState('');
  const isTaken = error?.error === ErrorMapping.CUSTOMER_UPDATE_FAILED;
  const form = useForm({ email: '', again: '' }, values => {
    const [email, again] = [values.email.trim(), values.again.trim()];
    return {
      email:
        findEmailFault(email, currentEmail, 'Enter your new email.') ||
        (isTaken && email === sent && error.description),
      again: findEmailFault(again, currentEmail, 'Enter it once more.') || (again !== email && "Emails don't match"),
    };
  });

  useOnce(trackEditEmailView);
  // Clears the error when the visit ends, so that it doesn't greet the customer on the next
  // profile page. A plain effect cleanup would also run when the page is merely hidden for a
  // while.
  useVisit(navigation, { end: () => dispatch(clearProfileErrorAction()) });

  function save() {
    dismissKeyboard();
    // Comes before the check below, so that a tap on Save also reveals the faults of fields not
    // yet visited.
    form.showAll();
    if (form.wrong) return;
    captureSentryBreadcrumb('EditEmailScreen: update email', USER_ACTION_BUTTON_CLICK);
    // Trimmed just as in the form's check; otherwise the comparison with sent would fail for an
    // address typed with a space, and its refusal would stay hidden.
    const email = form.values.email.trim();
    setSent(email);
    dispatch(updateEmailAddressAction(email));
  }

  return (
    <FormPage main={{ text: 'Save', onPress: save, testID: 'save_bttn' }} whyOff={form.wrong} isLoading={isLoading}>
      <AnimatedTextInput
        key={currentEmail}
        label="Current Email"
        defaultValue={currentEmail}
        editable={false}
        testID="edit_email_old"
      />
      <FormField {...form.field('email')} kind="email" label="New Email" testID="edit_email_new" />
      <FormField
        {...form.field('again')}
        kind="email"
        autoComplete="off"
        label="Re-enter New Email"
        onGo={save}
        testID="edit_email_again"
      />
      <Text style={styles.note}>
        Heads up! You will be signed out when the email update completes. Click the verification link we sent to your
        new email address to sign back in.
      </Text>
    </FormPage>
  );
}

EditEmailScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Edit Email</ToolbarTitle>,
  headerLeft: <BackButton />,
} satisfies ScreenOptions;

const styles = StyleSheet.create({ note: { ...textStyles.note, marginTop: 16 } });
