import { expect, it, vi } from 'vitest';
import { onLeadingEdge } from './debounce';

it('lets the first tap through at once, and a dropped tap starts the wait anew, whatever the phone’s clock says', () => {
  vi.useFakeTimers();
  const press = vi.fn();
  const tap = onLeadingEdge(press, 600);
  for (const wait of [0, 400, 401, 700]) {
    vi.advanceTimersByTime(wait);
    tap(wait);
    vi.setSystemTime(0);
  }
  expect(press.mock.calls).toEqual([[0], [700]]);
  vi.useRealTimers();
});
