/*
 * Checks which brightness the screen is given and when it is handed back, with the platform calls
 * mocked. The brightness last read lives in the module and outlasts each test, so the first test
 * has to run before anything was read.
 */
import { expect, it, vi } from 'vitest';
import { getBrightness, restoreBrightness, setBrightness } from '#/platform/brightness';
import { keepScreenBright, loadDeviceDefautBrightness } from './brightnessUtils';

// Both setters return promises because the code under test calls `catch` on the result.
vi.mock('#/platform/brightness', () => ({
  getBrightness: vi.fn(),
  setBrightness: vi.fn(async () => {}),
  restoreBrightness: vi.fn(async () => {}),
}));

const restored = () => {
  keepScreenBright()();
  return [setBrightness, restoreBrightness].flatMap(change => vi.mocked(change).mock.lastCall);
};

it('goes back to the brightness that was read, and to half of it all until then', async () => {
  vi.mocked(getBrightness).mockResolvedValueOnce(0.3).mockRejectedValueOnce(new Error('no answer'));
  loadDeviceDefautBrightness();
  // The reading has not settled yet, so the default of 0.5 is used.
  expect(restored()).toEqual([1, 0.5]);
  await Promise.resolve();
  expect(restored()).toEqual([1, 0.3]);
  loadDeviceDefautBrightness();
  await Promise.resolve();
  // The second reading fails and leaves 0.3 in place.
  expect(restored()).toEqual([1, 0.3]);
});

it('goes by the last look, unless that has met the brightened screen itself', async () => {
  // 0.9 gives way to 0.2, but 1 is ignored because a lower value is known.
  for (const brightness of [0.9, 0.2, 1]) {
    vi.mocked(getBrightness).mockResolvedValueOnce(brightness);
    loadDeviceDefautBrightness();
    await Promise.resolve();
  }
  expect(restored()).toEqual([1, 0.2]);
});

it('stays bright until the last place with something to scan has gone', () => {
  const set = vi.mocked(setBrightness).mockClear();
  const restore = vi.mocked(restoreBrightness).mockClear();
  const [sheet, page] = [keepScreenBright(), keepScreenBright()];
  sheet();
  expect(restore).not.toHaveBeenCalled();
  page();
  expect(set.mock.calls).toEqual([[1]]);
  expect(restore).toHaveBeenCalledOnce();
});
