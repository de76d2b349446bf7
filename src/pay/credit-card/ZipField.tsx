import type { ComponentProps } from 'react';
import { AnimatedTextInput } from '#/common/fields/AnimatedTextInput';
import { getDigits } from '#/foundation/formatters';

type Props = Pick<ComponentProps<typeof AnimatedTextInput>, 'ref' | 'containerStyle' | 'hasError'> & {
  onEdit: (digits: string) => void;
};

/** Of the address that the card's bills go to. */
export const ZipField = ({ onEdit, ...props }: Props) => (
  <AnimatedTextInput
    {...props}
    label="ZIP Code"
    keyboardType="numeric"
    inputAccessoryViewID="Done"
    autoComplete="postal-code"
    maxLength={5}
    onEdit={text => onEdit(getDigits(text))}
    testID="add_cc_address_zip"
  />
);
