import { StyleSheet } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { FormField } from '#/common/forms/FormField';
import { FormPage } from '#/common/forms/FormPage';
import { useForm } from '#/common/forms/useForm';
import { useOnce } from '#/common/hooks/useOnce';
import { cleanName, findNameFault } from '#/foundation/entries';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { dismissKeyboard } from '#/platform/keyboard';
import { to } from '#/router/actions';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { setAccountInfoAction } from '#/state/actions/account/registration';
import { trackUserRegistrationActivity } from '#/state/analytics/account';
import { segmentRewardsRegistrationStepViewed, segmentSignUpCompleted } from '#/state/analytics/customerDataEvents';
import { CDP_REGISTRATION_PAGE_MESSAGES, REGISTRATION, SIGN_IN_SIGN_UP_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { StepTitle } from './StepTitle';
import { useSocialSource } from './useSocialSource';

/** What is asked of every customer: a name. */
export function RegistrationStep1Screen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { emailAddress, firstName, lastName } = useAppSelector(state => state.newCustomer.customerDetailsStep1);
  const source = useSocialSource();
  const check = (values: { firstName: string; lastName: string }) => ({
    firstName: findNameFault(values.firstName, 'first name'),
    lastName: findNameFault(values.lastName, 'last name'),
  });
  const form = useForm({ firstName, lastName }, check);

  useOnce(() => {
    segmentSignUpCompleted(SIGN_IN_SIGN_UP_SCREEN, source);
    trackUserRegistrationActivity({ action: 'step 1', app_screen_view: REGISTRATION });
    segmentRewardsRegistrationStepViewed(REGISTRATION, CDP_REGISTRATION_PAGE_MESSAGES.MOBILE_REGISTRATION_STEP1);
  });

  function goOn() {
    dismissKeyboard();
    form.showAll();
    if (form.wrong) return;
    const { values } = form;
    dispatch(
      setAccountInfoAction({
        emailAddress: emailAddress.trim(),
        firstName: cleanName(values.firstName),
        lastName: cleanName(values.lastName),
      }),
    );
    navigation.navigate(to('RegistrationStep2'));
  }

  return (
    <FormPage main={{ text: 'Next', onPress: goOn, testID: 'next_bttn' }} whyOff={form.wrong}>
      <StepTitle title="Let's set up your profile" step={1} />
      <FormField
        {...form.field('firstName')}
        kind="firstName"
        label="First Name"
        autoFocus={!firstName}
        testID="first_name_txt_field"
      />
      <FormField
        {...form.field('lastName')}
        kind="lastName"
        label="Last Name"
        onGo={goOn}
        testID="last_name_txt_field"
      />
      <Text style={styles.caption}>Email</Text>
      <Text style={textStyles.body}>{emailAddress}</Text>
    </FormPage>
  );
}

RegistrationStep1Screen.navigationOptions = { headerLeft: <BackButton /> } satisfies ScreenOptions;

const styles = StyleSheet.create({ caption: { ...textStyles.caption, marginTop: 20, marginBottom: 2 } });
