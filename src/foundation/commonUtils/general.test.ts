import { describe, expect, it, vi } from 'vitest';
import { setPhoneClock, withPhoneClock } from '../phoneClock.testing';
import {
  cacheBuster,
  divideHalfAvailablePoint,
  fixColor,
  getExpectedNumberOfLinesInText,
  getFormattedPoints,
  getGreetingMessage,
  getQuantityArrayRange,
  getRoundOfNumber,
  getUserIp,
  getValidNumber,
  isEmptyFormValues,
  isNullOrUndefinedOrStringNull,
  isNullOrUndefinedOrZeroLength,
  maskPromoCode,
  parseZipCode,
  popByValue,
  removeLeadingZeros,
  safeGet,
  validImageUri,
} from '.';

describe('values', () => {
  it.each([
    [null, true],
    [undefined, true],
    ['', true],
    [[], true],
    [[''], true],
    [['', ''], false],
    [0, false],
    [false, false],
    [{}, false],
    [' ', false],
  ])('takes %j as missing: %s', (value, isMissing) => expect(isNullOrUndefinedOrZeroLength(value)).toBe(isMissing));

  it.each([
    [' NULL ', true],
    [undefined, true],
    ['nullable', false],
  ])('takes the text %j as missing: %s', (text, isMissing) =>
    expect(isNullOrUndefinedOrStringNull(text)).toBe(isMissing),
  );

  it.each([
    ['12abc', 12],
    ['abc', 0],
    [null, 0],
    [7.5, 7.5],
    [Number.POSITIVE_INFINITY, 0],
  ])('finds the number of %j', (value, number) => expect(getValidNumber(value)).toBe(number));

  it('falls back only when reading throws', () => {
    const fail = () => {
      throw new Error('no such field');
    };
    expect(safeGet(fail, 'fallback')).toBe('fallback');
    expect(safeGet(fail, '')).toBeNull();
    expect(safeGet(() => undefined, 'fallback')).toBeUndefined();
  });

  it('finds an empty text among form values, and nothing else', () => {
    expect(isEmptyFormValues({ name: 'Ann', city: '' })).toBe(true);
    expect(isEmptyFormValues({ name: 'Ann', isMember: false, age: 0, city: null })).toBe(false);
    expect(isEmptyFormValues(undefined)).toBe(false);
  });

  it('answers before the store exists', () => expect(getUserIp()).toBeNull());
});

describe('numbers and texts', () => {
  it.each([
    [getFormattedPoints(1234567), '1,234,567'],
    [getFormattedPoints('1234'), '1,234'],
    [getRoundOfNumber(2), '2.00'],
    [getRoundOfNumber('1234.5678'), '1,234.568'],
    [divideHalfAvailablePoint(5), 2],
    [divideHalfAvailablePoint(undefined), 0],
    [removeLeadingZeros('000123'), '123'],
    [removeLeadingZeros('000'), ''],
    [parseZipCode('67496-1234'), '67496'],
    [maskPromoCode(' SAVE 10 🎉☕️ '), 'SAVE10️'],
    [fixColor('FFF'), '#FFF'],
    [fixColor('#FFF'), '#FFF'],
    [fixColor('FFFF'), 'FFFF'],
  ])('gives %j', (found, expected) => expect(found).toBe(expected));

  it('lists quantities for a picker', () => {
    expect(getQuantityArrayRange(1, 3).map(({ label }) => label)).toEqual(['1', '2', '3']);
    expect(getQuantityArrayRange(1, 0)).toEqual([]);
    expect(getQuantityArrayRange(1, -4)).toEqual([]);
  });

  it('takes one element out of the list itself', () => {
    const list = ['a', 'b', 'a'];
    expect([popByValue(list, 'a'), popByValue(list, 'c'), list]).toEqual(['a', undefined, ['b', 'a']]);
  });

  it('gives each request another value', () => expect(cacheBuster()).toMatch(/^\d{13}-\d{1,4}$/));

  it.each([
    ['https://ruvo.example/a.png', true],
    ['see http:x', true],
    ['HTTPS://ruvo.example/a.png', false],
    ['ruvo.example/a.png', false],
    ['https:', false],
    ['', false],
    [undefined, false],
  ])('takes %j as an image address: %s', (address, isValid) => expect(validImageUri(address)).toBe(isValid));
});

describe('lines of a text', () => {
  it.each([
    ['three words, two to a line', 'food food food', 2],
    ['a word longer than a line', 'a'.repeat(25), 1],
    ['a long word after a short one', `ab ${'a'.repeat(25)} ab`, 3],
    ['words that miss the line by their blank', 'eightltr ab', 2],
    ['an empty text', '', 1],
    ['no text', undefined, 0],
  ])('are counted for %s', (_, text, lines) =>
    // Ten characters a line
    expect(getExpectedNumberOfLinesInText(text, 20, 2, 100)).toBe(lines),
  );
});

describe('the greeting', () => {
  withPhoneClock('America/Chicago', '2025-05-02T16:59:00Z');

  it.each([
    ['2025-05-02T16:59:00Z', 'Ann', 'Good morning, Ann!'],
    ['2025-05-02T17:00:00Z', 'Ann', "Hey Ann, let's do lunch!"],
    ['2025-05-02T21:00:00Z', 'Ann', 'Ann, tonight, we Ruvo!'],
    ['2025-05-02T21:00:00Z', 'Maximiliana', 'Tonight, we Ruvo!'],
    ['2025-05-02T17:00:00Z', undefined, "Let's do lunch!"],
  ])('at %s to %s', (time, name, greeting) => {
    setPhoneClock('America/Chicago', time);
    expect(getGreetingMessage(name)).toBe(greeting);
  });
});

describe('phone models', () => {
  const models = async (phone: object) => {
    vi.resetModules();
    vi.doMock('#/platform/phone', () => ({ phone: { deviceId: '', brand: '', model: '', apiLevel: 0, ...phone } }));
    return import('./phoneModel');
  };

  it.each([
    [{ os: 'android', apiLevel: 35, brand: 'Samsung', model: 'SM-S921B' }, true, true],
    [{ os: 'android', apiLevel: 34, brand: 'samsung', model: 'Galaxy S25' }, false, true],
    [{ os: 'android', apiLevel: 35, brand: 'another', model: 'another' }, false, false],
    [{ os: 'ios', brand: 'samsung', model: 'SM-S921B' }, false, false],
  ])('are told apart: %o', async (phone, avoidsKeyboard, isS24) => {
    const { shouldEnableOnAndroid, isSamsungS24 } = await models(phone);
    expect([shouldEnableOnAndroid(), isSamsungS24()]).toEqual([avoidsKeyboard, isS24]);
  });
});
