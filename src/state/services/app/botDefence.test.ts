/*
 * Checks how the standard token is judged and retried, and that a request of the
 * backend-for-frontend is held back without a token. The kit is spied on, so validation and the
 * retry loop run for real on scripted answers.
 */
import { firstValueFrom, of } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { botDefenceKit } from '#/platform/botDefenceKit';
import { getDistilToken, withBffToken } from './botDefence';

/**
 * Hands out the given answers one per call and throws those that are errors. Once the list is used
 * up it resolves to undefined, which counts as EMPTY_TOKEN.
 */
const answer = (...answers: unknown[]) =>
  vi.spyOn(botDefenceKit.DistilManager, 'getDistilTokenWithTimeout').mockImplementation(async () => {
    const next = answers.shift();
    if (next instanceof Error) throw next;
    return next;
  });

it.each([
  [['  ', 'token'], { isValid: true, token: 'token', attempts: 2 }],
  [['', ' '], { isValid: false, reason: 'BLANK_TOKEN', attempts: 2 }],
  [[7, 7], { isValid: false, reason: 'NOT_STRING', attempts: 2 }],
  [[null, undefined], { isValid: false, reason: 'EMPTY_TOKEN', attempts: 2 }],
  [[new Error('a'), Object.assign(new Error('b'), { code: 'E5' })], { isValid: false, reason: 'E5', attempts: 2 }],
  [[new Error(''), new Error('')], { isValid: false, reason: 'TOKEN_FETCH_FAILED', attempts: 2 }],
])('makes of %j %o', async (answers, outcome) => {
  answer(...answers);
  expect(await getDistilToken('STANDARD')).toMatchObject(outcome);
});

it('tries once when no second try is wanted', async () => {
  // A good token waits in second place, so a needless retry would turn the result valid.
  answer(' ', 'token');
  expect(await getDistilToken('STANDARD', { maxRetries: 0 })).toMatchObject({ isValid: false, attempts: 1 });
});

it('sends nothing to the backend-for-frontend without a token', async () => {
  vi.spyOn(botDefenceKit, 'getRequestToken').mockResolvedValue({ isValid: false });
  const request = vi.fn(of);
  await expect(firstValueFrom(withBffToken('getMenu', '/menu', request))).rejects.toThrow(
    'Invalid BFF Distil token in getMenu: UNKNOWN',
  );
  expect(request).not.toHaveBeenCalled();
});
