// What time it is, on phones whose clock may be wrong. How long something lasts is counted by `performance.now()`, which nobody
// can set.

import { PlainLocalStorage } from './constants';
import { type Clock, type DateTime, readDate } from './dates';
import { getPlainItem, setPlainItem } from './plainItems';

const MINUTE = 60_000;

/** Answers need some time to get here, so less than a minute's difference is no fault of the phone's clock. */
const dropWait = (difference: number) => (Math.abs(difference) > MINUTE ? difference : undefined);

/** Stays the same until somebody sets the clock. */
const findStart = () => Date.now() - performance.now();

let known: { start: number; ahead?: number } | undefined;
/** The difference that was found at the last start: good enough until the first answer, and without a network. */
let recalled: number | undefined;

export async function recallPhoneClock() {
  recalled = (await getPlainItem<number>(PlainLocalStorage.CLOCK_AHEAD).catch(() => null)) ?? undefined;
}

/**
 * Every answer says when it was sent. No single one moves what is known already, only somebody who sets the clock, or an Android
 * phone that has slept: `performance.now()` stands still meanwhile. An answer that has waited for it to wake says nothing.
 */
export function comparePhoneClock(date: string | null, askedAt = Date.now()) {
  const difference = Date.now() - Date.parse(date ?? '');
  if (Number.isNaN(difference) || dropWait(Date.now() - askedAt)) return;
  if (isTimeTold()) return;
  known = { start: findStart(), ahead: dropWait(difference) };
  setPlainItem(PlainLocalStorage.CLOCK_AHEAD, known.ahead).catch(() => {});
}

/** Whether an answer has told the time since the start, and since somebody set the clock. */
export const isTimeTold = () => known !== undefined && !dropWait(findStart() - known.start);

/** By how many milliseconds the phone's clock is ahead of the services', if it is wrong. */
const getClockAhead = () => (known ? known.ahead : recalled);

/** Now, as the services have it. What a store offers goes by it: "Today" is the store's day, whatever the phone says. */
export const trueNow = (clock?: Clock): DateTime => readDate(Date.now() - (getClockAhead() ?? 0), clock);
