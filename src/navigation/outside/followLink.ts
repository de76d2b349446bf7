import {
  type DeeplinkPath,
  isAssociateLinkingEnabled,
  resetTabBarAndNavigateToTabScreen,
} from '#/foundation/commonUtils';
import { BranchDeepLinks, DelayValue, RetailMediaAdType } from '#/foundation/constants';
import { navigateAction, to } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import type { AppAction } from '#/state/actions';
import { getCustomerAccountAction, ProfileInfoFlow } from '#/state/actions/account/customerAccount';
import { setSelectedDeepLinkMenuCampaignAction } from '#/state/actions/session/session';
import type { RootState } from '#/state/storeRef';

/** What a link does, and how long Home is seen before that. */
type Step = { afterMs?: number; action: AppAction };

const { ONE_SECOND, TWO_SECOND } = DelayValue;
const instant = { instant: true };

const openAbove = (routeName: RouteName, from?: string) =>
  navigateAction(to(routeName, { from, slideUp: true, instant: true }));
const startOrder = (from?: string): Step => ({ afterMs: ONE_SECOND, action: openAbove('DeliveryOption', from) });

function chooseCampaign({ menuItem, category }: NonNullable<DeeplinkPath['query']>): Step[] {
  const campaignName = menuItem || category;
  if (!campaignName) return [];
  const campaignType = menuItem ? RetailMediaAdType.MENU_ITEM : RetailMediaAdType.CATEGORY;
  return [{ afterMs: ONE_SECOND, action: setSelectedDeepLinkMenuCampaignAction({ campaignType, campaignName }) }];
}

/** Links come from outside: only these few places can be named, and nothing else that a link says is opened. */
export function followLink(
  { base, query = {} }: DeeplinkPath,
  title: string,
  { session }: Pick<RootState, 'session'>,
): Step[] {
  switch (base) {
    case BranchDeepLinks.REWARD_CATEGORY: {
      const selectedRewardStoreOffersCategory = title.replace(BranchDeepLinks.REWARD_CATEGORY, '');
      const params = { selectedRewardStoreOffersCategory, ...instant };
      return [{ action: resetTabBarAndNavigateToTabScreen('RewardsLanding', params) }];
    }
    case BranchDeepLinks.REWARDS:
      return [{ action: resetTabBarAndNavigateToTabScreen('Rewards', instant) }];
    case BranchDeepLinks.PAY_CARDS:
      return [{ action: resetTabBarAndNavigateToTabScreen('PayRoot') }];
    case BranchDeepLinks.FUEL:
      return [{ afterMs: TWO_SECOND, action: navigateAction(to('Fuel', instant)) }];
    case BranchDeepLinks.ORDER_SUPPORT:
      return [{ action: openAbove('OrderSupport') }];
    case BranchDeepLinks.START_ORDER:
      return [startOrder()];
    case BranchDeepLinks.START_DELIVERY:
    case BranchDeepLinks.START_INSTORE:
      return [startOrder(base)];
    case BranchDeepLinks.CAMPAIGN:
      return [...chooseCampaign(query), startOrder()];
    case BranchDeepLinks.ASSOCIATE_VALIDATION:
      return isAssociateLinkingEnabled(session.preferences)
        ? [{ afterMs: TWO_SECOND, action: getCustomerAccountAction(ProfileInfoFlow.ASSOCIATE_DEEP_LINK) }]
        : [];
    case BranchDeepLinks.PROFILE:
      return [{ action: getCustomerAccountAction(ProfileInfoFlow.EDIT_PROFILE) }];
    case BranchDeepLinks.PREFERENCES:
      return [{ action: getCustomerAccountAction(ProfileInfoFlow.EDIT_PREFERENCE) }];
    default:
      return [];
  }
}
