import { expect, it, vi } from 'vitest';
import { onLeadingEdge } from './debounce';

it('lets the first tap through at once, and a dropped tap starts the wait anew', () => {
  vi.useFakeTimers({ now: 0 });
  const press = vi.fn();
  const tap = onLeadingEdge(press, 600);
  for (const time of [0, 400, 800, 1500]) {
    vi.setSystemTime(time);
    tap(time);
  }
  expect(press.mock.calls).toEqual([[0], [1500]]);
  vi.useRealTimers();
});
