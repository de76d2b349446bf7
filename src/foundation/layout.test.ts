/*
 * Checks sizes and typefaces on phones of different systems and widths. `startPhone` sets up the
 * mocks first and imports the modules after, because `layout` reads the system as it loads and
 * keeps the window sides in module state. Without fresh modules the width of one test would still
 * hold in the next.
 */
import { expect, it, vi } from 'vitest';

/** The layout and fonts of a phone as it starts, with a window that can change. */
async function startPhone(os: 'android' | 'ios', width: number) {
  const phoneWindow = { width, height: 800 };
  vi.resetModules();
  vi.doMock('#/platform/phone', () => ({ phone: { os } }));
  vi.doMock('react-native', () => ({ Dimensions: { get: () => phoneWindow }, StyleSheet: { hairlineWidth: 1 } }));
  return { phoneWindow, ...(await import('./layout')), ...(await import('./fonts')) };
}

// 45 on a 414 wide window is 45 * 414 / 375 = 49.68, so 50 if it may grow, else it stays 45. On
// 320 it is 38.4, so 38, and 8 becomes 6.83, so 7.
it.each([
  [414, 45, false, 45],
  [414, 45, true, 50],
  [320, 45, true, 38],
  [320, 8, false, 7],
])('scales to a window %i wide: %i, may grow: %s', async (width, size, mayGrow, scaled) => {
  const { scaledSize } = await startPhone('android', width);
  expect(scaledSize(size, mayGrow)).toBe(scaled);
});

it('keeps the first width that the phone reports', async () => {
  const { phoneWindow, getDeviceWidth } = await startPhone('android', 0);
  expect(getDeviceWidth()).toBe(375);
  // The mock hands out this same object, so changing it is what a resized window looks like. The 0
  // before was no valid reading: it gave the default 375 and was not kept, so 390 is the first
  // that stays.
  phoneWindow.width = 390;
  expect(getDeviceWidth()).toBe(390);
  phoneWindow.width = 844;
  expect(getDeviceWidth()).toBe(390);
});

it('asks for the typeface as the phone has it', async () => {
  const android = await startPhone('android', 375);
  expect(android.font()).toEqual({ fontFamily: 'Ruvo-Asap-Regular' });
  expect(android.font('600', android.Styles.Italic)).toEqual({ fontFamily: 'Ruvo-Asap-SemiBoldItalic' });
  const ios = await startPhone('ios', 375);
  expect(ios.font('700')).toEqual({ fontFamily: 'Ruvo Asap', fontWeight: '700', fontStyle: 'normal' });
});
