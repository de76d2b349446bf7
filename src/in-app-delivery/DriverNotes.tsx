/*
 * Holds the parts of a form in which the customer tells the driver how to hand over the order: a
 * choice between door and hand, a text field for instructions, and a footer that gives way to a
 * Done bar. The parts keep no state of their own about the answers; the parent passes the values
 * in and gets changes through callbacks. The focus reported by the text field is meant to come
 * back as isInstructing, which decides between the footer and the bar.
 */
import { type ReactNode, type Ref, useId } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { DoneBar, KeyboardBar } from '#/common/fields/KeyboardBar';
import { LengthNote } from '#/common/forms/LengthNote';
import { useKeyboardCover } from '#/common/hooks/useKeyboardCover';
import { SelectedCellView } from '#/common/pictures/SelectionPicture';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { DELIVERY_ID_NOTE, LONGEST_DELIVERY_INSTRUCTION } from '#/foundation/constants';
import { gap, innerRadius, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { TextInput, type TextInputHandle } from '#/foundation/TextInput';
import { phone } from '#/platform/phone';

type OptionProps = { text: string; isChosen: boolean; onPress: () => void; testID: string };

/**
 * Role, label and checked state are set on the whole row, so a screen reader meets one radio
 * button instead of a text and a separate picture.
 */
const Option = ({ text, isChosen, onPress, testID }: OptionProps) => (
  <Pressable
    style={styles.row}
    accessibilityRole="radio"
    accessibilityLabel={text}
    aria-checked={isChosen}
    onPress={onPress}
    testID={getTestID(testID)}
  >
    <Text style={styles.text}>{text}</Text>
    <SelectedCellView isSelected={isChosen} />
  </Pressable>
);

/**
 * One boolean stands for both options, so exactly one of them is chosen at any time and there is
 * no undecided state.
 */
type DropOffProps = { isContactless: boolean; onChoose: (isContactless: boolean) => void };

export const DropOffOptions = ({ isContactless, onChoose }: DropOffProps) => (
  <View role="radiogroup" accessibilityLabel="Drop-off Options">
    <Text style={textStyles.heading}>Drop-off Options:</Text>
    <Text style={textStyles.small}>{DELIVERY_ID_NOTE}</Text>
    <Option
      text="Leave it at the door"
      isChosen={isContactless}
      onPress={() => onChoose(true)}
      testID="leave_it_at_the_door"
    />
    <View style={styles.line} />
    <Option text="Hand it to me" isChosen={!isContactless} onPress={() => onChoose(false)} testID="hand_it_to_me" />
  </View>
);

type InstructionsProps = {
  ref: Ref<TextInputHandle>;
  isContactless: boolean;
  text: string;
  onType: (text: string) => void;
  onFocusChange: (isFocused: boolean) => void;
  onDone: () => void;
};

export function InstructionsField({ ref, isContactless, text, onType, onFocusChange, onDone }: InstructionsProps) {
  // Ties the field to its keyboard bar. A generated ID keeps two mounted fields from sharing one
  // bar.
  const barID = useId();
  // The example in the placeholder follows the drop-off choice and shows while the text is empty.
  // The input and the length note take the same limit, so the note agrees with the point where
  // typing stops.
  return (
    <View>
      <Text style={textStyles.heading}>Delivery Instructions:</Text>
      <TextInput
        ref={ref}
        style={styles.field}
        value={text}
        onChangeText={onType}
        onFocus={() => onFocusChange(true)}
        onBlur={() => onFocusChange(false)}
        placeholder={
          isContactless
            ? 'Example: Please leave it at the front porch, call upon arrival, etc.'
            : "Example: Call upon arrival, please don't ring the doorbell or knock"
        }
        placeholderTextColor={colors.gray}
        multiline
        scrollEnabled={false}
        maxLength={LONGEST_DELIVERY_INSTRUCTION}
        textAlignVertical="top"
        autoCorrect={false}
        returnKeyType="next"
        returnKeyLabel="go"
        inputAccessoryViewID={barID}
        accessibilityLabel="Delivery Instructions"
        testID={getTestID('delivery_instructions')}
      />
      <LengthNote text={text} longest={LONGEST_DELIVERY_INSTRUCTION} />
      <KeyboardBar nativeID={barID} onDone={onDone} />
    </View>
  );
}

type DoneOrFooterProps = { isInstructing: boolean; onDone: () => void; children: ReactNode };

/** Android's keyboard has no key that ends a text of several lines. */
export function DoneOrFooter({ isInstructing, onDone, children }: DoneOrFooterProps) {
  // Focus alone isn't enough: on Android the keyboard can be put away while the field keeps its
  // focus, and the footer has to return then.
  const isKeyboardOpen = useKeyboardCover() !== undefined;
  // The children are unmounted while the bar is shown, so anything that must outlast typing
  // belongs in the parent.
  return phone.os === 'android' && isInstructing && isKeyboardOpen ? <DoneBar onDone={onDone} /> : children;
}

/**
 * The field's least height is three lines of text, the padding above and below, and two borders of
 * 1. With a line height of 20 and a gap of 12, that would be 60 + 24 + 2 = 86.
 */
const styles = StyleSheet.create({
  row: { minHeight: touchSize, flexDirection: 'row', alignItems: 'center', gap, paddingVertical: 8 },
  text: { ...textStyles.body, flex: 1 },
  line: { height: 1, backgroundColor: colors.separator },
  field: {
    ...textStyles.body,
    minHeight: 3 * textStyles.body.lineHeight + 2 * gap + 2,
    marginTop: 8,
    padding: gap,
    borderWidth: 1,
    borderRadius: innerRadius,
    borderColor: colors.boulder,
    backgroundColor: colors.white,
  },
});
