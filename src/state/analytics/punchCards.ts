/*
 * Reports taps, activations and views of punch cards. Field builders are layered: cardFields gives
 * what all the events share, tileFields adds the tile's image and state, and buttonFields adds the
 * reward type. Each tracker then adds its own component type and label.
 */
import { event, type Id, tap } from './event';
import { EventHeaderTags, REWARDS_LANDING } from './vocabulary';

type RewardState = 'active' | 'inactive';
type PunchCard = { punchCardName?: string; campaignId?: Id };
type PunchCardTile = PunchCard & { imageName?: string; rewardState?: RewardState };

/**
 * Renames the card's properties to the payload's keys and fixes the screen, so a change here
 * reaches every tracker below.
 */
const cardFields = ({ punchCardName, campaignId }: PunchCard) => ({
  punch_card_name: punchCardName,
  campaign_id: campaignId,
  firebaseScreen: REWARDS_LANDING,
});

/**
 * The card's name is sent twice, as punch_card_name through cardFields and as component_label.
 */
const tileFields = ({ imageName, rewardState, ...card }: PunchCardTile) => ({
  ...cardFields(card),
  component_label: card.punchCardName,
  image_name: imageName,
  reward_state: rewardState,
});

export const trackPunchCardTileTap = event(EventHeaderTags.COMPONENT_TAP, (card: PunchCardTile) => ({
  ...tileFields(card),
  component_type: 'punch card tile',
}));
/**
 * The state is left out of the argument type because activation itself determines it: 'active' is
 * filled in here.
 */
export const trackPunchCardActivationTap = tap(
  'punch card tile',
  'Activate',
  (card: Omit<PunchCardTile, 'rewardState'>) => tileFields({ ...card, rewardState: 'active' }),
);
export const trackPunchCardModalView = event(EventHeaderTags.COMPONENT_VIEW, (card: PunchCardTile) => ({
  ...tileFields(card),
  component_type: 'punch card modal',
}));

const buttonFields = (card: PunchCard) => ({ ...cardFields(card), reward_type: 'punch card' });

export const trackPunchCardScanRewardsCardInStoreTap = tap(
  EventHeaderTags.BUTTON,
  'Scan Rewards Card In-Store',
  buttonFields,
);
/**
 * componentLabel is split off first, so the remaining object is a plain card for buttonFields, and
 * the label is sent only as component_label.
 */
export const trackPunchCardInAppButtonTap = event(
  EventHeaderTags.COMPONENT_TAP,
  ({ componentLabel, ...card }: PunchCard & { componentLabel: string }) => ({
    ...buttonFields(card),
    component_type: EventHeaderTags.BUTTON,
    component_label: componentLabel,
  }),
);
