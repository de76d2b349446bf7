/*
 * Checks the carousel's looping copies, its autoplay around a touch, and what it reports after a
 * scroll. Fake timers stand in for the waiting, and calls to scroll are counted as movement.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { Text } from '#/foundation/Text';
import { CarouselWithDots } from './CarouselWithDots';

// A fake clock left in place would carry over into the next test.
afterEach(() => void vi.useRealTimers());

const slides = ['Lunch', 'Coffee'];
const draw = (isMoving = false) =>
  render(<CarouselWithDots data={slides} renderItem={name => <Text>{name}</Text>} loop autoplay={isMoving} />);

it('shows the copies that close the loop to the eye alone', () => {
  draw();
  // The loop draws each slide three times; whatever lies inside an inert element is skipped, which
  // leaves one of each.
  expect(screen.getAllByText(/./, { ignore: '[inert] *' }).map(({ textContent }) => textContent)).toEqual(slides);
});

it('stands still in the customer’s hand, and for a while after that', () => {
  vi.useFakeTimers();
  const scroll = vi.fn();
  Element.prototype.scroll = scroll;
  draw(true);
  const finger = { changedTouches: [{ identifier: 1 }] };
  const slide = screen.getByText('Lunch', { ignore: '[inert] *' });
  const movesAfter = (ms: number) => {
    // Clears earlier calls, so the count covers this span alone.
    scroll.mockClear();
    act(() => vi.advanceTimersByTime(ms));
    return scroll.mock.calls.length;
  };
  expect(movesAfter(3000)).toBe(1);
  fireEvent.touchStart(slide, finger);
  expect(movesAfter(8000)).toBe(0);
  fireEvent.touchEnd(slide, finger);
  // Let go at 11000 ms, the row is free from 14000 on: the tick at 12000 does nothing, the one at
  // 15000 moves it.
  expect(movesAfter(2000)).toBe(0);
  expect(movesAfter(3000)).toBe(1);
});

it('tells of a slide only when it has taken the place of another', () => {
  vi.useFakeTimers();
  const tell = vi.fn();
  render(
    <CarouselWithDots
      data={slides}
      renderItem={name => <Text>{name}</Text>}
      firstItem={1}
      itemWidth={100}
      onSnapToItem={tell}
      testID="row"
    />,
  );
  const list = screen.getByTestId('row');
  // There is no layout here to tell of.
  act(() => Reflect.get(list.parentElement ?? list, '__reactLayoutHandler')());
  const scrollTo = (scrollLeft: number) => {
    fireEvent.scroll(list, { target: { scrollLeft } });
    // Long enough for the list to count as resting, which is when onSnapToItem may be called.
    act(() => vi.advanceTimersByTime(1000));
    return tell.mock.calls.flat();
  };
  // With slides 100 wide, 100 is slide 1, where the row began, so nothing is told; 0 is slide 0.
  expect(scrollTo(100)).toEqual([]);
  expect(scrollTo(0)).toEqual([0]);
});
