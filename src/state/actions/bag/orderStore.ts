/*
 * Turns the store that comes with an order or with the bag into the record the app keeps.
 * parseStore is the way in: it hands a store that is there to toStore, which copies the fields by
 * name, so a field that isn't listed there is dropped. Most values pass through as they were sent.
 * Two flags get a definite value when they are missing, and the two opening hours become moments
 * of the current day.
 */
import { TIME_OF_DAY_ORDERING_ON } from '#/foundation/config';
import { readPattern } from '#/foundation/dates';
import type { Sent } from '#/foundation/sent';
import type { DeliveryOptionHours, StoreTimeZone } from '#/state/actions/stores/storeRecord';

/** The store of an order, or of the bag. */
export type SentOrderStore = Sent<{
  /**
   * Keeps the type it was sent with. Bring two ids to one type before comparing them, since 12 ===
   * '12' is false.
   */
  storeId: string | number;
  storeNumber: string;
  name: string;
  addressLine1: string;
  addressLine2: string;
  crossRoadsText: string;
  city: string;
  county: string;
  state: string;
  zipCode: string;
  latitude: number;
  longitude: number;
  status: string;
  isAvailable: boolean;
  isFavorite: boolean;
  isStoreOpen: boolean;
  isTimeOfDayOrderingAvailable: boolean;
  isInStoreTimeOfDayOrderingAvailable: boolean;
  isInStorePaymentAvailable: boolean;
  inAppPaymentAvailable: boolean;
  inAppPaymentByApplePayAvailable: boolean;
  inAppPaymentByGooglePayAvailable: boolean;
  inAppPaymentByGiftCardAvailable: boolean;
  storeClosedMessage: string;
  todPaymentMessage: string;
  inStorePaymentMessage: string;
  inStoreTimeOfDayMessage: string;
  deliveryOptions: readonly DeliveryOptionHours[];
  sodiumThreshold: number;
  /** Times of day, such as "10:00 PM". */
  deliveryOpen: string;
  deliveryClose: string;
  isInAppDeliveryAvailable: boolean;
  curbsideOpen: string;
  curbsideClose: string;
  timeZone: StoreTimeZone;
  /** "HH:mm:ss" */
  storeOpen: string;
  storeClose: string;
}>;

/**
 * The pattern has no date in it, so the day is that of the parsing: "06:30:00" becomes half past
 * six today, and a stored result points to yesterday once midnight has passed. Check for NaN
 * before comparing, because < and > are both false for it.
 */
const toTimeToday = (sent: string | null | undefined) => readPattern(sent, 'HH:mm:ss').ms;

/**
 * A new field has to be added here as well as to the type above. With ??, a missing
 * isTimeOfDayOrderingAvailable takes the app's setting while a sent false stays false;
 * inAppPaymentAvailable must be exactly true, so a missing one counts as no.
 */
const toStore = (sent: SentOrderStore) => ({
  storeId: sent.storeId,
  storeNumber: sent.storeNumber,
  name: sent.name,
  addressLine1: sent.addressLine1,
  addressLine2: sent.addressLine2,
  crossRoadsText: sent.crossRoadsText,
  city: sent.city,
  county: sent.county,
  state: sent.state,
  zipCode: sent.zipCode,
  latitude: sent.latitude,
  longitude: sent.longitude,
  status: sent.status,
  isAvailable: sent.isAvailable,
  isFavorite: sent.isFavorite,
  isStoreOpen: sent.isStoreOpen,
  isTimeOfDayOrderingAvailable: sent.isTimeOfDayOrderingAvailable ?? TIME_OF_DAY_ORDERING_ON,
  isInStoreTimeOfDayOrderingAvailable: sent.isInStoreTimeOfDayOrderingAvailable,
  isInStorePaymentAvailable: sent.isInStorePaymentAvailable,
  inAppPaymentAvailable: sent.inAppPaymentAvailable === true,
  inAppPaymentByApplePayAvailable: sent.inAppPaymentByApplePayAvailable,
  inAppPaymentByGooglePayAvailable: sent.inAppPaymentByGooglePayAvailable,
  inAppPaymentByGiftCardAvailable: sent.inAppPaymentByGiftCardAvailable,
  storeClosedMessage: sent.storeClosedMessage,
  todPaymentMessage: sent.todPaymentMessage,
  inStorePaymentMessage: sent.inStorePaymentMessage,
  inStoreTimeOfDayMessage: sent.inStoreTimeOfDayMessage,
  deliveryOptions: sent.deliveryOptions,
  sodiumThreshold: sent.sodiumThreshold,
  deliveryOpen: sent.deliveryOpen,
  deliveryClose: sent.deliveryClose,
  isInAppDeliveryAvailable: sent.isInAppDeliveryAvailable,
  curbsideOpen: sent.curbsideOpen,
  curbsideClose: sent.curbsideClose,
  timeZone: sent.timeZone,
  /** Today, in milliseconds since 1970; NaN when unknown. */
  openingTime: toTimeToday(sent.storeOpen),
  closingTime: toTimeToday(sent.storeClose),
});

/**
 * Derived from toStore, so it follows a change there by itself.
 */
export type OrderStore = Readonly<ReturnType<typeof toStore>>;

/**
 * Both null and undefined come out as undefined, which leaves users a single case of absence to
 * check.
 */
export const parseStore = (sent: SentOrderStore | null | undefined): OrderStore | undefined =>
  sent ? toStore(sent) : undefined;
