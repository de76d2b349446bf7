// Asks the phone's wallet for a payment. What it answers is passed on to the gateway and kept nowhere.

import { defer, EMPTY, from, type Observable } from 'rxjs';
import { isRecord } from '#/foundation/commonUtils';
import { APPLE_PAY_MERCHANT_ID } from '#/foundation/config';
import { currency, GooglePayTotalPriceStatus, INVALID_DONATION_AMOUNT, RUVO_DELIVERY } from '#/foundation/constants';
import { APPLICATION_ACTION, APPLICATION_ERROR, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { toCents } from '#/foundation/formatters';
import { isDelivery } from '#/foundation/isDelivery';
import type { Sent } from '#/foundation/sent';
import { type ApplePayment, type ApplePayOrderDetail, type GooglePayRequest, wallets } from '#/platform/wallets';
import { trackGooglePayAvailableResult } from '#/state/analytics/payment';
import { getGooglePayEnv, MobilePayCardNetworks } from './mobilePay';

/**
 * Trailing zeros are lost: 1250 cents become "12.5" and 1000 become "10".
 */
const toAmountText = (cents: number) => String(cents / 100);

const note = (text: string, category = APPLICATION_ACTION) => captureSentryBreadcrumb(text, category);

/**
 * Makes the text for breadcrumbs only. The callers that rethrow pass on the failure itself, so its
 * code survives.
 */
function messageOf(failure: unknown) {
  if (!failure) return 'Google Pay failed with an unknown error.';
  // Anything that isn't a record yields no fields here and is turned into text as a whole. A
  // record such as { code: 'PAYMENT_CANCELLED' } gives its code.
  const { message, description, code } = isRecord(failure) ? failure : {};
  return String(message || description || code || failure) || 'Google Pay could not be completed.';
}

// Google Pay

/** Whoever tracks the answer names the order that waits for it. */
export async function canMakeGooglePayments(isTracked = false, orderId: number | string = 0): Promise<boolean> {
  // A rejection by the wallet becomes false, so callers have one answer to check. The tracking
  // stands inside the same block: were it to throw, the answer would be false too.
  try {
    const isSetUp = await wallets.googlePay.isGooglePaySetup(getGooglePayEnv(), MobilePayCardNetworks);
    note(`GooglePayEnabledActualResult : ${isSetUp}`);
    // The order_id is added only for a number above 0. The default 0 and text that is no number
    // leave it out.
    if (isTracked) {
      trackGooglePayAvailableResult({
        function_check: 'canMakeGooglePayments',
        googlepay_enabled: isSetUp ? 'true' : 'false',
        ...(Number(orderId) > 0 && { order_id: String(orderId) }),
      });
    }
    return isSetUp;
  } catch (failure) {
    note(`GooglePay availability failed: ${messageOf(failure)}`, APPLICATION_ERROR);
    return false;
  }
}

/**
 * A total of 12.5 is sent as FINAL with the price "12.5". At 0 the status is NOT_CURRENTLY_KNOWN,
 * and the spread of 0 adds no totalPrice at all.
 */
export function buildGooglePayRequest(total = 0): GooglePayRequest {
  const { FINAL, NOT_CURRENTLY_KNOWN } = GooglePayTotalPriceStatus;
  return {
    cardPaymentMethodMap: { gateway: { name: 'Ruvo' }, cardNetworks: MobilePayCardNetworks },
    transaction: {
      totalPriceStatus: total > 0 ? FINAL : NOT_CURRENTLY_KNOWN,
      ...(total && { totalPrice: toAmountText(toCents(total)) }),
    },
    merchantName: 'Ruvo',
  };
}

/**
 * Resolves to the wallet's answer as unparsed JSON text; payWithGoogle takes it apart.
 */
export async function getPaymentGooglePaymentData(total = 0): Promise<string> {
  try {
    const data = await wallets.googlePay.requestPayment(getGooglePayEnv(), buildGooglePayRequest(total));
    // Thrown inside the block, so that an empty answer is noted like a failure of the wallet.
    if (!data) throw new Error('Google Pay returned an empty payment token.');
    return data;
  } catch (failure) {
    note(`Error from native Google Pay module: ${messageOf(failure)}`, APPLICATION_ERROR);
    throw failure;
  }
}

type GooglePayment = { token: string; zipCode?: string };

type PaymentData = {
  tokenizationData: { token: string };
  info?: { billingAddress?: { postalCode?: string } };
};

/**
 * Text that isn't JSON, or that lacks tokenizationData, makes this reject. A missing billing
 * address doesn't: zipCode is then undefined.
 */
async function payWithGoogle(total?: number): Promise<GooglePayment> {
  const { tokenizationData, info }: PaymentData = JSON.parse(await getPaymentGooglePaymentData(total));
  return { token: tokenizationData.token, zipCode: info?.billingAddress?.postalCode };
}

/** Pays an order. A customer who closes the sheet ends it with the code "PAYMENT_CANCELLED". */
export const InitPRGoogle = (total: number, orderId: number | string): Observable<GooglePayment> =>
  defer(async () => {
    // Runs once per subscription, because of defer: nothing is asked of the wallet before someone
    // subscribes, and subscribing again opens a new payment.
    try {
      const isSetUp = await canMakeGooglePayments(true, orderId);
      note(`InitPRGoogle canMakeGooglePayments result: ${isSetUp}`);
      if (!isSetUp) throw new Error('No Google Pay');
      // The await matters. Without it a rejected payment would leave the function past the catch,
      // and the breadcrumb would be missing.
      return await payWithGoogle(total);
    } catch (failure) {
      note(`InitPRGoogle failed: ${messageOf(failure)}`, APPLICATION_ERROR);
      // The same failure goes on, since the subscriber tells a closed sheet by its code.
      throw failure;
    }
  });

/** Pays for fuel, of which nobody knows yet how much it will be. */
export const InitPRGoogleForFuel = (): Observable<GooglePayment> =>
  defer(async () => {
    // Tracked without an order id. The payment that follows names no total, so the request says
    // that the price isn't known yet.
    if (!(await canMakeGooglePayments(true))) throw 'No Google Pay';
    return payWithGoogle();
  });

// Apple Pay

type PaidLine = Sent<{ displayName: string; menuItemQuantity: number; subTotal: number }>;
type Charge = Sent<{ orderChargeType: string; orderChargeTitle: string; orderChargeValue: number }>;

/** What the wallet's sheet tells of an order. */
export type PaidOrder = Sent<{
  orderId: string | number;
  deliveryMethod: number;
  menuItems: readonly PaidLine[];
  tax: number;
  /** As it was chosen on the way to the order. */
  tip: string | number;
  deliveryFee: number;
  deliveryFeeTitle: string;
  ruvoDeliveryFee: number;
  ruvoDeliveryFeeWaived: boolean;
  ruvoDeliveryFeeTitle: string;
  orderCharge: readonly Charge[];
  totalPrice: number;
}>;

/**
 * Takes the value as it stands, while toPricedLine brings it into cents and back first.
 */
const toLine = (label: string, value: string) => ({ label, amount: { currency, value } });
const toPricedLine = (label: string, dollars: number | string | null | undefined) =>
  toLine(label, toAmountText(toCents(dollars)));

/** A line a piece. Where the cents don't divide, the first pieces take one more, so that all add up to the line's sum. */
function toPieceLines({ displayName, menuItemQuantity, subTotal }: PaidLine) {
  // An unknown quantity counts as 0 and gives no lines. The callback then never runs, so nothing
  // is divided by 0.
  const quantity = menuItemQuantity ?? 0;
  // A negative sum is raised to 0, and its pieces are listed at 0.
  const cents = Math.max(0, toCents(subTotal));
  return Array.from({ length: quantity }, (_, piece) => {
    // With 1000 cents and 3 pieces the remainder is 1: piece 0 gets 333 + 1, the others 333,
    // together 1000 again.
    const extra = piece < cents % quantity ? 1 : 0;
    return toLine(displayName ?? '', toAmountText(Math.floor(cents / quantity) + extra));
  });
}

/**
 * The service fee has a line only above 0. The Ruvo fee has one in any case, so a waived fee is
 * visible as 0.
 */
function toDeliveryLines(order: PaidOrder) {
  const fee = order.ruvoDeliveryFeeWaived ? 0 : order.ruvoDeliveryFee;
  return [
    ...((order.deliveryFee ?? 0) > 0 ? [toPricedLine(order.deliveryFeeTitle || 'Service Fee', order.deliveryFee)] : []),
    toPricedLine(order.ruvoDeliveryFeeTitle || RUVO_DELIVERY, fee),
  ];
}

/** The charity's round-up stands among the lines as a donation. */
const toChargeLines = ({ orderCharge }: PaidOrder) =>
  (orderCharge ?? [])
    .filter(({ orderChargeType, orderChargeValue }) => (orderChargeValue ?? 0) > 0 && orderChargeType !== 'ROUNDUP')
    .map(({ orderChargeTitle, orderChargeValue }) => toPricedLine(orderChargeTitle ?? '', orderChargeValue));

/**
 * The total is not the sum of the lines. It is totalPrice plus tip and donation, added in cents to
 * keep binary fractions out: 1010 + 250 + 20 = 1280, shown as "12.8".
 */
export function generatePayOrderDetail(order: PaidOrder, donation = INVALID_DONATION_AMOUNT): ApplePayOrderDetail {
  // Counts for a delivery only. Its line keeps the text as it was chosen, "2.50" and not "2.5".
  const tip = isDelivery(order) && order.tip ? order.tip : undefined;
  // The default stands for no donation. That, anything below it and 0 give no line and add
  // nothing.
  const given = donation > INVALID_DONATION_AMOUNT ? donation : 0;
  // A tax of 0 has its line; only an unknown tax has none.
  const { tax } = order;
  return {
    id: String(order.orderId ?? ''),
    displayItems: [
      ...(order.menuItems ?? []).flatMap(toPieceLines),
      ...(tax !== undefined && tax !== null ? [toPricedLine('Tax', tax)] : []),
      ...(tip ? [toLine('TIP', String(tip))] : []),
      ...(given ? [toPricedLine('Donation', given)] : []),
      ...(isDelivery(order) ? toDeliveryLines(order) : []),
      ...toChargeLines(order),
    ],
    total: toLine('RUVO', toAmountText(toCents(order.totalPrice) + toCents(tip) + toCents(given))),
  };
}

/** The wallet authorises a dollar; what was pumped is settled afterwards. */
export const generateFuelPayOrderDetail = (): ApplePayOrderDetail => ({
  displayItems: [{ ...toLine('You will be charged only for what you pump', '0.0'), type: 'pending' }],
  total: { ...toLine('RUVO', '1.0'), type: 'pending' },
});

/** Ends without a payment on a phone that can't pay. */
export const InitPRApple = (detail: ApplePayOrderDetail): Observable<ApplePayment> =>
  defer(() =>
    wallets.applePay.canMakePayments
      ? from(wallets.applePay.processPaymentWithOrder(detail, MobilePayCardNetworks, APPLE_PAY_MERCHANT_ID))
      : EMPTY,
  );
