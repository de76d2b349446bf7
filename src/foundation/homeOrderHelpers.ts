/*
 * Prepares what Home and the order screens show: the default card, the pictures of the next step,
 * the text of a pickup choice and checks on listed items. A delivery method goes from its number
 * to a key through getDeliveryMethodText, and that key together with the payment type selects the
 * pictures. The functions keep no state, but the text of a pickup choice depends on the current
 * time in the store's zone.
 */
import {
  displayValidatedDay,
  getAsapButtonTime,
  getPreference,
  namePickupDay,
  type PreferenceList,
  validImageUri,
} from './commonUtils';
import {
  ASAP,
  DeliveryMethods,
  InternalRetailMediaAdType,
  ORDER_NEXT_STEP_FALLBACK_IMAGES,
  ORDER_NEXT_STEP_IMAGES,
  PaymentType,
  RetailMediaAdType,
} from './constants';
import { formatPickupDateExceptCurrentDay } from './formatters';

/** The card that Home shows when there is no ad. */
export function parseDefaultCampaign(preferences: PreferenceList) {
  const imageUrl = getPreference(preferences, 'default.campaign.image.url');
  // An empty address counts as none, so no card is made without a picture.
  if (!imageUrl) return undefined;
  return {
    id: '0',
    index: 0,
    internalRetailMediaAdType: InternalRetailMediaAdType.RUVO_CAMPAIGN,
    retailMediaAdType: RetailMediaAdType.EXTERNAL_LINK,
    imageUrl,
    isValidImageUrl: validImageUri(imageUrl),
    actionDestination: getPreference(preferences, 'default.campaign.tap.url') ?? null,
  };
}

/**
 * A method that is not listed here becomes 'unknown'.
 */
const METHOD_KEYS = {
  [DeliveryMethods.IN_STORE_PICKUP]: 'inStorePickUp',
  [DeliveryMethods.CURBSIDE]: 'curbside',
  [DeliveryMethods.GORVANE]: 'gorvane',
  [DeliveryMethods.WALK_UP_WINDOW]: 'walkUp',
} as const;

type DeliveryMethodKey = (typeof METHOD_KEYS)[keyof typeof METHOD_KEYS] | 'unknown';

/**
 * Tests the type and not whether the value is truthy, because 0 is a method too. It also keeps
 * null and undefined away from the lookup.
 */
const hasKey = (method: number | null | undefined): method is keyof typeof METHOD_KEYS =>
  typeof method === 'number' && method in METHOD_KEYS;

export const getDeliveryMethodText = (method: number | null | undefined): DeliveryMethodKey =>
  hasKey(method) ? METHOD_KEYS[method] : 'unknown';

function getNextStep(key: DeliveryMethodKey, paymentType?: number | null) {
  // A method without a key of its own gets the curbside pictures, so the lookup below has a step
  // for every key.
  if (key === 'unknown') return 'curbside';
  // Only in-store pickup has separate pictures for an order still to be paid; other keys ignore
  // the payment type.
  return key === 'inStorePickUp' && paymentType === PaymentType.IN_STORE ? 'inStorePickUpUnPaid' : key;
}

/** The pictures of the order-confirmed screen, and those that ship with the app in case there is nothing to load. */
export function orderNextStepScreenStaticImage(key: DeliveryMethodKey, paymentType?: number | null) {
  // One step selects all four pictures, so an image and its fallback belong together.
  const step = getNextStep(key, paymentType);
  return {
    orderNextStepImage: ORDER_NEXT_STEP_IMAGES.icon[step],
    descriptionTextImage: ORDER_NEXT_STEP_IMAGES.desc[step],
    orderNextStepFallBackImage: ORDER_NEXT_STEP_FALLBACK_IMAGES.icon[step],
    descriptionTextFallBackImage: ORDER_NEXT_STEP_FALLBACK_IMAGES.desc[step],
  };
}

type PickupChoice = { date?: string | null; time?: string | null; day?: string; readyAt?: string };

/** A pickup choice as text: "10:30 am" today, else "Tomorrow at 10:30 am". */
export function convertPickDateTime(pickup: PickupChoice | null | undefined, storeZone?: string): string {
  if (!pickup?.date || !pickup.time) return '';
  // Comes before the day is named, since ASAP is no clock time that could follow "Tomorrow at ". A
  // known ready time is preferred to an estimate from the current time.
  if (pickup.time === ASAP) {
    return pickup.readyAt ? displayValidatedDay(pickup.readyAt) : getAsapButtonTime(storeZone);
  }
  // The stored word can be out of date: a choice of "Today" with the day 2025-03-04 is told on
  // March 5 as "March 04 at 11:45 pm".
  const day = namePickupDay(pickup, storeZone);
  // The day's text already ends in "at ", so the time follows without a space.
  return day === 'Today' ? pickup.time : formatPickupDateExceptCurrentDay(day) + pickup.time;
}

/** "Ann B." */
export const formattedName = (firstName: string, lastName?: string | null): string =>
  `${firstName} ${lastName ? `${lastName.charAt(0)}.` : ''}`;

/** What the tests here read of a favourite or recent item. */
type ListedItem = { isAvailable?: boolean | null; isReadyForBag?: boolean | null; menuItemId?: unknown };
type ListedItems = readonly ListedItem[] | null | undefined;

/** Some items can be had but need the customer's choice first. */
export const hasPartiallyMappedItems = (items: ListedItems): boolean =>
  items?.some(({ isAvailable, isReadyForBag }) => isAvailable && !isReadyForBag) ?? false;

/**
 * Compares with null and undefined so that an id of 0 is found; one item with an id is enough.
 */
export const isMenuItemIdAvailable = (items: ListedItems): boolean =>
  items?.some(({ menuItemId }) => menuItemId !== null && menuItemId !== undefined) ?? false;

/**
 * Without a list the result is undefined, not an empty list, and callers must expect that.
 */
export const menuAvailableItems = <Item extends ListedItem>(items: readonly Item[] | null | undefined) =>
  items?.filter(({ isAvailable }) => isAvailable);

/** What analytics call an image. */
export const getImageFileName = (address: string | null | undefined): string =>
  validImageUri(address) ? address.slice(address.lastIndexOf('/') + 1) : '';
