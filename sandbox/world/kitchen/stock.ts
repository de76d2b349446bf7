import { roundToCents } from '../../money';
import { pathTo } from './lists';
import type { Category, ComboSlot, MenuEntry } from './types';

/** What somebody can set off: the menu of every store is whole, lacks pictures, prices and lists, or isn't there. */
export const menuStates = ['whole', 'half', 'none'] as const;
export type MenuState = (typeof menuStates)[number];

export const createKitchen = () => ({
  menu: 'whole' as MenuState,
  /** Ids of what has run out today, condiments too, beside what always has. */
  soldOut: [] as string[],
  /** How often somebody had calories counted. */
  counts: 0,
});

type Kitchen = ReturnType<typeof createKitchen>;

/** Where and how somebody orders. */
export type Place = { storeNumber: string; isDelivery?: boolean };

/** Categories that a store has no room or no oven for. */
const LACKING: Record<string, readonly string[]> = {
  '00342': ['Bowls'],
  '00633': ['Pizza', 'Alcohol'],
  '08186': ['Pizza', 'Smoothies & Shakes'],
  '05421': ['Around the House'],
};
const NEVER_DELIVERED = ['Fountain & Slush'];

export const hasCategory = ({ name }: Category, { storeNumber, isDelivery = false }: Place) =>
  !LACKING[storeNumber]?.includes(name) && !(isDelivery && NEVER_DELIVERED.includes(name));

const hasSlot = ({ entries }: ComboSlot, place: Place) => entries.some(entry => isOnMenu(entry, place));

/** Whether this place ever has it. */
export function isOnMenu(entry: MenuEntry, place: Place): boolean {
  if (!pathTo(entry.id).every(category => hasCategory(category, place))) return false;
  if (entry.kind === 'combo') return entry.slots.every(slot => hasSlot(slot, place));
  if (entry.kind === 'group') return entry.items.some(item => isOnMenu(item, place));
  return !entry.isDiscontinued && !(place.isDelivery && entry.isPickupOnly);
}

/** A group that has run out takes all of its items with it. */
const hasRunOut = ({ soldOut }: Kitchen, entry: MenuEntry) =>
  soldOut.includes(entry.id) || (entry.kind === 'item' && soldOut.includes(entry.group?.id ?? ''));

/** Whether one can have it now. */
export function isAvailable({ kitchen }: { kitchen: Kitchen }, entry: MenuEntry, place: Place): boolean {
  const isLeft = (one: MenuEntry): boolean => {
    if (!isOnMenu(one, place) || hasRunOut(kitchen, one)) return false;
    if (one.kind === 'combo') return one.slots.every(slot => slot.entries.some(isLeft));
    return one.kind === 'group' ? one.items.some(isLeft) : !one.isSoldOut;
  };
  return isLeft(entry);
}

const DIME = 0.1;

/** Neighbours differ by a dime. */
export const priceAt = ({ price }: Pick<MenuEntry, 'price'>, storeNumber: string) =>
  roundToCents(price + (Number(storeNumber) % 3 === 2 ? DIME : 0));
