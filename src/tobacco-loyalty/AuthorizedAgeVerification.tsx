/*
 * Asks for a proof of age before age restricted products, or lets the customer decline. The limit,
 * the known age and the birthday go through findFault, whose answer both holds back the main
 * button and explains why. A birthday entered here stays in local state until it is handed to the
 * age proof. Both ways out return to the page before.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BirthdayField } from '#/common/forms/BirthdayField';
import { FormPage } from '#/common/forms/FormPage';
import { useBlockedBack } from '#/common/hooks/useBlockedBack';
import { useOnce } from '#/common/hooks/useOnce';
import { IconDisc } from '#/common/pictures/IconDisc';
import { type Day, getLatestBirthday, getTobaccoAgeLimit, isOverAge } from '#/foundation/age';
import { colors } from '#/foundation/colors';
import { DEFAULT_TOBACCO_AGE_LIMIT } from '#/foundation/constants';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { refuseAgeProofAction } from '#/state/actions/tobacco/ageProof';
import {
  trackAgeVerificationNotNowTap,
  trackAgeVerificationScreenView,
  trackWhenUserTapOnVerifyAgeButton,
  trackWhenUserTapOnVerifyAgeNotNowButton,
} from '#/state/analytics/ageVerification';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getBirthdate } from '#/state/reducers/account/customer';
import { useAgeProof } from './useAgeProof';

/** The menu asks the same of everybody, whatever the programme for adults is set to. */
const useAgeLimit = () =>
  useAppSelector(state => Math.max(getTobaccoAgeLimit(state.session.preferences), DEFAULT_TOBACCO_AGE_LIMIT));

/** Nothing is wrong with an age that is known and high enough, or with such a birthday. */
function findFault(limit: number, userAge: number | null | undefined, birthdate: Day | null) {
  // A known age settles the matter, and the birthday isn't looked at. With a limit of 21 an age of
  // 21 passes and gives false, while 20 gives the message. Testing the type keeps an age of 0 from
  // counting as unknown.
  if (typeof userAge === 'number') return userAge < limit && `You must be at least ${limit} years old.`;
  if (!birthdate) return 'Please add your birthday first.';
  // Reached only when no age is known, so the birthday has to answer.
  return !isOverAge(birthdate, limit) && 'Minimum age requirement not met.';
}

/** Stands before what is for adults in a delivery order. Whoever comes to the door can't be asked by the register. */
export function AuthorizedAgeVerificationScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const limit = useAgeLimit();
  const userAge = useAppSelector(state => state.home.userAge);
  const known = useAppSelector(getBirthdate);
  const [entered, setEntered] = useState<Day>();
  // A birthday entered here goes before the one on record. Null means there is neither, and
  // findFault then asks for one.
  const birthdate = entered ?? known ?? null;
  const proveAge = useAgeProof();
  // The button gets this fault as it is, but the birthday field gets it only once there is a
  // birthday. An empty field is therefore not marked as wrong before anything was entered.
  const fault = findFault(limit, userAge, birthdate);
  useBlockedBack();
  useOnce(() => trackAgeVerificationScreenView());

  // Leaves the page first and then starts the proof, so the customer isn't brought back here from
  // it. Only a birthday entered here is passed on; for one already on record the argument is
  // undefined.
  function verify() {
    navigation.goBack();
    proveAge(entered);
    trackWhenUserTapOnVerifyAgeButton({ buttonName: 'verify age' });
  }
  // Declining is dispatched as an outcome of its own, not just a step back, so the state learns of
  // the refusal before the page closes.
  function leave() {
    trackAgeVerificationNotNowTap();
    trackWhenUserTapOnVerifyAgeNotNowButton({ buttonName: 'not now' });
    dispatch(refuseAgeProofAction());
    navigation.goBack();
  }
  return (
    <SafeAreaView style={styles.screen} edges={['top']}>
      <FormPage
        main={{ text: 'Verify Age', onPress: verify, testID: 'verify_age_bttn' }}
        other={{ text: 'Not Now', onPress: leave, testID: 'not_now_bttn' }}
        whyOff={fault}
      >
        <View style={styles.head}>
          <IconDisc name="age" />
          <Text style={styles.title} accessibilityRole="header">
            Age Verification Required
          </Text>
          <Text style={styles.text}>{`You must be ${limit} years or older to view age restricted products.`}</Text>
        </View>
        {typeof userAge !== 'number' && (
          <BirthdayField
            label="Add Birthday"
            value={birthdate}
            onEdit={setEntered}
            error={birthdate !== null && fault}
            latest={getLatestBirthday()}
            testID="birthday_field"
          />
        )}
        <Text style={styles.note}>We use a third-party age verification service to verify your age.</Text>
      </FormPage>
    </SafeAreaView>
  );
}

// Without a navigator header the page has to keep clear of the status bar itself, which is why the
// safe area covers the top edge.
AuthorizedAgeVerificationScreen.navigationOptions = { header: null } satisfies ScreenOptions;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  head: { alignItems: 'center', gap: 8, paddingTop: 48, paddingBottom: 24 },
  title: { ...textStyles.title, marginTop: 16, textAlign: 'center' },
  text: { ...textStyles.body, textAlign: 'center' },
  note: { ...textStyles.small, marginTop: 24, textAlign: 'center' },
});
