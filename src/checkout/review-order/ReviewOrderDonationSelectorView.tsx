/*
 * Asks whether to round the payment up and reports the answer as a boolean. The parent owns that
 * answer: isDonating comes in and decides which option is marked, a tap runs through choose, and
 * onDonationSelectionChange carries the result back. Nothing is stored here, so the mark moves
 * only once the parent passes a new isDonating.
 */
import { StyleSheet, View } from 'react-native';
import { FoundationNote } from '#/common/cells/DonationNotes';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { FOUNDATION_DOMAIN } from '#/foundation/config';
import { font, Styles } from '#/foundation/fonts';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import {
  trackFoundationRoundUpNoThanksTapReviewOrder,
  trackFoundationRoundUpYesTapReviewOrder,
} from '#/state/analytics/checkout';
import { ChoiceBar } from './ChoiceBar';

/**
 * These keys tie the options, the marked option and choose together, so all three have to use the
 * same pair.
 */
const NO_DONATION = 0;
const ROUNDUP_DONATION = 1;

type Props = {
  /** Up to the next dollar. */
  donationAmount: number;
  isDonating: boolean;
  onDonationSelectionChange: (isDonating: boolean) => void;
};

/** Rounds the payment up, and gives the change to the chain's foundation. */
export function ReviewOrderDonationSelectorView({ donationAmount, isDonating, onDonationSelectionChange }: Props) {
  function choose(key: number) {
    // Any key other than the round-up one counts as a refusal, so a third option would need its
    // own case here.
    const isWanted = key === ROUNDUP_DONATION;
    if (isWanted) trackFoundationRoundUpYesTapReviewOrder();
    else trackFoundationRoundUpNoThanksTapReviewOrder();
    // The choice isn't compared with isDonating first, so a repeated tap that reaches this point
    // is tracked and reported again.
    onDonationSelectionChange(isWanted);
  }

  return (
    <View style={styles.tile}>
      <Text style={textStyles.heading} accessibilityRole="header">
        Donate Your Change to The Ruvo Foundation?
      </Text>
      <ChoiceBar
        name="Donation"
        options={[
          { key: NO_DONATION, text: 'No, Thanks', note: '$0.00', testID: 'donation-0' },
          { key: ROUNDUP_DONATION, text: 'Yes, Round Up', note: `$${donationAmount.toFixed(2)}`, testID: 'donation-1' },
        ]}
        chosenKey={isDonating ? ROUNDUP_DONATION : NO_DONATION}
        onChoose={choose}
      />
      <View style={styles.row}>
        <View accessibilityRole="image" accessibilityLabel="Ruvo Foundation logo">
          <Icon name="heart" size={28} color={colors.red} isFilled />
        </View>
        <FoundationNote style={styles.note} linkText={FOUNDATION_DOMAIN} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { gap: 10, paddingVertical: 14 },
  row: { flexDirection: 'row', alignItems: 'center', gap },
  note: { ...font(undefined, Styles.Italic), flex: 1 },
});
