import type { ApiError } from '#/foundation/errors';
import { type Deed, openModalAction } from '#/state/actions/app/modal';

// From its own page a card is removed with the page; from the profile's list the customer stays where they are.

export const REMOVE_CARD = 'REMOVE_CARD';
export const REMOVE_CARDS_SUCCESS = 'REMOVE_CARDS_SUCCESS';
export const REMOVE_CARDS_FAILURE = 'REMOVE_CARDS_FAILURE';
export const REMOVE_PROFILE_GIFT_CARD = 'REMOVE_PROFILE_GIFT_CARD';
export const REMOVE_PROFILE_GIFT_CARDS_SUCCESS = 'REMOVE_PROFILE_GIFT_CARDS_SUCCESS';
export const REMOVE_PROFILE_GIFT_CARD_FAILURE = 'REMOVE_PROFILE_GIFT_CARD_FAILURE';

/** `screenKey` names the page that closes when the card has gone. */
export const removeCardsAction = (giftCardId: number, screenKey: 'GiftCardDetail' | 'ManageCards') =>
  ({ type: REMOVE_CARD, giftCardId, screenKey }) as const;
export const removeCardsSuccessAction = () => ({ type: REMOVE_CARDS_SUCCESS }) as const;
export const removeCardsFailureAction = (error: ApiError) => ({ type: REMOVE_CARDS_FAILURE, error }) as const;

export const removeProfileGiftCardAction = (giftCardId: number) =>
  ({ type: REMOVE_PROFILE_GIFT_CARD, giftCardId }) as const;
export const removeProfileGiftCardSuccessAction = () => ({ type: REMOVE_PROFILE_GIFT_CARDS_SUCCESS }) as const;
export const removeProfileGiftCardFailureAction = (error: ApiError) =>
  ({ type: REMOVE_PROFILE_GIFT_CARD_FAILURE, error }) as const;

export const removeCardModalOpenAction = (action: Deed) =>
  openModalAction('CONFIRMATION_MODAL', {
    title: 'Remove Card',
    content: 'Are you sure want to remove this card?',
    action,
  });
