/*
 * Pins down how failed values become shown records and reported exceptions. The first cases
 * compare the record that is built, the next ones check that a usable record comes back as the
 * same object, and the last ones look at the exception and at the breadcrumb that reaches the
 * crash report.
 */
import { expect, it } from 'vitest';
import { getCrashReports } from '#/platform/crashReporter.web';
import { captureException } from './crashReport';
import {
  auth0LoginError,
  getPickupTimeInvalidForDaypartError,
  unknownError,
  validateError,
  validateErrorWrapper,
} from './errors';

const dialog = 'Custom Dialog';

// Nothing, an empty text and zero all give unknownError. In the row with the code X1 the title is
// undefined because a record's own title is taken even when it has none.
it.each([
  ['nothing', undefined, unknownError],
  ['an empty text', '', unknownError],
  ['zero', 0, unknownError],
  ['a text', 'no signal', { ...unknownError, description: 'no signal' }],
  ['an exception', new TypeError('broken'), { ...unknownError, error: 'TypeError', description: 'broken' }],
  ['a code that nobody explains', { error: 'X1' }, { ...unknownError, error: 'X1', title: undefined }],
  [
    'a bare customer text',
    { messageDescription: 'Try later' },
    {
      error: 'ME0000',
      displayType: dialog,
      title: undefined,
      description: 'Try later',
      messageDescription: 'Try later',
    },
  ],
])('makes a record of %s', (_, value, record) => expect(validateErrorWrapper(value)).toEqual(record));

it('explains a lost connection only for its own code', () => {
  expect(validateErrorWrapper({ error: 'ME0001' }).messageDescription).toContain('Using a VPN?');
  // The code is compared as a whole, so a longer code that merely ends in ME0001 gets the general
  // text.
  expect(validateErrorWrapper({ error: 'Error-ME0001' }).messageDescription).toBe('Unknown error');
});

// Compares with toBe, so a copy with equal fields would fail; orderId survives for the same
// reason.
it.each([
  ['a full record with fields of its own', { ...auth0LoginError, orderId: 7 }],
  ['a described record, which stays silent without a display type', { error: 'X1', description: 'why' }],
  ['an exception that is a record too', Object.assign(new Error('x'), auth0LoginError)],
])('passes on %s', (_, value) => expect(validateErrorWrapper(value)).toBe(value));

it.each([
  ['its description', { error: 'SE403', displayType: dialog, description: 'refused' }, 'refused'],
  ['else the customer text', { error: 'SE403', displayType: dialog, messageDescription: 'Sorry' }, 'Sorry'],
])('reports a record under its code with %s', (_, record, message) =>
  expect(validateError(record)).toMatchObject({ name: 'SE403', message }),
);

it('leaves of an unknown value only what is harmless', () => {
  const failure = { status: 401, request: { headers: { authorization: 'Bearer s3cret' } }, customer: 'Ann' };
  expect(validateError(failure).message).toBe('invalid error');
  // A breadcrumb shows up only in a later report, so a second exception is captured to read it.
  // The cases above leave none, which is why the list can be compared exactly.
  captureException(new Error('next'));
  expect(getCrashReports().at(-1)?.breadcrumbs).toEqual([{ message: 'status: 401', category: 'unknown_app_error' }]);
});

it('names the times of a daypart as they are given', () =>
  expect(getPickupTimeInvalidForDaypartError('6:00 am', '10:30 am').description).toContain(
    'only available from 6:00 am - 10:30 am. Please',
  ));
