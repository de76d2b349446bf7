/*
 * Reports what customers do on the rewards landing, on reward tiles and in the sheet with an
 * offer's details. Trackers take the app's own property names, and small builders turn them into
 * payload keys: rewardFields gives name and type, and offeredRewardFields adds availability and
 * campaign. Trackers with further arguments split those off and hand the rest to a builder.
 */
import { type ComponentFields, event, type Id, tap } from './event';
import {
  type AVAILABLE,
  BONUS_REWARDS,
  EARNED_REWARDS,
  EventHeaderTags,
  GO_TO_MENU,
  HOME_ROOT,
  REWARDS,
  REWARDS_LANDING,
  START_YOUR_ORDER,
  type UNAVAILABLE,
  VIEW_ALL_ITEMS,
} from './vocabulary';

/**
 * The constants are imported as types only, so they serve here for checking and add nothing at run
 * time.
 */
type Availability = typeof AVAILABLE | typeof UNAVAILABLE;

// The landing, and the tiles that lead to it

export const trackWhenUserTapOnRewardsPtsButton = event(
  EventHeaderTags.COMPONENT_TAP,
  ({ label, value }: { label: string; value: Availability }) => ({
    component_type: EventHeaderTags.REWARDS_PTS_BUTTON,
    component_label: label,
    component_value: value,
  }),
);
export const trackWhenUserTapOnRewardsViewAllButton = tap(EventHeaderTags.REWARDS_PTS_BUTTON, VIEW_ALL_ITEMS);
export const trackWhenUserTapOnHowItWorkesButton = tap(EventHeaderTags.BUTTON, 'how it works');
export const trackViewRewardsStoreButtonTapRewardsLanding = tap(EventHeaderTags.BUTTON, 'view the rewards store', {
  firebaseScreen: REWARDS_LANDING,
});
export const trackRewardsDetailsTap = tap(EventHeaderTags.LINK, 'points expiration details', {
  firebasescreen: 'RewardsLanding',
});
export const trackDetailsLinkTapRewardsLanding = tap(EventHeaderTags.LINK, 'details', {
  firebaseScreen: REWARDS_LANDING,
});
/**
 * The tile describes itself: its fields are sent as given, so the caller must already use the
 * payload's keys.
 */
export const trackRewardTileComponentTap = event(EventHeaderTags.COMPONENT_TAP, (tile: ComponentFields) => tile);
export const trackRewardsPointsLinkTapHomeRoot = tap(EventHeaderTags.LINK, 'rewards points', {
  firebaseScreen: HOME_ROOT,
});
export const trackWhenUserTapOnRewardsTile = tap(EventHeaderTags.FUE_LANDING_TILE, REWARDS);

/**
 * These strings are the values sent, so changing the wording here changes the reported state.
 */
type PointsExpiration =
  | 'Points Expiration_No Points Expiring'
  | 'Points Expiration_Points Expiring'
  | 'Points Expiration_Points Expired'
  | 'Points Expiration_Points Expiring & Expired Points';

export const trackPointsExpirationScreenView = event(
  EventHeaderTags.APP_SCREEN_VIEW,
  (fields: { points_expired_state: PointsExpiration }) => ({ ...fields, custom_screen_name: 'points expiration' }),
);

// Reward tiles and the sheet with an offer's details

type Reward = { rewardName?: string; typeOfRewards?: typeof BONUS_REWARDS | typeof EARNED_REWARDS };

/**
 * Copies just these two properties, so extra ones on the argument never leak into the payload.
 * Missing ones become undefined.
 */
const rewardFields = ({ rewardName, typeOfRewards }: Reward) => ({
  reward_name: rewardName,
  reward_type: typeOfRewards,
});

/**
 * An unknown connection counts as offline: undefined and false both give 'offline'.
 */
const redemptionMode = (isOnline?: boolean) => (isOnline ? 'online' : 'offline');

/**
 * The type is fixed by the tile, so a typeOfRewards on the argument is ignored.
 */
export const trackWhenUserTapOnBonusRewardsTile = tap(
  EventHeaderTags.REWARDS_TILE,
  BONUS_REWARDS,
  ({ rewardName }: Reward) => rewardFields({ rewardName, typeOfRewards: BONUS_REWARDS }),
);
/**
 * Besides the fixed type, this one reports availability: rewardState is sent as component_value.
 */
export const trackWhenUserTapOnEarnedRewardsTile = tap(
  EventHeaderTags.REWARDS_TILE,
  EARNED_REWARDS,
  ({ rewardName, rewardState }: { rewardName?: string; rewardState?: Availability }) => ({
    ...rewardFields({ rewardName, typeOfRewards: EARNED_REWARDS }),
    component_value: rewardState,
  }),
);
/**
 * Serves both kinds of reward, so the type comes from the caller and is sent twice, as reward_type
 * and as component_label.
 */
export const trackWhenUserViewAnyRewardDetails = event(
  EventHeaderTags.COMPONENT_VIEW,
  ({ rewardState, ...reward }: Reward & { rewardState?: Availability }) => ({
    ...rewardFields(reward),
    component_type: EventHeaderTags.REWARDS_DETAILS,
    component_label: reward.typeOfRewards,
    component_value: rewardState,
  }),
);
export const trackWhenUserTapOnClaimRewards = tap(EventHeaderTags.REDEEM_REWARDS_BUTTON, 'claim reward', rewardFields);
export const trackWhenUserTapOnGoToMenu = tap(EventHeaderTags.BUTTON, GO_TO_MENU, rewardFields);
export const trackWhenUserTapOnStartYourOrder = tap(EventHeaderTags.BUTTON, START_YOUR_ORDER, rewardFields);

/**
 * Types build on each other in the same way as the builders do, so a mobile order reward can also
 * be given to offeredRewardFields.
 */
type OfferedReward = Reward & { componentValue?: Availability; campaignId?: Id };
type MobileOrderReward = OfferedReward & { isOnline?: boolean; storeCity?: string; storeNumber?: Id };

/**
 * Availability arrives here as componentValue, whereas the tile and detail trackers call it
 * rewardState; both end up as component_value.
 */
const offeredRewardFields = ({ componentValue, campaignId, ...reward }: OfferedReward) => ({
  ...rewardFields(reward),
  component_value: componentValue,
  campaign_id: campaignId,
});

/**
 * The connection and store are taken off first and renamed. For example, { rewardName: 'A',
 * isOnline: true, storeNumber: 7 } gives reward_name 'A', redemption_mode 'online' and
 * store_number 7, with store_location undefined.
 */
export const trackTapOnAddToMobileOrder = tap(
  EventHeaderTags.REDEEM_REWARDS_BUTTON,
  'add to mobile order',
  ({ isOnline, storeCity, storeNumber, ...reward }: MobileOrderReward) => ({
    ...offeredRewardFields(reward),
    redemption_mode: redemptionMode(isOnline),
    store_location: storeCity,
    store_number: storeNumber,
  }),
);
export const trackWhenUserTapOnRedeemInStore = tap(
  EventHeaderTags.REDEEM_REWARDS_BUTTON,
  'redeem in-store',
  offeredRewardFields,
);
/**
 * Sends the redemption mode but neither availability nor campaign, since it uses rewardFields
 * directly.
 */
export const trackWhenUserTapOnRedeemNowOk = tap(
  EventHeaderTags.REDEEM_REWARDS_BUTTON,
  'ok [redeem now]',
  ({ isOnline, ...reward }: Reward & { isOnline?: boolean }) => ({
    ...rewardFields(reward),
    redemption_mode: redemptionMode(isOnline),
  }),
);
