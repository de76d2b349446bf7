/*
 * Puts the round-up switch and the donation notes in one card. It holds no state: the caller
 * passes the status as a plain boolean, so it must deal with an unknown one before drawing this.
 */
import { DonationNotes } from '#/common/cells/DonationNotes';
import { SwitchRow } from '#/common/forms/SwitchRow';
import { SettingsCard } from './SettingsCard';

type Props = { donationStatus: boolean; updateDonationStatus: (isOn: boolean) => void };

export const SettingsDonationCellView = ({ donationStatus, updateDonationStatus }: Props) => (
  <SettingsCard>
    <SwitchRow
      icon="heart"
      title="Donate Your Change"
      text="Round up and donate your change by default whenever you order through the app. Don’t worry—you’ll still be able to change your answer per transaction too."
      value={donationStatus}
      onChange={updateDonationStatus}
      testID="donate_your_change"
    />
    <DonationNotes />
  </SettingsCard>
);
