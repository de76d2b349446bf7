/*
 * Words a failed wallet payment for the customer and tells a cancelled one apart. The failure may
 * have any shape, so both functions make sure it is a record before reading from it.
 */
import { isRecord } from '#/foundation/commonUtils';
import { PaymentType } from '#/foundation/constants';
import { type ApiError, ErrorDisplayType } from '#/foundation/errors';

export const isCancelled = (failure: unknown) => isRecord(failure) && failure.code === 'PAYMENT_CANCELLED';

/** What the customer reads when the wallet gave out no payment. Nothing was bought then. */
export function getWalletError(paymentType: number, failure: unknown): ApiError {
  const [wallet, error] =
    paymentType === PaymentType.APPLE_PAY ? ['Apple Pay', 'APPLE_PAY_ERROR'] : ['Google Pay', 'GOOGLE_PAY_ERROR'];
  const description = `${wallet} could not be completed.`;
  // A failure that is no record, or has only empty texts, falls back to the general sentence.
  const { message, description: reason } = isRecord(failure) ? failure : {};
  return {
    error,
    title: `${wallet} Error`,
    description,
    messageDescription: String(message || reason || description),
    displayType: ErrorDisplayType.CUSTOM_DIALOG,
  };
}
