/*
 * Checks that listMovements reads far enough back, whichever end of the history the gateway's
 * pages start from.
 */
import { firstValueFrom, of } from 'rxjs';
import { expect, it } from 'vitest';
import { listMovements } from './movements';

const ROWS = 15;
const movement = (_: unknown, minute: number) => ({
  transactionDate: new Date(Date.UTC(2026, 0, 1, 0, minute)).toISOString(),
  transactionType: 'Reload',
  transactionAmount: '25.00',
});

it.each([
  ['newest', true],
  ['oldest', false],
])('lists what has moved since, and nothing older, where the %s come first', async (_, isNewestFirst) => {
  const list = (count: number, known: readonly string[]) => {
    const rows = Array.from({ length: count }, movement);
    if (isNewestFirst) rows.reverse();
    const getPage = (page: number) =>
      of({
        currentPage: page,
        totalNumberOfPages: Math.ceil(count / ROWS),
        transactions: rows.slice(page * ROWS, (page + 1) * ROWS),
      });
    return firstValueFrom(listMovements(getPage, known));
  };
  const known = (await list(40, [])).map(({ id }) => id);
  // With 75 rows there are five pages. Either order reads minutes 60 to 74, 45 to 59 and 30 to 44,
  // and stops there because minute 39 is known. Of those 45 rows, minutes 40 to 74 are new.
  const moved = (await list(75, known)).filter(({ id }) => !known.includes(id));
  expect(moved).toHaveLength(35);
  expect(moved[0]?.cents).toBe(2500);
});
