import { useState } from 'react';
import { findCardType } from '#/foundation/cardValidationHelpers';
import { isEmptyFormValues } from '#/foundation/commonUtils';
import { getDigits } from '#/foundation/formatters';
import { dismissKeyboard } from '#/platform/keyboard';
import type { CardNumbers } from './CardFields';

/** The brands differ in the first six digits at the latest. */
const DIGITS_OF_A_BRAND = 6;

type Errors = Readonly<Record<string, boolean>>;

/** Month and year are wrong together. */
const errorNameOf = (field: string) => (field.startsWith('expiry') ? 'expiryDate' : field);

/** What is typed into a card form, here and nowhere else, and what the last "Save" found wrong with it. */
export function useCardForm<Form extends CardNumbers>(empty: Form, optional: readonly (keyof Form)[] = []) {
  const [form, setForm] = useState(empty);
  const [errors, setErrors] = useState<Errors>({});
  const [isInvalid, setIsInvalid] = useState(false);
  const [isAgreed, setIsAgreed] = useState(false);
  const cardType = findCardType(form.cardNumber);

  function edit(change: Partial<Form>) {
    setForm(current => ({ ...current, ...change }));
    const mended = Object.fromEntries(Object.keys(change).map(field => [errorNameOf(field), false]));
    setErrors(current => ({ ...current, ...mended }));
    setIsInvalid(false);
  }

  /** Takes up all that is wrong at once, and tells whether the form may go. */
  function passes(found: Errors) {
    const isWrong = Object.values(found).includes(true);
    if (isWrong) dismissKeyboard();
    setErrors(found);
    setIsInvalid(isWrong);
    return !isWrong;
  }

  function whyNotYet() {
    if (isInvalid) return 'Please correct your entries first.';
    const beginning = getDigits(form.cardNumber).slice(0, DIGITS_OF_A_BRAND);
    if (!cardType && beginning.length === DIGITS_OF_A_BRAND) {
      return findCardType(beginning) ? 'Please check your card number.' : 'We don’t know this type of card.';
    }
    const needed = Object.entries(form).filter(([field]) => !optional.some(name => name === field));
    if (!cardType || isEmptyFormValues(Object.fromEntries(needed))) return 'Fill in your card to save it.';
    return !isAgreed && 'Agree to the terms to save your card.';
  }

  /** One digit is a month of its own: "7" is July. */
  const expiryMonth = form.expiryMonth.padStart(2, '0');

  return {
    form,
    /** As it is checked and sent. */
    card: { ...form, expiryMonth },
    cardType,
    errors,
    isInvalid,
    edit,
    passes,
    whyNotYet,
    isAgreed,
    toggleAgreement: () => setIsAgreed(!isAgreed),
  };
}
