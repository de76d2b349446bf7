import { refuse, ServiceError } from '../../serviceError';
import type { World } from '../../world';
import { choosable, findCombo, findCondiment, findItem, isAvailable } from '../../world/kitchen';
import type { Component, Ingredient, Line, Order } from '../../world/orderRecord';
import { nextId, type OrderBook } from '../../world/orders';
import { placeOf } from './book';

type Id = string | number;

/** What the app sends of an ingredient or a line; a status of 3 takes it out. */
type SentDetail = {
  orderMenuItemDetailId?: Id;
  condimentUUID?: string;
  orderMenuItemDetailStatus?: number;
};
export type SentLine = {
  orderMenuItemId?: Id;
  menuItemUUID?: string;
  comboId?: Id;
  comboGroupUUID?: string;
  isCombo?: boolean;
  menuItemQuantity?: number;
  orderMenuItemStatus?: number;
  menuItemDetails?: SentDetail[];
  comboMenuItems?: SentLine[];
};

const ARCHIVED = 3;
/** The most that the app lets a customer have of one item. */
const LONGEST_LINE = 9;
const isSame = (id: number, sent?: Id) => String(id) === String(sent);
const isTakenOut = ({ orderMenuItemStatus }: SentLine) => orderMenuItemStatus === ARCHIVED;
const notFound = () => new ServiceError(400, 'VE400', { description: 'We can’t find this in your bag any more.' });

/** The ingredients of a changed line: only those that its item can have, once each, in the order of its menu. */
function applyDetails(book: OrderBook, itemId: string, ingredients: readonly Ingredient[], details: SentDetail[] = []) {
  const item = findItem(itemId);
  const isMeant = ({ id, condimentId }: Ingredient, sent: SentDetail) =>
    sent.orderMenuItemDetailId ? isSame(id, sent.orderMenuItemDetailId) : condimentId === sent.condimentUUID;
  const removed = details.filter(({ orderMenuItemDetailStatus }) => orderMenuItemDetailStatus === ARCHIVED);
  const kept = ingredients.filter(
    one => item && findCondiment(item, one.condimentId) && !removed.some(sent => isMeant(one, sent)),
  );
  const added = details.flatMap(({ condimentUUID = '', orderMenuItemDetailStatus }) => {
    const isKnown = kept.some(({ condimentId }) => condimentId === condimentUUID);
    if (orderMenuItemDetailStatus === ARCHIVED || isKnown || !item || !findCondiment(item, condimentUUID)) return [];
    return [{ id: nextId(book), condimentId: condimentUUID }];
  });
  const places = item ? choosable(item).map(({ id }) => id) : [];
  return [...kept, ...added].sort((one, other) => places.indexOf(one.condimentId) - places.indexOf(other.condimentId));
}

function createComponents(book: OrderBook, sent: SentLine[] = []): Component[] {
  return sent.flatMap(({ menuItemUUID = '', comboGroupUUID = '', menuItemDetails }) =>
    findItem(menuItemUUID)
      ? [
          {
            id: nextId(book),
            slotId: comboGroupUUID,
            itemId: menuItemUUID,
            ingredients: applyDetails(book, menuItemUUID, [], menuItemDetails),
          },
        ]
      : [],
  );
}

/** Puts something new into the bag. Throws when the kitchen can't make it. */
export function addLine(world: World, order: Order, sent: SentLine) {
  const { menuItemUUID = '', menuItemQuantity = 1, menuItemDetails, comboMenuItems } = sent;
  const entry = findItem(menuItemUUID) ?? findCombo(menuItemUUID);
  const parts = (comboMenuItems ?? []).flatMap(part => findItem(part.menuItemUUID) ?? []);
  const missing = [entry, ...parts].find(one => !one || !isAvailable(world, one, placeOf(order)));
  if (!entry || missing) {
    throw refuse(
      'OAE004',
      `We’re sorry! ${missing?.name ?? 'This item'} isn’t available at this store right now.`,
      'Not Available',
    );
  }
  const { orderBook } = world;
  const line: Line = {
    id: nextId(orderBook),
    entryId: entry.id,
    quantity: Math.max(1, menuItemQuantity),
    ingredients: entry.kind === 'item' ? applyDetails(orderBook, entry.id, [], menuItemDetails) : [],
    components: entry.kind === 'combo' ? createComponents(orderBook, comboMenuItems) : [],
    isGone: false,
  };
  order.lines.push(line);
}

/** Whoever has one that is in trouble gets the next one whole. */
const contentOf = ({ ingredients }: Line) =>
  ingredients.map(({ condimentId, trouble = '' }) => condimentId + trouble).join();

/** More of what was there already makes no line of its own, as long as one line may hold all of it. */
export function joinNewest(order: Order) {
  const newest = order.lines.at(-1);
  if (!newest || newest.components.length > 0) return;
  const alike = order.lines.find(
    line =>
      line !== newest &&
      !line.isGone &&
      line.entryId === newest.entryId &&
      contentOf(line) === contentOf(newest) &&
      line.quantity + newest.quantity <= LONGEST_LINE,
  );
  if (!alike) return;
  alike.quantity += newest.quantity;
  order.lines.pop();
}

const findLine = ({ lines }: Order, { orderMenuItemId, comboId, menuItemUUID }: SentLine) =>
  lines.find(({ id }) => isSame(id, orderMenuItemId ?? comboId)) ??
  (orderMenuItemId || comboId ? undefined : lines.find(({ entryId }) => entryId === menuItemUUID));

function changeLine({ orderBook }: World, line: Line, sent: SentLine) {
  const { menuItemUUID = line.entryId, menuItemQuantity = line.quantity, menuItemDetails, comboMenuItems = [] } = sent;
  // Another size or kind of the same thing: what was chosen for the old one stays as far as it can be had.
  if (findItem(menuItemUUID)) line.entryId = menuItemUUID;
  line.quantity = Math.max(1, menuItemQuantity);
  line.ingredients = applyDetails(orderBook, line.entryId, line.ingredients, menuItemDetails);
  line.components = line.components.flatMap(component => {
    const change = comboMenuItems.find(({ orderMenuItemId }) => isSame(component.id, orderMenuItemId));
    if (!change) return [component];
    if (isTakenOut(change)) return [];
    const ingredients = applyDetails(orderBook, component.itemId, component.ingredients, change.menuItemDetails);
    return [{ ...component, ingredients }];
  });
}

/** Only the lines that change are sent. One that is archived next to its own new form has been replaced by it. */
export function changeLines(world: World, order: Order, sent: readonly SentLine[]) {
  const isReplaced = (one: SentLine) =>
    Boolean(one.orderMenuItemId) &&
    sent.some(other => !isTakenOut(other) && String(other.orderMenuItemId) === String(one.orderMenuItemId));

  /** What takes the place of an archived line has no id yet. */
  const isNew = (one: SentLine) =>
    !isTakenOut(one) && !one.orderMenuItemId && !one.comboId && (one.isCombo || sent.some(isTakenOut));

  for (const change of sent) {
    const line = findLine(order, change);
    if (isNew(change)) {
      addLine(world, order, change);
    } else if (isTakenOut(change)) {
      if (isReplaced(change)) continue;
      if (!line) throw notFound();
      order.lines = order.lines.filter(one => one !== line);
    } else if (line) {
      changeLine(world, line, change);
    } else {
      throw notFound();
    }
  }
}
