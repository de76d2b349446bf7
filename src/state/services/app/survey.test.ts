/*
 * Checks when a customer is asked for a store rating, with the date and version of the last prompt
 * laid down in storage beforehand.
 */
import { beforeEach, expect, it } from 'vitest';
import { APP_VERSION } from '#/foundation/config';
import { setPlainItem } from '#/foundation/localStorage';
import { shouldPromptRating } from './survey';

beforeEach(() => localStorage.clear());

/**
 * The extra second puts the date just past a whole number of days, so 122 counts as 122 and still
 * falls on the refusing side.
 */
const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000 - 1000).toISOString();

it.each([
  ['nobody was asked', 4, undefined, undefined, true],
  ['the customer isn’t happy', 3, undefined, undefined, false],
  ['the form was closed', 0, undefined, undefined, false],
  ['this version was rated', 5, daysAgo(200), APP_VERSION, false],
  ['an older one was rated lately', 5, daysAgo(122), 'old', false],
  ['an older one was rated long ago', 5, daysAgo(123), 'old', true],
])('asks for a rating in the store when %s: by the rules', async (_, rating, date, version, isAsked) => {
  await setPlainItem('ruvoLastRatingPromptDateIos', date);
  await setPlainItem('ruvoLastRatingPromptAppVersion', version);
  expect(await shouldPromptRating(rating)).toBe(isAsked);
});
