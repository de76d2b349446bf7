/*
 * Defines the actions by which credit cards are added, listed, edited and removed, with the shapes
 * of what is typed, sent and replied. Saved and in-app cards have separate actions, and a request
 * is followed by its success or failure action; only saved cards can be edited here. Replies
 * travel in the actions unparsed, so readers run them through the parsers re-exported from
 * `creditCardHelpers` before they compare ids or show a card. The add actions hold the card's
 * secrets, so nothing that logs or stores actions may keep them.
 */
import type { ScreenName } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import { getDigits } from '#/foundation/formatters';
import type { Sent } from '#/foundation/sent';
import { type Deed, openModalAction } from '#/state/actions/app/modal';
import type { SentCardId } from './cardId';
import type { SentCreditCard, SentInAppCreditCard, SupportedCardTypes } from './creditCardHelpers';

export * from './creditCardHelpers';

export const ADD_CREDIT_CARD = 'ADD_CREDIT_CARD';
export const ADD_CREDIT_CARD_SUCCESS = 'ADD_CREDIT_CARD_SUCCESS';
export const ADD_CREDIT_CARD_FAILURE = 'ADD_CREDIT_CARD_FAILURE';
export const ADD_CREDIT_CARD_RESET = 'ADD_CREDIT_CARD_RESET';
/**
 * Adding and the supported types are spelled `INAPP`, removal `IN_APP`; a search for one spelling
 * misses the other.
 */
export const ADD_INAPP_CREDIT_CARD = 'ADD_INAPP_CREDIT_CARD';
export const ADD_INAPP_CREDIT_CARD_SUCCESS = 'ADD_INAPP_CREDIT_CARD_SUCCESS';
export const ADD_INAPP_CREDIT_CARD_FAILURE = 'ADD_INAPP_CREDIT_CARD_FAILURE';
export const RESET_INAPP_CREDIT_CARD = 'RESET_INAPP_CREDIT_CARD';
export const GET_SUPPORTED_INAPP_CREDIT_CARDS = 'GET_SUPPORTED_INAPP_CREDIT_CARDS';
export const GET_SUPPORTED_INAPP_CREDIT_CARDS_SUCCESS = 'GET_SUPPORTED_INAPP_CREDIT_CARDS_SUCCESS';
export const GET_SUPPORTED_INAPP_CREDIT_CARDS_FAILURE = 'GET_SUPPORTED_INAPP_CREDIT_CARDS_FAILURE';
export const REMOVE_CREDIT_CARD = 'REMOVE_CREDIT_CARD';
export const REMOVE_CREDIT_CARD_SUCCESS = 'REMOVE_CREDIT_CARD_SUCCESS';
export const REMOVE_CREDIT_CARD_FAILURE = 'REMOVE_CREDIT_CARD_FAILURE';
export const REMOVE_IN_APP_CREDIT_CARD = 'REMOVE_IN_APP_CREDIT_CARD';
export const REMOVE_IN_APP_CREDIT_CARD_SUCCESS = 'REMOVE_IN_APP_CREDIT_CARD_SUCCESS';
export const REMOVE_IN_APP_CREDIT_CARD_FAILURE = 'REMOVE_IN_APP_CREDIT_CARD_FAILURE';
export const REMOVE_FUEL_IN_APP_CREDIT_CARD = 'REMOVE_FUEL_IN_APP_CREDIT_CARD';
export const GET_CREDIT_CARDS = 'GET_CREDIT_CARDS';
export const GET_CREDIT_CARDS_SUCCESS = 'GET_CREDIT_CARDS_SUCCESS';
export const GET_CREDIT_CARDS_FAILURE = 'GET_CREDIT_CARDS_FAILURE';
export const GET_CREDIT_CARDS_EMPTY = 'GET_CREDIT_CARDS_EMPTY';
export const CLEAR_CREDIT_CARDS = 'CLEAR_CREDIT_CARDS';
/**
 * The request says `INAPP` and is singular, its outcomes say `IN_APP` and are plural, so their
 * names can't be built from this one.
 */
export const GET_INAPP_CREDIT_CARD = 'GET_INAPP_CREDIT_CARD';
export const GET_IN_APP_CREDIT_CARDS_SUCCESS = 'GET_IN_APP_CREDIT_CARDS_SUCCESS';
export const GET_IN_APP_CREDIT_CARDS_FAILURE = 'GET_IN_APP_CREDIT_CARDS_FAILURE';
export const GET_IN_APP_CREDIT_CARDS_FEATURE_DISABLED = 'GET_IN_APP_CREDIT_CARDS_FEATURE_DISABLED';
export const EDIT_CREDIT_CARD = 'EDIT_CREDIT_CARD';
export const EDIT_CREDIT_CARD_SUCCESS = 'EDIT_CREDIT_CARD_SUCCESS';
export const EDIT_CREDIT_CARD_FAILURE = 'EDIT_CREDIT_CARD_FAILURE';
export const EDIT_CREDIT_CARD_RESET = 'EDIT_CREDIT_CARD_RESET';

/** What the customer types about a saved card. It travels to the gateway in its action and is kept nowhere. */
export type AddCreditCardFields = {
  cardNickName: string;
  cardNumber: string;
  expiryMonth: string;
  expiryYear: string;
  cvv: string;
  streetAddress: string;
  address2: string;
  city: string;
  state: string;
  zip: string;
  /**
   * May hold any punctuation, since `addCreditCardAction` regroups the digits before they are
   * sent.
   */
  phone: string;
  countryCode: string;
  customerName: string;
  cardStatus: string;
  cardType: string;
  oneTimeCard: boolean;
};

/** An in-app card on its way to the gateway, its number encrypted. Kept nowhere either. */
export type AddInAppCreditCardFields = {
  /**
   * Only null fits: a new card gets its id from the reply, in `AddedInAppCreditCardReply`.
   */
  userPaymentSourceId: null;
  /**
   * Readable digits that go beside the encrypted text: '411111' here and '1111' below for the
   * number 4111111111111111.
   */
  firstSixDigits: string;
  lastFourDigits: string;
  zipCode: string;
  /**
   * The sample in `creditCard.testing.ts` has the year as '39', while `expiryYear` of a saved card
   * is '2039' there. Both are plain strings, so the compiler won't notice a mix-up.
   */
  expiration: { month: string; year: string };
  cvv: string;
  /**
   * Comes from `encryptInAppCreditCard` and is URI-encoded already; encoding it again would turn
   * each `%` into `%25`.
   */
  ecd: string;
  termsAccepted: boolean;
  /** Where the phone is, for the gateway's fraud checks. */
  lat: number | null;
  lng: number | null;
};

/**
 * Number, cvv and address have no place here, so an edit changes the name and the expiry alone.
 * The id is the numeric one of `SavedCreditCard`.
 */
export type EditCreditCardFields = {
  creditCardId: number;
  cardNickName: string;
  expiryMonth: string;
  expiryYear: string;
};

/**
 * As sent: entries may be null and cards may have any status. `parseCreditCardsResponse` keeps
 * those that are 'ACTIVE' and have a readable id.
 */
export type CreditCardsReply = Sent<{
  creditCards: readonly (SentCreditCard | null)[];
  /** Another card may be added. */
  addCreditCard: boolean;
}>;
export type InAppCreditCardsReply = Sent<{ creditCards: readonly (SentInAppCreditCard | null)[] }>;
/**
 * The id may be a number or its digits, so it needs `readCardId` before a strict comparison with
 * the ids of parsed cards.
 */
export type AddedInAppCreditCardReply = Sent<{ userPaymentSourceId: SentCardId }>;
/** The key is the text of an RSA public key, in base64. */
export type SupportedCardsReply = Sent<{ cardTypes: SupportedCardTypes; publicKey: string }>;

/**
 * Counts from the left and expects ten digits without a country code: '5550100121' becomes
 * '555-010-0121'.
 */
function withHyphens(phone: string) {
  const digits = getDigits(phone);
  // Without any digits the empty string is returned as it is; joining three empty parts would give
  // '--'.
  return digits && [digits.slice(0, 3), digits.slice(3, 6), digits.slice(6)].join('-');
}

// Saved cards

export const addCreditCardAction = (form: AddCreditCardFields) =>
  ({ type: ADD_CREDIT_CARD, addCreditCardFields: { ...form, phone: withHyphens(form.phone) } }) as const;
/**
 * `type` comes after the spread, so that a field of that name in the reply can't replace it.
 * `creditCards` and `addCreditCard` thus lie on the action itself, not under `response` as in
 * `getCreditCardsSuccessAction`.
 */
export const addCreditCardSuccessAction = (reply: CreditCardsReply) =>
  ({ ...reply, type: ADD_CREDIT_CARD_SUCCESS }) as const;
export const addCreditCardFailureAction = (addCreditCardError: ApiError) =>
  ({ type: ADD_CREDIT_CARD_FAILURE, addCreditCardError }) as const;
export const addCreditCardResetAction = () => ({ type: ADD_CREDIT_CARD_RESET }) as const;

export const getCreditCardsAction = () => ({ type: GET_CREDIT_CARDS }) as const;
export const getCreditCardsSuccessAction = (response: CreditCardsReply) =>
  ({ type: GET_CREDIT_CARDS_SUCCESS, response }) as const;
export const getCreditCardsFailureAction = (error: ApiError) => ({ type: GET_CREDIT_CARDS_FAILURE, error }) as const;
/**
 * Carries no list, so whoever handles it can't read `response` as after a success.
 */
export const getCreditCardsEmptyAction = () => ({ type: GET_CREDIT_CARDS_EMPTY }) as const;
export const clearCreditCardsAction = () => ({ type: CLEAR_CREDIT_CARDS }) as const;

export const removeCreditCardAction = (creditCardId: number) => ({ type: REMOVE_CREDIT_CARD, creditCardId }) as const;
/**
 * Adds no id of its own; the one of the removed card is in the request.
 */
export const removeCreditCardSuccessAction = (status: object) =>
  ({ type: REMOVE_CREDIT_CARD_SUCCESS, status }) as const;
export const removeCreditCardFailureAction = (error: ApiError) =>
  ({ type: REMOVE_CREDIT_CARD_FAILURE, error }) as const;

export const editCreditCardAction = (editCreditCardFields: EditCreditCardFields) =>
  ({ type: EDIT_CREDIT_CARD, editCreditCardFields }) as const;
/**
 * Has the same shape as the success of adding, so both can be read alike.
 */
export const editCreditCardSuccessAction = (reply: CreditCardsReply) =>
  ({ ...reply, type: EDIT_CREDIT_CARD_SUCCESS }) as const;
/**
 * The key is `addCreditCardError` for edits too, so one reader serves both failures.
 */
export const editCreditCardFailureAction = (addCreditCardError: ApiError) =>
  ({ type: EDIT_CREDIT_CARD_FAILURE, addCreditCardError }) as const;
export const editCreditCardResetAction = () => ({ type: EDIT_CREDIT_CARD_RESET }) as const;

// In-app cards

/** `from` is where the customer set out to add a card. */
export const addInAppCreditCardAction = (addInAppCreditCardFields: AddInAppCreditCardFields, from?: ScreenName) =>
  ({ type: ADD_INAPP_CREDIT_CARD, addInAppCreditCardFields, from }) as const;
export const addInAppCreditCardSuccessAction = (response: AddedInAppCreditCardReply) =>
  ({ type: ADD_INAPP_CREDIT_CARD_SUCCESS, response }) as const;
export const addInAppCreditCardFailureAction = (addInAppCreditCardError: ApiError) =>
  ({ type: ADD_INAPP_CREDIT_CARD_FAILURE, addInAppCreditCardError }) as const;
/** Forgets which card was added last. */
export const resetInAppCreditCardAction = () => ({ type: RESET_INAPP_CREDIT_CARD }) as const;

export const getSupportedInAppCreditCardsAction = () => ({ type: GET_SUPPORTED_INAPP_CREDIT_CARDS }) as const;
/**
 * Brings the `publicKey` that `encryptInAppCreditCard` needs; without a key that function throws,
 * and no `ecd` can be made for a new card.
 */
export const getSupportedInAppCreditCardsSuccessAction = (response: SupportedCardsReply) =>
  ({ type: GET_SUPPORTED_INAPP_CREDIT_CARDS_SUCCESS, response }) as const;
export const getSupportedInAppCreditCardsFailureAction = (error: ApiError) =>
  ({ type: GET_SUPPORTED_INAPP_CREDIT_CARDS_FAILURE, error }) as const;

/** The screen that manages the cards hides them where they are not available; others say so. */
export const getInAppCreditCardsAction = (isManageCreditCard?: boolean) =>
  ({ type: GET_INAPP_CREDIT_CARD, isManageCreditCard }) as const;
export const getInAppCreditCardSuccessAction = (response: InAppCreditCardsReply) =>
  ({ type: GET_IN_APP_CREDIT_CARDS_SUCCESS, response }) as const;
/**
 * The flag is undefined when the caller leaves it out, so test it for truth and not against
 * `false`.
 */
export const getInAppCreditCardsFailureAction = (error: ApiError, isInAppCreditCardDisabled?: boolean) =>
  ({ type: GET_IN_APP_CREDIT_CARDS_FAILURE, error, isInAppCreditCardDisabled }) as const;

/**
 * Takes the id of an in-app card, not the `creditCardId` of a saved one. Both are plain numbers,
 * so the types don't catch a swap.
 */
export const removeInAppCreditCardAction = (userPaymentSourceId: number) =>
  ({ type: REMOVE_IN_APP_CREDIT_CARD, userPaymentSourceId }) as const;
export const removeInAppCreditCardSuccessAction = (status: object) =>
  ({ type: REMOVE_IN_APP_CREDIT_CARD_SUCCESS, status }) as const;
export const removeInAppCreditCardFailureAction = (error: ApiError) =>
  ({ type: REMOVE_IN_APP_CREDIT_CARD_FAILURE, error }) as const;
/** Ends in the same outcomes as any other removal. */
export const removeFuelInAppCreditCardAction = (userPaymentSourceId: number) =>
  ({ type: REMOVE_FUEL_IN_APP_CREDIT_CARD, userPaymentSourceId }) as const;

// Dialogs

export const deleteCreditCardModalAction = (action: Deed) =>
  openModalAction('CONFIRMATION_MODAL', {
    action,
    title: 'Remove Card',
    content: 'Are you sure you want to remove this card?',
    dismissText: 'Cancel',
    closeText: 'Yes',
    showImage: null,
  });
/**
 * The empty props only fill the second place, so that the config can come third.
 */
export const openCvvModalAction = () => openModalAction('CVV_MODAL', {}, { hasDismissButton: false });
