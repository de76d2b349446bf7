import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RuvoSwitch } from '#/common/buttons/RuvoSwitch';
import { WordLink } from '#/common/buttons/WordLink';
import { HeaderControl } from '#/common/headers/HeaderControl';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { MenuDefaultLink } from '#/foundation/constants';
import { cardRadius, gap, sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { openLink } from '#/platform/links';

type Props = {
  donationStatus: boolean;
  updateDonationStatus?: (isOn: boolean) => void;
  onClose?: () => void;
};

const openRuvoFoundationLink = () => openLink(MenuDefaultLink.EXTERNAL_RUVO_FOUNDATION_LINK).catch(() => {});

const MoreDetails = () => (
  <View style={styles.details}>
    <Text style={textStyles.small}>
      100% of all funds donated go to The Ruvo Foundation to contribute to non-profit organizations supporting hunger
      relief efforts in our communities.{' '}
      <Text style={styles.link} accessibilityRole="link" onPress={openRuvoFoundationLink}>
        Learn More
      </Text>
    </Text>
    <Text style={textStyles.small}>
      You'll see your donation with each purchase, receive a report of all donations once a year and can update this
      preference at anytime.
    </Text>
  </View>
);

/** Invites the customer to round up every order from now on. */
export function HomeScreenDonationTileView({ donationStatus, updateDonationStatus, onClose }: Props) {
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
      {isExpanded && <MoreDetails />}
      <WordLink style={styles.more} onPress={() => setIsExpanded(!isExpanded)}>
        {isExpanded ? 'LESS DETAILS' : 'MORE DETAILS'}
      </WordLink>
    </View>
  );
}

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
  link: { color: colors.red, textDecorationLine: 'underline' },
  more: { alignSelf: 'flex-start' },
});
