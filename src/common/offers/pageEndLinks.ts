import { LandingScreenLinks } from '#/foundation/constants';
import type { Navigation } from '#/router/types';

/** Where the links at the end of the rewards' pages lead. */
export const openRewardsTransactions = ({ navigate }: Navigation) =>
  navigate({ routeName: 'RewardsTransactions', key: 'RewardsTransactions', params: { showBackButton: true } });

export function openAboutRewards({ navigate }: Navigation) {
  const url = LandingScreenLinks.ABOUT_REWARDS_LINK;
  const params = { url, shouldShowBackButton: true, shouldHideCloseButton: true, slideUp: true };
  navigate({ routeName: 'WebView', key: `WebView-${url}`, params });
}
