/*
 * Builds a date picker from three wheels for month, day and year. Depending on `phone.os`, the
 * wheels stand in place and report each turn, or sit in a dialog that holds a draft until OK.
 * Turns go through `turnTo`, which makes a date that fits the month and the limits. `Wheels` keeps
 * no date of its own: what it reports has to come back as `value` to be shown.
 */
import { type CSSProperties, useState } from 'react';
import type { DatePickerProps } from './datePicker';
import { Overlay } from './overlay';
import { phone } from './phone';
import { Wheel } from './wheel';

const nameMonth = (month: number) =>
  new Date(2000, month).toLocaleString('en-US', { month: phone.os === 'ios' ? 'long' : 'short' });

/** How far the years go where no limit is given. */
const CENTURY = 100;

const rowsOf = (texts: readonly (string | number)[]) => texts.map(text => ({ label: String(text) }));
/**
 * Both ends are included: from 1 to 3 gives 1, 2, 3.
 */
const count = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, place) => from + place);
/**
 * Day 0 of the following month is the last day of this one: `new Date(2024, 2, 0)` is February 29.
 */
const daysOf = (year: number, month: number) => new Date(year, month + 1, 0).getDate();

function Wheels({ value, minimum, maximum, onChange }: DatePickerProps) {
  const [year, month, day] = [value.getFullYear(), value.getMonth(), value.getDate()];
  const firstYear = minimum?.getFullYear() ?? year - CENTURY;
  const lastYear = maximum?.getFullYear() ?? year + CENTURY;

  // Months count from 0 and days from 1, which is why only the day wheel adds 1 to its place.
  const turnTo = (year: number, month: number, day: number) => {
    // The 31st becomes the 30th where a month is shorter.
    const date = new Date(year, month, Math.min(day, daysOf(year, month)));
    // `date` is at midnight, so on the minimum's own day it can be earlier than a minimum with a
    // time of day. The minimum itself is reported then, which is still the same day.
    if (minimum && date < minimum) onChange(minimum);
    else onChange(maximum && date > maximum ? maximum : date);
  };

  return (
    <div style={{ display: 'flex', padding: '0 8px' }}>
      <Wheel
        accessibilityLabel="Month"
        rows={rowsOf(count(0, 11).map(nameMonth))}
        selected={month}
        onSelect={place => turnTo(year, place, day)}
      />
      <Wheel
        accessibilityLabel="Day"
        rows={rowsOf(count(1, daysOf(year, month)))}
        selected={day - 1}
        onSelect={place => turnTo(year, month, place + 1)}
      />
      <Wheel
        accessibilityLabel="Year"
        rows={rowsOf(count(firstYear, lastYear))}
        selected={year - firstYear}
        onSelect={place => turnTo(firstYear + place, month, day)}
      />
    </div>
  );
}

function DateDialog({ onChange, onDismiss, ...limits }: DatePickerProps) {
  // The draft takes `value` once, when the dialog is mounted. Turning the wheels changes the draft
  // alone.
  const [value, setValue] = useState(limits.value);
  const dismiss = () => onDismiss?.();
  const buttons = [
    ['Cancel', dismiss],
    ['OK', () => onChange(value)],
  ] as const;
  // `isOpen` stays true, so the dialog disappears when the parent stops rendering it after
  // `onChange` or `onDismiss`.
  return (
    <Overlay isOpen place="middle" onClose={dismiss} accessibilityLabel="Choose a date">
      <div style={CARD}>
        <Wheels {...limits} value={value} onChange={setValue} />
        <div style={{ display: 'flex', justifyContent: 'flex-end', paddingTop: 12 }}>
          {buttons.map(([text, press]) => (
            <button key={text} type="button" style={BUTTON} onClick={press}>
              {text}
            </button>
          ))}
        </div>
      </div>
    </Overlay>
  );
}

export const DateSpinner = (props: DatePickerProps) =>
  phone.os === 'ios' ? <Wheels {...props} /> : <DateDialog {...props} />;

/**
 * Read while rendering, when the module has already run to its end, so it may stand below the
 * components.
 */
const CARD: CSSProperties = {
  width: 312,
  maxWidth: 'calc(100vw - 32px)',
  boxSizing: 'border-box',
  padding: '20px 12px 12px',
  borderRadius: 28,
  background: '#f7f2f2',
};
const BUTTON: CSSProperties = {
  minHeight: 48,
  padding: '0 16px',
  border: 0,
  background: 'none',
  font: '500 14px system-ui, Roboto, sans-serif',
  color: '#a3262b',
  cursor: 'pointer',
};
