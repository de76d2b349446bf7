/*
 * Presses a `CustomCell` in its various states and checks which handler gets the data back and
 * whether the cell shows as chosen.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { CustomCell } from './CustomCell';

const cell = { title: 'Delivery*', description: 'To your door.', data: 2 };

it.each([
  ['is free', {}, ['chosen 2'], false],
  ['is chosen', { selected: true }, ['chosen 2'], true],
  ['is chosen and shows no mark', { selected: true, hideCheckMarkIconOnSelection: true }, ['chosen 2'], false],
  ['is not available', { selected: true, disabled: true }, ['refused 2'], true],
])('hands back its choice when it %s', (_, state, expected, hasMark) => {
  // Both handlers write to one list, so an exact match also proves that the other one stayed
  // silent.
  const said: string[] = [];
  const note = (word: string) => (data: number) => void said.push(`${word} ${data}`);
  render(<CustomCell {...cell} {...state} onPress={note('chosen')} onDisablePress={note('refused')} />);
  fireEvent.click(screen.getByText(cell.title));
  expect(said).toEqual(expected);
  expect(screen.queryByTestId('selected_mark') !== null).toBe(hasMark);
  // A cell that hides its mark is a button, so no checked radio is found although it is selected.
  expect(screen.queryByRole('radio', { checked: true }) !== null).toBe(hasMark);
});

it('ignores a press that nobody wants', () => {
  const onPress = vi.fn();
  render(<CustomCell {...cell} disabled onPress={onPress} />);
  fireEvent.click(screen.getByText(cell.title));
  expect(onPress).not.toHaveBeenCalled();
});
