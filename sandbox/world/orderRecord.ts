import type { DeliveryMethods, InAppDeliveryOrderStatus } from '../../src/foundation/constants';
import type { Destination } from './deliveries';
import type { InAppCard } from './purses';
import type { OrderedReward } from './rewards';

/** Something that the customer has on an item. */
export type Ingredient = {
  id: number;
  condimentId: string;
  /** The kitchen has run out of it; with a choice to make, there is something else in its place. */
  trouble?: 'gone' | 'needsChoice';
};

export type Component = {
  id: number;
  /** The place of the combo that it fills. */
  slotId: string;
  itemId: string;
  ingredients: Ingredient[];
};

/** An item, or a combo with the items in it. */
export type Line = {
  id: number;
  entryId: string;
  quantity: number;
  ingredients: Ingredient[];
  components: Component[];
  /** Somebody has bought the last one. */
  isGone: boolean;
};

/** Completed is what the store has made. Whoever pays at the register has yet to do so. */
type OrderState =
  | 'INCART'
  | 'SUBMITTED'
  | 'COMPLETED'
  | 'COMPLETED_AND_PAID'
  | 'DELIVERY_ORDER_DENIED'
  | 'FAILED'
  | 'CANCELLED'
  | 'ARCHIVED';

/** What the customer said when placing it. */
export type Placing = {
  paymentMethodId: number;
  /** The gift card or credit card. Each kind is numbered on its own. */
  cardId?: number;
  /** The credit card as it was then: the customer may remove it. */
  creditCard?: InAppCard;
  /** With tip and donation, in dollars. */
  paid: number;
  tip: number;
  donation: number;
  placedAt: string;
  pickupDateTime: string;
  isAsap: boolean;
  tripOptions: readonly string[];
  instructions: string;
  isContactless: boolean;
};

/** A customer's call for help with an order. */
export type Help = {
  /** In milliseconds since 1970. */
  askedAt: number;
  /** What it was about, as the customer said. */
  typeId: string | number;
  text?: string;
  items?: string;
  /** What was given back, in dollars, once somebody has looked at it. */
  refund?: number;
};

export type Order = {
  orderId: number;
  /** What the customer is told at the counter. */
  number: string;
  customerId: string;
  storeNumber: string;
  deliveryMethod: DeliveryMethods;
  state: OrderState;
  lines: Line[];
  promoCodes: string[];
  /** What went with it when it was placed. */
  rewards?: OrderedReward[];
  /** The total of the last review. Nobody pays another one. */
  reviewed?: number;
  placing?: Placing;
  /** When it last came a step further, in milliseconds since 1970. */
  movedAt?: number;
  /** It moves by hand alone. */
  isHeld?: boolean;
  /** The customer has come for it. */
  isAwaited?: boolean;
  /** Where the customer waits in the car. */
  parkedLocation?: string;
  deliveryStatus?: InAppDeliveryOrderStatus;
  /** Where it was brought to. Until it is placed, the customer's last choice counts. */
  destination?: Destination;
  /** The customer has it. */
  collectedAt?: string;
  help?: Help;
};
