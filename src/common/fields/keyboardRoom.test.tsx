/*
 * Checks how far a page scrolls for a field and which heights `KeyboardSpacer` reports.
 */
import { render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { onKeyboardMove } from '#/platform/keyboard';
import { findScrollPlace } from './CustomKeyboardAwareScrollView';
import { KeyboardSpacer } from './KeyboardSpacer';

vi.mock('#/platform/keyboard');

it.each([
  ['a bit beneath the keyboard', 530, 0, 50],
  ['beneath it on a page that has moved already', 530, 200, 250],
  ['above the keyboard', 480, 200, undefined],
])('scrolls to a field %s', (_, fieldBottom, scrolled, place) => {
  // The keyboard begins at 500, so a field ending at 530 needs 30 more, and 20 is left as a gap: 0
  // + 30 + 20 = 50.
  expect(findScrollPlace(fieldBottom, 500, scrolled)).toBe(place);
});

it('tells of the room that a keyboard takes, once for each change', () => {
  vi.mocked(onKeyboardMove).mockImplementation(listener => {
    for (const height of [300, 300, 20, 0]) listener(height, () => {});
    return { remove: () => {} };
  });
  const onKeyboardChange = vi.fn();
  render(<KeyboardSpacer offset={50} onKeyboardChange={onKeyboardChange} />);
  // The offset of 50 makes 300 into 250, and 20 into 0 rather than -30. Repeats are not told.
  expect(onKeyboardChange.mock.calls).toEqual([[250], [0]]);
});
