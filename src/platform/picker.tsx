import { Picker as FrameworkPicker } from '@react-native-picker/picker';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { outOfReach } from './layers';

export type PickerItem<Value> = { label: string; value: Value; color?: string };

export type PickerProps<Value> = {
  items: readonly PickerItem<Value>[];
  selectedValue?: Value;
  onChange: (value: Value) => void;
  onOpen?: () => void;
  onClose?: () => void;
  /** The bar above an iPhone's wheel. Android's list closes with the choice. */
  doneBar?: { text: string; onPress?: () => void };
  accessibilityLabel: string;
  testID?: string;
  /** What it looks like; a press anywhere on it opens the list. */
  children: ReactNode;
};

/** The phone's own list of choices. */
export function Picker<Value>(props: PickerProps<Value>) {
  const { items, selectedValue, onChange, onOpen, onClose, accessibilityLabel, testID, children } = props;
  return (
    <View>
      <View {...outOfReach}>{children}</View>
      {/* It draws a field of its own, which nobody is to see. */}
      <FrameworkPicker
        style={[StyleSheet.absoluteFill, styles.cover]}
        mode="dialog"
        prompt={accessibilityLabel}
        accessibilityLabel={accessibilityLabel}
        testID={testID}
        dropdownIconColor="transparent"
        selectedValue={items.findIndex(({ value }) => value === selectedValue)}
        onValueChange={place => {
          const item = items[place];
          if (item) onChange(item.value);
        }}
        onFocus={onOpen}
        onBlur={onClose}
      >
        {items.map(({ label, color }, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the place is what names a row
          <FrameworkPicker.Item key={place} value={place} label={label} color={color} />
        ))}
      </FrameworkPicker>
    </View>
  );
}

const styles = StyleSheet.create({ cover: { height: '100%', opacity: 0.02, color: 'transparent' } });
