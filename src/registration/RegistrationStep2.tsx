/*
 * Collects the optional details and makes the account from them and the draft of step 1. Answers
 * live in the form; going back saves them to the store, and "Next" sends them straight to
 * `createAccountAction`. A faulty answer doesn't end the matter: a modal offers to mend it or to
 * go on. Birthday edits take a path of their own, because age also decides about age-restricted
 * products and tobacco offers. The header's arrow is drawn outside the screen and gets its handler
 * through the navigation's parameters.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { ListPicker } from '#/common/fields/ListPicker';
import { BirthdayField } from '#/common/forms/BirthdayField';
import { FormField } from '#/common/forms/FormField';
import { FormPage } from '#/common/forms/FormPage';
import { GenderField } from '#/common/forms/GenderField';
import { useForm } from '#/common/forms/useForm';
import { LogoTitle } from '#/common/headers/LogoTitle';
import { useOnce } from '#/common/hooks/useOnce';
import { useScreenBack } from '#/common/hooks/useScreenBack';
import { useStable } from '#/common/hooks/useStable';
import { type Day, getTobaccoAgeLimit, isOldEnough, isOverAge } from '#/foundation/age';
import { validateRewardNumber } from '#/foundation/cardValidationHelpers';
import { isTobaccoLoyaltyEnabled } from '#/foundation/commonUtils';
import { MODAL_DISPLAY_MODE, Preferences, REWARD_CARD_LENGTH } from '#/foundation/constants';
import { captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import { findPhoneFault } from '#/foundation/entries';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { dismissKeyboard } from '#/platform/keyboard';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { createAccountAction, setAccountInfoStep2Action } from '#/state/actions/account/registration';
import { openModalAction } from '#/state/actions/app/modal';
import { trackUserRegistrationActivity } from '#/state/analytics/account';
import {
  segmentRewardsRegistrationStepCompleted,
  segmentRewardsRegistrationStepViewed,
} from '#/state/analytics/customerDataEvents';
import { trackRegisterRewardCardId } from '#/state/analytics/rewardsCard';
import { trackTobaccoToggle } from '#/state/analytics/tobacco';
import { CDP_REGISTRATION_PAGE_MESSAGES, REGISTRATION, REGISTRATION_2 } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { isValidSocialAccount } from '#/state/services/session/login';
import { AgeRestrictedSection } from './AgeRestrictedSection';
import { LegalNotes } from './LegalNotes';
import { StepTitle } from './StepTitle';

const channels = [
  { label: 'Email and Notifications', value: Preferences.BOTH },
  { label: 'Notifications', value: Preferences.PUSH },
  { label: 'Email', value: Preferences.EMAIL },
  { label: 'Neither', value: Preferences.NEITHER },
];

/** What a customer may tell, and what is wanted of the chain. Its "Next" makes the account. */
export function RegistrationStep2Screen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { customerDetailsStep1, customerDetailsStep2, isLoading } = useAppSelector(state => state.newCustomer);
  // Without a decoded token the subject is empty, so the check for a social account in `create`
  // still gets a string.
  const subject = useAppSelector(state => state.unauthenticatedUser.decodedIdToken?.sub ?? '');
  const preferences = useAppSelector(state => state.session.preferences);
  // Here a truthy result is a fault. An empty birthday passes because it is optional; one that is
  // too young gets the message. Mind that `validateRewardNumber` is read as truthy for a bad
  // number, despite its name.
  const form = useForm(customerDetailsStep2, ({ phoneNumber, birthdate, rewardCardId }) => ({
    phoneNumber: findPhoneFault(phoneNumber),
    birthdate: !!birthdate && !isOldEnough(birthdate) && 'Minimum age requirement not met.',
    rewardCardId: validateRewardNumber(rewardCardId) && 'Please enter a valid card number.',
  }));
  const { values } = form;
  // Keeps the page's general notice of trouble away until "Next" has been tapped once with
  // something wrong.
  const [hasTried, setHasTried] = useState(false);
  // The limit comes from the session's preferences and not from a fixed number. The section below
  // and `editBirthday` share this test, so what is shown and what is kept follow the same limit.
  const isAdult = (birthdate: Day | null) => isOverAge(birthdate, getTobaccoAgeLimit(preferences));

  useOnce(() => {
    trackUserRegistrationActivity({ action: 'step 2', app_screen_view: REGISTRATION });
    trackRegisterRewardCardId({ action: 'view', select: '', app_screen_view: REGISTRATION_2 });
    segmentRewardsRegistrationStepViewed(REGISTRATION_2, CDP_REGISTRATION_PAGE_MESSAGES.MOBILE_REGISTRATION_STEP2);
  });

  // Whoever only goes back to mend the name finds all of it again.
  const goBack = useStable(() => {
    // The draft must be stored before the page goes, since its form values go with it. When the
    // step opens again, `useForm` starts from this draft, faulty answers included.
    dispatch(setAccountInfoStep2Action(values));
    navigation.goBack();
  });
  // The phone's back and the header's arrow share `goBack`, so either way the answers are saved.
  useScreenBack(navigation, goBack);
  // Taken out of `navigation` so that the effect depends on this function and not on the whole
  // object.
  const { setParams } = navigation;
  // Hands `goBack` to the header. The effect runs again whenever `goBack` changes, so one made
  // anew at each render would set the parameters each time; `useStable` is there for that. `void`
  // keeps the effect from returning a value, which React would take for a cleanup function.
  useEffect(() => void setParams({ goBack }), [setParams, goBack]);

  function editBirthday(birthdate: Day) {
    // A new birthday can take consent away but never give it: ticked at 30 and corrected to 15
    // gives false, while unticked at 15 and corrected to 30 stays false.
    const canAccessAgeRestrictedProducts = isAdult(birthdate) && values.canAccessAgeRestrictedProducts;
    const isTobaccoOffered = isAdult(birthdate) && isTobaccoLoyaltyEnabled(preferences);
    // Logs whether tobacco may be offered at this age, not whether the customer wants it. From 15
    // to 30 with the box unticked, and with the programme enabled, it logs true while
    // `tobaccoOffers` stays false.
    trackTobaccoToggle(isTobaccoOffered, REGISTRATION_2);
    // The three change in one edit, so the form never holds a child's birthday next to an adult's
    // consent.
    form.edit({
      birthdate,
      canAccessAgeRestrictedProducts,
      tobaccoOffers: canAccessAgeRestrictedProducts && isTobaccoOffered,
    });
    // `BirthdayField` gets no handler for being left, so the form is told here, and a birthday
    // below the minimum age can show its message right after the choice.
    form.leave('birthdate');
  }

  function create() {
    // Tracked before the request goes out, so the step counts as completed even if the account
    // can't be made.
    segmentRewardsRegistrationStepCompleted(CDP_REGISTRATION_PAGE_MESSAGES.MOBILE_REGISTRATION_STEP2);
    captureSentryBreadcrumb('Register without tobacco offers', USER_ACTION_BUTTON_CLICK);
    // Takes the form's current values, because the store's draft of this step is written just on
    // going back and may be older.
    dispatch(
      createAccountAction({ customerDetailsStep1, customerDetailsStep2: values }, isValidSocialAccount(subject)),
    );
  }

  function goOn() {
    dismissKeyboard();
    // Without a fault the account is made at once and no modal appears.
    if (!form.wrong) return create();
    form.showAll();
    // From now on the notice shows as long as something is wrong, and goes once the last fault is
    // mended.
    setHasTried(true);
    // "Edit My Info" closes the modal and leaves the messages on the fields; "Continue Without It"
    // runs `create`. That function belongs to the render in which "Next" was tapped, so it uses
    // the values of that moment.
    dispatch(
      openModalAction(
        'CONFIRMATION_MODAL',
        {
          title: 'Almost there!',
          content:
            'It looks like there’s an issue with some of the information that you provided. How would you like to proceed?',
          closeText: 'Edit My Info',
          dismissText: 'Continue Without It',
          onDismissFunction: create,
          displayMode: MODAL_DISPLAY_MODE.VERTICAL,
        },
        { hasBlurredBackground: true },
      ),
    );
  }

  // Unlike step 1, the page gets no `whyOff`: "Next" has to work with a faulty answer too, because
  // it opens the modal. The age-restricted section comes and goes with the birthday and edits the
  // same form. If the preference picker reports no value, `BOTH` is kept.
  return (
    <FormPage
      main={{ text: 'Next', onPress: goOn, testID: 'next_bttn' }}
      // The field itself may be out of sight.
      trouble={hasTried && form.wrong}
      isLoading={isLoading}
    >
      <StepTitle title={`Hi ${customerDetailsStep1.firstName}! Let's set up your profile`} step={2} />
      <FormField
        {...form.field('phoneNumber')}
        kind="phone"
        isLast
        label="Phone Number (Optional)"
        testID="phone_number_text_field"
      />
      <BirthdayField
        label="Birthday (Optional)"
        value={values.birthdate}
        onEdit={editBirthday}
        error={form.errorOf('birthdate')}
        testID="date_picker"
      />
      {isAdult(values.birthdate) && <AgeRestrictedSection {...values} onEdit={form.edit} />}
      <GenderField value={values.gender} onEdit={gender => form.edit({ gender })} testID="gender_picker" />
      <ListPicker
        label="Communication Preference"
        items={channels}
        defaultValue={values.communicationPreference}
        hasDoneBar
        onValueChange={(communicationPreference = Preferences.BOTH) => form.edit({ communicationPreference })}
        testID="comm_pref_picker"
      />
      <Text style={styles.card}>Already have a Ruvo Rewards card?{'\n'}Enter it here</Text>
      <FormField
        {...form.field('rewardCardId')}
        kind="number"
        isLast
        label="Rewards Card Number (Optional)"
        maxLength={REWARD_CARD_LENGTH}
        testID="reward_card_number_txt_field"
      />
      <LegalNotes navigation={navigation} />
    </FormPage>
  );
}

// A function, because the arrow needs this screen's `navigation`. Until the effect has set the
// parameter, the arrow simply goes back without saving.
RegistrationStep2Screen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => ({
  headerTitle: <LogoTitle />,
  headerLeft: <BackButton onPress={navigation.getParam('goBack', () => navigation.goBack())} />,
});

const styles = StyleSheet.create({ card: { ...textStyles.body, marginTop: 20 } });
