// The field over the phone's own chooser, whose dialog is played as Android's behaves.
import type { AndroidNativeProps } from '@react-native-community/datetimepicker';
import { fireEvent, render, screen } from '@testing-library/react';
import { useEffect, useState } from 'react';
import { expect, it, vi } from 'vitest';
import { withPhoneClock } from '#/foundation/phoneClock.testing';
import { DatePicker } from './DatePicker';

vi.mock('#/platform/datePicker', () => vi.importActual('#/platform/datePicker.tsx'));

const HOUR = 3_600_000;
const phone = vi.hoisted(() => ({ calendarAhead: 0 }));

/** It goes back to the given date whenever it gets another function. */
function Dialog({ value, onValueChange, onDismiss }: AndroidNativeProps) {
  const given = value.getTime();
  const [shown, setShown] = useState(given);
  // biome-ignore lint/correctness/useExhaustiveDependencies: as the package has them
  useEffect(() => setShown(given), [given, onValueChange, onDismiss]);
  return (
    <>
      <output>{new Date(shown + phone.calendarAhead).toDateString()}</output>
      <button type="button" aria-label="Next day" onClick={() => setShown(shown + 24 * HOUR)} />
      <button
        type="button"
        aria-label="OK"
        onClick={() => onValueChange?.({ nativeEvent: { timestamp: shown, utcOffset: 0 } }, new Date(shown))}
      />
    </>
  );
}
vi.mock('@react-native-community/datetimepicker', () => ({ default: Dialog }));

withPhoneClock('America/Chicago', '2025-05-02T04:30:00Z');

const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));

// For years long past, the engine and the phone's calendar differ on summer time.
it.each([-HOUR, 0, HOUR])('means the same day as a calendar that is %i ms ahead', ahead => {
  phone.calendarAhead = ahead;
  const onValueChange = vi.fn();
  const draw = () => (
    <DatePicker label="Birthday" defaultValue="1965-04-12" onValueChange={day => onValueChange(day)} />
  );
  const { rerender } = render(draw());
  press(/Birthday/);
  expect(screen.getByRole('status').textContent).toBe('Mon Apr 12 1965');
  press('Next day');
  rerender(draw());
  expect(screen.getByRole('status').textContent).toBe('Tue Apr 13 1965');
  press('OK');
  expect(onValueChange).toHaveBeenCalledWith('1965-04-13');
});
