import { navigateToTheAppStorePage } from '#/platform/forceUpgrade';
import { UserMobileVersionUpgrade } from '#/state/actions/session/appStart';
import { getPreference, type PreferenceList } from './commonUtils';
import { remembered } from './commonUtils/remembered';

const UPGRADE_PREFERENCE = 'forced.update.enabled';

/** The chain can silence its own verdict on the app's version. */
export const isUpgradeEnabled = remembered(
  (preferences: PreferenceList) => getPreference(preferences, UPGRADE_PREFERENCE, '')?.toLowerCase() === 'true',
);

/** What to make of the verdict: nothing while it is silenced. */
export const getVersionUpgradeStatus = (
  preferences: PreferenceList,
  userMobileVersionUpgrade: UserMobileVersionUpgrade,
): UserMobileVersionUpgrade => (isUpgradeEnabled(preferences) ? userMobileVersionUpgrade : UserMobileVersionUpgrade.OK);

export function openRuvoAppStorePage() {
  navigateToTheAppStorePage();
}

/** The server's list of points: a comma within double quotes is part of the point. */
export const safelyRenderCSV = (text: string): string[] =>
  text.split(/,(?=(?:[^"]*"[^"]*")*[^"]*$)/).map(point => point.replace(/"\s*,\s*"/g, ','));
