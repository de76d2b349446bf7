import { DeliveryMethods, FuelType } from './constants';

type Discount = { promoCode?: string | null };
type DiscountedItem = { menuItemDiscounts?: readonly Discount[] | null };
export type DiscountedLine = DiscountedItem & { comboMenuItems?: readonly DiscountedItem[] | null };
export type DiscountedOrder = {
  orderDiscounts?: readonly Discount[] | null;
  menuItems?: readonly DiscountedLine[] | null;
};

/** The first promo code that the order, one of its lines or a part of a combo has; else an empty text. */
export function getPromoCode(order: DiscountedOrder): string {
  const lines = (order.menuItems ?? []).flatMap(line => [line, ...(line.comboMenuItems ?? [])]);
  const discounts = [order.orderDiscounts, ...lines.map(line => line.menuItemDiscounts)].flatMap(list => list ?? []);
  return discounts.find(({ promoCode }) => promoCode)?.promoCode ?? '';
}

const TRACKING_TEXTS: Partial<Record<number, string>> = {
  [DeliveryMethods.IN_STORE_PICKUP]: 'in store',
  [DeliveryMethods.CURBSIDE]: 'curbside',
  [DeliveryMethods.IN_APP_DELIVERY]: 'delivery',
};

export const deliveryMethodTrackingText = (method: number | null | undefined): string =>
  TRACKING_TEXTS[method ?? DeliveryMethods.UNDEFINED] ?? 'unknown';

type DeliveryOption = { deliveryMethodCode?: number | null };

export const checkStoreDeliveryAvailability = (
  method: DeliveryMethods,
  options: readonly DeliveryOption[] | null | undefined,
): boolean => options?.some(({ deliveryMethodCode }) => deliveryMethodCode === method) ?? false;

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
