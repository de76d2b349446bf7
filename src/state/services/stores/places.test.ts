/*
 * Checks what the place services send and how they fail, with serve standing in for the network.
 * Failures are compared with toBe because the services reject with a bare text and not with an
 * Error.
 */
import { firstValueFrom } from 'rxjs';
import { afterEach, expect, it, vi } from 'vitest';
import { serve } from '#/state/store.testing';
import { getGooglePlaceCoordinates, getSuggestions, validateSelectedAddress } from './places';

afterEach(() => vi.unstubAllGlobals());

// Unescaped, the & would start another parameter and the # would cut the rest off.
it('sends the typed text whole', async () => {
  const sent = serve(() => ({ body: {} }));
  await firstValueFrom(getSuggestions('Main & 12th #4?'));
  expect(new URL(sent[0]?.url ?? '').searchParams.getAll('input')).toEqual(['Main & 12th #4?']);
});

// Half a position is an answer without a result, not a failure.
it.each([
  ['its coordinates', { location: { latitude: 38.8, longitude: -97.6 } }, { latitude: 38.8, longitude: -97.6 }],
  ['nothing when half of them is missing', { location: { latitude: 38.8 } }, undefined],
])('finds of a place %s', async (_, body, found) => {
  serve(() => ({ body }));
  expect(await firstValueFrom(getGooglePlaceCoordinates('a/b'))).toEqual(found);
});

// The first fails while the reply is mapped, the second in the request; both end in the same text.
it.each([
  ['a reply without a place', { body: {} }],
  ['an unknown place', { status: 404, body: { error: { code: 404 } } }],
])('fails with its own text on %s', async (_, answer) => {
  serve(() => answer);
  await expect(firstValueFrom(getGooglePlaceCoordinates('a'))).rejects.toBe('No GoogleLocation Data');
});

it('gives an address up that takes too long to validate', async () => {
  vi.useFakeTimers();
  serve(() => new Promise(() => {}));
  // The expectation is attached before time moves on, or the rejection would find no handler.
  const validated = expect(firstValueFrom(validateSelectedAddress('1210 Main Street'))).rejects.toBe(
    'No Google Address Validation Data',
  );
  await vi.advanceTimersByTimeAsync(5000);
  await validated;
  vi.useRealTimers();
});
