/*
 * Checks in a rendered page what the buttons promise about colour and touch: which colour wins in
 * which state, which part it reaches, and that a text and the switch beside it answer separately.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import type { ButtonProps } from './buttonHoc';
import { PanelButton } from './PanelButton';
import { TextButtonWithIcon } from './TextButtonWithIcon';
import { TextButtonWithSwitch } from './TextButtonWithSwitch';

/**
 * Written the way `getComputedStyle` gives colours back, as they are compared as strings.
 */
const RED = 'rgb(255, 0, 0)';
const BLUE = 'rgb(0, 0, 255)';
const GRAY = 'rgb(128, 128, 128)';
const GREEN = 'rgb(0, 128, 0)';

// The last case sets both states, to show that disabled is asked before selected.
it.each<[string, Partial<ButtonProps>, string]>([
  ['that it was made with', {}, RED],
  ['of being selected', { selected: true }, GREEN],
  ['of being disabled, selected or not', { disabled: true, selected: true }, GRAY],
])('has the colour %s', (_, state, color) => {
  const draw = (made: string) => (
    <PanelButton color={made} selectedColor={GREEN} disabledColor={GRAY} {...state}>
      Save
    </PanelButton>
  );
  // Made red and drawn again blue: the first case still expects red, as a button keeps the colours
  // of its first drawing.
  const { rerender } = render(draw(RED));
  rerender(draw(BLUE));
  // The role is on the pressable, and the ground is painted by the pill around it.
  const pill = screen.getByRole('button').parentElement;
  expect(pill && getComputedStyle(pill).backgroundColor).toBe(color);
});

it('colours the text of a selected button and leaves its icon', () => {
  render(
    <TextButtonWithIcon source="next" selected selectedColor={GREEN} altColor={BLUE}>
      Details
    </TextButtonWithIcon>,
  );
  expect(getComputedStyle(screen.getByText('Details')).color).toBe(GREEN);
  expect(screen.getByRole('button').querySelector('svg')?.getAttribute('stroke')).toBe(BLUE);
});

it('moves a switch without pressing the text beside it, and the other way round', () => {
  const [onPress, onValueChange] = [vi.fn(), vi.fn()];
  render(
    <TextButtonWithSwitch onPress={onPress} onValueChange={onValueChange}>
      With fuel
    </TextButtonWithSwitch>,
  );
  fireEvent.click(screen.getByRole('switch', { name: 'With fuel' }));
  // `value` is left out and counts as off, so the one click asks for `true`.
  expect([onPress.mock.calls, onValueChange.mock.calls]).toEqual([[], [[true]]]);
  fireEvent.click(screen.getByRole('button', { name: 'With fuel' }));
  // Counts run over both clicks: the switch's 1 is from the first, so the second didn't reach it.
  expect([onPress, onValueChange].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});
