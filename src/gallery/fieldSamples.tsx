/*
 * Shows the text inputs in their main states: empty, filled, formatted, wrong and hidden. The
 * inputs start from defaultValue and keep their own text, so only the password needs state here.
 */
import { useState } from 'react';
import { AnimatedPasswordInput } from '#/common/fields/AnimatedPasswordInput';
import { AnimatedTextInput } from '#/common/fields/AnimatedTextInput';
import type { SampleGroup } from './samples';

/**
 * The input reports a press on its toggle but takes secureTextEntry from outside, so the flag is
 * flipped here.
 */
function PasswordSample() {
  const [isHidden, setIsHidden] = useState(true);
  return (
    <AnimatedPasswordInput
      label="Password"
      defaultValue="a secret "
      secureTextEntry={isHidden}
      onTogglePress={() => setIsHidden(!isHidden)}
    />
  );
}

/**
 * The maximum lengths count punctuation too: (785) 555-0100 has 14 characters, and 16 digits in
 * four groups have 19 with the spaces.
 */
export const fieldSamples: SampleGroup = {
  title: 'Fields',
  samples: [
    { name: 'Empty', draw: () => <AnimatedTextInput label="First name" /> },
    { name: 'Filled in', draw: () => <AnimatedTextInput label="Last name" defaultValue="Example" /> },
    { name: 'Phone number', draw: () => <AnimatedTextInput label="Phone number" textType="phone" maxLength={14} /> },
    { name: 'Card number', draw: () => <AnimatedTextInput label="Card number" textType="creditCard" maxLength={19} /> },
    { name: 'Wrong', draw: () => <AnimatedTextInput label="Email" defaultValue="ann@" hasError /> },
    { name: 'Password', draw: () => <PasswordSample /> },
  ],
};
