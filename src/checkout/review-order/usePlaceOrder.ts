import { useRef } from 'react';
import { getWalletError, isCancelled } from '#/common/cards/walletErrors';
import { useStable } from '#/common/hooks/useStable';
import { getWalletName } from '#/foundation/commonUtils';
import { DelayValue, PaymentType } from '#/foundation/constants';
import { insufficientFundError } from '#/foundation/errors';
import { isDelivery } from '#/foundation/isDelivery';
import { openModalAction } from '#/state/actions/app/modal';
import {
  clearPromoCodeAction,
  getGooglePayTokenAction,
  resolveGooglePayTokenAction,
  type SubmitOrderPayload,
  submitOrderAction,
} from '#/state/actions/bag/order';
import { isPromoCodeError, orderProcessingModalOpenAction } from '#/state/actions/bag/orderDialogs';
import { trackEditOrder } from '#/state/analytics/checkout';
import { REVIEW_ORDER_SCREEN } from '#/state/analytics/vocabulary';
import { errorModalOpenAction } from '#/state/epics/failure';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { hasLess } from '../pickup-schedule/payments';
import { buildSubmission, type Checkout } from './submission';
import { askWallet } from './walletPayment';

/** With tip and donation: the gateway takes them with the rest or takes nothing. */
const isTipExceedBalance = ({ paymentType, bill }: Checkout, balance?: number) =>
  paymentType === PaymentType.GIFT_CARD && hasLess({ balance }, bill.total);

function explainFunds({ order, bill }: Checkout) {
  if (isDelivery(order)) return insufficientFundError;
  const ways = bill.donation > 0 ? ', pay another way or leave out the donation' : ' or pay another way';
  return { ...insufficientFundError, messageDescription: `Please reload your gift card${ways}.` };
}

/** True at most once a second, so that a second tap on the same button isn't a second order. */
function useFirstTap() {
  const last = useRef(Number.NEGATIVE_INFINITY);
  return {
    isFirst() {
      const isFree = performance.now() - last.current >= DelayValue.ONE_SECOND;
      if (isFree) last.current = performance.now();
      return isFree;
    },
    /** The last tap has led to nothing. */
    forget() {
      last.current = Number.NEGATIVE_INFINITY;
    },
  };
}

type Options = {
  /** What is left on the chosen gift card, as far as it is known. */
  balance?: number;
  /** To choose another way to pay. */
  editPaymentType: () => void;
};

/** Places the order that the customer sees, once. */
export function usePlaceOrder({ balance, editPaymentType }: Options) {
  const dispatch = useAppDispatch();
  const isMobilePayEnabled = useAppSelector(state => state.orderingSummary.isMobilePayEnabled);
  const isUnderWay = useAppSelector(state => state.actionedOrder.isLoading);
  const pricingError = useAppSelector(state => state.currentOrder.error);
  const taps = useFirstTap();
  /** The phone's sheet is open, of which the store knows nothing. */
  const isWalletOpen = useRef(false);

  function place(submission: SubmitOrderPayload) {
    dispatch(orderProcessingModalOpenAction(true));
    dispatch(submitOrderAction(submission));
  }

  async function payByWallet(checkout: Checkout) {
    const isGoogle = checkout.paymentType === PaymentType.GOOGLE_PAY;
    if (isGoogle) dispatch(getGooglePayTokenAction());
    isWalletOpen.current = true;
    try {
      const payment = await askWallet(checkout);
      if (isGoogle) dispatch(resolveGooglePayTokenAction());
      place({ ...buildSubmission(checkout), ...payment });
    } catch (failure) {
      taps.forget();
      if (isGoogle) dispatch(resolveGooglePayTokenAction());
      if (!isCancelled(failure)) {
        dispatch(errorModalOpenAction({ error: getWalletError(checkout.paymentType, failure), confirmText: 'OK' }));
      }
    } finally {
      isWalletOpen.current = false;
    }
  }

  function warnOfWallet(wallet: string) {
    dispatch(
      openModalAction('CONFIRMATION_MODAL', {
        title: `${wallet} not available at this Store`,
        content: 'Please select a different payment method or hit cancel to choose another store',
        closeText: 'Payment Method',
        dismissText: 'Cancel',
        action: editPaymentType,
      }),
    );
  }

  return useStable((checkout: Checkout) => {
    if (isUnderWay || isWalletOpen.current || !taps.isFirst()) return;
    // The sheet that tells of a refused code takes its time: nobody pays the full price before they know.
    if (isPromoCodeError(pricingError)) {
      dispatch(clearPromoCodeAction());
      dispatch(errorModalOpenAction({ error: pricingError, confirmText: 'OK', shouldShowErrorCode: false }));
      return;
    }
    if (isTipExceedBalance(checkout, balance)) {
      dispatch(errorModalOpenAction({ error: explainFunds(checkout), confirmText: 'OK' }));
      return;
    }
    const wallet = getWalletName(checkout.paymentType);
    if (wallet && !isMobilePayEnabled) return warnOfWallet(wallet);
    trackEditOrder({ app_screen_view: REVIEW_ORDER_SCREEN, component_label: 'place order' });
    if (wallet) payByWallet(checkout);
    else place(buildSubmission(checkout));
  });
}
