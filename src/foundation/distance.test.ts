/*
 * Checks the distances from one fixed place to its neighbours, in both directions, and the
 * undefined that an incomplete or absent position gives.
 */
import { expect, it } from 'vitest';
import { getDistanceBetweenCoordinates, type LoosePosition } from './distance';

const larkmoor = { latitude: 39, longitude: -98 };

it.each<[string, LoosePosition, number | undefined]>([
  ['a degree north', { latitude: 40, longitude: -98 }, 69.1],
  // Degrees of longitude grow narrow towards the poles.
  ['a degree east', { latitude: 39, longitude: -97 }, 53.7],
  ['a degree west', { latitude: 39, longitude: -99 }, 53.7],
  ['the same place', larkmoor, 0],
  ['half a place', { latitude: 39 }, undefined],
  ['nowhere', null, undefined],
])('tells how far it is to %s', (_, place, miles) => {
  expect(getDistanceBetweenCoordinates(larkmoor, place)).toBe(miles);
  // Swapping the arguments puts the incomplete positions first as well.
  expect(getDistanceBetweenCoordinates(place, larkmoor)).toBe(miles);
});

// 53.7 miles × 1609.344 is 86421.77, which rounds to 86421.8.
it('reckons metres from the miles that are shown', () =>
  expect(getDistanceBetweenCoordinates(larkmoor, { latitude: 39, longitude: -97 }, true)).toBe(86421.8));
