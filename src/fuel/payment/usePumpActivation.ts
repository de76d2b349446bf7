/*
 * Turns an order into a fuel authorization, along one of two paths. Apple Pay and Google Pay first
 * open their wallet and send its result along with the order; other payment kinds send the order
 * alone. The caller hands the order in at the press, so a change in the store while the wallet is
 * open doesn't alter what is authorized. A ref, a flag in the store and a local flag together
 * cover the time from the press to the outcome.
 */
import { useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { lastValueFrom } from 'rxjs';
import { getWalletError, isCancelled } from '#/common/cards/walletErrors';
import { useBlockedBack } from '#/common/hooks/useBlockedBack';
import { parseZipCode } from '#/foundation/commonUtils';
import { PaymentMethodsType } from '#/foundation/constants';
import { wallets } from '#/platform/wallets';
import type { Navigation } from '#/router/types';
import { getGooglePayTokenAction, resolveGooglePayTokenAction } from '#/state/actions/bag/order';
import type { CurrentFuelOrder, MobilePayResult } from '#/state/actions/fuel/fuel';
import { authorizeFuelPaymentAction } from '#/state/actions/fuel/fuelPayment';
import { errorModalOpenAction } from '#/state/epics/failure';
import { recordPress } from '#/state/epics/fuel/activationRecord';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import {
  generateFuelPayOrderDetail,
  InitPRApple,
  InitPRGoogleForFuel,
} from '#/state/services/checkout/mobilePayRequests';
import type { RootState } from '#/state/storeRef';

const { APPLE_PAY, GOOGLE_PAY } = PaymentMethodsType;

async function payWithApple(): Promise<MobilePayResult> {
  // With a default value, a stream that ends without a payment gives undefined instead of RxJS's
  // EmptyError, so the next line can throw its own error. Either way payByWallet catches it.
  const payment = await lastValueFrom(InitPRApple(generateFuelPayOrderDetail()), { defaultValue: undefined });
  if (!payment) throw new Error('No Apple Pay');
  const { transactionIdentifier, paymentData, zipCode } = payment;
  return { transactionIdentifier, paymentData, zipCode: parseZipCode(zipCode) };
}

async function payWithGoogle(): Promise<MobilePayResult> {
  // There is no default here, so a stream that ends empty rejects with EmptyError and is handled
  // as a failed wallet.
  const { token, zipCode } = await lastValueFrom(InitPRGoogleForFuel());
  return { transactionIdentifier: '', paymentData: token, zipCode: parseZipCode(zipCode) };
}

/**
 * Switches the pump on, for the order that the customer sees when pressing. Until the outcome is there nothing is pressed twice
 * and nobody leaves by the phone's back button.
 */
export function usePumpActivation(navigation: Navigation) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const isActivating = useAppSelector(state => state.fuel.isActivating);
  const [isWalletOpen, setIsWalletOpen] = useState(false);
  // The second of two quick taps comes before the next drawing.
  const isBusy = useRef(false);
  useBlockedBack(isActivating || isWalletOpen);

  async function payByWallet(order: CurrentFuelOrder, kind: number) {
    const isGoogle = kind === GOOGLE_PAY;
    if (isGoogle) dispatch(getGooglePayTokenAction());
    setIsWalletOpen(true);
    try {
      const payment = await (isGoogle ? payWithGoogle() : payWithApple());
      // Whoever was led away from the page doesn't see which pump it would be.
      if (navigation.isFocused()) dispatch(authorizeFuelPaymentAction(order, payment));
      else if (!isGoogle) wallets.applePay.setPaymentStatus(wallets.applePay.FAILURE);
    } catch (failure) {
      if (!isCancelled(failure)) {
        dispatch(errorModalOpenAction({ error: getWalletError(kind, failure), confirmText: 'OK' }));
      }
    } finally {
      // Runs after success, cancelling and failure alike. Without it the back button would stay
      // blocked and the Google token request would never be resolved.
      if (isGoogle) dispatch(resolveGooglePayTokenAction());
      setIsWalletOpen(false);
    }
  }

  return async (order: CurrentFuelOrder) => {
    const kind = order.selectedPaymentMethod?.paymentMethodId;
    // isActivating is as old as the last render, while the ref is current even within one. An
    // order without a payment method stops here, before the press is recorded.
    if (isBusy.current || isActivating || kind === undefined) return;
    isBusy.current = true;
    recordPress(order, getState());
    if (kind === APPLE_PAY || kind === GOOGLE_PAY) await payByWallet(order, kind);
    else dispatch(authorizeFuelPaymentAction(order));
    isBusy.current = false;
  };
}
