import { AgeVerificationPurpose, DonationRoundupValues, Preferences } from '#/foundation/constants';
import type { AccountPreference, CustomerProps, PreferenceUpdate } from '#/state/actions/account/customerAccount';

const { BOTH, EMAIL, PUSH, NEITHER } = Preferences;

function toChannel(byEmail: boolean, byPush: boolean) {
  if (byEmail) return byPush ? BOTH : EMAIL;
  return byPush ? PUSH : NEITHER;
}

const isKnown = (flag?: boolean | null): flag is boolean => typeof flag === 'boolean';

const entry = (preferenceCategory: string, flag: boolean | null | undefined, yes: string, no: string) =>
  isKnown(flag) ? [{ preferenceCategory, description: flag ? yes : no }] : [];

/** What is left out stays with the server as it is. */
function updateAccountPreferences(update: PreferenceUpdate): AccountPreference[] {
  const { enableEmailCommunications: byEmail, enableNotificationsCommunications: byPush } = update;
  return [
    ...(isKnown(byEmail) && isKnown(byPush)
      ? [{ preferenceCategory: Preferences.COMMUNICATIONPREFERENCE, description: toChannel(byEmail, byPush) }]
      : []),
    ...entry(Preferences.EMAILPREFERENCE, byEmail, 'yes', 'no'),
    ...entry(Preferences.PUSHPREFERENCE, byPush, 'yes', 'no'),
    ...entry(Preferences.DISPLAYSTORE, update.enableDisplayStoreNumber, 'yes', 'no'),
    ...entry(Preferences.TOBACCOLOYALTYPREFERENCE, update.tobaccoloyaltyPreference, 'YES', 'NO'),
    ...entry(
      Preferences.ROUNDUPPREFERENCE,
      update.enableDonationRoundup,
      DonationRoundupValues.ACTIVE,
      DonationRoundupValues.INACTIVE,
    ),
  ];
}

/** Who wants tobacco offers says by that to be old enough. */
export const toTobaccoAnswer = (isWanted: boolean) => ({
  verificationResponse: isWanted ? 'YES' : 'NO',
  verificationType: AgeVerificationPurpose.TOBACCO_ACCESS,
});

/** The preferences as the account takes them. */
export const toCustomerProps = (update: PreferenceUpdate): CustomerProps => ({
  preferences: updateAccountPreferences(update),
  ...(isKnown(update.tobaccoloyaltyPreference) && {
    verifications: [toTobaccoAnswer(update.tobaccoloyaltyPreference)],
  }),
});
