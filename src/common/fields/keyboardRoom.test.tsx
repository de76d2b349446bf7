import { render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { onKeyboardMove } from '#/platform/keyboard';
import { findScrollPlace } from './CustomKeyboardAwareScrollView';
import { KeyboardSpacer } from './KeyboardSpacer';

vi.mock('#/platform/keyboard');

it.each([
  ['a bit beneath the keyboard', 530, 50],
  ['at the end of the page', 1200, 500],
  ['above the keyboard', 499, undefined],
])('scrolls to a field %s', (_, fieldBottom, place) => {
  expect(findScrollPlace(fieldBottom, 500, 1000)).toBe(place);
});

it('tells of the room that a keyboard takes, once for each change', () => {
  vi.mocked(onKeyboardMove).mockImplementation(listener => {
    for (const height of [300, 300, 20, 0]) listener(height, () => {});
    return { remove: () => {} };
  });
  const onKeyboardChange = vi.fn();
  render(<KeyboardSpacer offset={50} onKeyboardChange={onKeyboardChange} />);
  expect(onKeyboardChange.mock.calls).toEqual([[250], [0]]);
});
