/*
 * Holds the unit and phone fields along with the state of the phone entry. The hook is called by
 * the screen and its result is passed down, so the fields and the screen's confirmation work on
 * the same digits and the same red mark. Edits flow up as text, are reduced to digits, and are
 * judged when the field is left or the order is confirmed.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { FailedNote } from '#/common/faces/FailedNote';
import { AnimatedTextInput, type AnimatedTextInputHandle } from '#/common/fields/AnimatedTextInput';
import { LengthNote } from '#/common/forms/LengthNote';
import { FloatingIcon } from '#/common/pictures/FloatingIcon';
import { isPhoneNumberValid } from '#/foundation/cardValidationHelpers';
import { formatPhoneEntry, getDigits } from '#/foundation/formatters';
import { phone } from '#/platform/phone';
import { useAppSelector } from '#/state/hooks';

const LONGEST_UNIT = 20;
/**
 * Counts bare digits, without the brackets, spaces or dashes of the formatted number.
 */
const PHONE_DIGITS = 10;

export type PhoneEntry = ReturnType<typeof usePhoneEntry>;

/** The number that the driver calls: the customer's own, until another is typed. */
export function usePhoneEntry() {
  // A customer without a stored number gets the format of an empty text, so the entry has
  // something to start from either way.
  const known = useAppSelector(state => formatPhoneEntry(state.home.phoneNumber ?? ''));
  // The known number counts only for the first render. From then on the digits change through edit
  // alone.
  const [digits, setDigits] = useState(getDigits(known));
  const [isWrong, setIsWrong] = useState(false);

  /** An empty one keeps the button off, and is no mistake yet. */
  function check() {
    // Passing here doesn't mean that there is a number; isComplete tells that.
    const isValid = digits === '' || isPhoneNumberValid(digits);
    setIsWrong(!isValid);
    return isValid;
  }

  // An edit can take the mark away but never sets it, so nobody is corrected in the middle of
  // typing. After a wrong entry, six digits keep the mark and the tenth removes it; the next check
  // then judges the number itself.
  function edit(text: string) {
    const typed = getDigits(text);
    setDigits(typed);
    if (typed.length === PHONE_DIGITS) setIsWrong(false);
  }

  // Complete speaks of length only. Ten digits may still fail the check, so a caller has to ask
  // for both.
  return { known, digits, isWrong, isComplete: digits.length === PHONE_DIGITS, check, edit };
}

type Props = { unit: string; phoneEntry: PhoneEntry; onUnitEdit: (unit: string) => void; onDone: () => void };

/** Which door, and whom to call in front of it. */
export function ContactFields({ unit, phoneEntry, onUnitEdit, onDone }: Props) {
  // The unit field moves the focus here when it is submitted. Its submit behaviour keeps it from
  // blurring first, so the keyboard needn't close in between.
  const phoneField = useRef<AnimatedTextInputHandle>(null);
  return (
    <View>
      <AnimatedTextInput
        label="Apartment/Building/Floor"
        maxLength={LONGEST_UNIT}
        autoCapitalize="none"
        keyboardType={phone.os === 'android' ? 'visible-password' : 'ascii-capable'}
        returnKeyType="next"
        submitBehavior="submit"
        onEdit={onUnitEdit}
        onSubmitEditing={() => phoneField.current?.focus()}
        testID="delivery_unit"
      />
      <LengthNote text={unit} longest={LONGEST_UNIT} />
      <AnimatedTextInput
        ref={phoneField}
        label="Mobile Phone Number (Required)"
        textType="phone"
        defaultValue={phoneEntry.known}
        autoCapitalize="none"
        keyboardType="phone-pad"
        inputAccessoryViewID="Done"
        returnKeyType="done"
        hasError={phoneEntry.isWrong}
        onEdit={phoneEntry.edit}
        onBlur={phoneEntry.check}
        onSubmitEditing={onDone}
        testID="delivery_phone"
      >
        {phoneEntry.isWrong && <FloatingIcon source="alert" />}
      </AnimatedTextInput>
      {phoneEntry.isWrong && <FailedNote>Please enter a valid phone number.</FailedNote>}
    </View>
  );
}
