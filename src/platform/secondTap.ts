import { useEffect } from 'react';

// A tap is meant for what stood there. At the spot of the last one and within a second of it, it counts only if it meets the
// same button with the same words: whoever taps "Next" twice would place the order. `tapGround.tsx` asks about each tap.

/** An impatient second tap comes within this time. */
const SECOND_MS = 1000;
/** Whoever taps on and on hasn't looked yet. */
const PAUSE_MS = 500;
/** Two taps of a hand that hasn't moved lie no further apart. */
const REACH = 24;
/** As high as a finger needs. What is lower is part of something: the label of a button, a row of a wheel. */
const FINGER = 44;

/** What a phone's views and a browser's elements have in common. */
export type Touched = {
  readonly id: string;
  readonly clientHeight: number;
  readonly textContent: string | null;
  readonly parentElement: Touched | null;
};

type Tap = {
  x: number;
  y: number;
  /** When the finger came, by the clock of `performance.now()`: a busy phone hears of it late. */
  at: number;
  touched: Touched;
};

const BACK = 'back-';

/** The `id` of a way back. To a hand that goes back, the next one is the same button. */
export const backId = (own: string) => BACK + own;

/** From there up to the window. */
function pathOf(view: Touched) {
  const path = [view];
  for (let above = view.parentElement; above; above = above.parentElement) path.push(above);
  return path;
}

/** A count may change with every press. */
const wordsOf = ({ textContent }: Touched) => textContent?.replace(/\d/g, '');

function meet(touched: Touched) {
  const path = pathOf(touched);
  const button = path.find(({ clientHeight }) => clientHeight >= FINGER) ?? touched;
  return { button, words: wordsOf(button), isBack: path.some(({ id }) => id.startsWith(BACK)) };
}

type Met = ReturnType<typeof meet>;

/** A finger can meet a button at its label, and then beside it. */
const isSame = (old: Met, met: Met) =>
  (old.isBack && met.isBack) ||
  (wordsOf(old.button) === old.words &&
    (pathOf(old.button).includes(met.button) || pathOf(met.button).includes(old.button)));

type Place = { x: number; y: number };

const isThere = (old: Place, { x, y }: Place) => Math.hypot(old.x - x, old.y - y) < REACH;

let last: (Place & { met: Met }) | undefined;
/** Until then the hand may still mean what it has met. */
let restEnds = 0;
/** Whose end is awaited: it may still become a scroll. */
let coming: (Place & { met: Met; counts: boolean }) | undefined;

/** Whether a tap is meant for what it meets. `endTap` or `endScroll` follows. */
export function isMeant({ x, y, at, touched }: Tap) {
  const met = meet(touched);
  const before = last && isThere(last, { x, y }) ? last.met : undefined;
  const counts = !before || at >= restEnds || isSame(before, met);
  coming = { x, y, met: counts ? met : before, counts };
  return counts;
}

/** Whoever scrolls has looked. */
export function endScroll() {
  last = undefined;
}

/** A press comes with the end of a tap, so that the second begins there. */
export function endTap({ at, ...place }: Place & { at: number }) {
  if (!coming) return;
  if (!isThere(coming, place)) return endScroll();
  restEnds = Math.max(restEnds, at + (coming.counts ? SECOND_MS : PAUSE_MS));
  last = coming;
}

/** Something new stands there: the second begins anew. What has slid in stands when it has come to rest. */
export function noteNews() {
  restEnds = performance.now() + SECOND_MS;
}

/** For what comes by itself or with a late answer, once it can be used. */
export function useNews(what?: unknown) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: only that it has changed counts
  useEffect(noteNews, [what]);
}
