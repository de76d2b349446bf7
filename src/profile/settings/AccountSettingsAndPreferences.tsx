/*
 * Shows the customer's stored preferences as switches and sends them back together. The store
 * fills a form, the switches edit just that form, and the account is updated when save or the age
 * check dispatches updateAccountPreferencesAction with all the form's values. The hook for leaving
 * is handed the same save, so the footer button and the way out share one path. Progress and
 * failure come back through state.customer, which feeds the banner and the text that explains a
 * disabled button.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { MenuCard } from '#/common/buttons/MenuLinkList';
import { ErrorBanner } from '#/common/faces/ErrorBanner';
import { PageFooter } from '#/common/faces/PageFooter';
import { SwitchRow } from '#/common/forms/SwitchRow';
import { useForm } from '#/common/forms/useForm';
import { LeavingBackButton, useSaveOnLeaving } from '#/common/forms/useSaveOnLeaving';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { flex1 } from '#/foundation/layout';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { openAgeVerifyConfirmationModalAction } from '#/state/actions/account/ageVerification';
import { clearProfileErrorAction, updateAccountPreferencesAction } from '#/state/actions/account/customerAccount';
import { trackProfileMenuEdit, trackWhenUserTapSavePreferencesAndSettings } from '#/state/analytics/account';
import { trackDonateYourChangeToggle } from '#/state/analytics/checkout';
import {
  trackWhenUserTapTobaccoOffer,
  trackWhenUserTapTobaccoOfferToggle,
  trackWhenUserViewTobaccoOffer,
} from '#/state/analytics/tobacco';
import {
  ACCOUNT_SETTINGS_AND_PREFERENCES,
  EDIT_COMMUNICATION_PREF_SCREEN,
  PROFILE_SCREEN,
} from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getBirthdate } from '#/state/reducers/account/customer';
import { AgeRestrictedCell } from '../age/AgeRestrictedCell';
import { useAge, useVerifyAge } from '../age/useAge';
import { SettingsCard } from './SettingsCard';
import { SettingsDonationCellView } from './SettingsDonationCellView';

/** What the customer wants of the chain. */
export function AccountSettingsAndPreferencesScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const customer = useAppSelector(state => state.customer);
  const birthdate = useAppSelector(getBirthdate);
  const age = useAge(birthdate);
  // The form has its own names for what the store keeps, so a new preference needs a line here as
  // well as its switch. A null is kept as null rather than turned into false: a null
  // enableDonationRoundup hides the donation card, while false shows it switched off.
  const stored = {
    enableEmailCommunications: customer.emailPreference,
    enableNotificationsCommunications: customer.pushPreference,
    enableDisplayStoreNumber: customer.displayStoreNumber,
    enableDonationRoundup: customer.roundupPreference,
    tobaccoloyaltyPreference: customer.tobaccoloyaltyPreference,
  };
  const { values, edit, hasChanged } = useForm(stored);
  // The key of this route ties the update, the age check and the clearing of errors to this one
  // page.
  const { key } = navigation.state;
  const verifyAgeAction = useVerifyAge(key);

  // A missing birthdate counts as invited, since the customer may still turn out to be an adult.
  // With a birthdate, age.isAdult alone decides, so a known minor is not tracked as having viewed
  // the offer.
  const isInvited = age.isAdult || !birthdate;
  useNavigationEvent(navigation, 'didFocus', () => {
    if (isInvited) trackWhenUserViewTobaccoOffer();
  });

  // Sends all values, not just the edited ones, and passes the route's key as closes. The age
  // check below leaves closes out, because its question still has to be asked from this page.
  function save() {
    trackWhenUserTapSavePreferencesAndSettings();
    trackProfileMenuEdit({ app_screen_view: EDIT_COMMUNICATION_PREF_SCREEN, updated: 'comm_preferences' });
    dispatch(updateAccountPreferencesAction(values, { shouldLoadCustomerHome: true, closes: key }));
  }

  // Age can't be checked without a birthdate, so such a customer goes to the personal details
  // first and no question is built. Edits made here stay unsaved in the form on that path.
  function verifyAge() {
    trackWhenUserTapTobaccoOffer();
    if (!birthdate) {
      return navigation.navigate(to('EditPersonalInfo', { navigateFrom: 'setting' }));
    }
    // isStateChange records whether edits were pending at the time of the tap. The action is bound
    // to the birthdate here, past the check above that there is one.
    const question = { isStateChange: hasChanged, isEditPersonalScreen: false, action: verifyAgeAction(birthdate) };
    // With pending edits the question travels along with the update; without them there is nothing
    // to store and the modal is opened directly. Flipping Email and then tapping verify takes the
    // first way, tapping verify on an untouched page the second.
    dispatch(
      hasChanged
        ? updateAccountPreferencesAction(values, { shouldLoadCustomerHome: true, question })
        : openAgeVerifyConfirmationModalAction(question),
    );
  }

  // Tracks the flip at once but changes only the form, so an event can be logged for a choice that
  // is never saved.
  const toggleOffers = (isOn: boolean) => {
    trackWhenUserTapTobaccoOfferToggle({ buttonName: isOn ? 'Toggle On' : 'Toggle Off' });
    edit({ tobaccoloyaltyPreference: isOn });
  };
  const toggleDonation = (isOn: boolean) => {
    trackDonateYourChangeToggle(isOn, ACCOUNT_SETTINGS_AND_PREFERENCES);
    edit({ enableDonationRoundup: isOn });
  };
  const openSecondFactor = () => {
    trackProfileMenuEdit({ app_screen_view: PROFILE_SCREEN, menu_item: 'verification_code' });
    navigation.navigate(to('VerificationCode'));
  };

  // Gets the current hasChanged and save on each render, so that leaving works with the latest
  // values and not with those of the first render.
  useSaveOnLeaving(navigation, {
    hasChanged,
    isSaving: customer.isLoading,
    save,
    // Leaving clears the error under this route's key, whereas dropAction is built without a key.
    leave: () => dispatch(clearProfileErrorAction(key)),
    dropAction: clearProfileErrorAction(),
  });

  // Gives the footer its reason for being off, or false when Save may be tapped. Loading is tested
  // first: while a save runs, the customer should read that it is in progress even if the form no
  // longer differs from the store.
  function whyOff() {
    if (customer.isLoading) return 'Saving your changes…';
    return !hasChanged && 'Nothing has changed yet.';
  }

  return (
    <View style={flex1}>
      <ErrorBanner error={customer.error} />
      <ScrollView style={flex1} contentContainerStyle={styles.list}>
        <SettingsCard title="Personalized Promos, Offers, & Updates">
          <Text style={textStyles.small}>Stay in the loop on Rewards, discounts, and the latest news.</Text>
          <SwitchRow
            title="Email"
            value={values.enableEmailCommunications}
            onChange={isOn => edit({ enableEmailCommunications: isOn })}
            testID="preference_email_switch"
          />
          <SwitchRow
            title="Push Notifications"
            value={values.enableNotificationsCommunications}
            onChange={isOn => edit({ enableNotificationsCommunications: isOn })}
            testID="preference_notification_switch"
          />
          <Text style={textStyles.small}>Transactional messages will always be sent.</Text>
        </SettingsCard>
        <SettingsCard title="Age Restricted Products & Offers">
          <AgeRestrictedCell
            age={age}
            hasTobaccoOffers={values.tobaccoloyaltyPreference === true}
            onToggleOffers={toggleOffers}
            onVerify={verifyAge}
          />
        </SettingsCard>
        {values.enableDonationRoundup !== null && (
          <SettingsDonationCellView
            donationStatus={values.enableDonationRoundup}
            updateDonationStatus={toggleDonation}
          />
        )}
        <SettingsCard>
          <SwitchRow
            title="Display Ruvo Store Numbers"
            text="Store numbers can help you quickly identify the location you want."
            value={values.enableDisplayStoreNumber}
            onChange={isOn => edit({ enableDisplayStoreNumber: isOn })}
            testID="preference_store_number_switch"
          />
        </SettingsCard>
        <MenuCard links={[{ title: '2-Factor Authentication', onPress: openSecondFactor, testID: 'mfa_bttn' }]} />
      </ScrollView>
      <PageFooter main={{ text: 'Save', onPress: save, testID: 'preferences_settings_save_bttn' }} whyOff={whyOff()} />
    </View>
  );
}

// A function rather than a plain object, because the back button needs this page's navigation to
// take part in saving on the way out.
AccountSettingsAndPreferencesScreen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => ({
  headerTitle: <ToolbarTitle>Preferences & Settings</ToolbarTitle>,
  headerLeft: <LeavingBackButton navigation={navigation} />,
});

const styles = StyleSheet.create({
  list: { gap, paddingHorizontal: sideMargin, paddingVertical: 20 },
});
