import FrameworkPicker from '@react-native-community/datetimepicker';
import { useCallback } from 'react';

export type DatePickerProps = {
  value: Date;
  minimum?: Date;
  maximum?: Date;
  /** Every turn of an iPhone's wheels, or the date that Android's dialog ended with. */
  onChange: (date: Date) => void;
  /** Android's dialog ended without a date. */
  onDismiss?: () => void;
};

/**
 * Chooses a day: with wheels that stand where they are drawn, or on Android in a dialog. That one goes back to `value` with each
 * new function that it is given.
 */
export const DateSpinner = ({ value, minimum, maximum, onChange, onDismiss }: DatePickerProps) => (
  <FrameworkPicker
    mode="date"
    display="spinner"
    value={value}
    minimumDate={minimum}
    maximumDate={maximum}
    onValueChange={useCallback((_: unknown, date: Date) => onChange(date), [onChange])}
    onDismiss={onDismiss}
  />
);
