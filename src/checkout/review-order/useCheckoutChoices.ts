import { useState } from 'react';
import { setOrderCheckoutUserSelectionAction } from '#/state/actions/bag/order';
import type { ReviewChoices } from '#/state/actions/checkout/checkoutChoice';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/** What the customer decides on this page. */
export function useCheckoutChoices() {
  const dispatch = useAppDispatch();
  const choices = useAppSelector(state => state.orderCheckoutStorage.orderCheckoutUserSelection.reviewChoices);
  // Not kept with the other choices: it is only about the payment at hand, and another one is chosen on another page.
  const [isDefaultPaymentSelected, setIsDefaultPaymentSelected] = useState(false);
  return {
    ...choices,
    choose: (choice: ReviewChoices) =>
      dispatch(setOrderCheckoutUserSelectionAction({ reviewChoices: { ...choices, ...choice } })),
    isDefaultPaymentSelected,
    setIsDefaultPaymentSelected,
  };
}
