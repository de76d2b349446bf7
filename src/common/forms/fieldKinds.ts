import { getDigits } from '#/foundation/formatters';
import type { AnimatedTextInputProps } from '../fields/AnimatedTextInput';

/** An iPhone's number keyboard has no key to go on with: "Done" stands on a bar of its own. */
const withBar = { inputAccessoryViewID: 'Done' };
const digits = { ...withBar, clean: getDigits, keyboardType: 'number-pad' } as const;
const asTyped = { autoCapitalize: 'none', autoCorrect: false } as const;
const name = { autoCapitalize: 'words', maxLength: 30 } as const;

/**
 * What an entry asks of the keyboard, of autofill and of its format. React Native translates a name for autofill into an iPhone's
 * where it knows one; an Android phone would take the web's name for a street for a state.
 */
export const fieldKinds = {
  text: {},
  firstName: { ...name, autoComplete: 'given-name' },
  lastName: { ...name, autoComplete: 'family-name' },
  email: { ...asTyped, keyboardType: 'email-address', autoComplete: 'email' },
  phone: {
    ...withBar,
    textType: 'phone',
    keyboardType: 'phone-pad',
    autoComplete: 'tel-national',
    textContentType: 'telephoneNumber',
  },
  street: { autoComplete: 'street-address', textContentType: 'streetAddressLine1', maxLength: 30 },
  street2: { autoComplete: 'postal-address-extended', textContentType: 'streetAddressLine2', maxLength: 30 },
  city: { autoComplete: 'postal-address-locality', textContentType: 'addressCity' },
  zip: { ...digits, autoComplete: 'postal-code', maxLength: 5 },
  creditCard: { ...withBar, textType: 'creditCard', keyboardType: 'number-pad', autoComplete: 'cc-number' },
  expiryMonth: { ...digits, autoComplete: 'cc-exp-month', maxLength: 2 },
  expiryYear: { ...digits, autoComplete: 'cc-exp-year', maxLength: 4 },
  securityCode: { ...digits, autoComplete: 'cc-csc', maxLength: 4 },
  /** A number that only its holder knows: no autofill, no capitals. */
  number: { ...digits, ...asTyped, autoComplete: 'off' },
} as const satisfies Record<string, Partial<AnimatedTextInputProps>>;

export type FieldKind = keyof typeof fieldKinds;
