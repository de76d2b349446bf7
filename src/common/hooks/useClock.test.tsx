import { Activity } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { now } from '#/foundation/dates';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { startStore } from '#/state/store.testing';
import { useClock } from './useClock';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function Today() {
  useClock();
  return <p>{now().format('dddd')}</p>;
}

it('tells another day as soon as the page that it is on comes back', () => {
  vi.setSystemTime(new Date(2026, 2, 10, 22));
  const page = <Today />;
  const { container, rerender } = drawScreen(startStore(), <Activity>{page}</Activity>);
  rerender(<Activity mode="hidden">{page}</Activity>);
  vi.setSystemTime(new Date(2026, 2, 11, 8));
  rerender(<Activity>{page}</Activity>);
  expect(container.textContent).toBe('Wednesday');
});
