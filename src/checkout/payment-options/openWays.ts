import { CheckoutPaymentOption, DeliveryMethods } from '#/foundation/constants';
import { isTaxKnown, type OrderRecord } from '#/state/actions/bag/orderRecord';
import type { RootState } from '#/state/storeRef';

const { PAY_NOW, PAY_AT_STORE } = CheckoutPaymentOption;

type Circumstances = Pick<RootState, 'orderingSummary'> & {
  deliveryMethod: DeliveryMethods;
  order: Pick<OrderRecord, 'tax'>;
};

/** Store and gateway take payments in the app, for orders that are made for a certain time. */
export function isPayNowAvailable({ selectedStore: store, ...allowed }: RootState['orderingSummary']) {
  const mayPay =
    allowed.allowedToPayInApp || allowed.allowedToPayInAppByApplePay || allowed.allowedToPayInAppByGooglePay;
  return (
    mayPay &&
    allowed.allowedTimeOfDayOrdering &&
    store?.inAppPaymentAvailable === true &&
    store.isTimeOfDayOrderingAvailable === true
  );
}

export const choosesTimeInStore = ({ selectedStore, allowedTimeOfDayOrdering }: RootState['orderingSummary']) =>
  allowedTimeOfDayOrdering && selectedStore?.isInStoreTimeOfDayOrderingAvailable === true;

export function isPayInStoreAvailable(summary: RootState['orderingSummary']) {
  const { selectedStore: store } = summary;
  return store?.isInStorePaymentAvailable === true && (store.isStoreOpen === true || choosesTimeInStore(summary));
}

/** Paying in the store is only for customers who come in: nobody else passes the register. */
export const listOpenWays = ({ orderingSummary, deliveryMethod, order }: Circumstances): CheckoutPaymentOption[] => [
  ...(isPayNowAvailable(orderingSummary) && isTaxKnown(order) ? [PAY_NOW] : []),
  ...(deliveryMethod === DeliveryMethods.IN_STORE_PICKUP && isPayInStoreAvailable(orderingSummary)
    ? [PAY_AT_STORE]
    : []),
];
