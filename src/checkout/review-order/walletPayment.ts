import { lastValueFrom } from 'rxjs';
import { isRecord, parseZipCode } from '#/foundation/commonUtils';
import { PaymentType } from '#/foundation/constants';
import { type ApiError, ErrorDisplayType } from '#/foundation/errors';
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

export const isCancelled = (failure: unknown) => isRecord(failure) && failure.code === 'PAYMENT_CANCELLED';

/** What the customer reads when the wallet gave out no payment. Nothing was ordered then. */
export function getWalletError(paymentType: PaymentType, failure: unknown): ApiError {
  const [wallet, error] =
    paymentType === PaymentType.APPLE_PAY ? ['Apple Pay', 'APPLE_PAY_ERROR'] : ['Google Pay', 'GOOGLE_PAY_ERROR'];
  const description = `${wallet} could not be completed.`;
  const { message, description: reason } = isRecord(failure) ? failure : {};
  return {
    error,
    title: `${wallet} Error`,
    description,
    messageDescription: String(message || reason || description),
    displayType: ErrorDisplayType.CUSTOM_DIALOG,
  };
}
