/*
 * Opens the pages behind the links at the end of a rewards page: the transactions as a screen of
 * the app, the text about rewards as a web page.
 */
import { webPage } from '#/foundation/commonUtils/links';
import { LandingScreenLinks } from '#/foundation/constants';
import { to } from '#/router/actions';
import type { Navigation } from '#/router/types';

/** Where the links at the end of the rewards' pages lead. */
export const openRewardsTransactions = ({ navigate }: Navigation) =>
  navigate(to('RewardsTransactions', { showBackButton: true }));

export const openAboutRewards = ({ navigate }: Navigation) =>
  navigate(
    webPage(LandingScreenLinks.ABOUT_REWARDS_LINK, {
      shouldShowBackButton: true,
      shouldHideCloseButton: true,
      slideUp: true,
    }),
  );
