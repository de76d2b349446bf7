/*
 * Builds the actions for buying a virtual gift card and opens the modals that go with it. A
 * purchase is asked for with its amounts and the paying card, and is answered by a success or by a
 * failure with its error. The modal functions return what `openModalAction` makes of their
 * settings.
 */
import type { ApiError } from '#/foundation/errors';
import { openModalAction } from '#/state/actions/app/modal';
import type { SentGiftCard } from './giftCard';

export const POST_VIRTUAL_GIFT_CARD = 'POST_VIRTUAL_GIFT_CARD';
export const POST_VIRTUAL_GIFT_CARD_SUCCESS = 'POST_VIRTUAL_GIFT_CARD_SUCCESS';
export const POST_VIRTUAL_GIFT_CARD_FAILURE = 'POST_VIRTUAL_GIFT_CARD_FAILURE';
export const POST_VIRTUAL_GIFT_CARD_RESET = 'POST_VIRTUAL_GIFT_CARD_RESET';

export type Purchase = {
  autoReload: boolean;
  /** The saved card that pays. */
  creditCardId: number;
  /** In dollars. */
  reloadAmount: number;
  reloadThreshold: number;
};

/** `from` says where the customer goes on afterwards. */
export const virtualGiftCardAction = (purchase: Purchase, from = 'AddGiftCard') => {
  // The fields are picked by name, so other properties of the object passed in don't get into the
  // action.
  const { autoReload, creditCardId, reloadAmount, reloadThreshold } = purchase;
  return { type: POST_VIRTUAL_GIFT_CARD, autoReload, creditCardId, reloadAmount, reloadThreshold, from } as const;
};
/**
 * Called without a card, it still makes a success, with `virtualCard` undefined, so a handler must
 * allow for that.
 */
export const virtualGiftCardSuccessAction = (virtualCard?: SentGiftCard) =>
  ({ type: POST_VIRTUAL_GIFT_CARD_SUCCESS, virtualCard }) as const;
export const virtualGiftCardFailureAction = (error: ApiError) =>
  ({ type: POST_VIRTUAL_GIFT_CARD_FAILURE, error }) as const;
export const virtualGiftCardResetAction = () => ({ type: POST_VIRTUAL_GIFT_CARD_RESET }) as const;

export const loadingModalOpenAction = (disableAndroidHardwarePress?: boolean) =>
  openModalAction('LOADING_MODAL', { disableAndroidHardwarePress });

const BOUGHT = 'Your funds have been added to your card.';
/** Said when the purchase was found that nobody had answered before. */
const BOUGHT_BEFORE = 'Your last purchase went through after all: the card is yours. Nothing was charged this time.';

/**
 * `isAddGiftCard` is set in both cases; only the text tells an earlier purchase from a new one.
 */
export const successModalOpenAction = (isEarlier = false) =>
  openModalAction('SUCCESS_MODAL', { content: isEarlier ? BOUGHT_BEFORE : BOUGHT, isAddGiftCard: true });
