/*
 * Draws parts that `later` loads, with loaders that break off, fail, answer at once or come late.
 * `Screen` calls the getter while it renders, so a part that has not come suspends there and the
 * fallback of `PartBoundary` stands in its place. The list of parts in `./later` is module state
 * that these tests share, so `fetchTheRest` may also meet the parts of the tests before it.
 */
import { act, render, screen } from '@testing-library/react';
import { type ReactNode, useEffect, useReducer } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, it, vi } from 'vitest';
import { getCrashReports } from '#/platform/crashReporter.web';
import { fetchTheRest, later } from './later';
import { PartBoundary } from './PartBoundary';

const part = { Bag: () => 'Two bagels' };

function Screen({ getBag }: { getBag: () => () => ReactNode }) {
  const Bag = getBag();
  return <Bag />;
}

const draw = (getBag: () => () => ReactNode) =>
  render(
    <PartBoundary fallback="Coming">
      <Screen getBag={getBag} />
    </PartBoundary>,
  );

it('comes when it is drawn, though the connection broke off at first', async () => {
  vi.useFakeTimers();
  // The retry hangs on `wasCutOff` accepting this error; one that it refuses is reported and
  // thrown on.
  const cutOff = Object.assign(new Error('Loading failed'), { name: 'AsyncRequireError' });
  const load = vi.fn().mockRejectedValueOnce(cutOff).mockResolvedValue(part);
  await act(async () => draw(later<typeof part>(load)('Bag')));
  expect(screen.queryByText('Coming')).not.toBeNull();
  // `loadAtLast` pauses between its tries. Moving the fake clock by that second lets the second
  // call of `load` run, which brings the part.
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(screen.queryByText('Two bagels')).not.toBeNull();
  vi.useRealTimers();
});

it('fails where it is drawn, and is reported once, when it is broken itself', async () => {
  const load = vi.fn().mockRejectedValue(new Error('half a bagel'));
  // React may draw a failing screen more than once. The rejected promise stays in `coming`, so a
  // further draw meets the same failure without loading or reporting again.
  await expect(act(async () => draw(later<typeof part>(load)('Bag')))).rejects.toThrow('half a bagel');
  expect(getCrashReports()).toMatchObject([{ exception: { value: 'half a bagel' } }]);
});

it('is there at once when it has been fetched before', async () => {
  const load = vi.fn().mockResolvedValue(part);
  const bag = later<typeof part>(load)('Bag');
  await fetchTheRest();
  // Nothing is awaited here: `part` is already set, so the getter returns it without `use` and no
  // fallback comes between.
  draw(bag);
  expect(screen.queryByText('Two bagels')).not.toBeNull();
  expect(load).toHaveBeenCalledTimes(1);
});

/** Draws anew all the time, as a sign that turns does. */
function Turning() {
  const [, turn] = useReducer((turns: number) => turns + 1, 0);
  useEffect(() => {
    const timer = setInterval(turn, 1);
    return () => clearInterval(timer);
  }, []);
  return null;
}

/** Takes its time, as everything does on a slow phone. */
function Bagel({ name }: { name: string }) {
  // Blocks the thread for 6 ms. Four bagels take about 24 ms, long enough for React to pause
  // between them and for `Turning` to break in.
  const end = performance.now() + 6;
  while (performance.now() < end);
  return name;
}
const Bagels = () => ['Plain, ', 'poppy, ', 'sesame, ', 'onion'].map(name => <Bagel key={name} name={name} />);

it('is drawn once it has come, though something else never stops drawing', async () => {
  const bag = later<{ Bag: typeof Bagels }>(() => new Promise(come => setTimeout(come, 50, { Bag: Bagels })))('Bag');
  const page = document.createElement('div');
  // As a browser draws: what else draws here waits for all that a test sets off.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', false);
  const root = createRoot(page);
  root.render(
    <PartBoundary fallback={<Turning />}>
      <Screen getBag={bag} />
    </PartBoundary>,
  );
  // Polls in real time and gives up after a limit, so a drawing that is started over without end
  // fails here.
  await vi.waitFor(() => expect(page.textContent).toBe('Plain, poppy, sesame, onion'));
  root.unmount();
  vi.unstubAllGlobals();
});
