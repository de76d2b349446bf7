import { getStoreClock, readPickupDay, type StoreZone, withStoreZone } from './commonUtils/pickupTimes';
import { ASAP, DeliveryMethods, FuelType, type ImageSize, PaymentType } from './constants';
import { isCurbsideOrGorvaneOrdersOpenForDelivery } from './curbsideHoursHelpers';
import { readPattern } from './dates';
import { formatTime } from './formatters';
import { hasPartiallyMappedItems } from './homeOrderHelpers';
import { getWayNames } from './wayNames';

type Discount = { promoCode?: string | null; description?: string | null };
type DiscountedItem = { menuItemDiscounts?: readonly Discount[] | null };
export type DiscountedLine = DiscountedItem & { comboMenuItems?: readonly DiscountedItem[] | null };
export type DiscountedOrder = {
  orderDiscounts?: readonly Discount[] | null;
  menuItems?: readonly DiscountedLine[] | null;
};

/** Those of the order first, then those of its lines and of the parts of a combo. */
export function getMenuItemLevelOrOrderLevelPromoCodeDiscounts(order: DiscountedOrder): Discount[] {
  const lines = (order.menuItems ?? []).flatMap(line => [line, ...(line.comboMenuItems ?? [])]);
  const discounts = [order.orderDiscounts, ...lines.map(line => line.menuItemDiscounts)].flatMap(list => list ?? []);
  return discounts.filter(({ promoCode }) => promoCode);
}

/** The first promo code there is; else an empty text. */
export const getPromoCode = (order: DiscountedOrder): string =>
  getMenuItemLevelOrOrderLevelPromoCodeDiscounts(order)[0]?.promoCode ?? '';

/** What the order is to be priced with again, whatever else of it changes. The register takes off its own discounts. */
export function getPromoCodes(order: DiscountedOrder, paymentType: PaymentType): string[] {
  const code = getPromoCode(order);
  return code && paymentType !== PaymentType.IN_STORE ? [code] : [];
}

export const deliveryMethodTrackingText = (method: number | null | undefined): string => getWayNames(method).menuLabel;

// When an order can be had from a store, and how

type DeliveryOption = {
  deliveryMethodCode?: number | null;
  /** "06:00:00" */
  openHours?: string | null;
  closeHours?: string | null;
};
type DeliveryOptions = readonly DeliveryOption[] | null | undefined;

export const getStoreDeliveryType = (method: DeliveryMethods, options: DeliveryOptions): DeliveryOption | null =>
  options?.find(({ deliveryMethodCode }) => deliveryMethodCode === method) ?? null;

export const checkStoreDeliveryAvailability = (method: DeliveryMethods, options: DeliveryOptions): boolean =>
  getStoreDeliveryType(method, options) !== null;

const ALL_DAY = 'OPEN 24/7';

const isOpenAllDay = ({ openHours, closeHours }: DeliveryOption) =>
  openHours === '00:00:00' && (closeHours === '23:59:00' || closeHours === '23:59:59');

/** "Available: 7:00 am - 9:00 pm", with the store's zone where it isn't the phone's. Nothing is said of the store itself. */
export function getStorePickupHours(
  method: DeliveryMethods,
  option: DeliveryOption | null | undefined,
  timeZone?: StoreZone | null,
): string | null {
  if (!option) return null;
  const { openHours, closeHours } = option;
  if (!openHours || !closeHours) return ALL_DAY;
  if (method === DeliveryMethods.IN_STORE_PICKUP) return null;
  const hours = `${formatTime(openHours)} - ${formatTime(closeHours)}`;
  if (isOpenAllDay(option) || hours.toLowerCase() === '12:00 am - 11:59 pm') return ALL_DAY;
  return withStoreZone(`Available: ${hours}`, timeZone);
}

/** Null while the order can be had that way now, else when it can. */
export function storeBetweenHours(
  method: DeliveryMethods,
  options: DeliveryOptions,
  timeZone?: StoreZone | null,
): string | null {
  const option = getStoreDeliveryType(method, options);
  if (option && isOpenAllDay(option)) return ALL_DAY;
  const { openHours, closeHours } = option ?? {};
  if (isCurbsideOrGorvaneOrdersOpenForDelivery(openHours, closeHours, getStoreClock(timeZone))) return null;
  return getStorePickupHours(method, option, timeZone);
}

type PickupChoice = { date?: string | null; time?: string | null; day?: string };

/** The day and the time are those of the store's clock; without a zone, of the phone's. */
export function getPickupDateTime(
  pickup: PickupChoice | null | undefined,
  zone?: string | null,
): { pickupDateTime?: string; isASAPOrder?: boolean } {
  if (!pickup?.date || !pickup.time) return {};
  if (pickup.time === ASAP) return { isASAPOrder: true };
  const time = readPattern(pickup.time, 'h:mm a');
  const pickupTime = readPickupDay(pickup.day ?? pickup.date, zone).at(time.hour, time.minute);
  return pickupTime.isValid ? { pickupDateTime: pickupTime.format(), isASAPOrder: false } : {};
}

// Tips

export const tipPercentageValidation = (subtotal: number, tip: number): number => (tip / subtotal) * 100;
export const tipPercentage = (subtotal: number, tip: number): number =>
  subtotal > 0 ? Math.round(tipPercentageValidation(subtotal, tip)) : 0;

// Saved items whose ingredients have changed since

type Id = string | number | null;
type Orderable = { readonly menuItemId?: Id; readonly productGroupId?: string | null; readonly orderMenuItemId?: Id };
type Favorite = Orderable & { readonly isReadyForBag?: boolean | null };

const isSameItem = (one: Orderable, other: Orderable) =>
  one.menuItemId === other.menuItemId && (one.productGroupId || '') === (other.productGroupId || '');

/** The favourites that the customer has chosen anew for this order, each with the line that shows how. */
export const findFavoritePartiallyMappedMenuItem = <Item extends Favorite>(
  lines: readonly Orderable[] | null | undefined,
  favorites: readonly Item[] | null | undefined,
): Item[] =>
  (favorites ?? []).flatMap(favorite => {
    const line = favorite.isReadyForBag ? undefined : lines?.find(one => isSameItem(one, favorite));
    return line ? { ...favorite, orderMenuItemId: line.orderMenuItemId } : [];
  });

type ListedItems = Parameters<typeof hasPartiallyMappedItems>[0];

export const isPartiallyMappedItems = (recents: ListedItems, favorites: ListedItems): boolean =>
  hasPartiallyMappedItems(recents) || hasPartiallyMappedItems(favorites);

/** Pictures come in the width that is asked for: "?w=160". */
export const appendImageSizeQuery = (url: string, size: ImageSize): string => url + size;

// Fuel

const FUELS = {
  [FuelType.fuel]: ['fuel', 'diesel', 'ethanolFreeGas', 'propane'],
  [FuelType.electric]: ['teslaChargingStation', 'chademoChargingStation', 'ccsChargingStation'],
} as const;

type Fuel = (typeof FUELS)[FuelType][number];

/** Whether a store sells any fuel of the kind. */
export const checkFuelTypeAvailability = (
  kind: FuelType,
  amenities: { readonly [Name in Fuel]?: boolean | null } | null | undefined,
): boolean => FUELS[kind].some(fuel => amenities?.[fuel]);

type FuelOffer = { isFuelOfferClaimed: boolean };

/** A customer can have claimed one offer for the pump: one that was given, or one of those bought with points. */
export const getClaimedFuelOffer = <Bonus extends FuelOffer, Bought extends FuelOffer>(
  bonusOffers: readonly Bonus[] = [],
  storeOffers: ReadonlyMap<string, readonly Bought[] | undefined> = new Map(),
): Bonus | Bought | undefined =>
  bonusOffers.find(offer => offer.isFuelOfferClaimed) ??
  [...storeOffers.values()].flatMap(offers => offers ?? []).find(offer => offer.isFuelOfferClaimed);
