// What can be said of the lines of a bag, and of saved items: what is missing, what needs a choice, what is made when.

import {
  getStoreClock,
  getStoreClosingBufferTime,
  isTimeBetweenHours,
  type PreferenceList,
  readTimeOfDay,
  type StoreZone,
} from './commonUtils';
import { DateFormat, DeliveryMethods, OrderStatus } from './constants';
import { readPattern } from './dates';
import { toCents } from './formatters';
import { trueNow } from './phoneClock';

type Text = string | null | undefined;

const unique = (names: readonly string[]) => [...new Set(names)];

/** Those that have a name. */
const namesOf = (parts: readonly { readonly displayName?: Text }[]) => parts.flatMap(part => part.displayName || []);

// Lines of the bag. Whatever doesn't say so is available.

type Ingredient = {
  readonly displayName?: Text;
  readonly isAvailable?: boolean | null;
  readonly requiresUserAction?: boolean | null;
};
type Component = Ingredient & { readonly menuItemDetails?: readonly Ingredient[] | null };
type Line = Component & { readonly comboMenuItems?: readonly Component[] | null };

const isMissing = ({ isAvailable }: Ingredient) => isAvailable === false;
const needsChoice = ({ requiresUserAction }: Ingredient) => requiresUserAction === true;

/** What the customer reads of a line that can't be had at all. */
const WHOLE_ITEM = 'Item';

/** The unavailable components, and of the others what `pick` finds among their ingredients. */
const namesInComponents = ({ comboMenuItems }: Line, pick: (ingredient: Ingredient) => boolean) => {
  const components = comboMenuItems ?? [];
  const available = components.filter(component => !isMissing(component));
  return {
    missing: namesOf(components.filter(isMissing)),
    picked: unique(available.flatMap(({ menuItemDetails }) => namesOf((menuItemDetails ?? []).filter(pick)))),
  };
};

export function getMissingIngredientDisplayNames(line: Line): string[] {
  if (isMissing(line)) return [WHOLE_ITEM];
  const { missing, picked } = namesInComponents(line, isMissing);
  return [...missing, ...picked, ...unique(namesOf((line.menuItemDetails ?? []).filter(isMissing)))];
}

export function getRequiresUserActionIngredientDisplayNames(line: Line | null | undefined): string[] {
  if (!line) return [];
  const { missing, picked } = namesInComponents(line, needsChoice);
  const own = (line.menuItemDetails ?? []).filter(ingredient => isMissing(ingredient) && needsChoice(ingredient));
  return unique([...missing, ...picked, ...namesOf(own)]);
}

// Favourite and recent items

type Condiment = Ingredient & {
  readonly isDiscontinued?: boolean | null;
  readonly isRequired?: boolean | null;
  readonly allergenDisclaimer?: Text;
};
type SavedComponent = Ingredient & { readonly condiments?: readonly Condiment[] | null };
type SavedItem = SavedComponent & {
  readonly isCombo?: boolean | null;
  readonly comboMenuItems?: readonly SavedComponent[] | null;
};

const pickCondiments =
  (isPicked: (condiment: Condiment) => boolean) =>
  ({ condiments }: SavedComponent): string[] =>
    (condiments ?? []).filter(isPicked).map(({ displayName }) => displayName ?? '');

const pickMissing = pickCondiments(({ isAvailable, isDiscontinued }) => !isAvailable && !isDiscontinued);

/** An item that can't be had stands for all that is in it. */
export const getMissingIngredientsFromMenuItem = (item: SavedComponent): string[] =>
  item.isAvailable ? pickMissing(item) : [item.displayName ?? ''];
export const getRequiredUserActionMissingIngredientsFromMenuItem = pickCondiments(
  ({ isAvailable, requiresUserAction }) => !isAvailable && requiresUserAction === true,
);
export const getOptionalDiscontinuedIngredientsFromMenuItem = pickCondiments(
  ({ isDiscontinued, isRequired }) => isDiscontinued === true && !isRequired,
);
export const getRequiredDiscontinuedIngredientsFromMenuItem = pickCondiments(
  ({ isDiscontinued, isRequired }) => isDiscontinued === true && isRequired === true,
);

/** Of an item the names; of a combo a list of names for each component that is touched. */
const inItemOrCombo =
  (pick: (item: SavedComponent) => string[]) =>
  (item: SavedItem): readonly (string | readonly string[])[] =>
    item.isCombo ? (item.comboMenuItems ?? []).map(pick).filter(names => names.length > 0) : pick(item);

export const getMissingIngredients = inItemOrCombo(getMissingIngredientsFromMenuItem);
export const getRequiredUserActionMissingIngredients = inItemOrCombo(
  getRequiredUserActionMissingIngredientsFromMenuItem,
);
export const getOptionalDiscontinuedIngredients = inItemOrCombo(getOptionalDiscontinuedIngredientsFromMenuItem);
export const getRequiredDiscontinuedIngredients = inItemOrCombo(getRequiredDiscontinuedIngredientsFromMenuItem);

type Named = { readonly displayName?: Text; readonly allergenDisclaimer?: Text };

/** A combo is described by its components, an item by its condiments. */
export function getIngredientsByName(item: {
  readonly isCombo?: boolean | null;
  readonly condiments?: readonly Named[] | null;
  readonly comboMenuItems?: readonly Named[] | null;
}) {
  const parts = (item.isCombo && item.comboMenuItems) || item.condiments || [];
  return parts.map(({ displayName, allergenDisclaimer }) => ({ displayName, allergenDisclaimer }));
}

export const getComboCondiments = (condiments: readonly Named[] | null | undefined): string =>
  (condiments ?? []).map(({ displayName }) => displayName ?? '').join(', ');

// Delivery hours

type DeliveryHours = {
  readonly deliveryOpen?: Text;
  readonly deliveryClose?: Text;
  readonly timeZone?: StoreZone | null;
};

const DEFAULT_CLOSING_BUFFER = 10;

function isDeliveryOpen({ deliveryOpen, deliveryClose, timeZone }: DeliveryHours, buffer: number) {
  const opening = readPattern(deliveryOpen, 'hh:mm a');
  const closing = readPattern(deliveryClose, 'hh:mm a');
  // Nothing is known against it.
  if (!opening.isValid || !closing.isValid) return true;
  const daysToClosing = closing <= opening ? 1 : 0;
  const time = readTimeOfDay(getStoreClock(timeZone));
  // In the small hours it is still yesterday's delivery that runs.
  return [-1, 0].some(
    day => time > opening.plus(day, 'day') && time < closing.plus(day + daysToClosing, 'day').plus(-buffer, 'minute'),
  );
}

/** True when delivery can NOT be ordered now. Orders are taken until some minutes before the closing time. */
export function isDeliveryStillOpen(
  order: { readonly store?: DeliveryHours | null },
  isDeliveryOn: boolean,
  preferences: PreferenceList,
): boolean {
  const buffer = Number.parseInt(getStoreClosingBufferTime(preferences), 10);
  return !isDeliveryOn || !isDeliveryOpen(order.store ?? {}, Number.isNaN(buffer) ? DEFAULT_CLOSING_BUFFER : buffer);
}

// Fees and taxes

type Charges = readonly { readonly orderChargeValue?: number | null }[] | null | undefined;
type PricedOrder = {
  readonly orderCharge?: Charges;
  readonly tax?: number | null;
  readonly deliveryFee?: number | null;
  readonly deliveryMethod?: number | null;
};

export const calculateOrderChargeValue = (charges: Charges): number =>
  toCents((charges ?? []).reduce((sum, { orderChargeValue }) => sum + (orderChargeValue ?? 0), 0)) / 100;

/** An order with fees shows them as one sum, with the tax in it. */
export const shouldRenderChargeList = ({ orderCharge, deliveryMethod }: PricedOrder): boolean =>
  deliveryMethod === DeliveryMethods.IN_APP_DELIVERY || calculateOrderChargeValue(orderCharge) > 0;

/** Without fees the tax stands by itself, so that it is always shown, and once. */
export const shouldRenderTax = (order: PricedOrder): boolean => !shouldRenderChargeList(order);

/** The fees with the tax among them; 0 where there are none. */
export const calculateTotalTax = (order: PricedOrder): number =>
  shouldRenderChargeList(order)
    ? toCents(calculateOrderChargeValue(order.orderCharge) + (order.tax ?? 0) + (order.deliveryFee ?? 0)) / 100
    : 0;

// Dayparts: items that are made at certain hours

type Badge = { readonly daypartBadgeStartTime?: Text; readonly daypartBadgeEndTime?: Text };
type BadgedLine = { readonly badgesList?: readonly Badge[] | null };

const isMadeNow = ({ daypartBadgeStartTime, daypartBadgeEndTime }: Badge, clock?: string) =>
  isTimeBetweenHours(daypartBadgeStartTime, daypartBadgeEndTime, trueNow(clock).format(DateFormat.H_MM_A));
const isDaypartBadge = ({ daypartBadgeStartTime, daypartBadgeEndTime }: Badge) =>
  Boolean(daypartBadgeStartTime && daypartBadgeEndTime);

export const filterDaypartItems = <Item extends BadgedLine>(lines: readonly Item[] | null | undefined): Item[] =>
  (lines ?? []).filter(({ badgesList }) => badgesList?.some(isDaypartBadge));

/** Those of them that are not made now, on the store's clock if that is known. */
export const getDaypartErrorTimeFrame = <Item extends BadgedLine>(
  lines: readonly Item[] | null | undefined,
  clock?: string,
): Item[] => filterDaypartItems(lines).filter(({ badgesList }) => !badgesList?.some(badge => isMadeNow(badge, clock)));

export const validDaypartItemsForIAD = (lines: readonly BadgedLine[] | null | undefined, clock?: string): boolean =>
  getDaypartErrorTimeFrame(lines, clock).length === 0;

/** "6:00 am - 10:30 am" */
export const getDaypartErrorTimeFrameDisplay = (start: Text, end: Text): string =>
  [start, end].map(time => readPattern(time, 'h:mm a').format('h:mm a')).join(' - ');

// Small tests

type ListedOrder = { readonly orderId?: string | number | null; readonly orderStatus?: Text };

/** The id of an order that is still a bag. */
export const getValidOrderId = (order: ListedOrder | null | undefined) =>
  order?.orderStatus === OrderStatus.INCART ? (order.orderId ?? null) : null;

/** One condiment alone leaves nothing to change. */
export const condimentSetIsValid = (condiments: readonly unknown[] | null | undefined): boolean =>
  (condiments?.length ?? 0) > 1;

type Points = {
  readonly rewardStoreOffers?: ReadonlyMap<string, unknown> | null;
  readonly availablePoints?: number | null;
};

/** Whether the points buy the cheapest of the rewards store. */
export function isRewardsFirstCategoryCanAddInBag({ rewardStoreOffers, availablePoints }: Points): boolean {
  const [cheapest] = rewardStoreOffers?.keys() ?? [];
  return cheapest !== undefined && typeof availablePoints === 'number' && Number(cheapest) <= availablePoints;
}

/** "Until 10:30" */
export const isValidTimeString = (text: Text): boolean => /^[A-Za-z].*:\d{2}/.test(text ?? '');
