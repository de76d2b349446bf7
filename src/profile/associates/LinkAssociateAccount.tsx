/*
 * Lets a customer prove that they work for the chain by Associate ID, last name, birthday and a
 * ticked statement. The answers live in a local form, while the outcome of the request comes back
 * through the associates part of the store as an error and a loading flag. Submitting dispatches
 * the link action only when the form finds no fault, and the stored error then changes the
 * button's text and is shown as the page's trouble. When the visit ends, that error is reset.
 * Below the fields stands an invitation to apply for a job.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { BirthdayField } from '#/common/forms/BirthdayField';
import { FormField } from '#/common/forms/FormField';
import { FormPage } from '#/common/forms/FormPage';
import { useForm } from '#/common/forms/useForm';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useOnce } from '#/common/hooks/useOnce';
import { CheckIcon } from '#/common/pictures/CheckIcon';
import { Icon } from '#/common/pictures/Icon';
import type { Day } from '#/foundation/age';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { DefaultInternalLinks } from '#/foundation/constants';
import { ErrorMapping } from '#/foundation/errors';
import { font, Weights } from '#/foundation/fonts';
import { gap, innerRadius, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { dismissKeyboard } from '#/platform/keyboard';
import { openLink } from '#/platform/links';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { useVisit } from '#/router/useVisit';
import { linkAssociateAccountAction, resetAssociateAccountErrorAction } from '#/state/actions/account/associates';
import { trackWhenRuvoAssociatesConfirmIdentityForm } from '#/state/analytics/account';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { AssociatesNote } from './AssociatesNote';

/**
 * Upper bound on the characters of the ID field, counted as typed, so spaces at the end use up
 * room too.
 */
const LONGEST_ID = 15;
const CERTIFICATION =
  'By entering your Associate ID you are certifying that you are actively employed by Ruvo and this is your mobile app account.';

/**
 * The cast widens the type of birthdate, which would otherwise be inferred as null alone and
 * refuse the day that the picker hands over later.
 */
const empty = { associateId: '', isCertified: false, lastName: '', birthdate: null as Day | null };

/**
 * Stands apart from the form and touches none of its values. A link that fails to open is
 * swallowed by the empty catch, so the page stays as it is and no rejected promise is left
 * unhandled.
 */
const JoinUs = () => (
  <View style={styles.join}>
    <Text style={textStyles.heading}>Want to join our team?</Text>
    <Text style={textStyles.small}>
      We’re looking for customer-centric, passionate individuals who support Ruvo’s mission of making every stop on the
      way a good one.
    </Text>
    <Pressable
      style={styles.apply}
      accessibilityRole="link"
      onPress={() => openLink(DefaultInternalLinks.ruvoCareer).catch(() => {})}
      testID={getTestID('link_associate_account_apply_now_bttn')}
    >
      <Text style={styles.applyText}>Apply Now</Text>
      <Icon name="externalLink" size={16} color={colors.red} />
    </Pressable>
  </View>
);

/** Somebody who works in the stores proves it, and gets what associates get. */
export function LinkAssociateAccountScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { error, isLoading } = useAppSelector(state => state.associates);
  // Each entry is either false, meaning no fault, or the sentence to show. Names and ID are judged
  // without their outer spaces: an ID of two spaces trims to an empty string, so the customer is
  // told to enter it, while "12 " passes.
  const form = useForm(empty, values => ({
    associateId: !values.associateId.trim() && 'Enter your Associate ID.',
    isCertified: !values.isCertified && 'Confirm that you work for Ruvo.',
    lastName: !values.lastName.trim() && 'Enter your last name.',
    birthdate: !values.birthdate && 'Choose your birthday.',
  }));
  // Only this one error code means that trying again is pointless. Its sentence goes ahead of the
  // form's own faults in whyOff, since correcting a field would not help.
  const hasNoTryLeft = error?.error === ErrorMapping.ASSOCIATE_VERIFICATION_LIMIT_EXHAUSTED;

  useOnce(trackWhenRuvoAssociatesConfirmIdentityForm);
  // The error sits in the store and would outlast the screen. Without the reset, the next visit
  // would open with "Try Again" and the trouble of the last one.
  useVisit(navigation, { end: () => dispatch(resetAssociateAccountErrorAction()) });

  // The certification must be ticked for the form to pass, but it is not sent along. Spaces before
  // the ID are dropped while typing and those after it only here, so "123 " goes out as "123".
  function submit() {
    dismissKeyboard();
    const { associateId, lastName, birthdate } = form.values;
    // The validator already refuses a missing birthday; the second check narrows the type from Day
    // or null to the Day that the action is given.
    if (!form.wrong && birthdate) {
      dispatch(linkAssociateAccountAction(associateId.trim(), lastName.trim(), birthdate));
    }
  }

  // The last name field takes its kind from the shared fields but lifts the length limit by
  // passing undefined. The checkbox and the birthday are no text fields, so they write to the form
  // through edit.
  return (
    <FormPage
      main={{ text: error ? 'Try Again' : 'Submit', onPress: submit, testID: 'submit_add_associates_bttn' }}
      whyOff={hasNoTryLeft ? 'You have no tries left.' : form.wrong}
      trouble={error}
      isLoading={isLoading}
    >
      <AssociatesNote />
      <Text style={textStyles.heading}>Confirm your identity:</Text>
      <FormField
        {...form.field('associateId')}
        label="Associate ID"
        autoComplete="off"
        clean={text => text.trimStart()}
        maxLength={LONGEST_ID}
        testID="link_associate_account_add_associates_number"
      />
      <Pressable
        style={styles.certification}
        accessibilityRole="checkbox"
        aria-checked={form.values.isCertified}
        onPress={() => form.edit({ isCertified: !form.values.isCertified })}
        testID={getTestID('link_associate_account_terms_condition')}
      >
        <Text style={styles.words}>{CERTIFICATION}</Text>
        <CheckIcon isSelected={form.values.isCertified} />
      </Pressable>
      <FormField
        {...form.field('lastName')}
        kind="lastName"
        maxLength={undefined}
        isLast
        label="Last Name"
        testID="link_associate_account_add_last_name"
      />
      <BirthdayField
        value={form.values.birthdate}
        onEdit={birthdate => form.edit({ birthdate })}
        testID="link_associate_account_date-picker"
      />
      <JoinUs />
    </FormPage>
  );
}

LinkAssociateAccountScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Ruvo Associates</ToolbarTitle>,
  headerLeft: <BackButton />,
} satisfies ScreenOptions;

const styles = StyleSheet.create({
  certification: { flexDirection: 'row', alignItems: 'center', gap, minHeight: touchSize, marginVertical: 8 },
  words: { ...textStyles.small, flex: 1 },
  join: { gap: 4, marginTop: 28, padding: 14, borderRadius: innerRadius, backgroundColor: colors.concrete },
  apply: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: touchSize },
  applyText: { ...textStyles.body, ...font(Weights.Bold), color: colors.red },
});
