import { expect, it, vi } from 'vitest';
import { getBrightness, setBrightness } from '#/platform/brightness';
import { keepScreenBright, loadDeviceDefautBrightness } from './brightnessUtils';

vi.mock('#/platform/brightness', () => ({ getBrightness: vi.fn(), setBrightness: vi.fn(async () => {}) }));

const restored = () => {
  keepScreenBright()();
  return vi.mocked(setBrightness).mock.calls.slice(-2).flat();
};

it('goes back to the brightness that was read, and to half of it all until then', async () => {
  vi.mocked(getBrightness).mockResolvedValueOnce(0.3).mockRejectedValueOnce(new Error('no answer'));
  loadDeviceDefautBrightness();
  expect(restored()).toEqual([1, 0.5]);
  await Promise.resolve();
  expect(restored()).toEqual([1, 0.3]);
  loadDeviceDefautBrightness();
  await Promise.resolve();
  expect(restored()).toEqual([1, 0.3]);
});

it('stays bright until the last place with something to scan has gone', () => {
  const set = vi.mocked(setBrightness).mockClear();
  const [sheet, page] = [keepScreenBright(), keepScreenBright()];
  sheet();
  expect(set.mock.calls).toEqual([[1]]);
  page();
  expect(set.mock.calls).toHaveLength(2);
});
