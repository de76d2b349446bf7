/*
 * Checks how the custom tip sheet turns typing, pasting and clearing into an amount. Each case
 * opens the sheet on a subtotal of 20 dollars and works the field as a user would, then looks at
 * the text shown, the Submit button or the tip handed back.
 */
import { render, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { expect, it, vi } from 'vitest';
import { startStore } from '#/state/store.testing';
import { CustomTipActionSheetModal } from './CustomTipActionSheetModal';

/**
 * Shared by all cases, so open clears it; otherwise a 3.25 from one case could satisfy the next.
 */
const onSelected = vi.fn();

/**
 * The default of -1 stands for no earlier tip and opens the field at $0.00.
 */
function open(customTip = -1) {
  onSelected.mockClear();
  render(
    <Provider store={startStore()}>
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <CustomTipActionSheetModal orderSubTotal={20} customTip={customTip} onSelectedCustomTip={onSelected} />
      </SafeAreaInsetsContext>
    </Provider>,
  );
  return { user: userEvent.setup(), field: screen.getByLabelText('Tip') };
}

// Digits move in from the right: 3, 2, 5 give $0.03, $0.32, $3.25, even if the caret was put at
// the front.
it.each([
  ['at once', undefined],
  ['after a touch in front of the amount', 0],
])('reads a tip as it is typed %s', async (_, offset) => {
  const { user, field } = open();
  if (offset !== undefined) await user.pointer({ target: field, offset, keys: '[MouseLeft]' });
  await user.keyboard('325');
  expect(field).toHaveProperty('value', '$3.25');
  await user.click(screen.getByRole('button', { name: 'Submit' }));
  expect(onSelected).toHaveBeenCalledWith(3.25);
});

// The last amount is read correctly but is over the limit for this subtotal, so Submit is
// disabled.
it.each([
  ['3.50', '$3.50', true],
  ['$3.5', '$3.50', true],
  ['1,234.56', '$1234.56', false],
])('takes the pasted tip "%s" as that amount', async (text, shown, isAllowed) => {
  const { user, field } = open(2);
  await user.click(field);
  await user.paste(text);
  expect(field).toHaveProperty('value', shown);
  expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Submit' }).disabled).toBe(!isAllowed);
});

it('begins anew with a tip that is emptied at once', async () => {
  const { user, field } = open(2);
  await user.clear(field);
  expect(field).toHaveProperty('value', '$0.00');
  await user.keyboard('325');
  expect(field).toHaveProperty('value', '$3.25');
});

// A lone "5" replaces the selected $2.00 and counts as five cents.
it.each([
  ['{Backspace}', '$0.00'],
  ['5', '$0.05'],
])('has the whole tip selected, and %s in its place', async (key, shown) => {
  const { user, field } = open(2);
  await user.keyboard(`{Control>}a{/Control}${key}`);
  expect(field).toHaveProperty('value', shown);
});
