/*
 * Defines the actions that make a gift card the primary one or rename it, and those that open the
 * modals around these changes. Making a card primary begins with a question: the confirmation
 * modal is given the finished `setPrimaryCardAction` to carry. Renaming instead hands its modal a
 * callback that receives the new alias.
 */
import { MODAL_DISPLAY_MODE } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import { openModalAction } from '#/state/actions/app/modal';
import type { BalanceDetails } from './giftCard';

export const SET_PRIMARY_CARD = 'SET_PRIMARY_CARD';
export const SET_PRIMARY_CARD_SUCCESS = 'SET_PRIMARY_CARD_SUCCESS';
export const SET_PRIMARY_CARD_FAILURE = 'SET_PRIMARY_CARD_FAILURE';
export const SET_CARD_NAME = 'SET_CARD_NAME';
export const SET_CARD_NAME_SUCCESS = 'SET_CARD_NAME_SUCCESS';
export const SET_CARD_NAME_FAILURE = 'SET_CARD_NAME_FAILURE';

/**
 * The key here is `giftCardId`, while the rename actions carry `giftCardID`. A reader of both has
 * to use the right spelling for each.
 */
export const setPrimaryCardAction = (giftCardId: number) => ({ type: SET_PRIMARY_CARD, giftCardId }) as const;
export const setPrimaryCardSuccessAction = () => ({ type: SET_PRIMARY_CARD_SUCCESS }) as const;
export const setPrimaryCardFailureAction = (error: ApiError) => ({ type: SET_PRIMARY_CARD_FAILURE, error }) as const;

/**
 * Id and alias lie directly on the action, beside `type`, and the success action repeats them, so
 * the renamed card can be found without the request.
 */
export const modifyCardDetailsAction = (card: { giftCardID: number; alias: string }) =>
  ({ type: SET_CARD_NAME, ...card }) as const;
/** The reply brings the balance as well. */
export const setCardNameSuccessAction = (
  modifyGiftCardResponse: BalanceDetails,
  card: { giftCardID: number; alias: string },
) => ({ type: SET_CARD_NAME_SUCCESS, modifyGiftCardResponse, ...card }) as const;
export const setCardNameFailureAction = (error: ApiError) => ({ type: SET_CARD_NAME_FAILURE, error }) as const;

/**
 * Opening the modal changes no card; it only carries the action for the id given here.
 */
export const primaryCardModalOpenAction = (giftCardID: number) =>
  openModalAction('CONFIRMATION_MODAL', {
    title: 'Set Primary Card',
    content: 'Are you sure want to set as primary card?',
    action: setPrimaryCardAction(giftCardID),
  });
export const primaryCardSuccessModalOpenAction = () =>
  openModalAction('SUCCESS_MODAL', { content: 'This card will now appear first in your list.' });
/** `title` is the name that the field begins with. */
export const editCardNameModalOpenAction = (title: string, confirmAction: (alias: string) => void) =>
  openModalAction('EDIT_NAME_MODAL', { title, confirmAction, displayMode: MODAL_DISPLAY_MODE.HORIZONTAL });
