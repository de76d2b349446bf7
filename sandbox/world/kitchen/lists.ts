import { menu } from './menu';
import { type Category, type Combo, type Item, isCategory, type MenuEntry } from './types';

type Listed = { entry: MenuEntry; path: readonly Category[] };

const listIn = (category: Category, above: readonly Category[] = []): Listed[] => {
  const path = [...above, category];
  return category.content.flatMap(one => (isCategory(one) ? listIn(one, path) : { entry: one, path }));
};

const itemsOf = ({ entry, path }: Listed): Listed[] =>
  entry.kind === 'group' ? [{ entry, path }, ...entry.items.map(item => ({ entry: item, path }))] : [{ entry, path }];

const listed = new Map(
  menu
    .flatMap(category => listIn(category))
    .flatMap(itemsOf)
    .map(one => [one.entry.id, one]),
);

/** What has a tile of its own, in the order of the menu. */
export const menuEntries: readonly MenuEntry[] = menu.flatMap(category => listIn(category)).map(({ entry }) => entry);

/** Anything that has an id: an item, one of a group, a group, a combo. */
export const findEntry = (id: string | null | undefined): MenuEntry | undefined => listed.get(id ?? '')?.entry;

export function findItem(id: string | null | undefined): Item | undefined {
  const entry = findEntry(id);
  return entry?.kind === 'item' ? entry : undefined;
}

export function findCombo(id: string | null | undefined): Combo | undefined {
  const entry = findEntry(id);
  return entry?.kind === 'combo' ? entry : undefined;
}

/** The categories above it, the outermost first. */
export const pathTo = (id: string): readonly Category[] => listed.get(id)?.path ?? [];
