import { type ComponentProps, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { DEFAULT_ORDER_MIN_QUANTITY } from '#/foundation/constants';
import { phone } from '#/platform/phone';
import { Picker, type PickerItem } from '#/platform/picker';
import { withColors } from '../fields/ListPicker';
import { Picture } from '../pictures/Picture';
import { PanelButton } from './PanelButton';

type Value = string | number;
type ButtonLook = Pick<
  ComponentProps<typeof PanelButton>,
  'style' | 'contentStyle' | 'color' | 'pressedColor' | 'testID'
>;

type Props = ButtonLook & {
  items: readonly PickerItem<Value>[];
  onValueChange: (value: Value) => void;
  label?: string;
  defaultValue?: Value | null;
  onDonePress?: () => void;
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
export function ListPickerPanelButton(props: Props) {
  const { items, onValueChange, label = '', defaultValue, onDonePress, onPickerOpen, hasDoneBar = false } = props;
  const { hideValueDataInLabel = false, customView, showChevron = false, chevronStyle, containerStyle } = props;
  const { style, contentStyle, color, pressedColor, testID } = props;
  const [value, setValue] = useState<Value>();
  // An iPhone's wheel turns before the customer has decided.
  const [confirmed, setConfirmed] = useState<Value>();
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const isIos = phone.os === 'ios';
  const labelColor = StyleSheet.flatten(contentStyle)?.color;
  const shown = confirmed ?? defaultValue ?? '';
  const text = hideValueDataInLabel ? label : `${label}: ${shown}`;

  const choose = (chosen: Value) => {
    setValue(chosen);
    if (!isIos) setConfirmed(chosen);
    onValueChange(chosen);
    if (!isIos) onDonePress?.();
  };
  const open = () => {
    setIsPickerOpen(true);
    onPickerOpen?.();
    // The wheel stands on its first row, so that is what "Confirm" would mean.
    const [first] = items;
    if (isIos && first && defaultValue === undefined && confirmed === undefined) choose(first.value);
    // What it was turned to before, and not confirmed, was given up.
    else setValue(confirmed);
  };
  const confirm = () => {
    if (value === undefined) return;
    onDonePress?.();
    setConfirmed(value);
  };

  return (
    <View style={containerStyle} testID={getTestID(text)}>
      <Picker
        items={withColors(items)}
        selectedValue={value ?? defaultValue ?? DEFAULT_ORDER_MIN_QUANTITY}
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
