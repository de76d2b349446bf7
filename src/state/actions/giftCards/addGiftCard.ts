import type { AddPhysicalGiftCardFlow } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';

// A card from a drawer is first checked by its number and PIN, then linked to the account. Number and PIN stand in the first
// action alone, and no state keeps them. Two names differ from what travels.

export const ADD_GIFT_CARD = 'ADD_CARD';
export const ADD_GIFT_CARD_SUCCESS = 'ADD_GIFT_CARD_SUCCESS';
export const ADD_GIFT_CARD_FAIL = 'ADD_GIFT_CARD_FAIL';
export const LINK_GIFT_CARD = 'LINK_CARD';
export const LINK_GIFT_CARD_SUCCESS = 'LINK_GIFT_CARD_SUCCESS';
export const LINK_GIFT_CARD_FAIL = 'LINK_GIFT_CARD_FAIL';
export const RESET_GIFT_CARD = 'RESET_GIFT_CARD';
export const NAVIGATE_ON_LINK_GIFT_CARD_SUCCESS = 'NAVIGATE_ON_LINK_GIFT_CARD_SUCCESS';
export const ADD_GIFT_CARD_FROM = 'ADD_GIFT_CARD_FROM';

type Flow = AddPhysicalGiftCardFlow;

export const addGiftCardAction = (fields: { giftCardNumber: string; pin: string }) =>
  ({ ...fields, type: ADD_GIFT_CARD }) as const;
export const addGiftCardSuccessAction = () => ({ type: ADD_GIFT_CARD_SUCCESS }) as const;
export const addGiftCardFailAction = (error: ApiError) => ({ type: ADD_GIFT_CARD_FAIL, error }) as const;
export const linkGiftCardAction = (fields: {
  giftCardID: number;
  alias: string;
  sortOrder: number;
  /** Where the customer had set out when they sent the card. */
  from?: Flow;
  /** The customer left the form before the card was checked, so nothing closes once it is linked. */
  isFormLeft?: boolean;
}) => ({ ...fields, type: LINK_GIFT_CARD }) as const;
export const linkGiftCardSuccessAction = () => ({ type: LINK_GIFT_CARD_SUCCESS }) as const;
export const linkGiftCardFailAction = (error: ApiError) => ({ type: LINK_GIFT_CARD_FAIL, error }) as const;
/** Keeps where the customer set out, if they only go one step back and will return there. */
export const resetGiftStateAction = (giftCardAddedFrom?: Flow) =>
  ({ type: RESET_GIFT_CARD, giftCardAddedFrom }) as const;
export const navigateOnLinkGiftCardSuccessAction = (screenName?: Flow) =>
  ({ type: NAVIGATE_ON_LINK_GIFT_CARD_SUCCESS, screenName }) as const;
/** Where the customer set out to add a card, and returns to. */
export const addGiftCardFromAction = (giftCardAddedFrom: Flow) =>
  ({ type: ADD_GIFT_CARD_FROM, giftCardAddedFrom }) as const;
