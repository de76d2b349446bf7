/*
 * Renders the wrapper around a marker child while the bar's measured height is faked, then reads
 * the bottom padding of the element that directly holds the child. The 48px row needs phone.os to
 * be Android when the wrapper's module loads, since it is looked up once there.
 */
import { render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { getNavigationBarHeight } from '#/platform/navigationBar';
import { SafeScreenWrapper } from './SafeScreenWrapper';

vi.mock('#/platform/navigationBar', () => ({ getNavigationBarHeight: vi.fn() }));

it.each([
  ['a bar that the phone tells of', 30, {}, '30px'],
  ['the usual bar where it tells of none', 0, {}, '48px'],
  ['no bar when that is not wanted', 0, { useFallback: false }, '0px'],
  ['a margin of its own', 30, { extraBottom: 12 }, '42px'],
])('keeps clear of %s', (_, barHeight, props, padding) => {
  vi.mocked(getNavigationBarHeight).mockReturnValue(barHeight);
  const { getByTestId } = render(
    <SafeScreenWrapper {...props}>
      <i data-testid="child" />
    </SafeScreenWrapper>,
  );
  const { parentElement } = getByTestId('child');
  expect(parentElement && getComputedStyle(parentElement).paddingBottom).toBe(padding);
});
