import { type ComponentProps, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { phone } from '#/platform/phone';
import { Picker, type PickerItem } from '#/platform/picker';
import { withColors } from '../fields/ListPicker';
import { Picture } from '../pictures/Picture';
import { PanelButton } from './PanelButton';

type ButtonLook = Pick<
  ComponentProps<typeof PanelButton>,
  'style' | 'contentStyle' | 'color' | 'pressedColor' | 'testID'
>;

type Props<Value> = ButtonLook & {
  items: readonly PickerItem<Value>[];
  /** What counts now, by its owner. The list opens there. */
  defaultValue: Value;
  /** Hears of each turn of an iPhone's wheel, before the customer has decided. */
  onValueChange?: (value: Value) => void;
  /** Hears what the customer has decided on. */
  onDonePress?: (value: Value) => void;
  label?: string;
  onPickerOpen?: () => void;
  /** iOS only. */
  hasDoneBar?: boolean;
  hideValueDataInLabel?: boolean;
  /** Stands in the place of the whole button. */
  customView?: ReactNode;
  showChevron?: boolean;
  chevronStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A button that reads "Quantity: 2" and opens a list of choices. */
export function ListPickerPanelButton<Value extends string | number>(props: Props<Value>) {
  const { items, onValueChange, label = '', defaultValue, onDonePress, onPickerOpen, hasDoneBar = false } = props;
  const { hideValueDataInLabel = false, customView, showChevron = false, chevronStyle, containerStyle } = props;
  const { style, contentStyle, color, pressedColor, testID } = props;
  const [turnedTo, setTurnedTo] = useState<Value>();
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const isIos = phone.os === 'ios';
  const labelColor = StyleSheet.flatten(contentStyle)?.color;
  const text = hideValueDataInLabel ? label : `${label}: ${defaultValue}`;

  const choose = (value: Value) => {
    if (isIos) setTurnedTo(value);
    onValueChange?.(value);
    if (!isIos) onDonePress?.(value);
  };
  const open = () => {
    setIsPickerOpen(true);
    // What it was turned to before, and not confirmed, was given up.
    setTurnedTo(undefined);
    onPickerOpen?.();
  };
  const confirm = () => {
    if (turnedTo !== undefined) onDonePress?.(turnedTo);
  };

  return (
    <View style={containerStyle} testID={getTestID(text)}>
      <Picker
        items={withColors(items)}
        selectedValue={turnedTo ?? defaultValue}
        onChange={choose}
        onOpen={open}
        onClose={() => setIsPickerOpen(false)}
        doneBar={hasDoneBar ? { text: 'Confirm', onPress: confirm } : undefined}
        accessibilityLabel={text}
        testID={customView ? getTestID(testID) : undefined}
      >
        {customView ?? (
          <>
            <PanelButton {...{ style, contentStyle, color, pressedColor, testID }}>{text}</PanelButton>
            {showChevron && (
              <View style={[chevronStyle, isPickerOpen && styles.turned]}>
                <Picture source="down" tint={typeof labelColor === 'string' ? labelColor : colors.white} />
              </View>
            )}
          </>
        )}
      </Picker>
    </View>
  );
}

const styles = StyleSheet.create({ turned: { transform: [{ rotate: '180deg' }] } });
