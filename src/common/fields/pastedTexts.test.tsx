/*
 * Pastes and types into the number fields and compares the text that is left in them. The small
 * wrappers hold the value as a parent would, whereas `NumberInput` keeps its own. Every field
 * carries the label "Number", so one test body can serve a whole table of different fields.
 */
import { render, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import type { ReactElement } from 'react';
import { useState } from 'react';
import { expect, it } from 'vitest';
import { numbersOnly } from '#/foundation/commonUtils';
import { FormField } from '../forms/FormField';
import type { FieldKind } from '../forms/fieldKinds';
import { SpotNumberCheckin } from './CheckInSign';
import { NumberInput } from './NumberInput';

/**
 * Feeds each edit back as the value, so the test sees the cleaned text and not the raw paste.
 * `maxLength` is left out altogether unless a row sets it.
 */
function Field({ kind, longest }: { kind: FieldKind; longest?: number }) {
  const [value, setValue] = useState('');
  const limit = longest === undefined ? {} : { maxLength: longest };
  return <FormField {...limit} kind={kind} label="Number" value={value} onEdit={setValue} />;
}

function Pump() {
  const [value, setValue] = useState('');
  return (
    <SpotNumberCheckin
      accessibilityLabel="Number"
      clean={numbersOnly}
      inputValue={value}
      onInputChangeTextListener={setValue}
    />
  );
}

/**
 * The limit of three digits is what the rows with longer amounts run into.
 */
const dollars = <NumberInput accessibilityLabel="Number" maxLength={3} />;

// Columns are the name, the field, the pasted text and the text expected. The amounts show that a
// paste is read as a whole: "$25.00" loses its cents and gives 25, while "$1,250" stays 1250
// despite the limit of three, since cutting it to 125 would make a different amount.
it.each<[string, ReactElement, string, string]>([
  ['a ZIP code', <Field key="" kind="zip" />, ' 67496', '67496'],
  ['a ZIP code with its suffix', <Field key="" kind="zip" />, '67496-1234', '67496'],
  ['a security code', <Field key="" kind="securityCode" />, ' 1234', '1234'],
  ['a credit card', <Field key="" kind="creditCard" longest={19} />, ' 4111-1111-1111-1111', '4111 1111 1111 1111'],
  ['a rewards card', <Field key="" kind="number" longest={17} />, '1234 5678 9012 3456 7', '12345678901234567'],
  [
    'a rewards card with its name',
    <Field key="" kind="number" longest={17} />,
    'Card: 12345678901234567',
    '12345678901234567',
  ],
  ['a phone number', <Field key="" kind="phone" />, '1 785 555 0123', '(785) 555-0123'],
  ['a phone number by autofill', <Field key="" kind="phone" />, '+17855550123', '(785) 555-0123'],
  ['a phone number from abroad, to be refused', <Field key="" kind="phone" />, '+44 20 7946 0958', ''],
  ['one from abroad behind its name', <Field key="" kind="phone" />, 'Tel. +44 20 7946 0958', ''],
  ['a pump', <Pump key="" />, '#12', '12'],
  ['an amount', dollars, '$65', '65'],
  ['an amount with cents', dollars, '$25.00', '25'],
  ['an amount that is too high, to be refused', dollars, '$1,250', '1250'],
])('takes %s as it was meant, whatever signs it was pasted with', async (_, field, text, taken) => {
  const user = userEvent.setup();
  render(field);
  await user.click(screen.getByLabelText('Number'));
  await user.paste(text);
  expect(screen.getByLabelText('Number')).toHaveProperty('value', taken);
});

// Typed keys arrive one by one. The fourth digit of "1234" is over the limit, so 123 stays. In
// "25.00" the point announces two cent digits, and both zeros are swallowed instead of making
// 2500.
it.each([
  ['1234', '123'],
  ['25.00', '25'],
  ['2a5', '25'],
])('takes no digit of "%s" that makes another amount of it', async (typed, taken) => {
  const user = userEvent.setup();
  render(dollars);
  await user.type(screen.getByLabelText('Number'), typed);
  expect(screen.getByLabelText('Number')).toHaveProperty('value', taken);
});

// One more character than before counts as typing, wherever it lands. A 9 before 125 would make
// 9125, which is too long, so 125 stays. A point inside gives "1.25", whose digits are still 125;
// read as a paste it would become 1. A 1 before 25 fits.
it.each([
  ['a digit in front of', '125', '9', 0, '125'],
  ['a digit inside', '125', '9', 1, '125'],
  ['a point inside', '125', '.', 1, '125'],
  ['a digit in front of a short', '25', '1', 0, '125'],
])('takes %s amount as typed, not as pasted', async (_, before, typed, place, taken) => {
  const user = userEvent.setup();
  render(dollars);
  const field = screen.getByLabelText('Number');
  await user.type(field, before);
  // The selection puts the cursor at `place`; without it the key would go behind the last digit.
  await user.type(field, typed, { initialSelectionStart: place, initialSelectionEnd: place });
  expect(field).toHaveProperty('value', taken);
});
