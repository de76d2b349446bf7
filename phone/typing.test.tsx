/*
 * Checks what fields make of keys, pasted text and Backspace: amounts, tips, promo codes, phone
 * and card numbers and ZIP codes. Many tests run at three paces, which differ in how many keys the
 * field has taken before the app hears of them and draws. Tests of the caret write a line with "|"
 * in it, which `openAt` turns into a field and `lineOf` reads back. Most compare the field's own
 * text with what the app was told, since the two can drift apart.
 */
import { afterEach, expect, it, jest } from '@jest/globals';
import { act, cleanup, render, screen } from '@testing-library/react-native/pure';
import { useState } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { store } from '../src/appStore';
import { CustomTipActionSheetModal } from '../src/checkout/review-order/CustomTipActionSheetModal';
import { PromoCode } from '../src/checkout/review-order/PromoCode';
import { NumberInput } from '../src/common/fields/NumberInput';
import { FormField } from '../src/common/forms/FormField';
import type { FieldKind } from '../src/common/forms/fieldKinds';
import { touch, viewOf } from './finger';
import type { NativeView } from './native/views';
import { tap } from './walk';

// The library's `pure` entry doesn't unmount by itself, and a field left over would answer to the
// same label.
afterEach(cleanup);

const BACK = 'Backspace';
const NO_EDGES = { top: 0, right: 0, bottom: 0, left: 0 };

const fieldOf = (label: string) => viewOf(screen.getByLabelText(label));

async function typeInTurn(field: NativeView, keys: string[]) {
  // An `act` for each key lets the app draw before the next one is typed.
  for (const key of keys) await act(async () => field.type(key));
}

/** The app hears of the first key when the last one stands there, and draws after each. */
async function typeAhead(field: NativeView, keys: string[]) {
  // All keys are pressed before the first event is heard, so the app answers to a text that the
  // field has already left behind.
  const events = keys.map(key => field.press(key));
  for (const event of events) await act(async () => field.hear('onChange', event));
}

/** The app hears of all keys before it draws anything. */
const typeAtOnce = (field: NativeView, keys: string[]) =>
  act(async () => {
    for (const key of keys) field.type(key);
  });

const paces = { 'key after key': typeInTurn, 'ahead of the app': typeAhead, 'at once': typeAtOnce };

// Each amount is typed at all three paces. What is taken is the first three signs without the
// point: 2.505 is cut to 2.5 and becomes 25.
it.each(
  Object.entries(paces).flatMap(([pace, type]) =>
    [
      ['25.00', '25'],
      ['.40', '40'],
      ['2.505', '25'],
      ['1234', '123'],
      ['12345', '123'],
    ].map(([typed = '', taken = '']) => ({ pace, type, typed, taken })),
  ),
)('takes $typed, typed $pace, as $taken dollars', async ({ type, typed, taken }) => {
  let told = '';
  render(<NumberInput accessibilityLabel="Amount" maxLength={3} onChangeText={digits => (told = digits)} />);
  const field = fieldOf('Amount');
  await type(field, [...typed]);
  expect([field.text, told]).toEqual([taken, taken]);
});

it('goes on with an amount that was left after its point', async () => {
  render(<NumberInput accessibilityLabel="Amount" maxLength={3} />);
  const field = fieldOf('Amount');
  await touch(field);
  await typeInTurn(field, ['2', '.']);
  await act(async () => field.blur());
  await touch(field);
  await typeInTurn(field, ['5', '0']);
  // Once the field is left, the point must no longer count towards the three signs. Otherwise 2.5
  // would have filled the field, and it would end as 25.
  expect(field.text).toBe('250');
});

it.each(Object.entries(paces))('formats a phone number that is typed %s', async (_, type) => {
  render(<Field kind="phone" before="" />);
  // The leading 1 is dropped, the next ten digits make the number, and the last two, 4 and 5, find
  // no room.
  await type(fieldOf('Number'), [...'1785555012345']);
  expect([fieldOf('Number').text, told]).toEqual(['(785) 555-0123', '(785) 555-0123']);
});

it.each(Object.entries(paces))('reads a tip that is emptied and typed anew %s', async (_, type) => {
  const noted = jest.fn();
  render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={NO_EDGES}>
        <CustomTipActionSheetModal orderSubTotal={20} customTip={2} onSelectedCustomTip={noted} />
      </SafeAreaInsetsContext>
    </Provider>,
  );
  const field = fieldOf('Tip');
  // A single sign, so that one Backspace empties the field.
  field.text = 'x';
  await type(field, [BACK, '3', '2', '5']);
  expect(field.text).toBe('$3.25');
  await tap('Submit');
  // The digits 3, 2 and 5 fill up dollars and cents, and the modal hands on a number and not the
  // text.
  expect(noted).toHaveBeenCalledWith(3.25);
});

it.each(Object.entries(paces))('leaves each sign of a promo code where it was typed %s', async (_, type) => {
  render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={NO_EDGES}>
        <PromoCode onApplyPromoButtonPress={() => {}} onErrorSeen={() => {}} />
      </SafeAreaInsetsContext>
    </Provider>,
  );
  // The blanks go and the hyphen stays, so the caret has to allow for signs that were typed but
  // not kept.
  await type(fieldOf('Promo Code'), [...'SAVE - 10 NOW']);
  expect(fieldOf('Promo Code').text).toBe('SAVE-10NOW');
});

/**
 * The value that the app held when `Field` was last drawn. The test of `NumberInput` has a `told`
 * of its own.
 */
let told = '';
function Field({ kind, before }: { kind: FieldKind; before: string }) {
  const [value, setValue] = useState(before);
  told = value;
  // Sixteen digits and the three blanks between them.
  const longest = kind === 'creditCard' ? { maxLength: 19 } : {};
  return <FormField {...longest} kind={kind} label="Number" value={value} onEdit={setValue} />;
}

// A line shows the caret.
function openAt(line: string, kind: FieldKind = 'phone') {
  render(<Field kind={kind} before={line.replace('|', '')} />);
  const field = fieldOf('Number');
  // The place of "|" equals the number of signs before it: "(7|13" puts the caret at 2. A line
  // without it would give -1.
  field.caret = line.indexOf('|');
  return field;
}
const lineOf = ({ text, caret }: NativeView) => `${text.slice(0, caret)}|${text.slice(caret)}`;

// Each row gives the field before, the keys, and the field after. Behind a blank, Backspace takes
// the digit before the blank, so in "4111 |1111" the fourth digit goes and 2 takes its place. An
// eleventh digit, a letter in a ZIP code and a plus change no digit. With no digit before the
// caret, Backspace only moves it in front of the bracket.
it.each<[string, FieldKind, string, string[], string]>([
  ['the first digit', 'phone', '(7|13) 555-0123', [BACK, '9'], '(9|13) 555-0123'],
  ['a digit too many', 'phone', '(785) 5|55-0123', ['9'], '(785) 5|55-0123'],
  ['two digits', 'phone', '(785) 555|-0123', [BACK, BACK, '6', '7'], '(785) 567|-0123'],
  ['the end', 'phone', '(785) 555-0123|', [BACK, BACK, '4', '5'], '(785) 555-0145|'],
  ['a card', 'creditCard', '4111 1|111 1111 1111', [BACK, '2'], '4111 2|111 1111 1111'],
  ['a card behind a blank', 'creditCard', '4111 |1111 1111 1111', [BACK, '2'], '4112| 1111 1111 1111'],
  ['a ZIP code', 'zip', '67|496', ['a', BACK, '8'], '68|496'],
  ['nothing with Backspace at the start', 'phone', '(|785) 555-0123', [BACK, BACK], '|(785) 555-0123'],
  ['nothing with a plus', 'phone', '(|785) 555-0123', ['+'], '|(785) 555-0123'],
])('mends %s in the middle of a number', async (_, kind, line, keys, mended) => {
  const field = openAt(line, kind);
  await typeInTurn(field, keys);
  expect(lineOf(field)).toBe(mended);
  expect(told).toBe(field.text);
});

it.each(Object.entries(paces))('takes a digit for each Backspace over a sign, pressed %s', async (_, type) => {
  const field = openAt('(785) |555-0123');
  // The caret stands behind ") ", so the three Backspaces take 5, 8 and 7, and the new digits go
  // in front of 5550123.
  await type(field, [BACK, BACK, BACK, '9', '1', '3']);
  expect([lineOf(field), told]).toEqual(['(913|) 555-0123', '(913) 555-0123']);
});

it('goes on at the start of a number after its selected area was deleted', async () => {
  const field = openAt('(785) |555-0123');
  // Leaves "555-0123" with the caret at its start. The empty key then adds nothing and only tells
  // the app of the deletion.
  field.text = field.text.slice(field.caret);
  field.caret = 0;
  await typeInTurn(field, ['', '9', '1', '3']);
  expect(lineOf(field)).toBe('(913|) 555-0123');
});

it('puts the caret where the last of two keys at once left it', async () => {
  // Nine digits leave room for the 9, which moves the caret one further before Backspace brings it
  // back.
  const field = openAt('(785) 5|55-012');
  await typeAtOnce(field, ['9', BACK]);
  expect(lineOf(field)).toBe('(785) 5|55-012');
});

it.each([
  ['(785)555-0123', '', '(785) 555-0123|'],
  ['(785)555', '-0123', '(785) 555|-0123'],
])('takes %s whole, pasted over the same number with one sign more', async (pasted, behind, line) => {
  const field = openAt('(785) 555-0123|');
  // The selected part is gone before the paste. The result is one sign shorter than the old text,
  // just as after a Backspace over the blank, but it must not cost the digit before that blank.
  Object.assign(field, { text: behind, caret: 0 });
  await typeInTurn(field, [pasted]);
  expect([lineOf(field), told]).toEqual([line, '(785) 555-0123']);
});
