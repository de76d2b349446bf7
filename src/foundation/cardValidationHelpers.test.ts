/*
 * Feeds the form checks with sample numbers and compares their error flags, where true means a
 * fault. Widening the Visa lengths changes shared state for good, so the order of the tests
 * counts.
 */
import { afterEach, expect, it, vi } from 'vitest';
import * as check from './cardValidationHelpers';

const VISA = '4111 1111 1111 1111';
const AMEX = '378282246310005';

afterEach(() => vi.useRealTimers());

// Brand and fault are separate answers: "41" is already a Visa but not yet a whole number, while
// "3" could still become one of several brands.
it.each([
  [VISA, 'Visa', false],
  ['4111 1111 1111 1112', 'Visa', true],
  [AMEX, 'AmeX', false],
  ['2223003122003222', 'MasterCard', false],
  ['5555555555554444', 'MasterCard', false],
  ['6011111111111117', 'Discover', false],
  ['3530111333300000', 'JCB', false],
  ['30569309025904', 'DinersClub', false],
  ['41', 'Visa', true],
  ['35', 'JCB', true],
  ['3', '', true],
  ['6200000000000005', '', true],
  ['378282246310006', '', true],
  ['4111x', '', true],
  ['', '', true],
])('knows the brand of %j as %j', (number, brand, isWrong) => {
  expect([check.findCardType(number), check.validateCardNumber(number)]).toEqual([brand, isWrong]);
});

// The first expectation needs the lengths as they were before the form opened; 13 digits pass only
// afterwards.
it('takes short Visa numbers once the form for them has opened', () => {
  expect(check.validateCardNumber('4222222222222')).toBe(true);
  check.updateVisaCardConfiguration();
  expect(check.validateCardNumber('4222222222222')).toBe(false);
  expect(check.findCardType(AMEX, true)).toBe('American Express');
});

// A card is good through its whole month, so 05/2025 passes in the last minute of May. The
// furthest year taken is 2044, 19 years ahead.
it.each([
  ['05', '2025', false],
  ['5', '2025', false],
  ['04', '2025', true],
  ['12', '2044', false],
  ['01', '2045', true],
  ['13', '2026', true],
  ['0', '2026', true],
  ['', '2026', true],
  ['07', '26', true],
  ['07', '', true],
])('in May 2025 finds fault with %s/%s: %s', (month, year, isWrong) => {
  // Months count from 0 here, so 4 is May.
  vi.useFakeTimers({ now: new Date(2025, 4, 31, 23, 59), toFake: ['Date'] });
  expect(check.validateExpiryDate(month, year)).toBe(isWrong);
});

// An empty rewards number is no fault, since the field is optional.
it.each([
  ['a security code', check.validateCVV(VISA, '123'), false],
  ['one that is too long', check.validateCVV(VISA, '1234'), true],
  ['one with a letter', check.validateCVV(VISA, '12a'), true],
  ['one that is too short for its brand', check.validateCVV(AMEX, '123'), true],
  ['the longer one of that brand', check.validateCVV(AMEX, '1234'), false],
  ['a ZIP code', check.validateZip('67496'), false],
  ['a long ZIP code', check.validateZip('674961234'), false],
  ['one with a hyphen', check.validateZip('67496-1234'), true],
  ['half a ZIP code', check.validateZip('6740'), true],
  ['no rewards card', check.validateRewardNumber(''), false],
  ['a rewards card', check.validateRewardNumber('60140721000210001'), false],
  ['half a rewards card', check.validateRewardNumber('6014072100021'), true],
])('judges %s', (_, flag, isWrong) => expect(flag).toBe(isWrong));

// Here true means valid. Punctuation is dropped first; "1-555-010-0121" then has eleven digits,
// and "055 501 0012" begins with 0.
it.each([
  ['(555) 010-0121', true],
  ['1-555-010-0121', false],
  ['055 501 0012', false],
  ['', false],
])('takes %j for a phone number: %s', (text, isValid) => expect(check.isPhoneNumberValid(text)).toBe(isValid));
