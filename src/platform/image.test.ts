/*
 * Checks that a picture still counts as a life sign when it loads with no component drawn.
 */
import { expect, it, vi } from 'vitest';
import { hasToTravel } from './image';
import { watchLifeSigns } from './lifeSigns';

it('hears a picture arrive whose page is gone by then', () => {
  const picture = document.createElement('img');
  // Hands out the test's own element, so that its load can be sent by hand.
  vi.spyOn(window, 'Image').mockImplementation(function make() {
    return picture;
  });
  const hasHeard = watchLifeSigns();
  expect(hasToTravel('/latte.png')).toBe(true);
  expect(hasHeard()).toBe(false);
  picture.dispatchEvent(new Event('load'));
  expect(hasHeard()).toBe(true);
});
