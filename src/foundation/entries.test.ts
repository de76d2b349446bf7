/*
 * Tables of typed texts and the verdicts expected on emails, names and phone numbers. The fault
 * finders return false when nothing is wrong and the message otherwise.
 */
import { expect, it } from 'vitest';
import { cleanName, findNameFault, findPhoneFault, validateEmail, validateNameCharacters } from './entries';

// The row of repeated "a-" has no dot after the @, so the pattern must fail on a long text.
it.each([
  ['ann@example.com', true],
  ['ann.hartley+ruvo@mail.my-store.example', true],
  ['o`neil@example.com', true],
  ['`neil@example.com', false],
  ['.ann@example.com', false],
  ['ann..h@example.com', false],
  ['ann@example.c', false],
  ['ann@example.1com', false],
  ['ann@example', false],
  ['ann@example.com ', false],
  [`a@${'a-'.repeat(40)}`, false],
  ['', false],
])('knows whether %j is an email address', (text, isOne) => expect(validateEmail(text)).toBe(isOne));

it.each([
  [' José ', 'José'],
  ['O’Brien', "O'Brien"],
  ['   ', ''],
])('takes the name %j as %j', (text, name) => {
  expect(cleanName(text)).toBe(name);
  expect(findNameFault(text, 'last name')).toBe(!name && 'Enter your last name.');
});

it.each([
  ['Mary Ann St. Claire', true],
  ['O’Brien-Smith 3', true],
  ['José Łukasz Nguyễn', true],
  ['Jose\u0301', true],
  ['-. -', true],
  ['A. B. C. D. E', false],
  ['J@ne', false],
  ['Ann_1', false],
  ['Ann,', false],
  ['', false],
])('knows whether %j has a name’s characters alone', (text, hasThem) =>
  expect(validateNameCharacters(text)).toBe(hasThem),
);

it.each([
  ['', false],
  ['(785) 555-0100', false],
  ['(785) 555', 'Please enter a valid phone number.'],
  ['(015) 555-0100', 'Please enter a valid phone number.'],
])('finds what is wrong with the phone number %j', (text, fault) => expect(findPhoneFault(text)).toBe(fault));
