import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { useAtOnce } from './useAtOnce';

function draw() {
  const save = vi.fn();
  const first = { value: 1, isSaving: false };
  const { result, rerender } = renderHook(store => useAtOnce({ ...store, save }), { initialProps: first });
  /** The store hears of a choice before the control is drawn again. */
  const choose = (next: number) =>
    act(() => {
      result.current.choose(next);
      rerender({ value: 1, isSaving: true });
    });
  return { save, choose, answer: (value: number) => rerender({ value, isSaving: false }), result };
}

it.each([
  ['keeps what was saved', 2, 2, false],
  ['goes back with a word from what was not', 1, 1, true],
])('shows a choice at once, and %s', (_, answer, shown, hasFailed) => {
  const control = draw();
  control.choose(2);
  expect(control.save).toHaveBeenCalledWith(2);
  expect(control.result.current).toMatchObject({ shown: 2, hasFailed: false });
  control.answer(answer);
  expect(control.result.current).toMatchObject({ shown, hasFailed });
});

it('forgets a failure with the next try', () => {
  const control = draw();
  control.choose(2);
  control.answer(1);
  control.choose(3);
  expect(control.result.current).toMatchObject({ shown: 3, hasFailed: false });
});
