import { useRef, useState } from 'react';
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { phone } from '#/platform/phone';
import { Picker, type PickerItem } from '#/platform/picker';
import { FloatingIcon } from '../pictures/FloatingIcon';
import type { PictureSource } from '../pictures/Picture';
import { AnimatedTextInput, type AnimatedTextInputHandle } from './AnimatedTextInput';

/** The text of the first item with the value; nothing for an empty one. */
export const getLabelForValue = <Value,>(items: readonly PickerItem<Value>[], value: Value | null | undefined) =>
  value === null || value === undefined || value === '' ? undefined : items.find(item => item.value === value)?.label;

type Props<Value> = {
  items: readonly PickerItem<Value>[];
  onValueChange: (value: Value | undefined) => void;
  label?: string;
  /** Left out, the list begins with a row for no choice. */
  defaultValue?: Value | null;
  iconSource?: PictureSource;
  floatingIconStyle?: StyleProp<ImageStyle>;
  hasError?: boolean;
  /** Stands in the row for no choice. */
  noChoiceText?: string;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  /** iOS only. */
  hasDoneBar?: boolean;
  /** Where "Done" decides, a wheel that is left without it goes back to no choice. */
  onDonePress?: () => void;
};

export const withColors = <Value,>(items: readonly PickerItem<Value>[]) =>
  items.map(item => ({ color: colors.heavyMetal, ...item }));

/** A field that opens a list of choices and shows the chosen one. */
export function ListPicker<Value>(props: Props<Value>) {
  const { items, onValueChange, label = '', defaultValue, iconSource = 'down', floatingIconStyle, hasError } = props;
  const { noChoiceText = phone.os === 'ios' ? 'Select an item…' : '' } = props;
  const { containerStyle, testID, hasDoneBar = false, onDonePress } = props;
  const field = useRef<AnimatedTextInputHandle>(null);
  const isDone = useRef(false);
  // Once there is a choice, be it for nothing, the default no longer counts: an iPhone's wheel may still be turning.
  const [choice, setChoice] = useState<{ value: Value | undefined; canBeNone: boolean }>();
  const canBeNone = choice?.canBeNone ?? defaultValue === undefined;
  const selectedValue = choice ? choice.value : defaultValue || undefined;

  const noChoice = { label: noChoiceText, value: undefined, color: colors.heavyMetal };
  const rows: PickerItem<Value | undefined>[] = withColors(items);

  const choose = (value: Value | undefined) => {
    const text = getLabelForValue(items, value);
    setChoice({ value, canBeNone });
    if (value === undefined || value === null || value === '') field.current?.grow();
    else field.current?.shrink();
    field.current?.setInputValue(text ?? '');
    onValueChange(value);
  };

  const open = () => {
    isDone.current = false;
  };
  const finish = () => {
    isDone.current = true;
    onDonePress?.();
  };
  const close = () => {
    if (phone.os === 'ios' && onDonePress && !isDone.current) choose(undefined);
  };

  return (
    <Picker
      items={canBeNone ? [noChoice, ...rows] : rows}
      selectedValue={selectedValue}
      onChange={choose}
      onOpen={open}
      onClose={close}
      doneBar={hasDoneBar ? { text: 'Done', onPress: finish } : undefined}
      accessibilityLabel={[label, getLabelForValue(items, selectedValue)].filter(Boolean).join(', ')}
      testID={getTestID(testID)}
    >
      <AnimatedTextInput
        ref={field}
        label={label}
        defaultValue={getLabelForValue(items, defaultValue)}
        editable={false}
        pointerEvents="none"
        hasError={hasError}
        containerStyle={containerStyle}
      >
        <FloatingIcon source={iconSource} style={floatingIconStyle} />
      </AnimatedTextInput>
    </Picker>
  );
}
