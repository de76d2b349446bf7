import { lastValueFrom } from 'rxjs';
import { parseZipCode } from '#/foundation/commonUtils';
import { PaymentType } from '#/foundation/constants';
import type { SubmitOrderPayload } from '#/state/actions/bag/order';
import { generatePayOrderDetail, InitPRApple, InitPRGoogle } from '#/state/services/checkout/mobilePayRequests';
import type { Checkout } from './submission';

type WalletPayment = Pick<SubmitOrderPayload, 'paymentData' | 'transactionIdentifier' | 'walletBillingZipcode'>;

async function askApplePay({ order, bill }: Checkout): Promise<WalletPayment> {
  const detail = generatePayOrderDetail({ ...order, tip: bill.tip }, bill.donation);
  const payment = await lastValueFrom(InitPRApple(detail), { defaultValue: undefined });
  if (!payment) throw new Error('No Apple Pay');
  const { paymentData, transactionIdentifier, zipCode } = payment;
  return { paymentData, transactionIdentifier, walletBillingZipcode: parseZipCode(zipCode) };
}

async function askGooglePay({ order, bill }: Checkout): Promise<WalletPayment> {
  const { token, zipCode } = await lastValueFrom(InitPRGoogle(bill.total, order.orderId ?? 0));
  return { paymentData: token, transactionIdentifier: null, walletBillingZipcode: parseZipCode(zipCode) };
}

/** Asks the phone's wallet for the sum on the screen. */
export const askWallet = (checkout: Checkout) =>
  checkout.paymentType === PaymentType.APPLE_PAY ? askApplePay(checkout) : askGooglePay(checkout);
