/*
 * Runs the tab bar hook over a test store, feeds it scroll offsets one by one, and reads whether
 * the bar ends up hidden.
 */
import { renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { expect, it } from 'vitest';
import { startStore } from '#/state/store.testing';
import { useTabBarRoom } from './menuScroll';

const PAGE = 800;

function scroll(contentHeight: number, ...offsets: number[]) {
  const store = startStore();
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(useTabBarRoom, { wrapper });
  for (const y of offsets) {
    const nativeEvent = {
      contentOffset: { x: 0, y },
      contentSize: { width: 390, height: contentHeight },
      layoutMeasurement: { width: 390, height: PAGE },
    };
    result.current.onScroll({ nativeEvent });
  }
  return store.getState().tabBar.isHidden;
}

// At height 3000 the end is 2950, so offsets are capped at 2950 − 800 = 2150. There 500 hides the
// bar, 2150 brings it back, and 2151 counts as no movement. At height 700 every offset becomes 0.
it.each([
  ['on the way down', 3000, [10, 20], true],
  ['on the way up', 3000, [500, 400], false],
  ['beyond the upper edge', 3000, [-40], false],
  ['at the end', 3000, [500, 2150, 2151], false],
  ['where nothing scrolls', 700, [5, 10], false],
])('says whether the tab bar makes room %s', (_, height, offsets, isHidden) => {
  expect(scroll(height, ...offsets)).toBe(isHidden);
});
