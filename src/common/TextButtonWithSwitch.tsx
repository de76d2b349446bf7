import type { ComponentProps } from 'react';
import { RuvoSwitch } from './RuvoSwitch';
import { TextButton } from './TextButton';
import { textButtonRow } from './TextButtonWithIcon';

type Props = ComponentProps<typeof TextButton> & { value?: boolean; onValueChange?: (value: boolean) => void };

/** A text to press, with a switch beside it that is moved by itself. */
export function TextButtonWithSwitch({ value = false, onValueChange, testID, ...props }: Props) {
  return (
    <TextButton
      render={() => <RuvoSwitch value={value} onValueChange={onValueChange} testID={testID} />}
      {...props}
      containerStyle={[textButtonRow.row, props.containerStyle]}
      contentStyle={[textButtonRow.label, props.contentStyle]}
    />
  );
}
TextButtonWithSwitch.displayName = 'TextButtonWithSwitch';
