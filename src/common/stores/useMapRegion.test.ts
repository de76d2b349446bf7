/*
 * Checks how far a map must move, measured against the span it shows, before it counts as being
 * elsewhere.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, it } from 'vitest';
import { useMapRegion } from './useMapRegion';

const phone = { latitude: 38.84, longitude: -97.61 };

// The limit is 0.01 of the span: 0.00003 / 0.15 is about 0.0002 and stays below it, while 0.005 /
// 0.15 is about 0.033 and 0.005 / 0.1 is 0.05.
it.each([
  ['has come to rest a few metres off', { latitude: 38.84003 }, false],
  ['was dragged a little north', { latitude: 38.845 }, true],
  ['was dragged a little west', { longitude: -97.615 }, true],
])('knows of a map that %s whether it shows another place', (_, moved, isElsewhere) => {
  const search = { stores: [], center: phone, currentLocation: phone, didChangeSearchLocation: false };
  const { result } = renderHook(() => useMapRegion({ current: null }, search));
  act(() => result.current.follow({ ...phone, latitudeDelta: 0.15, longitudeDelta: 0.1, ...moved }));
  expect(result.current).toMatchObject({ canRedoSearch: isElsewhere, isAwayFromPhone: isElsewhere });
});
