import { beforeEach, expect, it, vi } from 'vitest';
import { createToken } from '#/state/store.testing';
import { decodeClaims, isValidCredentials, willExpireInNext5Min } from './tokens';

const NOW = Date.parse('2030-01-01T12:00:00Z');
const endsIn = (seconds: number) => createToken({ exp: NOW / 1000 + seconds });

beforeEach(() => {
  vi.spyOn(Date, 'now').mockReturnValue(NOW);
});

it.each([
  [90, 1, true],
  [90, 3, false],
  [180, 3, false],
  [181, 3, true],
] as const)('a token with %i seconds left is good for %i minutes: %s', (seconds, minutes, isValid) =>
  expect(isValidCredentials({ accessToken: endsIn(seconds) }, minutes)).toBe(isValid),
);

it.each([
  [endsIn(300), true],
  [endsIn(301), false],
  [createToken({}), true],
  ['no token', true],
  ['', true],
  [5, true],
])('%s runs out within five minutes: %s', (token, isEnding) => expect(willExpireInNext5Min(token)).toBe(isEnding));

it('reads names as they are written', () => {
  const bytes = new TextEncoder().encode(JSON.stringify({ name: 'Zoë Łuk 🥐' }));
  expect(decodeClaims(`e30.${btoa(String.fromCharCode(...bytes))}.x`)).toEqual({ name: 'Zoë Łuk 🥐' });
});
