/*
 * Types into the form field through its label and checks both what it shows and what its owner is
 * told. Two further tests cover the ways a text changes without typing: set through the handle,
 * and touched for a moment when a password is revealed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { expect, it, vi } from 'vitest';
import { phone } from '#/platform/phone';
import { AnimatedPasswordInput } from './AnimatedPasswordInput';
import { AnimatedTextInput, type AnimatedTextInputHandle } from './AnimatedTextInput';

const type = (label: string, text: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value: text } });
const textOf = (label: string) => screen.getByLabelText<HTMLInputElement>(label).value;

// The second phone row has eleven digits, and the last one is dropped.
it.each([
  ['phone', '7855550', '(785) 555-0', '(785) 555-0'],
  ['phone', '78555501001', '(785) 555-0100', '(785) 555-0100'],
  ['creditCard', '123456789', '1234 5678 9', '1234 5678 9'],
  [undefined, ' as typed ', ' as typed ', ' as typed '],
] as const)('writes a %s field of %s as "%s"', (textType, typed, shown, told) => {
  const onEdit = vi.fn();
  render(<AnimatedTextInput label="Number" textType={textType} onEdit={onEdit} />);
  type('Number', typed);
  expect(textOf('Number')).toBe(shown);
  expect(onEdit).toHaveBeenCalledWith(told);
});

it('shows a text that its owner sets as it is, and tells nobody', () => {
  const onEdit = vi.fn();
  const field = createRef<AnimatedTextInputHandle>();
  // A phone field, so that "May 4" would lose its letters if it went through the formatter.
  render(<AnimatedTextInput ref={field} label="Date" textType="phone" onEdit={onEdit} />);
  act(() => field.current?.setInputValue('May 4'));
  expect(textOf('Date')).toBe('May 4');
  expect(onEdit).not.toHaveBeenCalled();
});

it('keeps the outer blanks of a password that an iPhone reveals', () => {
  // The added blank stays for 10 ms; with faked timers the test can look before and after.
  vi.useFakeTimers();
  const os = vi.spyOn(phone, 'os', 'get').mockReturnValue('ios');
  const draw = (isHidden: boolean) => (
    <AnimatedPasswordInput
      label="Password"
      defaultValue=" secret "
      secureTextEntry={isHidden}
      onTogglePress={() => {}}
    />
  );
  const { rerender } = render(draw(true));
  // Without the focus the reveal changes nothing, and the next check would fail.
  fireEvent.focus(screen.getByLabelText('Password'));
  rerender(draw(false));
  // Two blanks at the end: the password's own and the added one. Just one of them goes when the
  // timer runs.
  expect(textOf('Password')).toBe(' secret  ');
  act(() => vi.runAllTimers());
  expect(textOf('Password')).toBe(' secret ');
  os.mockRestore();
  vi.useRealTimers();
});
