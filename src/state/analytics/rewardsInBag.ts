/*
 * Reports adding, removing and viewing rewards in the order bag, rewards that don't suit the bag,
 * and discounts on an order. Trackers tied to the bag share inBag for their screen, while the
 * others fix a different screen or take it from the caller.
 */
import { RewardsBagType } from '#/foundation/constants';
import { type ComponentFields, event, type Id, tap, view } from './event';
import {
  type BONUS_REWARDS,
  type EARNED_REWARDS,
  EventHeaderTags,
  ORDER_BAG_SCREEN,
  REVIEW_ORDER_SCREEN,
  REWARDS_NOT_REDEEMABLE,
} from './vocabulary';

const inBag = { app_screen_view: ORDER_BAG_SCREEN };

export const trackAddMoreRewardsPress = tap(EventHeaderTags.BUTTON, 'add more rewards', inBag);
export const trackSeeYourRewardsPress = tap(EventHeaderTags.BUTTON, 'see your rewards', inBag);
/**
 * The screen is an argument here, so a removal can be reported from places other than the bag.
 */
export const trackRemoveRewardsPress = tap(
  EventHeaderTags.BUTTON,
  'remove reward',
  (rewardName: string | undefined, screen: string, rewardType: typeof BONUS_REWARDS | typeof EARNED_REWARDS) => ({
    app_screen_view: screen,
    reward_name: rewardName,
    reward_type: rewardType,
  }),
);

/**
 * Both properties may be null. The tracker below sends the title of the first INAPPLICABLE reward,
 * and an empty string when the list is absent, nothing matches or the title is missing.
 */
type InBagReward = { title?: string | null; applicability?: string | null };

/** Names the first reward that no longer fits the bag. */
export const trackRewardInapplicable = view(
  EventHeaderTags.ERROR,
  'rewards mismatch',
  (rewards?: readonly InBagReward[]) => ({
    ...inBag,
    error_name: rewards?.find(({ applicability }) => applicability === RewardsBagType.INAPPLICABLE)?.title ?? '',
  }),
);
/**
 * The button's label comes from the caller, while the modal and screen are fixed to checkout's.
 */
export const trackInapplicableCheckoutPress = event(
  EventHeaderTags.COMPONENT_TAP,
  (rewardName: string, label: string) => ({
    app_screen_view: REVIEW_ORDER_SCREEN,
    component_type: EventHeaderTags.BUTTON,
    component_label: label,
    reward_name: rewardName,
    modal_name: REWARDS_NOT_REDEEMABLE,
  }),
);
export const trackBonusInBagOfflineComponentTap = event(
  EventHeaderTags.COMPONENT_TAP,
  (offer: ComponentFields) => offer,
);

/**
 * Sent without any mapping, so these property names are the payload's keys and renaming one
 * changes the event.
 */
type Discount = {
  app_screen_view: string;
  store_id?: Id;
  payment_location: 'in store' | 'in app';
  payment_method?: string;
  time_of_day_selection?: string;
  fulfillment_method: string;
  pickup_method: string;
  discount_total: number;
  fee_total: number;
};

export const trackUserDiscountView = view(
  EventHeaderTags.ALERT,
  'a discount has been applied to this order',
  (discount: Discount) => discount,
);
