/*
 * Reports sign-ins, fuel activations and purchases to the attribution platform. All three end in
 * record, which creates a content item, logs the event with the fields a callback returns, and
 * swallows a failure of any of these steps. Activations and purchases first pass a gate made by
 * createOnce when the module loads, so that a repeated report stops before record. Purchases and
 * sign-ins also carry the retail-media fields, read from the store at the time of logging.
 */
import { cacheBuster, checkPaymentMethod, getUserIp } from '#/foundation/commonUtils';
import { currency, RealMediaNetworkTag } from '#/foundation/constants';
import { hashStringValue } from '#/foundation/encryption';
import { getPromoCode } from '#/foundation/orderingHelpers';
import { createContentItem, logAttributionEvent, PURCHASE_EVENT } from '#/platform/attribution';
import type { AnalyticsFields } from '#/platform/phoneAnalytics';
import { getStoreState, type RootState } from '#/state/storeRef';
import type { Id } from './event';
import { createOnce } from './once';
import { getDeliveryMethod } from './pickup';
import { isPurchase, type Order, type Submission, type SubmitReply } from './submission';
import { SIGN_IN_SIGN_UP } from './vocabulary';

type Told = Pick<RootState, 'deviceSettings'> & Partial<Pick<RootState, 'home'>>;

/** What the retail-media network asks for beside the events. The customer's address goes as a digest alone. */
function getRmnStandardFields() {
  // Told and the added undefined admit that there may be no state, or one without home, which is
  // why the reads below are optional and fall back to empty texts.
  const state: Told | undefined = getStoreState();
  const email = state?.home?.emailAddress;
  return {
    dvcid: state?.deviceSettings.advertisingIdentifierInfo?.advertisingIdentifier ?? '',
    companyId: RealMediaNetworkTag.COMPANY_ID,
    companyMagic: RealMediaNetworkTag.COMPANY_MAGIC,
    formId: RealMediaNetworkTag.FORM_ID,
    cachebuster: cacheBuster(),
    userAgent: state?.deviceSettings.userAgent ?? '',
    userIp: getUserIp() ?? undefined,
    userId: state?.home?.digitalCustomerId ?? '',
    emailHash: email ? hashStringValue(email) : '',
  };
}

/** Neither holds its caller up nor fails. */
async function record(contentId: string, event: string, getFields: () => AnalyticsFields): Promise<void> {
  // getFields runs inside the try, after the content item is there, so an error thrown while the
  // callback gathers its fields is swallowed too.
  try {
    const item = await createContentItem(contentId);
    await logAttributionEvent(event, item, getFields());
  } catch {
    // Nobody waits for a conversion.
  }
}

export const branchCreateAccountOrSignIn = (step: string) =>
  record('signin', 'signin', () => ({
    customData: { function: SIGN_IN_SIGN_UP, step_name: step, ...getRmnStandardFields() },
  }));

type FuelPayment = { store_number?: Id; pump_number?: Id; payment_method?: string };

const isNewActivation = createOnce();

/** Each transaction counts once. An answer needn't name it. */
export async function branchComponentFuelPaymentConfirmation(
  { transactionId }: { transactionId?: Id | null },
  { store_number, pump_number, payment_method }: FuelPayment,
) {
  // The id is tested first, so an activation without one skips the gate and is reported each time.
  // Passing a missing id to the gate would make unnamed activations shut each other out.
  if (transactionId && !isNewActivation(transactionId)) return;
  await record('FuelActivationComplete', 'FuelActivationComplete', () => ({
    customData: { store_number, pump_number, payment_method },
  }));
}

/**
 * Gives the lines of the order as one JSON text. Item 7 called 'Bagel', bought twice, starts as
 * product_id '7', name 'bagel', quantity 2. A price that is undefined drops out, as JSON has no
 * such value.
 */
function getItemsPurchased({ menuItems }: Order) {
  if (!menuItems?.length) return '';
  const items = menuItems.map(({ menuItemId, displayName, menuItemQuantity, menuItemPrice }) => ({
    product_id: menuItemId?.toString(),
    name: displayName?.toLowerCase(),
    quantity: menuItemQuantity,
    price: menuItemPrice,
  }));
  return JSON.stringify(items);
}

/**
 * Numbers go out as texts, and the total appears twice, as revenue and as conversionValue. An
 * order for as soon as possible sends 'asap' as its time, any other its pickupDateTime.
 */
const orderFields = ({ order, isASAPOrder, pickupDateTime, paymentType }: Submission) => ({
  currency,
  transaction_id: order.transactionId?.toString() ?? '',
  order_id: order.orderId?.toString() ?? '',
  revenue: order.totalPrice?.toString() ?? '',
  coupon: getPromoCode(order),
  affiliation: 'mobile app',
  payment_method: checkPaymentMethod(order.deliveryMethod, paymentType),
  purchase_loc: order.storeNumber?.toString(),
  time_of_day_selection: isASAPOrder ? 'asap' : pickupDateTime,
  order_type: getDeliveryMethod(order.deliveryMethod),
  store_number: order.storeNumber?.toString(),
  conversionValue: order.totalPrice?.toString() ?? '',
  itemsPurchased: getItemsPurchased(order),
});

/**
 * Kept apart from isNewActivation, so that an order and a fuel transaction with equal ids don't
 * block each other.
 */
const isNewOrder = createOnce();

export async function branchOrderStatus(reply: SubmitReply | null | undefined, submission: Submission) {
  // The reply is checked before the gate. The other way round, a reply that is no purchase would
  // use up the order's id, and a later successful submission would go unreported.
  if (!isPurchase(reply) || !isNewOrder(submission.order.orderId ?? '')) return;
  const order = orderFields(submission);
  // The order's fields are sent twice, at the top level and again inside customData, each time
  // with the retail-media fields.
  await record('conversion', PURCHASE_EVENT, () => ({
    ...order,
    ...getRmnStandardFields(),
    customData: { ...order, ...getRmnStandardFields() },
  }));
}
