import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { RuvoSwitch } from './RuvoSwitch';
import { TextButton } from './TextButton';
import { textButtonRow } from './TextButtonWithIcon';

type Props = ComponentProps<typeof TextButton> & { value?: boolean; onValueChange?: (value: boolean) => void };

/** A text to press, with a switch beside it that is moved by itself. Both go by the text's name. */
export function TextButtonWithSwitch({ value = false, onValueChange, style, ...props }: Props) {
  const { accessibilityLabel, children, testID } = props;
  const name = accessibilityLabel ?? (typeof children === 'string' ? children : undefined);
  return (
    <View style={[styles.row, style]}>
      <TextButton
        {...props}
        style={styles.text}
        containerStyle={[textButtonRow.row, props.containerStyle]}
        contentStyle={[textButtonRow.label, props.contentStyle]}
      />
      <RuvoSwitch value={value} onValueChange={onValueChange} accessibilityLabel={name} testID={testID} />
    </View>
  );
}
TextButtonWithSwitch.displayName = 'TextButtonWithSwitch';

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { alignSelf: 'stretch', flexShrink: 1 },
});
