/*
 * Defines the actions for loading the customer's gift cards.
 */
import type { ApiError } from '#/foundation/errors';
import type { Sent } from '#/foundation/sent';
import type { GiftCardInfo, SentGiftCard } from './giftCard';

export const LOAD_GIFTCARD = 'LOAD_GIFTCARD';
export const LOAD_GIFTCARD_SUCCESS = 'LOAD_GIFTCARD_SUCCESS';
export const LOAD_GIFTCARD_FAILURE = 'LOAD_GIFTCARD_FAILURE';

/**
 * The list as it is sent, where entries may be null. The success action wants `GiftCardInfo`
 * instead, so the reply has to be parsed before it is passed on.
 */
export type GiftCardsReply = Sent<{ giftCards: readonly (SentGiftCard | null)[] }>;

export const loadGiftCardsAction = () => ({ type: LOAD_GIFTCARD }) as const;
export const loadGiftCardsSuccessAction = (giftCards: readonly GiftCardInfo[]) =>
  ({ type: LOAD_GIFTCARD_SUCCESS, giftCards }) as const;
export const loadGiftCardsFailureAction = (error: ApiError) => ({ type: LOAD_GIFTCARD_FAILURE, error }) as const;
