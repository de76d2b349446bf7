// Orders within the menu are dotted texts: 2.9 comes before 2.10, and 2 before both.

type Sortable = { readonly displayOrder?: unknown; readonly displayName?: string | null };
type Segments = readonly (number | string)[];

/**
 * Settles ties between equal orders; if the names are equal too, the stable sort keeps the first
 * list's entries ahead.
 */
const names = new Intl.Collator();
const segmentTexts = new Intl.Collator(undefined, { numeric: true });

/**
 * '2.10' becomes [2, 10] and 'a9.1' becomes ['a9', 1]; a missing order gives an empty list, which
 * sorts first. Empty parts are dropped while still texts, so a '0' survives as the number 0.
 */
const toSegments = (displayOrder: unknown): Segments =>
  String(displayOrder ?? '')
    .trim()
    .split('.')
    .filter(Boolean)
    .map(segment => (Number.isFinite(Number(segment)) ? Number(segment) : segment));

/**
 * Unless both are numbers they compare as texts, with digits read as numbers: 'a9' comes before
 * 'a10'.
 */
const compareSegment = (one: number | string, other: number | string) =>
  typeof one === 'number' && typeof other === 'number' ? one - other : segmentTexts.compare(String(one), String(other));

function compareSegments(one: Segments, other: Segments): number {
  for (const [index, segment] of one.entries()) {
    const counterpart = other[index];
    // The other order ran out first and is the beginning of this one, so 2.9 comes after 2.
    if (counterpart === undefined) return 1;
    const difference = compareSegment(segment, counterpart);
    if (difference) return difference;
  }
  return one.length - other.length;
}

/** Sorts across both lists; where only one has entries, they are in order already. */
export function mergeAndSortItems<Child extends Sortable>(
  one: readonly Child[],
  other: readonly Child[],
): readonly Child[] {
  if (one.length === 0) return other;
  if (other.length === 0) return one;
  // Copies into a new array, so neither input is reordered, and splits each order once rather than
  // at each comparison.
  return [...one, ...other]
    .map(child => ({ child, segments: toSegments(child.displayOrder) }))
    .sort(
      (left, right) =>
        compareSegments(left.segments, right.segments) ||
        names.compare(left.child.displayName ?? '', right.child.displayName ?? ''),
    )
    .map(({ child }) => child);
}

/** For records whose order is a number. */
export const sortByDisplayOrder = (one: { displayOrder: number }, other: { displayOrder: number }) =>
  one.displayOrder - other.displayOrder;
