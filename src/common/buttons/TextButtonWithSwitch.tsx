/*
 * Sets a text button and a switch side by side, neither within the other, so each takes its own
 * touches. The switch shows `value` and keeps no state here: the owner has to pass the new one
 * back after `onValueChange`.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { RuvoSwitch } from './RuvoSwitch';
import { TextButton } from './TextButton';
import { textButtonRow } from './TextButtonWithIcon';

type Props = ComponentProps<typeof TextButton> & { value?: boolean; onValueChange?: (value: boolean) => void };

/** A text to press, with a switch beside it that is moved by itself: a screen reader finds both. */
export function TextButtonWithSwitch({ value = false, onValueChange, style, testID, children, ...props }: Props) {
  // `testID` goes to the switch. So does the text as a spoken name, if it is a plain string. The
  // remaining props, `disabled` among them, reach the text button.
  return (
    <View style={[styles.row, style]}>
      <TextButton
        {...props}
        style={styles.text}
        containerStyle={[textButtonRow.row, props.containerStyle]}
        contentStyle={[textButtonRow.label, props.contentStyle]}
      >
        {children}
      </TextButton>
      <RuvoSwitch
        value={value}
        onValueChange={onValueChange}
        accessibilityLabel={typeof children === 'string' ? children : undefined}
        testID={testID}
      />
    </View>
  );
}
TextButtonWithSwitch.displayName = 'TextButtonWithSwitch';

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { alignSelf: 'stretch' },
});
