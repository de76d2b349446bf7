/*
 * Asks for a first and last name, shows the email address without letting it be changed, and
 * leaves all three in the store for the next step. Typing changes just the form's own values;
 * "Next" cleans them, writes them to the draft and then navigates. A fault from `findNameFault`
 * stops that, while unusual characters bring a hint and nothing else. The header's arrow goes the
 * other way and empties the draft.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { FormField } from '#/common/forms/FormField';
import { FormPage } from '#/common/forms/FormPage';
import { useForm } from '#/common/forms/useForm';
import { LogoTitle } from '#/common/headers/LogoTitle';
import { useOnce } from '#/common/hooks/useOnce';
import { cleanName, findNameFault, validateNameCharacters } from '#/foundation/entries';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { dismissKeyboard } from '#/platform/keyboard';
import { to } from '#/router/actions';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { clearAccountInfoAction, setAccountInfoAction } from '#/state/actions/account/registration';
import { trackUserRegistrationActivity } from '#/state/analytics/account';
import { segmentRewardsRegistrationStepViewed, segmentSignUpCompleted } from '#/state/analytics/customerDataEvents';
import { CDP_REGISTRATION_PAGE_MESSAGES, REGISTRATION, SIGN_IN_SIGN_UP_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { StepTitle } from './StepTitle';
import { useSocialSource } from './useSocialSource';

/**
 * The keys serve as field names and as the `kind` of each field, which lets `nameField` pass its
 * one argument for both.
 */
type Names = { firstName: string; lastName: string };

/** Whoever leaves this way isn't the one who is about to register. */
function ForgettingBackButton() {
  // A component of its own because the navigation options are set outside the screen, where no
  // hook can be called, and clearing needs `dispatch`.
  const dispatch = useAppDispatch();
  return <BackButton extendBackButtonPress={() => dispatch(clearAccountInfoAction())} />;
}

/** What is asked of every customer: a name. */
export function RegistrationStep1Screen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  // As it was at first: the page is still in sight while its back arrow empties the draft.
  const [draft] = useState(useAppSelector(state => state.newCustomer.customerDetailsStep1));
  const { emailAddress, firstName, lastName } = draft;
  const source = useSocialSource();
  // Holds just what stops the customer. A check for unusual characters in here would make
  // `form.wrong` true and refuse the name.
  const check = (values: Names) => ({
    firstName: findNameFault(values.firstName, 'first name'),
    lastName: findNameFault(values.lastName, 'last name'),
  });
  const form = useForm({ firstName, lastName }, check);
  const nameField = (name: keyof Names) => {
    const text = form.values[name];
    // It is only pointed out: nobody is refused for an unusual name.
    const isStrange = text !== '' && !validateNameCharacters(text);
    // A real fault comes before the hint, so a field shows one message at a time. The hint doesn't
    // wait until the field is left: it is worked out from the text at every render.
    const error = form.errorOf(name) || (isStrange && 'Please enter valid characters only.');
    // `error` stands after the spread so that the combined message wins over any that `form.field`
    // brings along.
    return { ...form.field(name), kind: name, error };
  };

  useOnce(() => {
    segmentSignUpCompleted(SIGN_IN_SIGN_UP_SCREEN, source);
    trackUserRegistrationActivity({ action: 'step 1', app_screen_view: REGISTRATION });
    segmentRewardsRegistrationStepViewed(REGISTRATION, CDP_REGISTRATION_PAGE_MESSAGES.MOBILE_REGISTRATION_STEP1);
  });

  function goOn() {
    dismissKeyboard();
    form.showAll();
    // With a fault the draft stays as it was and the page stays open, its messages now showing.
    if (form.wrong) return;
    const { values } = form;
    // Has to come before the navigation: step 2 greets the customer by the first name it reads
    // from the store, and later sends this draft with its own values to make the account.
    dispatch(
      setAccountInfoAction({
        emailAddress: emailAddress.trim(),
        firstName: cleanName(values.firstName),
        lastName: cleanName(values.lastName),
      }),
    );
    navigation.navigate(to('RegistrationStep2'));
  }

  // The first name takes the focus only if it is still empty. The keyboard's key on the last name
  // does the same as "Next", checks included.
  return (
    <FormPage main={{ text: 'Next', onPress: goOn, testID: 'next_bttn' }} whyOff={form.wrong}>
      <StepTitle title="Let's set up your profile" step={1} />
      <FormField {...nameField('firstName')} label="First Name" autoFocus={!firstName} testID="first_name_txt_field" />
      <FormField {...nameField('lastName')} label="Last Name" onGo={goOn} testID="last_name_txt_field" />
      <Text style={styles.caption}>Email</Text>
      <Text style={textStyles.body}>{emailAddress}</Text>
    </FormPage>
  );
}

// This arrow clears the draft as it leaves, which is why the screen works on a copy: reading the
// store live would blank the email address while the page is still in sight.
RegistrationStep1Screen.navigationOptions = {
  headerTitle: <LogoTitle />,
  headerLeft: <ForgettingBackButton />,
} satisfies ScreenOptions;

const styles = StyleSheet.create({ caption: { ...textStyles.caption, marginTop: 20, marginBottom: 2 } });
