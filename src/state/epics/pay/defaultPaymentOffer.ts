/*
 * Decides after a choice of payment whether to offer it as the new default, and builds the dialog
 * that saves it. The result is a list with one action or none, which callers can spread among
 * others.
 */
import type { PaymentType } from '#/foundation/constants';
import { openModalAction } from '#/state/actions/app/modal';
import type { ReviewOrderConfig } from '#/state/actions/checkout/checkoutChoice';
import { addDefaultPaymentAction } from '#/state/actions/pay/defaultPayment';
import type { RootState } from '#/state/storeRef';

type Chosen = Pick<ReviewOrderConfig, 'giftCardID' | 'paymentType' | 'userPaymentSourceId'>;

const NO_CARD = -1;
/**
 * Makes ids comparable: '57' and 57 both give 57, while null, undefined, 0 and text that isn't a
 * number give -1. Two absent cards therefore count as equal.
 */
const readId = (id: string | number | null | undefined) => Number(id) || NO_CARD;

function isWorthAsking({ paymentMethods, orderingSummary, currentOrder }: RootState, chosen: Chosen) {
  const { defaultPaymentMethod: known, paymentMethodResponse } = paymentMethods;
  if (!known || currentOrder.currentOrder.hasInapplicableRewards) return false;
  const { giftCard = [], creditCards = [] } = paymentMethodResponse?.paymentMethods ?? {};
  const cards = giftCard.length + creditCards.length;
  // Two cards are a choice by themselves; a single one is a choice only if mobile pay is enabled
  // as well.
  const hasChoice = cards > 1 || (cards === 1 && orderingSummary.isMobilePayEnabled);
  // Without a default so far, having a choice is reason enough to ask, whatever was chosen.
  if (known.defaultPaymentMethodId <= 0 && hasChoice) return true;
  return (
    readId(chosen.giftCardID) !== readId(known.giftCardId) ||
    readId(chosen.userPaymentSourceId) !== readId(known.userPaymentSourceId) ||
    chosen.paymentType !== known.paymentMethodId
  );
}

/**
 * A gift card id of -1 means no card, and is passed on as undefined.
 */
const offer = (paymentType: PaymentType, giftCardId: number, userPaymentSourceId: number) =>
  openModalAction('DEFAULT_PAYMENT_MODAL', {
    paymentType,
    saveAction: addDefaultPaymentAction(
      paymentType,
      giftCardId > 0 ? giftCardId : undefined,
      true,
      userPaymentSourceId,
    ),
  });

/** Asks whether to pay that way from now on, where it isn't so already. */
export const getDefaultPaymentActions = (state: RootState, chosen: Chosen) =>
  isWorthAsking(state, chosen)
    ? [offer(chosen.paymentType, readId(chosen.giftCardID), readId(chosen.userPaymentSourceId))]
    : [];
