import { act, fireEvent, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { expect, it, vi } from 'vitest';
import { FormField } from './FormField';
import { FormPage } from './FormPage';
import { useForm } from './useForm';

const save = vi.fn();
const insets = { top: 0, right: 0, bottom: 0, left: 0 };

type Props = { stored?: { name: string; phone: string }; hasEmail?: boolean };

function Example({ stored = { name: '', phone: '' }, hasEmail = false }: Props) {
  const form = useForm(stored, ({ name }) => ({ name: !name && 'Enter your name.' }));
  const whyOff = form.wrong || (!form.hasChanged && 'Nothing has changed yet.');
  return (
    <SafeAreaInsetsContext value={insets}>
      <FormPage main={{ text: 'Save', onPress: () => save(form.changes) }} whyOff={whyOff}>
        <FormField kind="firstName" label="Name" {...form.field('name')} />
        {hasEmail && <FormField kind="email" label="Email" value="" onEdit={() => {}} />}
        <FormField kind="phone" label="Phone" isLast {...form.field('phone')} />
      </FormPage>
    </SafeAreaInsetsContext>
  );
}

const field = (label: string) => screen.getByLabelText<HTMLInputElement>(label);

it('says above the button why it is off, and under a field what is wrong once it was left', async () => {
  render(<Example />);
  expect(screen.getAllByText('Enter your name.')).toHaveLength(1);
  fireEvent.focus(field('Name'));
  fireEvent.blur(field('Name'));
  expect(screen.getAllByText('Enter your name.')).toHaveLength(2);

  await userEvent.type(field('Name'), 'Ann');
  expect(screen.queryByText('Enter your name.')).toBeNull();
  await userEvent.click(screen.getByRole('button', { name: 'Save' }));
  expect(save).toHaveBeenCalledWith({ name: 'Ann' });
});

it('moves on from field to field, also to one that came later', async () => {
  const { rerender } = render(<Example />);
  await userEvent.type(field('Name'), 'Ann{Enter}');
  expect(document.activeElement).toBe(field('Phone'));
  rerender(<Example hasEmail />);
  await userEvent.type(field('Name'), '{Enter}');
  expect(document.activeElement).toBe(field('Email'));
});

it.each([
  ['+1 (785) 555-0100', '(785) 555-0100'],
  ['78555501009', '(785) 555-0100'],
])('takes the phone number %s as autofill and hurried fingers write it', (text, shown) => {
  render(<Example />);
  fireEvent.change(field('Phone'), { target: { value: text } });
  expect(field('Phone').value).toBe(shown);
});

// The line shows the caret.
it.each([
  ['{Backspace}', '(785|) 555-0100', '(78|5) 550-100'],
  ['{Backspace}', '(785) |555-0100', '(78|5) 550-100'],
  ['{Delete}', '(785|) 555-0100', '(785|) 555-0100'],
])('mends a number with %s at %s', async (key, line, mended) => {
  render(<Example />);
  await userEvent.type(field('Phone'), '7855550100');
  const place = line.indexOf('|');
  await userEvent.type(field('Phone'), key, { initialSelectionStart: place, initialSelectionEnd: place });
  await act(() => new Promise(done => setTimeout(done)));
  const { value, selectionStart } = field('Phone');
  expect(`${value.slice(0, selectionStart ?? 0)}|${value.slice(selectionStart ?? 0)}`).toBe(mended);
});

it('takes what autofill writes while the caret is in another field', async () => {
  render(<Example />);
  await userEvent.type(field('Name'), 'Ann', { initialSelectionStart: 0 });
  field('Name').setSelectionRange(1, 1);
  fireEvent.change(field('Phone'), { target: { value: '785-555-0100 x12' } });
  await act(() => new Promise(done => setTimeout(done)));
  expect([field('Phone').value, field('Name').selectionStart]).toEqual(['(785) 555-0100', 1]);
});

it('shows what is stored anew, and keeps what has been typed', async () => {
  const { rerender } = render(<Example stored={{ name: 'Ann', phone: '' }} />);
  fireEvent.change(field('Phone'), { target: { value: '785' } });
  rerender(<Example stored={{ name: 'Anna', phone: '' }} />);
  expect([field('Name').value, field('Phone').value]).toEqual(['Anna', '785']);
});
