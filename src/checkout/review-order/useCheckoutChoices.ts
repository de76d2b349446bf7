import { useState } from 'react';
import type { TipChoice } from './bill';
import type { DeliveryWishes } from './deliveryWishes';

/** What the customer decides on this page. It stays through every new pricing of the order. */
export function useCheckoutChoices() {
  const [tip, setTip] = useState<TipChoice>();
  const [isDonating, setIsDonating] = useState<boolean>();
  const [wishes, setWishes] = useState<DeliveryWishes>();
  const [isDefaultPaymentSelected, setIsDefaultPaymentSelected] = useState(false);
  return {
    tip,
    setTip,
    isDonating,
    setIsDonating,
    wishes,
    setWishes,
    isDefaultPaymentSelected,
    setIsDefaultPaymentSelected,
  };
}
