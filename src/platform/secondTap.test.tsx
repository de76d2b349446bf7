/*
 * Checks which taps count, by calling `isMeant` and then `endTap` on plain objects in place of
 * views. Time is the variable `now`, which the tests move on themselves, so that limits are met to
 * the millisecond. What `secondTap` remembers of the last tap outlives a test, hence the jump in
 * time before each one.
 */
import { render } from '@testing-library/react';
import { Animated } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { Overlay } from './overlay';
import { backId, endScroll, endTap, isMeant, type Touched, useNews } from './secondTap';

type View = { -readonly [Fact in keyof Touched]: Touched[Fact] };

/**
 * By default as high as a finger needs, so it is a button itself. With less, the search goes on to
 * the parent.
 */
const draw = (textContent = '', clientHeight = 44, parentElement: Touched | null = null, id = ''): View => ({
  textContent,
  clientHeight,
  parentElement,
  id,
});

let now = 0;
/** Somebody taps so much later, at the spot unless another is named. */
function tap(touched: Touched, afterMs = 0, x = 100) {
  now += afterMs;
  const moment = { x, y: 100, at: now };
  const counts = isMeant({ ...moment, touched });
  endTap(moment);
  return counts;
}

beforeEach(() => {
  now += 10_000;
});

const [next, order] = [draw('Next'), draw('Place Order')];

it.each([
  [350, false],
  [900, false],
  [1000, true],
])('counts a tap on what stands there instead %d ms later: %s', (afterMs, counts) => {
  expect(tap(next)).toBe(true);
  expect(tap(order, afterMs)).toBe(counts);
});

// The twelfth refused tap comes at 3000 ms and moves the end to 3500, which is exactly when the
// last one comes.
it('waits for a pause of whoever taps on and on', () => {
  tap(next);
  for (let count = 0; count < 12; count += 1) expect(tap(order, 250)).toBe(false);
  expect(tap(order, 500)).toBe(true);
});

// Only the latest spot is remembered: after the tap at 200, the first spot is free again though
// just 600 ms have passed.
it('counts what is tapped after something elsewhere', () => {
  tap(next);
  expect(tap(draw('Pay In App'), 300, 200)).toBe(true);
  expect(tap(order, 300)).toBe(true);
});

it('counts what has come by scrolling', () => {
  tap(draw('Ketchup'));
  endScroll();
  expect(tap(draw('Mustard'), 500)).toBe(true);
});

it('counts another tap on the same button, at its label or beside it, and whatever it counts', () => {
  const plus = draw('2 in the bag');
  const label = draw('2', 20, plus);
  expect(tap(label)).toBe(true);
  plus.textContent = '3 in the bag';
  expect(tap(plus, 300)).toBe(true);
  expect(tap(label, 300)).toBe(true);
});

it('counts none on a button that means something else by now', () => {
  const button = draw('Next Question');
  tap(button);
  button.textContent = 'An owl';
  expect(tap(button, 300)).toBe(false);
});

// Both paths lead up to the same list, but neither button lies on the path of the other.
it('counts none on the next row, though its button has the same words', () => {
  const list = draw('Coffee REMOVE Donut REMOVE', 200);
  tap(draw('REMOVE', 44, list));
  expect(tap(draw('REMOVE', 44, list), 300)).toBe(false);
});

it('counts Back after Back, and no Close after Close', () => {
  const icon = (id?: string) => draw('', 24, draw('', 44, null, id));
  tap(icon(backId('1')));
  expect(tap(icon(backId('2')), 300)).toBe(true);
  expect(tap(icon(), 300)).toBe(false);
  expect(tap(icon(), 2000)).toBe(true);
  expect(tap(icon(), 300)).toBe(false);
});

const Page = () => {
  useNews();
  return null;
};

it('begins the second anew when something new can be used', () => {
  tap(next);
  now += 3000;
  vi.spyOn(performance, 'now').mockReturnValue(now);
  render(<Page />);
  // Counted from the news, this tap comes at 900 of 1000 ms. Being refused, it moves the end to
  // 1400, and the next one comes at 1500.
  expect(tap(order, 900)).toBe(false);
  expect(tap(order, 600)).toBe(true);
});

it('begins it anew when a chooser has come up, and not while that still rises', () => {
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  const start = vi.fn<Animated.CompositeAnimation['start']>();
  vi.spyOn(Animated, 'timing').mockReturnValue({ start, stop() {}, reset() {} });
  tap(next);
  render(
    <Overlay isOpen onClose={() => {}} accessibilityLabel="Directions">
      {null}
    </Overlay>,
  );
  now += 250;
  // The mocked animation never ends by itself, so the test calls what was passed to `start`. The
  // second then runs until 1250 ms after the first tap, and the next tap comes at 1150.
  start.mock.lastCall?.[0]?.({ finished: true });
  expect(tap(order, 900)).toBe(false);
});
