/*
 * Turns the gateway's reply about an order into the record the app keeps. parseOrder does this in
 * one pass: it copies most fields, hands lines, store, delivery and help to their own parsers, and
 * derives the rest, such as the donation, the item count and whether ingredients are missing. The
 * type OrderRecord is inferred from its result. The parsers for lines, store and help are exported
 * again from here, so importers can get them all in one place.
 */
import { isNullOrUndefinedOrZeroLength } from '#/foundation/commonUtils';
import { type DeliveryMethods, INVALID_TIP } from '#/foundation/constants';
import { type DateInput, readDate } from '#/foundation/dates';
import { entriesOf, type Sent } from '#/foundation/sent';
import type { SentMenuItem } from '#/state/actions/menu/menuRecord';
import { parseOrderHelp, type SentOrderHelp } from '#/state/actions/support/orderHelp';
import type { SentInBagOffer } from './inBagOffer';
import {
  type OrderDiscount,
  type OrderId,
  type OrderMenuItem,
  type OrderMenuItemDetail,
  parseOrderItems,
  type SentOrderItem,
} from './orderLine';
import { parseStore, type SentOrderStore } from './orderStore';

export * from '#/state/actions/support/orderHelp';
export * from './orderLine';
export * from './orderStore';

/**
 * The round-up for charity arrives among these too, told apart only by its orderChargeType.
 */
export type OrderCharge = Sent<{
  orderChargeType: string;
  orderChargeValue: number;
  orderChargeTitle: string;
  orderChargeDescription: string;
}>;

/** The order's way to the customer's door. */
export type SentOrderDelivery = Sent<{
  deliveryStatus: string;
  deliveryTime: string;
  eta: string | number;
  deliveryAddress: string;
  deliveryPhoneNumber: string;
  unit: string;
  deliveryInstructions: string;
  /**
   * Each coordinate can be absent by itself, so check both before using them.
   */
  coordinates: Sent<{ lat: number; lng: number }>;
  deliveryTrackingUrl: string;
  isContactless: boolean;
}>;

/** Expiries are written "YY/MM". */
type OrderPaymentDetails = Sent<{
  ccType: string;
  ccExpiry: string;
  ccLastFourDigits: string;
  authRefNumber: string;
}>;

/**
 * A reply that leaves defaultFlag out is read as true by parseOrder.
 */
type OrderPaymentMethod = Sent<{
  defaultFlag: boolean;
  giftCardId: OrderId;
  userPaymentSourceId: OrderId;
  paymentMethodId: number;
}>;

/**
 * A menu item with the id of its recommendation, which several items may share or lack.
 */
type SentRecommendation = SentMenuItem & Sent<{ recommendationUUID: string }>;

/** An order as the gateway tells it: the open bag, or one that was placed. */
export type OrderReply = Sent<{
  orderId: OrderId;
  transactionId: OrderId;
  transactionIdToDisplay: string;
  customerId: OrderId;
  altCustomerId: OrderId;
  storeNumber: string;
  sourceType: number;
  orderType: string;
  orderStatus: string;
  status: string;
  failureMessage: string;
  paymentType: string | number;
  paymentStatus: string;
  tenderId: OrderId;
  paymentDetails: OrderPaymentDetails;
  defaultPaymentMethod: OrderPaymentMethod;
  deliveryMethod: DeliveryMethods;
  tripOptions: readonly string[];
  phoneNumber: string;
  isTimeOfDayOrderingEnable: boolean;
  pickupDateTime: string;
  subTotal: number;
  subTotalForTips: number;
  tax: number;
  tip: number;
  totalPrice: number;
  totalDiscount: number;
  totalOrderLevelDiscount: number;
  deliveryFee: number;
  deliveryFeeTitle: string;
  deliveryFeeDescription: string;
  ruvoDeliveryFee: number;
  ruvoDeliveryFeeWaived: boolean;
  ruvoDeliveryFeeTitle: string;
  ruvoDeliveryFeeDescription: string;
  ruvoDeliveryFeeThresholdMessage: string;
  orderDiscounts: readonly (OrderDiscount | null)[];
  orderCharge: readonly (OrderCharge | null)[];
  roundupAutoSelected: boolean;
  suggestedTipsPercentage: readonly number[];
  /**
   * When this or the next flag is null or absent, parseOrder works it out from the lines.
   */
  hasMissingIngredients: boolean;
  requiresUserAction: boolean;
  allowInAppTransaction: boolean;
  /**
   * The four dates may come in any form readDate takes; the record holds them in milliseconds.
   */
  dateCreated: DateInput;
  receiptDateTime: DateInput;
  completionTime: DateInput;
  submittedTime: DateInput;
  store: SentOrderStore;
  menuItems: readonly (SentOrderItem | null)[];
  delivery: SentOrderDelivery;
  orderHelp: SentOrderHelp;
  /**
   * Kept in the record and also given to parseOrderHelp, as it bears on where the help choices
   * lead.
   */
  deliverySupportMethod: string;
  offers: readonly (SentInBagOffer | null)[];
  recommendations: readonly (SentRecommendation | null)[];
}>;

/**
 * Used both to find the donation and to strip it from the charges. The two must agree, or the
 * round-up would be shown twice or not at all.
 */
const ROUNDUP = 'ROUNDUP';

/** What the order is rounded up by for charity. */
export function parseDonationRoundup(
  charges: OrderReply['orderCharge'],
  roundupAutoSelected: OrderReply['roundupAutoSelected'],
) {
  // Only the first round-up counts: of 0.37 and 0.5 the donation is 0.37.
  const roundup = entriesOf(charges).find(({ orderChargeType }) => orderChargeType === ROUNDUP);
  // Undefined when there is no round-up, so its presence tells whether there is a donation. A
  // missing roundupAutoSelected is read as false.
  return roundup && { orderChargeValue: roundup.orderChargeValue, roundupAutoSelected: roundupAutoSelected ?? false };
}

/**
 * NonNullable takes away the undefined that stands for no donation.
 */
export type DonationRoundup = Readonly<NonNullable<ReturnType<typeof parseDonationRoundup>>>;

/**
 * Reads the raw reply, so it can be asked without parsing the order. No offers means false, and a
 * single inapplicable one is enough for true.
 */
export const orderHasInapplicableRewards = ({ offers }: Pick<OrderReply, 'offers'>) =>
  entriesOf(offers).some(({ applicability }) => applicability === 'INAPPLICABLE');

/**
 * An ingredient the gateway says nothing about is not missing, because toCondiment has already set
 * isAvailable to true.
 */
const isMissing = ({ isAvailable }: OrderMenuItemDetail) => !isAvailable;
/**
 * The flag is a plain boolean by now, so nothing but a true sent by the gateway gets here as one.
 */
const needsChoice = ({ requiresUserAction }: OrderMenuItemDetail) => requiresUserAction;

/** A line that can't be had at all is another matter. */
const hasMissingIngredients = ({ isAvailable, menuItemDetails, comboMenuItems }: OrderMenuItem) =>
  isAvailable &&
  (menuItemDetails.some(isMissing) ||
    comboMenuItems.some(component => !component.isAvailable || component.menuItemDetails.some(isMissing)));

/**
 * Leaves out the line's own flag but counts that of a combo's part. Unlike the check for missing
 * ingredients, it doesn't ask whether the line can be had. It looks at the parts and their
 * ingredients, and no deeper.
 */
const requiresUserAction = ({ menuItemDetails, comboMenuItems }: OrderMenuItem) =>
  menuItemDetails.some(needsChoice) ||
  comboMenuItems.some(component => component.requiresUserAction || component.menuItemDetails.some(needsChoice));

/**
 * The spread keeps every field as sent, isContactless included, and adds a flag that is false when
 * the gateway is silent.
 */
const parseDelivery = (sent: SentOrderDelivery) => ({ ...sent, isContactlessDelivery: sent.isContactless ?? false });

export type OrderDelivery = Readonly<ReturnType<typeof parseDelivery>>;

/**
 * An empty reply is allowed and gives an order without lines. Plain fields are passed on as they
 * came, so null and undefined stay what they were; only lists, flags and derived values get
 * defaults. The reply itself is not changed.
 */
export function parseOrder(reply: OrderReply) {
  // Read once and used for the lines, the item count and the two checks, so that these agree with
  // each other.
  const menuItems = parseOrderItems(reply.menuItems);
  // The lines as sent are needed as well: ageRestrictedCategory isn't carried over by toLine, so
  // the parsed lines can't answer for it.
  const sentLines = entriesOf(reply.menuItems);
  // The gateway's hasMissingIngredients and requiresUserAction go first, and ?? lets its false
  // stand; with || the lines would overrule it. In defaultPaymentMethod the spread comes after the
  // default, so a defaultFlag of false survives. Suggested tips of 15 and 18 become 15, 18 and
  // INVALID_TIP, in a new list. Quantities of 2 and 1 give a totalItemCount of 3, with a combo
  // counted by its line and not by its parts.
  return {
    orderId: reply.orderId,
    transactionId: reply.transactionId,
    transactionIdToDisplay: reply.transactionIdToDisplay,
    customerId: reply.customerId,
    altCustomerId: reply.altCustomerId,
    storeNumber: reply.storeNumber,
    /** DIGITAL when it was placed in the app. */
    sourceType: reply.sourceType,
    orderType: reply.orderType,
    orderStatus: reply.orderStatus,
    status: reply.status,
    failureMessage: reply.failureMessage,
    paymentType: reply.paymentType,
    paymentStatus: reply.paymentStatus,
    tenderId: reply.tenderId,
    paymentDetails: reply.paymentDetails,
    defaultPaymentMethod: reply.defaultPaymentMethod ? { defaultFlag: true, ...reply.defaultPaymentMethod } : undefined,
    deliveryMethod: reply.deliveryMethod,
    tripOptions: reply.tripOptions,
    phoneNumber: reply.phoneNumber,
    isTimeOfDayOrderingEnable: reply.isTimeOfDayOrderingEnable,
    pickupDateTime: reply.pickupDateTime,
    subTotal: reply.subTotal,
    subTotalForTips: reply.subTotalForTips,
    /** Null or absent while nobody knows it; 0 is a tax. */
    tax: reply.tax,
    tip: reply.tip,
    totalPrice: reply.totalPrice,
    totalDiscount: reply.totalDiscount,
    totalOrderLevelDiscount: reply.totalOrderLevelDiscount,
    deliveryFee: reply.deliveryFee,
    deliveryFeeTitle: reply.deliveryFeeTitle,
    deliveryFeeDescription: reply.deliveryFeeDescription,
    ruvoDeliveryFee: reply.ruvoDeliveryFee,
    ruvoDeliveryFeeWaived: reply.ruvoDeliveryFeeWaived,
    ruvoDeliveryFeeTitle: reply.ruvoDeliveryFeeTitle,
    ruvoDeliveryFeeDescription: reply.ruvoDeliveryFeeDescription,
    ruvoDeliveryFeeThresholdMessage: reply.ruvoDeliveryFeeThresholdMessage,
    orderDiscounts: entriesOf(reply.orderDiscounts),
    /** Without the round-up, which is the donation. */
    orderCharge: entriesOf(reply.orderCharge).filter(({ orderChargeType }) => orderChargeType !== ROUNDUP),
    donationRoundup: parseDonationRoundup(reply.orderCharge, reply.roundupAutoSelected),
    /** The last stands for a tip of the customer's own. */
    suggestedTipsPercentage: [...(reply.suggestedTipsPercentage ?? []), INVALID_TIP],
    hasAgeRestrictedMenuItems: sentLines.some(({ ageRestrictedCategory }) => Boolean(ageRestrictedCategory)),
    hasInapplicableRewards: orderHasInapplicableRewards(reply),
    hasMissingIngredients: reply.hasMissingIngredients ?? menuItems.some(hasMissingIngredients),
    requiresUserAction: reply.requiresUserAction ?? menuItems.some(requiresUserAction),
    allowInAppTransaction: reply.allowInAppTransaction === true,
    dateCreated: readDate(reply.dateCreated).ms,
    receiptDateTime: readDate(reply.receiptDateTime).ms,
    completionTime: readDate(reply.completionTime).ms,
    submittedTime: readDate(reply.submittedTime).ms,
    store: parseStore(reply.store),
    menuItems,
    totalItemCount: menuItems.reduce((sum, { menuItemQuantity }) => sum + menuItemQuantity, 0),
    delivery: reply.delivery ? parseDelivery(reply.delivery) : undefined,
    orderHelp: reply.orderHelp ? parseOrderHelp(reply.orderHelp, reply.deliverySupportMethod) : undefined,
    deliverySupportMethod: reply.deliverySupportMethod,
  };
}

/**
 * parseOrder doesn't set isReviewedOrder, so on a freshly read order it is absent, which is why it
 * is optional and added outside the inferred type.
 */
export type OrderRecord = Readonly<ReturnType<typeof parseOrder>> & {
  /** It comes from the review step of checkout. */
  readonly isReviewedOrder?: boolean;
};

/** An order whose tax isn't known can only be paid in the store. A tax of 0 is known. */
export const isTaxKnown = ({ tax }: Pick<OrderRecord, 'tax'>) => !isNullOrUndefinedOrZeroLength(tax);
