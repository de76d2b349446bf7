/*
 * Reports views and taps on the reward screens, from the card on Home to the redeem-now modal and
 * the offline landing. Some trackers pass the caller's fields through unchanged under an event
 * name of their own, while the others fix the screen and component here. The events of the
 * redeem-now modal share one field builder, so opening and cancelling it can be matched by reward
 * name.
 */
import type { AnalyticsFields } from '#/platform/phoneAnalytics';
import { event, tap, view } from './event';
import {
  ComponentTap,
  EventHeaderTags,
  HOME_SCREEN,
  OFFLINE_LANDING_SCREEN,
  REDEEM_REWARD_NOW,
  REWARD_DETAIL_SCREEN,
  REWARD_SCREEN,
  VIEW_TRANSACTION_DETAIL_SCREEN,
} from './vocabulary';

export const trackRewardCardPress = tap(EventHeaderTags.TILE, 'rewards card', { app_screen_view: HOME_SCREEN });
export const trackHomeReward = event('home_screen_rewards_card_tap', (fields: AnalyticsFields) => fields);
/**
 * The screen is set after the spread, so it replaces any app_screen_view among the caller's
 * fields.
 */
export const trackRewardOptions = event('rewards', (fields: AnalyticsFields) => ({
  ...fields,
  app_screen_view: REWARD_SCREEN,
}));
/**
 * Adds nothing of its own; the caller must supply the screen and all other fields.
 */
export const trackRewardSelect = event('rewards_select', (fields: AnalyticsFields) => fields);
export const trackCongratsViewReward = event('rewards_congrats_view_reward', (fields: AnalyticsFields) => fields);

/**
 * The choice is carried by the label alone: true gives 'redeemed_online_reward', false
 * 'redeemed_offline_reward'.
 */
export const trackRewardRedeemPress = event(EventHeaderTags.COMPONENT_TAP, (isOnline: boolean) => ({
  app_screen_view: REWARD_DETAIL_SCREEN,
  component_type: EventHeaderTags.BUTTON,
  component_label: isOnline ? 'redeemed_online_reward' : 'redeemed_offline_reward',
}));

/**
 * Used for both opening and cancelling, which keeps the screen, reward and modal name identical in
 * the two events.
 */
const redeemNowFields = (rewardName: string) => ({
  app_screen_view: REWARD_DETAIL_SCREEN,
  reward_name: rewardName,
  modal_name: REDEEM_REWARD_NOW,
});

export const trackRedeemNowModalOpen = view(EventHeaderTags.MODAL, REDEEM_REWARD_NOW, redeemNowFields);
export const trackRedeemNowCancel = tap(EventHeaderTags.BUTTON, ComponentTap.CANCEL, redeemNowFields);
/**
 * The same function under a second name, so both cancels send the same event and a change to one
 * changes the other.
 */
export const trackOfflineRedeemCancelPress = trackRedeemNowCancel;

export const trackRewardAcceleratorPendingReceipt = view(EventHeaderTags.TRANSACTION_RECEIPT, 'rewards total pending', {
  app_screen_view: VIEW_TRANSACTION_DETAIL_SCREEN,
});
export const trackRewardAcceleratorBannerView = view(EventHeaderTags.BANNER, 'rewards accelerator', {
  app_screen_view: REWARD_SCREEN,
});
export const trackOfflineTryAgainPress = tap(EventHeaderTags.BUTTON, 'try again', {
  app_screen_view: OFFLINE_LANDING_SCREEN,
});
