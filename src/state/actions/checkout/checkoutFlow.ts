import type { DeliveryMethods, PaymentType } from '#/foundation/constants';
import type { SubmitOrderPayload } from '#/state/actions/bag/order';
import type { StoreTimeZone } from '#/state/actions/stores/storeRecord';
import type { PickupSelection, ReviewOrderConfig } from './checkoutChoice';

export const CHECKOUT_PAY_NOW = 'CHECKOUT_PAY_NOW';
export const REVIEW_ORDER = 'REVIEW_ORDER';
export const CHECK_OPEN_ORDER = 'CHECK_OPEN_ORDER';

export type PayNowConfig = {
  deliveryMethod?: DeliveryMethods | null;
  isPayNow?: boolean;
  /** A card that was added on an earlier visit is no longer new. */
  resetInAppCard?: boolean;
};

/** On the way to pay in the app. */
export const checkoutPayNowAction = (config: PayNowConfig) => ({ type: CHECKOUT_PAY_NOW, config }) as const;
export const reviewOrderAction = (config: ReviewOrderConfig) => ({ type: REVIEW_ORDER, config }) as const;

/** An order that the store has, or may have, as far as what follows goes by it. */
export type SentOrder = Pick<
  SubmitOrderPayload,
  | 'orderId'
  | 'store'
  | 'deliveryMethod'
  | 'deliveryOptions'
  | 'curbsideOptions'
  | 'paymentType'
  | 'pickupDateTime'
  | 'isASAPOrder'
  | 'orderPickupTime'
>;

export type OpenOrder = SentOrder & {
  readonly sentAt: number;
  /** The phone had no network when it sent the order, so the store can't be at work on it. */
  readonly wasCutOff: boolean;
};

/** Asks what became of an order whose answer was lost. */
export const checkOpenOrderAction = (order: OpenOrder) => ({ type: CHECK_OPEN_ORDER, order }) as const;

/** What the screens that follow a placed order are opened with. */
export type NextStepParams = {
  OrderNextStep: {
    from: string;
    orderId?: string | number | null;
    orderData: {
      orderPickupTime?: PickupSelection | null;
      transactionIdToDisplay?: string | null;
      orderType: DeliveryMethods;
      timeZone?: StoreTimeZone | null;
      paymentType?: PaymentType;
    };
  };
  HomeProcessOrder: { orderId?: string | number | null; storeNumber?: string | null };
  OrderSuccessfulSubmission: {
    paymentType: PaymentType;
    pickupDateTime?: string | null;
    isASAPOrder?: boolean;
    promoCode: string;
    isPayingAtStore: boolean;
    discount: number;
    feeTotal: number;
  };
};
