/*
 * Checks that a version verdict counts only while its preference says "true" in any case, and that
 * a list is split at commas outside double quotes.
 */
import { expect, it } from 'vitest';
import { getVersionUpgradeStatus, safelyRenderCSV } from './forcedUpgradeHelpers';

/**
 * Undefined stands for a preference that is not there, an empty text for one without content.
 */
const switched = (description?: string) =>
  description === undefined ? [] : [{ preferenceCategory: 'forced.update.enabled', description }];

it.each([
  ['TRUE', 'FORCE'],
  ['true', 'FORCE'],
  ['yes', 'OK'],
  ['', 'OK'],
  [undefined, 'OK'],
])('takes the verdict when the switch says "%s" as %s', (switchText, status) => {
  expect(getVersionUpgradeStatus(switched(switchText), 'FORCE')).toBe(status);
});

it.each([
  ['faster,safer,nicer', ['faster', 'safer', 'nicer']],
  ['faster,"points, offers and cards",nicer', ['faster', '"points, offers and cards"', 'nicer']],
  ['one,,two', ['one', '', 'two']],
  ['', ['']],
  ['one, "two', ['one, "two']],
])('reads "%s"', (text, points) => {
  expect(safelyRenderCSV(text)).toEqual(points);
});
