import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { outOfReach } from './layers';
import { Overlay } from './overlay';
import { phone } from './phone';
import type { PickerItem, PickerProps } from './picker';
import { SheetPicker } from './sheetPicker';

/** Android's way to choose: a list in the middle of the screen that closes with the choice. */
function DialogPicker<Value>(props: PickerProps<Value>) {
  const { items, selectedValue, onChange, onOpen, onClose, accessibilityLabel, children } = props;
  const [isOpen, setIsOpen] = useState(false);
  const open = () => {
    onOpen?.();
    setIsOpen(true);
  };
  const close = () => {
    setIsOpen(false);
    onClose?.();
  };
  const choose = ({ value }: PickerItem<Value>) => {
    close();
    if (value !== selectedValue) onChange(value);
  };

  return (
    <>
      <Pressable accessibilityRole="button" accessibilityLabel={accessibilityLabel} onPress={open}>
        <View {...outOfReach}>{children}</View>
      </Pressable>
      <Overlay place="middle" isOpen={isOpen} onClose={close} accessibilityLabel={accessibilityLabel}>
        <ScrollView style={styles.list} role="listbox" aria-label={accessibilityLabel}>
          {items.map((item, place) => (
            <Pressable
              // biome-ignore lint/suspicious/noArrayIndexKey: the place is what names a row
              key={place}
              role="option"
              aria-selected={item.value === selectedValue}
              aria-label={item.label || 'None'}
              onPress={() => choose(item)}
              style={({ pressed }) => [styles.item, pressed && styles.pressed]}
            >
              <View style={[styles.dot, item.value === selectedValue && styles.chosen]} />
              <Text style={[styles.label, item.color !== undefined && { color: item.color }]}>{item.label}</Text>
            </Pressable>
          ))}
        </ScrollView>
      </Overlay>
    </>
  );
}

export const Picker = phone.os === 'ios' ? SheetPicker : DialogPicker;

const styles = StyleSheet.create({
  list: { width: 300, maxHeight: 480, flexGrow: 0, paddingVertical: 12, borderRadius: 28, backgroundColor: '#f7f2f2' },
  item: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 24 },
  pressed: { backgroundColor: 'rgba(0, 0, 0, 0.06)' },
  dot: { width: 20, height: 20, borderRadius: 10, borderWidth: 2, borderColor: '#5e5a5a' },
  chosen: { borderWidth: 6, borderColor: '#a3262b' },
  label: { flexShrink: 1, fontSize: 16, lineHeight: 24, color: '#1d1b1b' },
});
