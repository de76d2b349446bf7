/*
 * Builds the actions for activating a punch card: a request that names the campaign, then a
 * success with campaign and status text, or a failure. `isCardActivated` puts a status in capitals
 * before it compares, so letter case doesn't matter.
 */
import { REWARDS_PUNCH_CARD_ACTIVATION_STATUS_ACTIVATED } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import type { RewardExtra } from './rewardExtra';

type CampaignId = RewardExtra['campaignId'];

export const ACTIVATE_PUNCH_CARD = 'ACTIVATE_PUNCH_CARD';
export const ACTIVATE_PUNCH_CARD_SUCCESS = 'ACTIVATE_PUNCH_CARD_SUCCESS';
export const ACTIVATE_PUNCH_CARD_FAILURE = 'ACTIVATE_PUNCH_CARD_FAILURE';

export const activatePunchCardAction = (campaignId: CampaignId) => ({ type: ACTIVATE_PUNCH_CARD, campaignId }) as const;
/** The card counts from now on. */
export const isCardActivated = (status: string): boolean =>
  status.toUpperCase() === REWARDS_PUNCH_CARD_ACTIVATION_STATUS_ACTIVATED;
export const activatePunchCardSuccessAction = (status: string, campaignId: CampaignId) =>
  ({ type: ACTIVATE_PUNCH_CARD_SUCCESS, campaignId, status }) as const;
/**
 * Names no campaign, so the action alone doesn't tell which card failed.
 */
export const activatePunchCardFailureAction = (error?: ApiError) =>
  ({ type: ACTIVATE_PUNCH_CARD_FAILURE, error }) as const;
