import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import {
  convertDateToObject,
  createBirthdate,
  createStringBirthdate,
  findBirthdayFault,
  getTobaccoAgeLimit,
  isOldEnough,
  isOverAge,
} from './age';

beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 4, 2, 0, 0, 1) }));
afterEach(() => void vi.useRealTimers());

it.each([
  ['turns 21 today', '2005-05-02', true],
  ['turns 21 tomorrow', '2005-05-03', false],
  ['was born today', '2026-05-02', false],
  ['has no birthday', undefined, false],
  ['has one that can’t be read', 'some day', false],
])('knows whether somebody is of age who %s', (_, birthdate, isOfAge) =>
  expect(isOverAge(birthdate, 21)).toBe(isOfAge),
);

it.each([
  ['turns 13 today', '2013-05-02', true],
  ['turns 13 tomorrow', '2013-05-03', false],
])('lets nobody in who is too young for the app: %s', (_, birthdate, isIn) =>
  expect(isOldEnough(birthdate)).toBe(isIn),
);

it.each([
  [undefined, 21],
  [[], 21],
  [[{ preferenceCategory: 'tobaccoLoyaltyMinimumAge', description: '18' }], 18],
  [[{ preferenceCategory: 'tobaccoLoyaltyMinimumAge', description: '' }], 21],
])('takes the age for tobacco from %j', (preferences, limit) => expect(getTobaccoAgeLimit(preferences)).toBe(limit));

it.each([
  ['a grown-up with tobacco offers', 2000, true, false],
  ['a teenager with them', 2010, true, 'Tobacco offers require that you are at least 21 years old'],
  ['a teenager without', 2010, false, false],
  ['a child', 2020, false, 'You must be at least 13 years old.'],
])('finds what is wrong with the birthday of %s', (_, year, isTobaccoWanted, fault) =>
  expect(findBirthdayFault(`${year}-01-01`, { isTobaccoWanted, preferences: [] })).toBe(fault),
);

it.each([
  [{ birthDay: 5, birthMonth: 'JANUARY', birthYear: 1990 }, '1990-01-05', 'January 5, 1990'],
  [{ birthDay: '05', birthMonth: 'January', birthYear: '1990' }, '1990-01-05', 'January 5, 1990'],
  [{ birthDay: 0, birthMonth: 'JANUARY', birthYear: 1990 }, undefined, undefined],
  [{ birthDay: 31, birthMonth: 'FEBRUARY', birthYear: 1990 }, undefined, undefined],
  [{ birthMonth: '', birthYear: null }, undefined, undefined],
])('reads the birthday %j', (parts, date, text) => {
  expect(createBirthdate(parts)).toEqual(date);
  expect(createStringBirthdate(parts)).toBe(text);
});

it('writes a birthday for the age verification', () => {
  expect(convertDateToObject('1990-01-05')).toEqual({
    birthDay: '5',
    birthMonth: 'JANUARY',
    birthYear: '1990',
  });
  expect(convertDateToObject(null)).toBeUndefined();
});
