import { Picker } from '@react-native-picker/picker';

type WheelRow = { label: string; color?: string };

export type WheelProps = {
  rows: readonly WheelRow[];
  /** The place of the row in the middle. */
  selected: number;
  onSelect: (place: number) => void;
  accessibilityLabel: string;
};

/** The rows of an iPhone's chooser, which turn like a drum. */
export const Wheel = ({ rows, selected, onSelect, accessibilityLabel }: WheelProps) => (
  <Picker selectedValue={selected} onValueChange={onSelect} accessibilityLabel={accessibilityLabel}>
    {rows.map(({ label, color }, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the place is what names a row
      <Picker.Item key={place} value={place} label={label} color={color} />
    ))}
  </Picker>
);
