import type { CondimentEntry } from '../cells/ItemCustomizationCell';

type Rules = { maxSelectionAllowed: number; isLockedParentCondimentSelection?: boolean };

type Outcome = 'full' | 'kept' | 'replaced' | 'toggled';

const isAmong = (entries: readonly CondimentEntry[], { condimentId }: CondimentEntry) =>
  entries.some(entry => entry.condimentId === condimentId);

export const without = <Entry extends CondimentEntry>(entries: readonly Entry[], others: readonly CondimentEntry[]) =>
  entries.filter(entry => !isAmong(others, entry));

export const among = <Entry extends CondimentEntry>(entries: readonly Entry[], others: readonly CondimentEntry[]) =>
  entries.filter(entry => isAmong(others, entry));

/** What a tap on a choice makes of the selection. */
export function choose<Entry extends CondimentEntry>(
  selected: readonly Entry[],
  choice: Entry,
  { maxSelectionAllowed, isLockedParentCondimentSelection = false }: Rules,
): { selected: readonly Entry[]; outcome: Outcome } {
  if (isAmong(selected, choice)) {
    if (isLockedParentCondimentSelection) return { selected, outcome: 'kept' };
    return { selected: without(selected, [choice]), outcome: 'toggled' };
  }
  if (selected.length !== maxSelectionAllowed) return { selected: [...selected, choice], outcome: 'toggled' };
  return maxSelectionAllowed === 1 ? { selected: [choice], outcome: 'replaced' } : { selected, outcome: 'full' };
}
