/*
 * Holds the action types and creators for loading the checkout details, removing a gift card and
 * pinning a card to the front, and passes on the details' types and parser. Each of these has a
 * request, a success and a failure action. The creators only build plain objects, so calling one
 * has no effect until its result is dispatched.
 */
import type { ApiError } from '#/foundation/errors';
import { openModalAction } from '#/state/actions/app/modal';
import type { CheckoutDetails } from './checkoutDetailsRecord';

export * from './checkoutDetailsRecord';

export const GET_CHECKOUT_DETAILS = 'GET_CHECKOUT_DETAILS';
export const GET_CHECKOUT_DETAILS_SUCCESS = 'GET_CHECKOUT_DETAILS_SUCCESS';
export const GET_CHECKOUT_DETAILS_FAILURE = 'GET_CHECKOUT_DETAILS_FAILURE';
export const REMOVE_GIFT_CARD = 'REMOVE_GIFT_CARD';
/**
 * Plural, unlike its request and failure, so it can't be derived from the request's name.
 */
export const REMOVE_GIFT_CARDS_SUCCESS = 'REMOVE_GIFT_CARDS_SUCCESS';
export const REMOVE_GIFT_CARD_FAILURE = 'REMOVE_GIFT_CARD_FAILURE';
export const RELOAD_DATA = 'RELOAD_DATA';
export const PIN_CARD_TO_FRONT = 'PIN_CARD_TO_FRONT';
export const PIN_CARD_TO_FRONT_SUCCESS = 'PIN_CARD_TO_FRONT_SUCCESS';
/** The value has a name of its own, by which the loading overlay ends too. */
export const PIN_CARD_TO_FRONT_FAILURE = 'PIN_TO_FRONT_FAILURE';

/** `isToldOnPage`: the page that asks says itself when it fails. */
export const getCheckoutDetailsAction = ({ isToldOnPage = false } = {}) =>
  ({ type: GET_CHECKOUT_DETAILS, isToldOnPage }) as const;
/**
 * Takes details that went through `parseCheckoutDetails`, not the raw reply.
 */
export const getCheckoutDetailsSuccessAction = (details: CheckoutDetails) =>
  ({ type: GET_CHECKOUT_DETAILS_SUCCESS, details }) as const;
export const getCheckoutDetailsFailureAction = (error: ApiError) =>
  ({ type: GET_CHECKOUT_DETAILS_FAILURE, error }) as const;

/**
 * The id is a bare number here, but the success action holds an object under the same key: read
 * `giftCardID.giftCardId` there.
 */
export const removeGiftCardAction = (giftCardID: number) => ({ type: REMOVE_GIFT_CARD, giftCardID }) as const;
/** Given the request that removed the card. */
export const removeGiftCardSuccessAction = (giftCardID: { giftCardId: number }) =>
  ({ type: REMOVE_GIFT_CARDS_SUCCESS, giftCardID }) as const;
export const removeGiftCardFailureAction = (error: ApiError) => ({ type: REMOVE_GIFT_CARD_FAILURE, error }) as const;
export const reloadDetailAction = () => ({ type: RELOAD_DATA }) as const;

export const pinCardToFrontAction = (giftCardID: number, shouldPinToFront: boolean) =>
  ({ type: PIN_CARD_TO_FRONT, giftCardID, shouldPinToFront }) as const;
/**
 * Adds neither the card's id nor the direction; those are in the request.
 */
export const pinCardToFrontSuccessAction = (status: object) => ({ type: PIN_CARD_TO_FRONT_SUCCESS, status }) as const;
export const pinCardToFrontFailureAction = (error: ApiError) => ({ type: PIN_CARD_TO_FRONT_FAILURE, error }) as const;

/**
 * Builds the pin action up front and hands it to the dialog as data under `action`. Opening the
 * dialog pins nothing by itself.
 */
export const pinFrontToCardModalOpenAction = (giftCardID: number, shouldPinToFront: boolean) =>
  openModalAction('CONFIRMATION_MODAL', {
    action: pinCardToFrontAction(giftCardID, shouldPinToFront),
    title: 'Are you sure?',
    content: 'It may take a moment to reorder your cards.',
    dismissText: 'No',
    closeText: 'Yes',
  });
