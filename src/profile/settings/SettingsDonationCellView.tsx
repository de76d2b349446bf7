import { StyleSheet } from 'react-native';
import { SwitchRow } from '#/common/forms/SwitchRow';
import { colors } from '#/foundation/colors';
import { MenuDefaultLink } from '#/foundation/constants';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { openLink } from '#/platform/links';
import { SettingsCard } from './SettingsCard';

type Props = { donationStatus: boolean; updateDonationStatus: (isOn: boolean) => void };

const openFoundation = () => openLink(MenuDefaultLink.EXTERNAL_RUVO_FOUNDATION_LINK).catch(() => {});

export const SettingsDonationCellView = ({ donationStatus, updateDonationStatus }: Props) => (
  <SettingsCard>
    <SwitchRow
      title="Donate Your Change"
      text="Round up and donate your change by default whenever you order through the app. Don’t worry—you’ll still be able to change your answer per transaction too."
      value={donationStatus}
      onChange={updateDonationStatus}
      testID="donate_your_change"
    />
    <Text style={textStyles.small}>
      100% of all funds donated go to The Ruvo Foundation to contribute to non-profit organizations supporting hunger
      relief efforts in our communities.{' '}
      <Text style={styles.link} accessibilityRole="link" onPress={openFoundation}>
        Learn More
      </Text>
    </Text>
    <Text style={textStyles.small}>
      You’ll see your donation with each purchase, receive a report of all donations once a year and can update this
      preference at anytime.
    </Text>
  </SettingsCard>
);

const styles = StyleSheet.create({ link: { color: colors.red, textDecorationLine: 'underline' } });
