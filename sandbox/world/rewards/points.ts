import { inDays } from '../time';

/** Points run out a year after they were earned; the oldest come first. */
export type Points = { points: number; timeStamp: string };

const runsOutBefore =
  (time: number) =>
  ({ timeStamp }: Points) =>
    Date.parse(timeStamp) <= time;

const isLeft = (lot: Points) => lot.points > 0 && !runsOutBefore(Date.now())(lot);

export const countPoints = (lots: readonly Points[]) =>
  lots.filter(isLeft).reduce((sum, { points }) => sum + points, 0);

const SOON_DAYS = 90;

export const findExpiring = (lots: readonly Points[]) =>
  lots.filter(lot => isLeft(lot) && runsOutBefore(Date.parse(inDays(SOON_DAYS)))(lot));
export const findExpired = (lots: readonly Points[]) => lots.filter(runsOutBefore(Date.now()));

export function earnPoints(lots: Points[], points: number) {
  if (points > 0) lots.push({ points, timeStamp: inDays(365) });
}

/** The oldest go first. Tells which they were, so that they can be given back as they were. */
export function spendPoints(lots: readonly Points[], price: number): Points[] {
  let owed = price;
  return lots.filter(isLeft).flatMap(lot => {
    const points = Math.min(lot.points, owed);
    lot.points -= points;
    owed -= points;
    return points > 0 ? [{ ...lot, points }] : [];
  });
}

export function returnPoints(lots: Points[], spent: readonly Points[]) {
  lots.push(...spent);
  lots.sort((one, other) => one.timeStamp.localeCompare(other.timeStamp));
}
