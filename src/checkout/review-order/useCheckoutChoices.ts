import type { Navigation } from '#/router/types';
import { setOrderCheckoutUserSelectionAction } from '#/state/actions/bag/order';
import type { ReviewChoices } from '#/state/actions/checkout/checkoutChoice';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { usePageChoice } from '../usePageChoice';

/** What the customer decides on this page. */
export function useCheckoutChoices(navigation: Navigation) {
  const dispatch = useAppDispatch();
  const choices = useAppSelector(state => state.orderCheckoutStorage.orderCheckoutUserSelection.reviewChoices);
  // Of the payment at hand alone: another one is chosen on another page.
  const [isDefaultPaymentSelected = false, setIsDefaultPaymentSelected] = usePageChoice<boolean>(navigation, 'isUsual');
  return {
    ...choices,
    choose: (choice: ReviewChoices) =>
      dispatch(setOrderCheckoutUserSelectionAction({ reviewChoices: { ...choices, ...choice } })),
    isDefaultPaymentSelected,
    setIsDefaultPaymentSelected,
  };
}
