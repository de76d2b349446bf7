/*
 * Turns a tapped ad on Home into the list of actions that its caller has to dispatch.
 * followCampaign settles the types that have a way of their own, and hands what is left to
 * openDestination, which looks the destination up among the known screens. An empty list means
 * that there is nothing to dispatch, either because the ad leads nowhere or because a web page was
 * opened directly. Tracking and the opening of links happen inside the call, so it should run once
 * for each tap.
 */
import { isAssociateLinkingEnabled } from '#/foundation/commonUtils';
import { BranchDeepLinks, RetailMediaAdNavigationDestination, RetailMediaAdType } from '#/foundation/constants';
import { openLink } from '#/platform/links';
import { isWebAddress } from '#/platform/outsideLinks';
import { navigateAction, to } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import { getCustomerAccountAction, ProfileInfoFlow } from '#/state/actions/account/customerAccount';
import { navigateToScreenAction } from '#/state/actions/app/navigation';
import { orderStart } from '#/state/actions/bag/ways';
import { setSelectedRetailMediaAdAction } from '#/state/actions/menu/retailMedia';
import type { RetailMediaAd } from '#/state/actions/menu/retailMediaRecord';
import { setFromOrderFlowAction } from '#/state/actions/stores/stores';
import { trackPromotionComponentTap } from '#/state/analytics/menu';
import { HOME_SCREEN } from '#/state/analytics/vocabulary';
import type { RootState } from '#/state/storeRef';

/**
 * Both names are taken out so that the lookup by name can't reach them: the store finder needs an
 * action before it, and associate validation is reached through the ad's type, behind its
 * preference.
 */
const { ASSOCIATE_VALIDATION_SCREEN, FIND_STORE, ...screens } = RetailMediaAdNavigationDestination;
const SCREENS = Object.values(screens);

const findStore = navigateAction(to('SelectStore', { slideUp: true }));

const trackPromotion = (value: string) =>
  trackPromotionComponentTap({
    app_screen_view: HOME_SCREEN,
    component_type: 'home tile',
    component_label: 'promotion',
    component_value: value,
  });

/** The way to get an order that the screen for it begins with. */
const STARTS: Partial<Record<RetailMediaAdType, BranchDeepLinks>> = {
  [RetailMediaAdType.DELIVERY]: BranchDeepLinks.START_DELIVERY,
  [RetailMediaAdType.START_DELIVERY]: BranchDeepLinks.START_DELIVERY,
  [RetailMediaAdType.START_INSTORE]: BranchDeepLinks.START_INSTORE,
};

function openDestination({ retailMediaAdType, actionDestination }: RetailMediaAd): AppAction[] {
  // Case doesn't count in what an ad names: "REWARDSTORE" finds the screen "RewardStore", and the
  // app's own spelling is what gets passed on.
  const wanted = actionDestination.toLowerCase();
  if (wanted === FIND_STORE) return [setFromOrderFlowAction(false), findStore];
  const screen = SCREENS.find(name => name.toLowerCase() === wanted);
  if (!screen) return [];
  // An ad without a start of its own passes an empty parameter, so the screen opens with no way of
  // ordering chosen.
  const start = STARTS[retailMediaAdType] ?? '';
  // The rewards store lies beneath Rewards in the tabs, so it needs the longer path and the root
  // as well.
  return screen === screens.REWARDS_STORE_SCREEN
    ? [navigateToScreenAction(['Rewards', screen], start, 'Tabs')]
    : [navigateToScreenAction([screen], start)];
}

/** Where an ad on Home leads. It comes from outside: what names no place of the app and no page of the web leads nowhere. */
export function followCampaign(ad: RetailMediaAd, { session }: Pick<RootState, 'session'>): AppAction[] {
  const { retailMediaAdType: type, actionDestination } = ad;
  // This comes before the check for a destination, since these ads carry their target in the ad
  // itself. The ad is stored first, so that it is in place when the order begins.
  if (type === RetailMediaAdType.CATEGORY || type === RetailMediaAdType.MENU_ITEM) {
    trackPromotion('OrderMainMenuScreen');
    return [setSelectedRetailMediaAdAction(ad), navigateAction(orderStart)];
  }
  if (!actionDestination) return [];
  if (type === RetailMediaAdType.EXTERNAL_LINK) {
    if (!isWebAddress(actionDestination)) return [];
    trackPromotion('campaignExternalUrl');
    // The link opens on its own while the caller gets its empty list; a failure to open is
    // swallowed and would otherwise be an unhandled rejection.
    openLink(actionDestination).catch(() => {});
    return [];
  }
  if (type === RetailMediaAdType.ASSOCIATE_VALIDATION) {
    return isAssociateLinkingEnabled(session.preferences)
      ? [getCustomerAccountAction(ProfileInfoFlow.ASSOCIATE_DEEP_LINK)]
      : [];
  }
  if (actionDestination === RetailMediaAdType.PROFILE) return [getCustomerAccountAction(ProfileInfoFlow.EDIT_PROFILE)];
  return openDestination(ad);
}
