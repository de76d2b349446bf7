/*
 * Draws the card that offers rounding up as the default for future orders, with a switch, a
 * closing cross and details that unfold. The donation status and both callbacks come from the
 * parent, and the card passes taps on without storing anything. Its own state is limited to
 * whether the details are open, which is forgotten when the card is unmounted.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RuvoSwitch } from '#/common/buttons/RuvoSwitch';
import { WordLink } from '#/common/buttons/WordLink';
import { DonationNotes } from '#/common/cells/DonationNotes';
import { HeaderControl } from '#/common/headers/HeaderControl';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { cardRadius, gap, sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

type Props = {
  /**
   * Drives both the switch and the filled heart, so the two can't disagree. The card keeps no
   * copy: after a change, the parent has to pass the new value.
   */
  donationStatus: boolean;
  /**
   * May be left out, in which case the switch has nobody to tell about a change.
   */
  updateDonationStatus?: (isOn: boolean) => void;
  /**
   * Without it the cross is still drawn, but a tap does nothing. It is called without arguments,
   * so the press event never reaches it.
   */
  onClose?: () => void;
};

/** Invites the customer to round up every order from now on. */
export function HomeScreenDonationTileView({ donationStatus, updateDonationStatus, onClose }: Props) {
  // The notes are mounted when this is true and removed again when it is false, rather than
  // hidden. The same value picks the words of the link, which therefore name what the next tap
  // will do.
  const [isExpanded, setIsExpanded] = useState(false);
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Icon name="heart" size={28} color={colors.red} isFilled={donationStatus} />
        <Text style={styles.title} accessibilityRole="header">
          Make Future Donations Easier
        </Text>
        <HeaderControl name="Close" onPress={() => onClose?.()} testID="donation_close_bttn" style={styles.close}>
          <Icon name="close" size={20} color={colors.gray} />
        </HeaderControl>
      </View>
      <Text style={styles.text}>
        Would you like to round up by default on future orders? If you turn this on, you'll still be in control and can
        change your answer per transaction or anytime in Settings.
      </Text>
      <View style={styles.switch}>
        <Text style={styles.label}>Donate Your Change</Text>
        <RuvoSwitch
          value={donationStatus}
          onValueChange={updateDonationStatus}
          accessibilityLabel="Donate Your Change"
          testID="donation_switch"
        />
      </View>
      {isExpanded && (
        <View style={styles.details}>
          <DonationNotes />
        </View>
      )}
      <WordLink style={styles.more} onPress={() => setIsExpanded(!isExpanded)}>
        {isExpanded ? 'LESS DETAILS' : 'MORE DETAILS'}
      </WordLink>
    </View>
  );
}

/**
 * The title and the label take the free width, which pushes the cross and the switch to the right
 * edge. The cross drops its side padding and aligns to the end, so that it lines up with the
 * card's content.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: sideMargin,
    paddingHorizontal: 16,
    paddingTop: 12,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap },
  title: { ...textStyles.heading, flex: 1 },
  close: { paddingHorizontal: 0, alignItems: 'flex-end' },
  text: { ...textStyles.small, marginTop: 4 },
  switch: { flexDirection: 'row', alignItems: 'center', minHeight: touchSize, marginTop: 8 },
  label: { ...textStyles.heading, flex: 1 },
  details: { gap: 8, marginTop: 8 },
  more: { alignSelf: 'flex-start' },
});
