/*
 * Works out the deep link for a member's extra and hands it to `deepLinkEvents`. The extra's own
 * link type wins, then its category, and for food its redemption channels. Without a destination
 * `openExtraInApp` does nothing, so a press on such an extra has no effect.
 */
import type { DeeplinkPath } from '#/foundation/commonUtils';
import {
  BranchDeepLinks,
  REWARD_EXTRAS_REDEMPTION_CHANNEL,
  RetailMediaAdType,
  RewardExtrasCategory,
} from '#/foundation/constants';
import { deepLinkEvents } from '#/foundation/deepLinkEvents';
import type { RewardExtra } from '#/state/actions/rewards/rewards';

const { CAMPAIGN, FUEL, START_DELIVERY, START_ORDER } = BranchDeepLinks;

type Extra = Pick<RewardExtra, 'deeplinkType' | 'catalogDeeplink' | 'extrasCategory' | 'redemptionChannels'>;

/** Where a member can use an extra in the app; some have no such place. */
export function getExtraDestination(extra: Extra): DeeplinkPath | undefined {
  const { deeplinkType, catalogDeeplink, extrasCategory, redemptionChannels } = extra;
  const name = catalogDeeplink ?? '';
  switch (deeplinkType) {
    case RetailMediaAdType.MENU_ITEM:
      return { base: CAMPAIGN, query: { menuItem: name } };
    case RetailMediaAdType.CATEGORY:
      return { base: CAMPAIGN, query: { category: name } };
  }
  // Another type is itself the base of the link: `campaign` gives just `{ base: 'campaign' }`,
  // without the catalog name.
  if (deeplinkType) return { base: deeplinkType };
  if (extrasCategory === RewardExtrasCategory.FUEL) return { base: FUEL };
  if (extrasCategory !== RewardExtrasCategory.FOOD) return undefined;
  // Delivery wins where an extra allows several channels.
  const isForDelivery = redemptionChannels.includes(REWARD_EXTRAS_REDEMPTION_CHANNEL.INAPP_DELIVERY);
  return { base: isForDelivery ? START_DELIVERY : START_ORDER };
}

export function openExtraInApp(extra: Extra) {
  const destination = getExtraDestination(extra);
  if (destination) deepLinkEvents.call(destination);
}
