/*
 * Runs the promo code sheet and its way back. A code from the sheet goes to priceWith, a refusal
 * shows up as the pricing error in the store, and the effect then opens the sheet again with that
 * error.
 */
import { useEffect } from 'react';
import { useChange } from '#/common/hooks/useChange';
import { useStable } from '#/common/hooks/useStable';
import { DelayValue } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import { OpenActionSheetModalAction } from '#/state/actions/app/modal';
import { clearPromoCodeAction } from '#/state/actions/bag/order';
import { isPromoCodeError, OrderErrors } from '#/state/actions/bag/orderDialogs';
import { trackAddPromoCode, trackInvalidPromoCode, trackPromocodeView } from '#/state/analytics/checkout';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/** The sheet for a promo code, which also comes back to tell why one was refused. */
export function usePromoCode(priceWith: (codes: readonly string[]) => void) {
  const dispatch = useAppDispatch();
  const error = useAppSelector(state => state.currentOrder.error);

  const apply = useStable((code: string) => {
    trackAddPromoCode(code);
    // The list replaces what was there, so a new code takes the place of the last one, and
    // `remove` passes an empty list.
    priceWith([code]);
  });

  const openSheet = useStable((promoCodeError?: ApiError | null) => {
    // The refusal stays in the store until the sheet reports that it was seen.
    const onErrorSeen = () => dispatch(clearPromoCodeAction());
    dispatch(
      OpenActionSheetModalAction('PROMO_CODE_ACTION_SHEET_MODAL', {
        promoCodeError,
        onApplyPromoButtonPress: apply,
        onErrorSeen,
      }),
    );
  });

  useChange(error, now => {
    if (now?.error === OrderErrors.INVALID_PROMO_CODE) trackInvalidPromoCode();
  });
  // If the error changes or the page closes during the delay, the cleanup drops the timer and the
  // old refusal opens nothing. openSheet has to stay the same function between renders, or each
  // render would restart the wait.
  useEffect(() => {
    if (!isPromoCodeError(error)) return;
    const timer = setTimeout(() => openSheet(error), DelayValue.TWO_SECOND);
    return () => clearTimeout(timer);
  }, [error, openSheet]);

  return {
    enter: () => {
      trackPromocodeView();
      openSheet();
    },
    remove: () => priceWith([]),
  };
}
