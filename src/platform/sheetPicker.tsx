/*
 * Covers its children with something to press, which opens a sheet with a wheel and perhaps a bar
 * above it. The chosen value stays with the caller: it comes in as `selectedValue` and goes out
 * through `onChange`, while only the sheet's being open is kept here. Closing therefore neither
 * confirms nor takes back a choice.
 */
import { useCallback, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { fixedSize } from './fixedSize';
import { BottomEdge, Overlay } from './overlay';
import type { PickerProps } from './picker';
import { PressCover } from './pressCover';
import { Wheel } from './wheel';

/** An iPhone's way to choose: a wheel on a sheet, where every turn counts at once. */
export function SheetPicker<Value>(props: PickerProps<Value>) {
  const { items, selectedValue, onChange, onOpen, onClose, doneBar, accessibilityLabel, testID, children } = props;
  const [isOpen, setIsOpen] = useState(false);
  const open = () => {
    onOpen?.();
    setIsOpen(true);
  };
  // The bar's button and the overlay share this one way out, so `onClose` is told of both. It
  // stays the same function for as long as `onClose` does.
  const close = useCallback(() => {
    setIsOpen(false);
    onClose?.();
  }, [onClose]);

  // When no item has the selected value, `findIndex` gives -1 and the wheel gets row 0 instead. Of
  // several items with that value, the first is taken.
  return (
    <>
      <PressCover accessibilityLabel={accessibilityLabel} onPress={open} testID={testID}>
        {children}
      </PressCover>
      <Overlay isOpen={isOpen} onClose={close} accessibilityLabel={accessibilityLabel}>
        {doneBar && (
          <View style={styles.bar}>
            <Pressable
              style={styles.done}
              accessibilityRole="button"
              onPress={() => {
                // The bar's own handler runs before `onClose`.
                doneBar.onPress?.();
                close();
              }}
            >
              <Text {...fixedSize} style={styles.doneText}>
                {doneBar.text}
              </Text>
            </Pressable>
          </View>
        )}
        <View style={styles.sheet}>
          <Wheel
            rows={items}
            selected={Math.max(
              0,
              items.findIndex(({ value }) => value === selectedValue),
            )}
            onSelect={place => {
              // The wheel speaks of places and the caller of values. A place without an item, as
              // in an empty list, changes nothing.
              const item = items[place];
              if (item) onChange(item.value);
            }}
            accessibilityLabel={accessibilityLabel}
          />
          <BottomEdge />
        </View>
      </Overlay>
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignItems: 'flex-end',
    backgroundColor: '#f8f8f8',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: '#dedede',
  },
  done: { height: 45, justifyContent: 'center', paddingHorizontal: 16 },
  doneText: { fontSize: 17, fontWeight: '600', color: '#0068d6' },
  sheet: { paddingVertical: 8, backgroundColor: '#fff' },
});
