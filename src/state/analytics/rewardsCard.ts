/*
 * Reports linking, registering, flipping and scanning a rewards card, mostly by passing the
 * caller's fields on under a fixed event name.
 */
import type { AnalyticsFields } from '#/platform/phoneAnalytics';
import { event } from './event';
import { EventHeaderTags, LINK_REWARDS_CARD_SCREEN } from './vocabulary';

type Step = 'view' | 'complete';
/**
 * The empty choice is a valid value, and select itself is required.
 */
type CardChoice = '' | 'add a card' | 'get new card';

export const trackLinkRewardsCard = event('link_physical_card', (fields: { app_screen_view: string }) => fields);
export const trackRegisterRewardCardId = event(
  'rewards_card_registration',
  (fields: { action: Step; select: CardChoice; app_screen_view: string }) => fields,
);
/**
 * Needs only the step, because the screen is fixed here.
 */
export const linkRegisterRewardCard = event('manage_rewards_card', ({ action }: { action: Step }) => ({
  action,
  app_screen_view: LINK_REWARDS_CARD_SCREEN,
}));
/**
 * The type is set last, so the caller's fields can't change it from CARD.
 */
export const trackComponentRewardCardFlip = event(EventHeaderTags.COMPONENT_TAP, (fields: AnalyticsFields) => ({
  ...fields,
  component_type: EventHeaderTags.CARD,
}));
export const trackScanCardComponentTap = event(EventHeaderTags.COMPONENT_TAP, (fields: AnalyticsFields) => fields);
