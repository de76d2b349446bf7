import { replaceHttpWithHttps } from '#/foundation/commonUtils/texts';
import { isNullOrUndefined } from '#/foundation/commonUtils/values';
import { type DeliveryMethods, OrderStatus, VerificationStatus } from '#/foundation/constants';
import { entriesOf, type Sent } from '#/foundation/sent';
import type { SentOrderDelivery } from '#/state/actions/bag/orderRecord';
import type { StoreDeliveryOption, StoreTimeZone } from '#/state/actions/stores/storeRecord';

/** A store as it comes with an order or as the customer's choice. */
export type HomeStore = Sent<{
  storeNumber: string;
  displayStoreNumber: string;
  name: string;
  addressLine1: string;
  city: string;
  state: string;
  zipCode: string;
  latitude: number;
  longitude: number;
  timeZone: StoreTimeZone;
  deliveryOptions: readonly StoreDeliveryOption[];
  curbsideOpen: string;
  curbsideClose: string;
  locationDescription: string;
}>;

/** What the app holds of an order just as it was sent. */
type OrderFacts = {
  orderId: string | number;
  deliveryMethod: DeliveryMethods;
  transactionId: string | number;
  paymentType: string | number;
  receiptDateTime: string;
  pickupDateTime: string;
};

export type HomeOrder = Sent<
  OrderFacts & {
    orderStatus: string;
    /** The order's number for the customer. */
    transactionIdToDisplay: string | number;
    paymentStatus: unknown;
    /** Where the customer waits at the curb. */
    parkedLocation: string;
    delivery: SentOrderDelivery;
    store: HomeStore;
  }
>;

export type HomeGiftCard = Sent<{
  alias: string;
  giftCardNumber: string;
  balance: number;
  imageUrl: string;
  isPinned: boolean;
  giftCardID: number;
}>;

export type AgeVerification = Sent<{
  verificationType: string;
  verificationStatus: string;
  verificationMethod: string;
}>;

type CustomerFacts = {
  altCustomerId: string;
  digitalCustomerId: string;
  firstName: string;
  lastName: string;
  emailAddress: string;
  phoneNumber: string;
  rewardsCardNumber: string;
  rewardCardImageUrl: string;
  customerRewardCardId: string | number;
  itemsInCart: number;
  hasDeliveryAddress: boolean;
  showStoreNumberPreference: boolean;
  deliveryMethod: DeliveryMethods;
  selectedStore: HomeStore;
  /** A survey that waits for the customer. */
  viewHomeScreenSurveyFormId: string;
};

/** The gateway's answer with all that Home shows. */
export type CustomerHomeReply = Sent<
  CustomerFacts & {
    age: number;
    adSpotImage: string;
    orders: readonly HomeOrder[];
    giftCards: readonly HomeGiftCard[];
    verifications: readonly AgeVerification[];
    donationPrompt: Sent<{ showPrompt: boolean }>;
  }
>;

/** How far the customer is from the store of an order, in miles and minutes. */
export type OrderStoreCheck = Sent<{ distance: number; time: number; store: HomeStore }>;

function parseOrder({ store, ...order }: HomeOrder) {
  return {
    orderId: order.orderId,
    deliveryMethod: order.deliveryMethod,
    transactionId: order.transactionId,
    paymentType: order.paymentType,
    receiptDateTime: order.receiptDateTime,
    pickupDateTime: order.pickupDateTime,
    delivery: order.delivery,
    storeNumber: store?.storeNumber,
    displayStoreNumber: store?.displayStoreNumber,
    name: store?.name,
    address: store?.addressLine1,
    city: store?.city,
    state: store?.state,
    zip: store?.zipCode,
    coords: { latitude: store?.latitude, longitude: store?.longitude },
    timeZone: store?.timeZone,
    deliveryOptions: store?.deliveryOptions,
  };
}

const parseCompletedOrder = (order: HomeOrder) => {
  const { transactionIdToDisplay: orderNumber = '', parkedLocation, paymentStatus } = order;
  return {
    ...parseOrder(order),
    orderNumber,
    parkedLocation,
    // Any word on the payment says that there was one.
    isPaid: !isNullOrUndefined(paymentStatus),
    isOrderCompleted: true,
  } as const;
};

const parsePendingOrder = (order: HomeOrder) =>
  ({
    ...parseOrder(order),
    /** The customer was told it at checkout. The tile names it once the store has the order. */
    transactionIdToDisplay: order.transactionIdToDisplay,
    curbsideOpen: order.store?.curbsideOpen,
    curbsideClose: order.store?.curbsideClose,
    isOrderCompleted: false,
    isPendingOrder: true,
  }) as const;

export type CompletedOrder = ReturnType<typeof parseCompletedOrder>;
export type PendingOrder = ReturnType<typeof parsePendingOrder>;

const COMPLETED: readonly unknown[] = [OrderStatus.COMPLETED, OrderStatus.COMPLETED_AND_PAID];

/** Null says that the gateway told nothing of orders. */
export const parseCompletedOrders = (orders: CustomerHomeReply['orders']): CompletedOrder[] | null =>
  orders
    ? entriesOf(orders)
        .filter(({ orderStatus }) => COMPLETED.includes(orderStatus))
        .map(parseCompletedOrder)
    : null;

export const parsePendingOrders = (orders: CustomerHomeReply['orders']): PendingOrder[] | null =>
  orders
    ? entriesOf(orders)
        .filter(({ orderStatus }) => orderStatus === OrderStatus.SUBMITTED)
        .map(parsePendingOrder)
    : null;

const parseAgeVerification = ({ verificationType, verificationStatus, verificationMethod }: AgeVerification) => ({
  ageVerificationPurpose: verificationType || '',
  ageVerificationStatus: verificationStatus,
  ageVerificationMethod: verificationMethod,
  isVerified: verificationStatus === VerificationStatus.VERIFIED,
});

export type AgeVerificationDetail = ReturnType<typeof parseAgeVerification>;
/** By purpose. */
type AgeVerificationDetails = Readonly<Record<string, AgeVerificationDetail | undefined>>;

/** The last word on a purpose counts. */
export const parseAgeVerificationResponse = (sent: CustomerHomeReply['verifications']): AgeVerificationDetails =>
  Object.fromEntries(
    entriesOf(sent)
      .map(parseAgeVerification)
      .map(detail => [detail.ageVerificationPurpose, detail]),
  );

/** What a reply lacks is absent in the record too, so that nothing of an earlier one lives on. */
export const parseResponse = (reply: CustomerHomeReply) => ({
  altCustomerId: reply.altCustomerId,
  digitalCustomerId: reply.digitalCustomerId,
  firstName: reply.firstName,
  lastName: reply.lastName,
  emailAddress: reply.emailAddress,
  phoneNumber: reply.phoneNumber,
  userAge: reply.age,
  rewardsCardNumber: reply.rewardsCardNumber,
  rewardCardImageUrl: reply.rewardCardImageUrl,
  customerRewardCardId: reply.customerRewardCardId,
  itemsInCart: reply.itemsInCart,
  hasDeliveryAddress: reply.hasDeliveryAddress,
  showStoreNumberPreference: reply.showStoreNumberPreference,
  deliveryMethod: reply.deliveryMethod,
  selectedStore: reply.selectedStore,
  viewHomeScreenSurveyFormId: reply.viewHomeScreenSurveyFormId,
  adImageUrl: replaceHttpWithHttps(reply.adSpotImage),
  completedOrders: parseCompletedOrders(reply.orders),
  pendingOrders: parsePendingOrders(reply.orders),
  giftCards: entriesOf(reply.giftCards),
  ageVerificationDetails: parseAgeVerificationResponse(reply.verifications),
  shouldShowDonationPrompt: reply.donationPrompt?.showPrompt ?? false,
});

export type CustomerHome = ReturnType<typeof parseResponse>;
