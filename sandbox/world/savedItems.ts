/*
 * Keeps customers' favorites and finds lines to order again. Favorites live in savedItems, while
 * recents are worked out from the order book at each call and stored nowhere. nameLine turns a
 * line into a text that is equal for equal things, which is how repeats are found.
 */
import type { Component, Line, Order } from './orderRecord';

/** Something that was ordered once, as it was ordered. */
export type SavedLine = Pick<Line, 'id' | 'entryId' | 'ingredients' | 'components'>;

/** A customer's own name for it, and a copy that outlives the order. */
export type Favorite = { favoriteId: number; alias: string; line: SavedLine };

const toIngredients = (lineId: number, condiments: string) =>
  condiments
    .split(' ')
    .filter(Boolean)
    .map((condimentId, index) => ({ id: lineId * 10 + index, condimentId }));

const line = (id: number, entryId: string, condiments = '', components: Component[] = []): SavedLine => ({
  id,
  entryId,
  ingredients: toIngredients(id, condiments),
  components,
});

/**
 * Its id comes out of the same row as the lines' ids: the trio is 70903, its parts are 70904 to
 * 70906, and the next favorite goes on with 70907.
 */
const component = (id: number, slotId: string, itemId: string, condiments = ''): Component => ({
  id,
  slotId,
  itemId,
  ingredients: toIngredients(id, condiments),
});

const club = 'sourdough lettuce tomato mayonnaise-light extra-bacon';
const coffee = 'medium house-blend whole-milk';

/**
 * The highest favoriteId here is also lastFavoriteId in createSavedItems, so the two change
 * together.
 */
const favorites = (): Favorite[] => [
  { favoriteId: 6101, alias: 'The usual', line: line(70901, 'club', club) },
  { favoriteId: 6102, alias: 'Monday coffee', line: line(70902, 'medium-house-blend-coffee', coffee) },
  {
    favoriteId: 6103,
    alias: 'Friday lunch',
    line: line(70903, 'lunch-trio', '', [
      component(70904, 'lunch-trio-sandwich', 'corner-italian', 'italian-roll lettuce tomato oil-vinegar'),
      component(70905, 'lunch-trio-side', 'sea-salt-kettle-chips'),
      component(70906, 'lunch-trio-drink', 'large-lemon-lime', 'large lemon-lime regular-ice'),
    ]),
  },
  { favoriteId: 6104, alias: 'Cola Lollipops', line: line(70907, 'cola-lollipops') },
];

/** By customer. Whoever isn't here is new. */
export const createSavedItems = () => ({
  favorites: new Map([['100021', favorites()]]),
  lastFavoriteId: 6104,
});

const MOST_RECENTS = 10;
/**
 * Orders in other states don't count as recents.
 */
const PLACED: readonly Order['state'][] = ['SUBMITTED', 'COMPLETED', 'COMPLETED_AND_PAID'];

type Saved = { savedItems: ReturnType<typeof createSavedItems>; orderBook: { orders: Order[] } };

/**
 * Sorted, so that the order of choosing doesn't matter. The sort works on the new array from map
 * and leaves the line alone.
 */
const nameChoices = (ingredients: SavedLine['ingredients']) => ingredients.map(({ condimentId }) => condimentId).sort();

/** The same thing, made the same way. */
const nameLine = ({ entryId, ingredients, components }: SavedLine) =>
  JSON.stringify([
    entryId,
    nameChoices(ingredients),
    components.map(({ itemId, ingredients: own }) => [itemId, nameChoices(own)]),
  ]);

/** What the customer has ordered, the latest first, each thing once. */
export function findRecents({ orderBook }: Pick<Saved, 'orderBook'>, customerId: string): SavedLine[] {
  // The filter returns a new array, so sorting it doesn't reorder the order book.
  const placed = orderBook.orders
    .filter(order => order.customerId === customerId && PLACED.includes(order.state))
    .sort((one, other) => other.orderId - one.orderId)
    .flatMap(({ lines }) => lines);
  const names = placed.map(nameLine);
  // Keeps a line only where its name occurs first: of club, coffee, club, fries the places 0, 1
  // and 3 stay. Cutting to ten comes last, or repeats would use up places.
  return placed.filter((_, index) => names.indexOf(names[index] ?? '') === index).slice(0, MOST_RECENTS);
}

export function findFavorites({ savedItems }: Pick<Saved, 'savedItems'>, customerId: string): Favorite[] {
  const known = savedItems.favorites.get(customerId) ?? [];
  // Stores the new list too, so that what a caller adds to the returned array is kept.
  savedItems.favorites.set(customerId, known);
  return known;
}

/** Any line that a customer has or had, by the id that the app knows it by. */
export function findSavedLine(
  { savedItems, orderBook }: Saved,
  id: string | number | undefined,
): SavedLine | undefined {
  const favorite = [...savedItems.favorites.values()].flat().map(one => one.line);
  // Compares as text, so 70901 and '70901' find the same line, and undefined finds none. Orders
  // are searched before favorites. The result is the stored line itself, not a copy.
  return [...orderBook.orders.flatMap(({ lines }) => lines), ...favorite].find(one => String(one.id) === String(id));
}
