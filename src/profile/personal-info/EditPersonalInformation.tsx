/*
 * Lets customers correct their name, gender, phone and birthday, and leads to age verification and
 * the account links. The edits live in a form laid over the stored account, and only the
 * differences are saved, along with the tobacco answer. The Save button, the save offered on
 * leaving and the way to verification all pass the same check before they dispatch. Saving and
 * closing happen through actions that carry this screen's key, while loading state and errors come
 * back from the store.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { InlineLink } from '#/common/buttons/InlineLink';
import { BirthdayField } from '#/common/forms/BirthdayField';
import { FormField } from '#/common/forms/FormField';
import { FormPage } from '#/common/forms/FormPage';
import { GenderField } from '#/common/forms/GenderField';
import { LeavingBackButton, useSaveOnLeaving } from '#/common/forms/useSaveOnLeaving';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useOnce } from '#/common/hooks/useOnce';
import { callRuvoSupportCenter } from '#/common/stores/phoneCalls';
import { createStringBirthdate, type Day, getLatestBirthday } from '#/foundation/age';
import { colors } from '#/foundation/colors';
import { isAgeVerificationFeatureEnabled } from '#/foundation/commonUtils';
import { CALL_CENTER_NUMBER } from '#/foundation/constants';
import { formatContactCenterPhoneNumber } from '#/foundation/formatters';
import { innerRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { dismissKeyboard } from '#/platform/keyboard';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { openAgeVerifyConfirmationModalAction } from '#/state/actions/account/ageVerification';
import { clearProfileErrorAction, updateCustomerAccountAction } from '#/state/actions/account/customerAccount';
import { getSocialEnrollmentsAction } from '#/state/actions/account/signIn';
import { trackProfileMenuEdit } from '#/state/analytics/account';
import {
  trackWhenUserTapEditPersonalInfoAgeVerification,
  trackWhenUserViewEditPersonalInfoAgeVerification,
} from '#/state/analytics/ageVerification';
import { trackTobaccoToggle } from '#/state/analytics/tobacco';
import { EDIT_PERSONAL_INFORMATION_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { AgeBadge, AgeRestrictedCell } from '../age/AgeRestrictedCell';
import { useAge, useVerifyAge } from '../age/useAge';
import { AccountLinks } from './AccountLinks';
import { usePersonalInfo } from './usePersonalInfo';

/** Without the invisible sign after it, a line could end at any of its dashes. */
const supportNumber = formatContactCenterPhoneNumber(CALL_CENTER_NUMBER).replaceAll('-', '-\u2060');

/** Whoever has another phone has to prove it to a person. */
const PhoneNote = () => (
  <Text style={styles.note}>
    Is this not your Mobile phone number or do you need to update your phone number? If so, please contact us at{' '}
    <InlineLink onPress={() => callRuvoSupportCenter(CALL_CENTER_NUMBER)}>{supportNumber}</InlineLink> to update.
  </Text>
);

/** What the chain knows of the customer, to be put right. */
export function EditPersonalInformationScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  // This phone number is the account's, not the one being typed, so the note about calling support
  // stays while the field is emptied and is missing for an account without a number.
  const { isLoading, error, phoneNumber } = useAppSelector(state => state.customer);
  const isVerificationOn = useAppSelector(state => isAgeVerificationFeatureEnabled(state.session.preferences));
  // The stored birthday as text, for the badge that replaces the picker once the age is verified.
  const birthday = useAppSelector(state => createStringBirthdate(state.customer));
  const form = usePersonalInfo();
  // The age follows the form's birthday, so choosing another day changes what is offered below
  // before anything is saved.
  const { birthdate, hasTobaccoOffers } = form.values;
  const age = useAge(birthdate);
  const buttonName = age.eventName;
  // Names this very screen for actions that finish later, so that a successful save can close it.
  const { key } = navigation.state;
  const verifyAgeAction = useVerifyAge(key);
  const isJustLinked = navigation.getParam('isAssociatedAccountLinked', false);

  useEffect(() => void dispatch(getSocialEnrollmentsAction()), [dispatch]);
  // Judged once, as the screen opens: an adult who is not verified yet counts as invited if the
  // feature is on. A birthday added afterwards sends no view event.
  useOnce(() => {
    const isInvited = isVerificationOn && age.isAdult && !age.isVerified;
    if (isInvited) trackWhenUserViewEditPersonalInfoAgeVerification({ buttonName });
  });

  /** Whether there is nothing that the account would refuse. Whatever saves asks here first. */
  function passes() {
    dismissKeyboard();
    // Brings out the faults of fields that the customer has not visited yet; otherwise the refusal
    // could come without a visible reason.
    form.showAll();
    if (form.wrong) return false;
    // Comes after the check, so an entry that is refused stays as it was typed. The update props
    // clean the names themselves and do not rely on this edit having arrived.
    form.tidy();
    return true;
  }

  function save() {
    if (!passes()) return;
    trackProfileMenuEdit({ app_screen_view: EDIT_PERSONAL_INFORMATION_SCREEN, updated: 'personal_information' });
    // Only a visit that came from 'setting' sets the flag that asks for the account to be loaded
    // along with the save.
    const shouldLoadCustomerAccount = navigation.getParam('navigateFrom') === 'setting';
    dispatch(updateCustomerAccountAction(form.getUpdatedProps(), { closes: key, shouldLoadCustomerAccount }));
  }

  // Verification must not lose edits. If something has changed, the question travels with the
  // save; if not, it is opened directly. The same question serves both, and isStateChange tells
  // which case it was.
  function verifyAge() {
    if (!passes()) return;
    trackWhenUserTapEditPersonalInfoAgeVerification({ buttonName });
    // The chosen birthday is handed on only if it differs from the stored one. An untouched or
    // null birthday becomes undefined.
    const question = {
      isStateChange: form.hasChanged,
      isEditPersonalScreen: true,
      action: verifyAgeAction(form.changes.birthdate ?? undefined),
    };
    dispatch(
      form.hasChanged
        ? updateCustomerAccountAction(form.getUpdatedProps(), { question })
        : openAgeVerifyConfirmationModalAction(question),
    );
  }

  // The picker does not get the form's field props as the text fields do, so the screen has to
  // store the day and tell the form that the field was left.
  function editBirthday(chosen: Day) {
    trackTobaccoToggle(hasTobaccoOffers, EDIT_PERSONAL_INFORMATION_SCREEN);
    form.edit({ birthdate: chosen });
    form.leave('birthdate');
  }

  // Leaving with changes offers the same save as the button, check included, so a wrong phone
  // number is stopped there too.
  useSaveOnLeaving(navigation, {
    hasChanged: form.hasChanged,
    isSaving: isLoading,
    save,
    // With the key, the action that clears the error also closes this screen. The one in
    // dropAction names no screen to close.
    leave: () => dispatch(clearProfileErrorAction(key)),
    dropAction: clearProfileErrorAction(),
  });

  // A fault takes precedence over "Nothing has changed yet." as the reason why Save is off. The
  // birthday is a fixed badge once verified, else a picker. Below the picker comes a hint while no
  // day is set, or the age cell if one is set and the feature is on; with the feature off, a set
  // birthday shows the picker alone.
  return (
    <FormPage
      main={{ text: 'Save', onPress: save, testID: 'save_bttn' }}
      whyOff={form.wrong || (!form.hasChanged && 'Nothing has changed yet.')}
      trouble={error}
      success={isJustLinked && 'Success! Thank you for linking your account.'}
      isLoading={isLoading}
    >
      <FormField {...form.field('firstName')} kind="firstName" label="First Name" testID="edit_profile_first_name" />
      <FormField {...form.field('lastName')} kind="lastName" label="Last Name" testID="edit_profile_last_name" />
      <GenderField value={form.values.gender} onEdit={gender => form.edit({ gender })} testID="gender-picker-fld" />
      <FormField
        {...form.field('phoneNumber')}
        kind="phone"
        isLast
        label="Phone Number (Optional)"
        testID="phone_number_text_field"
      />
      {phoneNumber ? <PhoneNote /> : null}
      {age.isVerified && birthday ? (
        <View style={styles.birthday}>
          <Text style={textStyles.caption}>Birthday</Text>
          <AgeBadge text={birthday} />
        </View>
      ) : (
        <BirthdayField
          value={birthdate}
          onEdit={editBirthday}
          error={form.errorOf('birthdate')}
          latest={getLatestBirthday()}
          testID="date-picker"
        />
      )}
      {!age.isVerified && !birthdate && (
        <Text style={styles.note}>
          Add your birthday then verify your age to receive Tobacco Bonus Offers in the App.
        </Text>
      )}
      {!age.isVerified && birthdate && isVerificationOn && (
        <View style={styles.age}>
          <AgeRestrictedCell
            age={age}
            hasTobaccoOffers={hasTobaccoOffers}
            onToggleOffers={isOn => form.edit({ hasTobaccoOffers: isOn })}
            onVerify={verifyAge}
          />
        </View>
      )}
      <AccountLinks navigation={navigation} />
    </FormPage>
  );
}

// A function and not a plain object, because the back button needs the navigation of this visit to
// reach the handler that may ask about unsaved changes.
EditPersonalInformationScreen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => ({
  headerTitle: <ToolbarTitle>Edit Personal Info</ToolbarTitle>,
  headerLeft: <LeavingBackButton navigation={navigation} />,
});

const styles = StyleSheet.create({
  note: { ...textStyles.small, marginVertical: 8 },
  birthday: { marginTop: 12 },
  age: { marginTop: 12, padding: 14, borderRadius: innerRadius, backgroundColor: colors.concrete },
});
