import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { readCardId } from '#/state/actions/pay/cardId';
import * as card from '#/state/actions/pay/creditCard';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type CreditCardState = {
  /** One more saved card may be added; absent when the gateway doesn't tell. */
  addCreditCard?: boolean | null;
  creditCards: readonly card.SavedCreditCard[];
  inAppCreditCards: readonly card.InAppCreditCard[];
  error: ApiError | null;
  isLoading: boolean;
  hasLoaded: boolean;
  /** Whether each of the two lists has come, or can't be had: then an empty one says nothing. */
  savedCardsAre: ListState;
  inAppCardsAre: ListState;
  /** Leaves its list as soon as the gateway has said so, even if no new list comes. */
  cardToRemove?: number;
  /** This customer can have no in-app cards. */
  isInAppCreditCardDisabled: boolean;
};

type ListState = 'awaited' | 'known' | 'missing';

const noCards: CreditCardState = {
  addCreditCard: true,
  creditCards: [],
  inAppCreditCards: [],
  error: null,
  isLoading: false,
  hasLoaded: false,
  savedCardsAre: 'awaited',
  inAppCardsAre: 'awaited',
  isInAppCreditCardDisabled: false,
};

const loaded = { isLoading: false, hasLoaded: true };

const askAgain = (list: ListState): ListState => (list === 'known' ? 'known' : 'awaited');
/** What came before a failure is still known. */
const afterFailure = (list: ListState): ListState => (list === 'known' ? 'known' : 'missing');

const takeSavedCards = ({ addCreditCard, creditCards }: card.CreditCardsReply) => ({
  addCreditCard,
  creditCards: card.parseCreditCardsResponse(creditCards),
});

export function creditCardReducer(state = noCards, action: AppAction): CreditCardState {
  switch (action.type) {
    case card.GET_INAPP_CREDIT_CARD:
      return { ...state, inAppCardsAre: askAgain(state.inAppCardsAre), isLoading: true, error: null };
    case card.GET_CREDIT_CARDS:
      return { ...state, savedCardsAre: askAgain(state.savedCardsAre), isLoading: true, error: null };
    case card.ADD_CREDIT_CARD:
      return { ...state, isLoading: true, error: null };
    // The list from before lacks it: should no new one come, nobody may call that one complete.
    case card.ADD_INAPP_CREDIT_CARD_SUCCESS:
      return { ...state, inAppCardsAre: 'awaited' };
    case card.REMOVE_CREDIT_CARD:
      return { ...state, isLoading: true, cardToRemove: action.creditCardId };
    case card.REMOVE_IN_APP_CREDIT_CARD:
    case card.REMOVE_FUEL_IN_APP_CREDIT_CARD:
      return { ...state, cardToRemove: action.userPaymentSourceId };
    // Goes on loading, so that the form can't send the card again while it closes.
    case card.ADD_CREDIT_CARD_SUCCESS: {
      const after = { ...state, hasLoaded: true, error: null };
      return action.creditCards
        ? { ...after, ...takeSavedCards(action), savedCardsAre: 'known' }
        : { ...after, savedCardsAre: 'awaited' };
    }
    // The form may have been left before, so that nobody asks for the list again.
    case card.EDIT_CREDIT_CARD_SUCCESS:
      return action.creditCards ? { ...state, ...takeSavedCards(action), savedCardsAre: 'known' } : state;
    case card.ADD_CREDIT_CARD_FAILURE:
      return { ...state, ...loaded, error: action.addCreditCardError };
    case card.REMOVE_CREDIT_CARD_SUCCESS: {
      const creditCards = state.creditCards.filter(({ id }) => id !== state.cardToRemove);
      return { ...state, ...loaded, creditCards };
    }
    case card.REMOVE_IN_APP_CREDIT_CARD_SUCCESS: {
      const isLeft = ({ userPaymentSourceId: id }: card.InAppCreditCard) => id !== state.cardToRemove;
      return { ...state, inAppCreditCards: state.inAppCreditCards.filter(isLeft) };
    }
    case card.REMOVE_CREDIT_CARD_FAILURE:
      return { ...state, ...loaded };
    case card.GET_CREDIT_CARDS_SUCCESS:
      return { ...state, ...loaded, ...takeSavedCards(action.response), savedCardsAre: 'known', error: null };
    case card.GET_CREDIT_CARDS_FAILURE:
      return { ...state, ...loaded, savedCardsAre: afterFailure(state.savedCardsAre), error: action.error };
    case card.GET_IN_APP_CREDIT_CARDS_SUCCESS: {
      const inAppCreditCards = card.parseInAppCreditCards(action.response.creditCards);
      return { ...state, ...loaded, inAppCreditCards, inAppCardsAre: 'known', error: null };
    }
    case card.GET_IN_APP_CREDIT_CARDS_FAILURE: {
      const { error, isInAppCreditCardDisabled = false } = action;
      const inAppCardsAre = afterFailure(state.inAppCardsAre);
      return { ...state, ...loaded, inAppCardsAre, error, isInAppCreditCardDisabled };
    }
    // The form has been left: one that is opened anew waits for nothing.
    case card.ADD_CREDIT_CARD_RESET:
    case card.GET_CREDIT_CARDS_EMPTY:
      return { ...state, isLoading: false };
    case card.CLEAR_CREDIT_CARDS:
    case LOGOUT_SUCCESS:
      return noCards;
    default:
      return state;
  }
}

type InAppCreditCardState = {
  error: ApiError | null;
  isLoading: boolean;
  /** A new card is on its way, be its form still open or not. */
  isAdding: boolean;
  /** null when the gateway doesn't tell. */
  supportedInAppCreditCardTypes: card.SupportedCardTypes | null;
  /** Encrypts the number of a new card. Empty until it has come. */
  publicKey: string;
  /** The card that was added last, until somebody has made use of it. */
  newUserPaymentSourceId: number | null;
};

const noInAppCard: InAppCreditCardState = {
  error: null,
  isLoading: false,
  isAdding: false,
  supportedInAppCreditCardTypes: [],
  publicKey: '',
  newUserPaymentSourceId: null,
};

export function inAppCreditCardReducer(state = noInAppCard, action: AppAction): InAppCreditCardState {
  switch (action.type) {
    case card.GET_SUPPORTED_INAPP_CREDIT_CARDS:
      return { ...state, isLoading: true, error: null };
    case card.ADD_INAPP_CREDIT_CARD:
      return { ...state, isLoading: true, isAdding: true, error: null };
    case card.GET_SUPPORTED_INAPP_CREDIT_CARDS_SUCCESS: {
      const { publicKey, cardTypes } = action.response;
      const supportedInAppCreditCardTypes = cardTypes ?? null;
      return { ...state, publicKey: publicKey ?? '', supportedInAppCreditCardTypes, isLoading: false, error: null };
    }
    case card.GET_SUPPORTED_INAPP_CREDIT_CARDS_FAILURE:
      return { ...state, error: action.error, isLoading: false };
    case card.ADD_INAPP_CREDIT_CARD_SUCCESS: {
      const newUserPaymentSourceId = readCardId(action.response.userPaymentSourceId) ?? null;
      return { ...state, newUserPaymentSourceId, isLoading: false, isAdding: false, error: null };
    }
    case card.ADD_INAPP_CREDIT_CARD_FAILURE:
      return { ...state, error: action.addInAppCreditCardError, isLoading: false, isAdding: false };
    case card.RESET_INAPP_CREDIT_CARD:
      return { ...state, newUserPaymentSourceId: null };
    case LOGOUT_SUCCESS:
      return noInAppCard;
    default:
      return state;
  }
}

type EditCreditCardState = {
  addCreditCard: boolean | null | undefined;
  creditCards: readonly card.SavedCreditCard[] | null;
  addCreditCardError: ApiError | null;
  isLoading: boolean;
};

const noEdit: EditCreditCardState = {
  addCreditCard: null,
  creditCards: null,
  addCreditCardError: null,
  isLoading: false,
};

export function editCreditCardReducer(state = noEdit, action: AppAction): EditCreditCardState {
  switch (action.type) {
    case card.EDIT_CREDIT_CARD:
      return { ...state, isLoading: true };
    case card.EDIT_CREDIT_CARD_SUCCESS:
      return { ...takeSavedCards(action), isLoading: false, addCreditCardError: null };
    case card.EDIT_CREDIT_CARD_FAILURE:
      return { ...state, addCreditCardError: action.addCreditCardError, isLoading: false };
    case card.EDIT_CREDIT_CARD_RESET:
    case LOGOUT_SUCCESS:
      return noEdit;
    default:
      return state;
  }
}
