import { useRef, useState } from 'react';
import { isSameWay, type PayWayId } from '#/common/cards/payWays';
import { useChange } from '#/common/hooks/useChange';
import { isInAppPaymentCreditCardEnabled } from '#/foundation/commonUtils';
import { PaymentType } from '#/foundation/constants';
import { useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';
import { findOpeningPayment, findPayment, type Means, toPayWayId } from './payments';
import { usePhoneWallet } from './usePhoneWallet';

const { IN_STORE, GIFT_CARD, INAPP_CREDIT_CARD } = PaymentType;

/** Paying in the store is no choice among cards. */
function getCached({ orderCheckoutStorage }: RootState): PayWayId | undefined {
  const { paymentType, paymentCardId } = orderCheckoutStorage.orderCheckoutUserSelection;
  if (paymentType === undefined || paymentType <= IN_STORE) return undefined;
  const isCard = paymentType === GIFT_CARD || paymentType === INAPP_CREDIT_CARD;
  return isCard ? { paymentType, cardId: paymentCardId } : { paymentType };
}

function getPreferred({ paymentMethods }: RootState): PayWayId | undefined {
  const known = paymentMethods.defaultPaymentMethod;
  if (!known) return undefined;
  const { paymentMethodId: paymentType, giftCardId, userPaymentSourceId } = known;
  if (paymentType === GIFT_CARD) return { paymentType, cardId: giftCardId };
  return paymentType === INAPP_CREDIT_CARD ? { paymentType, cardId: userPaymentSourceId } : { paymentType };
}

/**
 * What the order is paid with. Only the name of a payment is kept: a card that was removed, has expired or has too little
 * left by now is no longer chosen.
 */
export function usePayment() {
  const methods = useAppSelector(state => state.paymentMethods.paymentMethodResponse?.paymentMethods);
  const order = useAppSelector(state => state.currentOrder.currentOrder);
  const hasInAppCards = useAppSelector(
    state =>
      isInAppPaymentCreditCardEnabled(state.session.preferences) &&
      state.paymentMethods.paymentMethodResponse?.paymentMethodGrants.payByCreditCard === true,
  );
  const cached = useAppSelector(getCached, isSameWay);
  const preferred = useAppSelector(getPreferred, isSameWay);
  const { newUserPaymentSourceId: newCardId, isAdding } = useAppSelector(state => state.inAppCreditCard);
  /** Untouched until the first tap; then a payment, or none. */
  const [choice, setChoice] = useState<{ key?: PayWayId }>();
  // Whoever adds a card on the way wants to pay with it, unless they choose another while it is being saved.
  const choiceBefore = useRef(choice);
  useChange(isAdding, isNow => {
    if (isNow) choiceBefore.current = choice;
  });
  useChange(newCardId, cardId => {
    if (cardId && choice === choiceBefore.current) setChoice({ key: { paymentType: INAPP_CREDIT_CARD, cardId } });
  });
  const wallet = usePhoneWallet(paymentType => setChoice({ key: { paymentType } }));

  const means: Means = {
    methods: methods ?? {},
    order,
    wallet: wallet.isSetUp ? wallet.paymentType : undefined,
    hasInAppCards,
  };
  const payment = choice
    ? choice.key && findPayment(choice.key, means)
    : findOpeningPayment({ cached, preferred, hasNewCard: Boolean(newCardId) }, means);

  const isChosen = (key: PayWayId) => payment !== undefined && isSameWay(toPayWayId(payment), key);
  return {
    means,
    wallet,
    payment,
    /** A second tap on the chosen way takes the choice back. */
    toggle: ({ paymentType, cardId }: PayWayId) =>
      setChoice({ key: isChosen({ paymentType, cardId }) ? undefined : { paymentType, cardId } }),
    isChosen,
    /** Going on with a payment is a choice, though nobody has tapped it. */
    settle: () => payment && setChoice({ key: toPayWayId(payment) }),
  };
}

export type PaymentChoice = ReturnType<typeof usePayment>;
