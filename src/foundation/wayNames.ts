/*
 * Looks up what a delivery method is called, on screen and in analytics. A number that isn't in
 * the table, null and undefined get one shared set of fallback names, so callers can read every
 * field without checking first.
 */
import { DeliveryMethods } from './constants';

/**
 * It has the same fields as the entries of `WAYS`. A field added there is needed here too, or
 * callers can't read it from the result.
 */
const UNKNOWN = {
  title: '',
  short: '',
  order: 'ORDER',
  pickupLabel: 'catering',
  fulfillmentLabel: 'catering',
  platformLabel: 'undefined',
  menuLabel: 'unknown',
} as const;

/** What customers read of a way to get an order, and by which labels each of the analytics knows it. */
const WAYS = {
  [DeliveryMethods.IN_STORE_PICKUP]: {
    title: 'In-store Pickup',
    short: 'In-store',
    order: 'IN-STORE PICK-UP ORDER',
    pickupLabel: 'in-store pickup',
    fulfillmentLabel: 'store pickup',
    platformLabel: 'store pickup',
    menuLabel: 'in store',
  },
  [DeliveryMethods.CURBSIDE]: {
    title: 'Curbside Pickup',
    short: 'Curbside',
    order: 'CURBSIDE ORDER',
    pickupLabel: 'curbside pickup',
    fulfillmentLabel: 'curbside pickup',
    platformLabel: 'curbside',
    menuLabel: 'curbside',
  },
  [DeliveryMethods.GORVANE]: {
    title: 'Gorvane Pickup',
    short: 'Gorvane',
    order: 'GORVANE ORDER',
    pickupLabel: 'gorvane pickup',
    fulfillmentLabel: 'store pickup',
    platformLabel: 'gorvane',
    menuLabel: 'unknown',
  },
  [DeliveryMethods.WALK_UP_WINDOW]: {
    title: 'Walk-up Window',
    short: 'Walk-up Window',
    order: 'WALK-UP ORDER',
    pickupLabel: 'walk-up window',
    fulfillmentLabel: 'store pickup',
    platformLabel: 'walkup window',
    menuLabel: 'unknown',
  },
  [DeliveryMethods.IN_APP_DELIVERY]: {
    title: 'Delivery',
    short: 'Delivery',
    order: 'DELIVERY ORDER',
    pickupLabel: 'delivery',
    fulfillmentLabel: 'delivery',
    platformLabel: 'delivery',
    menuLabel: 'delivery',
  },
} as const;

/**
 * `in` finds number keys by their text form. The type guard is what lets `WAYS[method]` compile.
 */
const isNamed = (method: number): method is keyof typeof WAYS => method in WAYS;

/**
 * Compared with null and undefined rather than tested for truth, so 0 is looked up like any other
 * number.
 */
export const getWayNames = (method?: number | null) =>
  method !== null && method !== undefined && isNamed(method) ? WAYS[method] : UNKNOWN;
