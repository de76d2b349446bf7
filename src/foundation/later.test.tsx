import { act, render, screen } from '@testing-library/react';
import { Suspense } from 'react';
import { expect, it, vi } from 'vitest';
import { fetchTheRest, later } from './later';

const part = { Bag: () => 'Two bagels' };

function Screen({ getBag }: { getBag: () => () => string }) {
  const Bag = getBag();
  return <Bag />;
}

const draw = (getBag: () => () => string) =>
  render(
    <Suspense fallback="Coming">
      <Screen getBag={getBag} />
    </Suspense>,
  );

it('comes when it is drawn, though the connection broke off at first', async () => {
  vi.useFakeTimers();
  const load = vi.fn().mockRejectedValueOnce(new Error('Loading failed')).mockResolvedValue(part);
  await act(async () => draw(later<typeof part>(load)('Bag')));
  expect(screen.queryByText('Coming')).not.toBeNull();
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(screen.queryByText('Two bagels')).not.toBeNull();
  vi.useRealTimers();
});

it('is there at once when it has been fetched before', async () => {
  const load = vi.fn().mockResolvedValue(part);
  const bag = later<typeof part>(load)('Bag');
  await fetchTheRest();
  draw(bag);
  expect(screen.queryByText('Two bagels')).not.toBeNull();
  expect(load).toHaveBeenCalledTimes(1);
});
