import { entriesOf, type Sent } from '#/foundation/sent';
import type { ChosenCondiment } from '#/state/actions/home/savedItemOrder';
import { parseMenuItem, type SentMenuItem } from '#/state/actions/menu/menuRecord';

type SentSlot = Sent<{
  comboGroupUUID: string;
  displayName: string;
  imageUrl: string;
  menuItems: readonly (SentMenuItem | null)[];
}>;

export type ComboReply = Sent<{
  comboUUID: string;
  displayName: string;
  imageUrl: string;
  comboItems: readonly (SentSlot | null)[];
}>;

const toSlot = (sent: SentSlot) => ({
  categoryId: sent.comboGroupUUID ?? '',
  displayName: sent.displayName ?? '',
  imageUrl: sent.imageUrl ?? undefined,
  menuItems: entriesOf(sent.menuItems).flatMap(item => parseMenuItem(item, '') ?? []),
});

/** A place in a combo, and what can fill it. */
export type ComboCategory = Readonly<ReturnType<typeof toSlot>>;

export const parseCombo = (sent: ComboReply) => ({
  comboId: sent.comboUUID ?? '',
  displayName: sent.displayName ?? '',
  imageUrl: sent.imageUrl || undefined,
  categories: entriesOf(sent.comboItems).map(toSlot),
});

export type MenuCombo = Readonly<ReturnType<typeof parseCombo>>;

/** A condiment of a part, with what it costs more. */
export type PricedCondiment = ChosenCondiment & { readonly price?: number | null };

/** What fills a place in a combo. */
export type ComboChoice = {
  readonly menuItem: {
    readonly menuItemId?: string | null;
    readonly displayName?: string | null;
    readonly imageUrl?: string;
    readonly price?: number;
    readonly productGroupId: string;
  };
  readonly productGroupId: string;
  /** Negative where nobody knows. */
  readonly totalCaloriesCount: number;
  readonly selectedCondiments: readonly PricedCondiment[];
};

/** By the id of the place, in the order in which they were filled. */
export type ComboSelection = ReadonlyMap<string, ComboChoice>;
