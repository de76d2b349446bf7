/*
 * Stands between creating an account and the next registration step, and asks the new customer to
 * prove their age. Verifying requests the address of the age service for the new customer's id,
 * while declining first opens a dialog that explains the loss. Without an id, and through the
 * dialog's action, the flow moves on by the same goOn.
 */
import { StyleSheet, View } from 'react-native';
import { PageFace } from '#/common/faces/PageFace';
import { PageFooter } from '#/common/faces/PageFooter';
import { useOnce } from '#/common/hooks/useOnce';
import { useScreenBack } from '#/common/hooks/useScreenBack';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import { getVerifyAgeUrlAction } from '#/state/actions/account/ageVerification';
import { openModalAction } from '#/state/actions/app/modal';
import {
  trackAgeVerificationAreYouSureNoTap,
  trackAgeVerificationAreYouSureView,
  trackAgeVerificationAreYouSureYesTap,
  trackAgeVerificationContinueTap,
  trackAgeVerificationNotNowTap,
  trackAgeVerificationScreenView,
} from '#/state/analytics/ageVerification';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/** New customers who want what only adults get can prove their age now, or later. */
export function AgeVerificationScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  // Read from newCustomer, as the customer isn't signed in yet; the request below says so with
  // isLoggedIn set to false.
  const customerID = useAppSelector(state => state.newCustomer.customerID);
  // The account is there: there is no way back into the form.
  useScreenBack(navigation, () => {});
  useOnce(() => trackAgeVerificationScreenView());

  // Shared by both ways past the check, so that they lead to the same step with the same
  // parameter.
  const goOn = () => navigation.navigate(to('RegistrationStep3', { registration: true }));

  // The tap is tracked before the id is looked at, so it counts even when the page just moves on.
  function verify() {
    trackAgeVerificationContinueTap();
    // Without an id there is no account whose age could be proved: the gateway has refused it in silence.
    if (!customerID) return goOn();
    dispatch(getVerifyAgeUrlAction({ isLoggedIn: false, customerID }));
  }

  // Two events are logged in a row, because this tap also brings up the question whose view the
  // second one reports.
  function decline() {
    trackAgeVerificationNotNowTap();
    trackAgeVerificationAreYouSureView();
    // goOn is handed to the modal rather than called here, so a tap on Not Now doesn't leave the
    // page by itself. The answers have trackers of their own: Yes is logged through
    // onSuccessFunction, No through onDismissFunction.
    dispatch(
      openModalAction(
        'CONFIRMATION_MODAL',
        {
          title: 'Are you sure?',
          content:
            'If you do not verify your age then you will not get access to age restricted products or offers. You can always complete age verification in your profile later on.',
          closeText: 'Yes',
          dismissText: 'No',
          action: goOn,
          onSuccessFunction: trackAgeVerificationAreYouSureYesTap,
          onDismissFunction: trackAgeVerificationAreYouSureNoTap,
        },
        { hasBlurredBackground: true },
      ),
    );
  }

  return (
    <View style={styles.page}>
      <PageFace
        picture="age"
        title="Age Verification Required"
        text={
          <Text>
            You must be 21 years or older to access{'\n'}
            <Text style={styles.bold}>Age Restricted</Text> products and offers.{'\n\n'}
            We use a third-party age verification service to verify your age.
          </Text>
        }
      />
      <PageFooter
        isStacked
        main={{ text: 'Verify Age', onPress: verify, testID: 'next_bttn' }}
        other={{ text: 'Not Now', onPress: decline, testID: 'next_bttn' }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  bold: font(Weights.Bold),
});
