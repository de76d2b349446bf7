/*
 * Keeps the customer's payment methods as the gateway sent them, together with the default that is
 * worked out from their flags. Each successful load passes through takeMethods, which filters the
 * gift cards and lets findDefault derive the default anew. Between loads a fresh balance can be
 * written into a gift card by takeBalance. Saving another default only moves the flags; which one
 * is the default changes with the next load.
 */
import type { ApiError } from '#/foundation/errors';
import type { ActionOf, AppAction } from '#/state/actions';
import { GET_BALANCE_DETAILS_SUCCESS, updateBalance } from '#/state/actions/giftCards/giftCard';
import * as payment from '#/state/actions/pay/paymentMethod';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

/**
 * Stands for no card as a number in selectedPaymentMethod and as the text "-1" in
 * userPaymentSourceId.
 */
const NO_CARD = -1;

type DefaultPaymentMethod = {
  /** The kind, a `PaymentType`, under both names; 0 when the customer has no default. */
  defaultPaymentMethodId: number;
  paymentMethodId: number;
  giftCardBalance: number;
  giftCardId: number;
  giftCardNumber: string;
  /** Unlike all other ids a text; "-1" for none. */
  userPaymentSourceId: string;
};

type PaymentMethodsState = {
  isLoading: boolean;
  /** A new default is with the gateway. */
  isSaving: boolean;
  paymentMethodResponse: payment.PaymentMethodResponse | null;
  /** The id of the default card, be it a gift card or an in-app card. */
  selectedPaymentMethod: number;
  error: ApiError | null;
  defaultPaymentMethod: DefaultPaymentMethod | null;
  fuelProperties: object | null;
};

const initialState: PaymentMethodsState = {
  isLoading: false,
  isSaving: false,
  paymentMethodResponse: null,
  selectedPaymentMethod: NO_CARD,
  error: null,
  defaultPaymentMethod: null,
  fuelProperties: null,
};

/**
 * Accepts undefined, so that a kind without a default, or a wallet that is absent, drops out of
 * the search.
 */
const isDefault = (method?: payment.WalletMethod) => method?.defaultFlag === true;

/** Where the gateway calls several the default, the last one counts: gift cards, in-app cards, the phone's wallets. */
function findDefault({ giftCard = [], creditCards = [], applePay, googlePay }: payment.PaymentMethods) {
  const gift = giftCard.findLast(isDefault);
  const card = creditCards.findLast(isDefault);
  // The order of this array decides the kind. If a gift card and googlePay are both flagged,
  // findLast reaches googlePay first and its paymentMethodId is taken.
  const paymentMethodId = [gift, card, applePay, googlePay].findLast(isDefault)?.paymentMethodId ?? 0;
  // The ids don't follow the kind. A flagged in-app card goes before a flagged gift card, and with
  // a wallet as the only default selectedPaymentMethod is -1 although defaultPaymentMethodId is
  // set.
  return {
    selectedPaymentMethod: card?.userPaymentSourceId ?? gift?.giftCardID ?? NO_CARD,
    defaultPaymentMethod: {
      defaultPaymentMethodId: paymentMethodId,
      paymentMethodId,
      giftCardBalance: gift?.balance ?? 0,
      giftCardId: gift?.giftCardID ?? 0,
      giftCardNumber: gift?.giftCardNumber ?? '',
      userPaymentSourceId: String(card?.userPaymentSourceId ?? NO_CARD),
    },
  };
}

function takeMethods(state: PaymentMethodsState, action: ActionOf<typeof payment.GET_PAYMENT_METHOD_SUCCESS>) {
  const { paymentMethodResponse: response, shouldSkipGiftCards } = action;
  // The gift cards must be gone before findDefault runs, or one that is left out could still
  // become the default. The stored response lacks them as well.
  const paymentMethods = shouldSkipGiftCards ? { ...response.paymentMethods, giftCard: [] } : response.paymentMethods;
  return {
    ...state,
    ...findDefault(paymentMethods),
    paymentMethodResponse: { ...response, paymentMethods },
    fuelProperties: response.fuelProperties,
    isLoading: false,
    isSaving: false,
  };
}

function takeBalance(state: PaymentMethodsState, action: ActionOf<typeof GET_BALANCE_DETAILS_SUCCESS>) {
  const { paymentMethodResponse: response } = state;
  const giftCard = response?.paymentMethods.giftCard;
  // Without a loaded list, details or a card id there is nothing to update, and the same state
  // object is returned. An id of 0 counts as none.
  if (!giftCard || !action.details || !action.giftCardID) return state;
  const updated = updateBalance(action.details, action.giftCardID, giftCard);
  const paymentMethods = { ...response.paymentMethods, giftCard: updated };
  return { ...state, paymentMethodResponse: { ...response, paymentMethods } };
}

export function paymentMethodReducer(state = initialState, action: AppAction): PaymentMethodsState {
  switch (action.type) {
    case payment.GET_PAYMENT_METHOD:
      return { ...state, isLoading: true, error: null };
    case payment.ADD_DEFAULT_PAYMENT_TYPE:
      return { ...state, isLoading: true, isSaving: true, error: null };
    case payment.GET_PAYMENT_METHOD_SUCCESS:
      return takeMethods(state, action);
    case payment.ADD_DEFAULT_PAYMENT_TYPE_SUCCESS:
      return { ...state, isLoading: false, isSaving: false };
    case payment.GET_PAYMENT_METHOD_FAILURE:
    case payment.ADD_DEFAULT_PAYMENT_TYPE_FAILURE:
      return { ...state, error: action.error, isLoading: false, isSaving: false };
    case GET_BALANCE_DETAILS_SUCCESS:
      return takeBalance(state, action);
    // Drops the loaded methods along with the default, so they must be loaded again afterwards.
    case payment.RESET_DEFAULT_PAYMENT_TYPE:
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
