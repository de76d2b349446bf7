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

it('lets a digit be mended in the middle of a number', async () => {
  render(<Example />);
  await userEvent.type(field('Phone'), '7855550100');
  field('Phone').setSelectionRange(4, 4);
  await userEvent.type(field('Phone'), '{Backspace}', { initialSelectionStart: 4, initialSelectionEnd: 4 });
  await act(() => new Promise(done => setTimeout(done)));
  expect([field('Phone').value, field('Phone').selectionStart]).toEqual(['(785) 550-100', 3]);
});

it('shows what is stored anew, and keeps what has been typed', async () => {
  const { rerender } = render(<Example stored={{ name: 'Ann', phone: '' }} />);
  fireEvent.change(field('Phone'), { target: { value: '785' } });
  rerender(<Example stored={{ name: 'Anna', phone: '' }} />);
  expect([field('Name').value, field('Phone').value]).toEqual(['Anna', '785']);
});
