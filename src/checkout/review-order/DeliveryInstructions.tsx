/*
 * Shows the delivery instructions in a section and swaps them for an editor in the same place. The
 * wishes belong to the caller: a chosen option or a typed letter goes out through onChange at once
 * and comes back as a prop, while the only state kept here is whether the editor is open. Saving
 * passes the wishes through completeWishes and closes the editor.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { LengthNote } from '#/common/forms/LengthNote';
import { chooseDropOff, completeWishes, getDropOff } from '#/common/order/deliveryWishes';
import { EditLink, nextSection, Section } from '#/common/order/Section';
import { SelectedCellView } from '#/common/pictures/SelectionPicture';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import {
  DEFAULT_DELIVERY_INSTRUCTION,
  DELIVERY_ID_NOTE,
  LONGEST_DELIVERY_INSTRUCTION,
  OrderDeliveryChoiceOption,
} from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { gap, innerRadius, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { TextInput } from '#/foundation/TextInput';
import type { DeliveryWishes } from '#/state/actions/checkout/checkoutChoice';
import { trackDeliveryInstructionsEditPress } from '#/state/analytics/delivery';

const { LEAVE_IT_AT_THE_DOOR, HAND_IT_TO_ME } = OrderDeliveryChoiceOption;

/**
 * The order here is the order on the screen.
 */
const OPTIONS = [
  { option: LEAVE_IT_AT_THE_DOOR, text: 'Leave it at the door', testID: 'leave-it-at-door-check-box' },
  { option: HAND_IT_TO_ME, text: 'Hand it to me', testID: 'hand-it-to-me-check-box' },
] as const;

/**
 * Shared by the section, the editor and the options, so that the props can be handed down whole.
 */
type Props = {
  wishes: DeliveryWishes;
  /** Somebody has to show an ID, so that nothing can be left at the door. */
  isAgeRestricted: boolean;
  /**
   * Gets a complete set of wishes to replace the old one, during editing and not just on saving.
   * No earlier version is kept here to go back to.
   */
  onChange: (wishes: DeliveryWishes) => void;
};

/**
 * With an age restriction both options are disabled, and the one that isn't chosen is also dimmed.
 * The chosen one stays at full strength, so that the customer can still read what applies.
 */
const DropOffOptions = ({ wishes, isAgeRestricted, onChange }: Props) => (
  <View role="radiogroup" accessibilityLabel="Drop-off Options" style={styles.options}>
    {OPTIONS.map(({ option, text, testID }) => {
      // Worked out from the wishes on each render, so the mark can't drift from what the caller
      // holds. A press passes on what chooseDropOff makes of the option alone; the present wishes
      // are not merged in.
      const isChosen = getDropOff(wishes) === option;
      return (
        <Pressable
          key={option}
          style={[styles.option, isAgeRestricted && !isChosen && styles.off]}
          accessibilityRole="radio"
          accessibilityLabel={text}
          aria-checked={isChosen}
          disabled={isAgeRestricted}
          onPress={() => onChange(chooseDropOff(option))}
          testID={getTestID(testID)}
        >
          <SelectedCellView isSelected={isChosen} />
          <Text style={styles.optionText}>{text}</Text>
        </Pressable>
      );
    })}
  </View>
);

/**
 * The text field is controlled by the wishes: if the caller doesn't give a change back, the typed
 * letter doesn't stay. Typing replaces the instructions and copies the other wishes unchanged. The
 * field and the note below it share one limit, and have to keep doing so for the note to be right.
 */
function Editor(props: Props) {
  const { wishes, isAgeRestricted, onChange } = props;
  return (
    <View style={styles.editor}>
      <Text style={styles.label}>Drop-off Options:</Text>
      {isAgeRestricted && <Text style={textStyles.small}>{DELIVERY_ID_NOTE}</Text>}
      <DropOffOptions {...props} />
      <TextInput
        style={styles.field}
        accessibilityLabel="Delivery Instructions"
        value={wishes.deliveryInstructions}
        onChangeText={deliveryInstructions => onChange({ ...wishes, deliveryInstructions })}
        placeholder={DEFAULT_DELIVERY_INSTRUCTION}
        placeholderTextColor={colors.gray}
        multiline
        maxLength={LONGEST_DELIVERY_INSTRUCTION}
        textAlignVertical="top"
      />
      <LengthNote text={wishes.deliveryInstructions} longest={LONGEST_DELIVERY_INSTRUCTION} />
    </View>
  );
}

/** What is to be done at the door, and the way to change that in place. */
export function DeliveryInstructions(props: Props) {
  const { wishes, isAgeRestricted, onChange } = props;
  const [isOpen, setIsOpen] = useState(false);

  const open = () => {
    trackDeliveryInstructionsEditPress();
    setIsOpen(true);
  };
  // The edits have already reached the caller; this step adds only what completeWishes makes of
  // them. It works on the wishes of the latest render.
  const save = () => {
    onChange(completeWishes(wishes));
    setIsOpen(false);
  };

  // The link and the content both follow isOpen, so SAVE is offered just while the editor is
  // there. The ID note appears in either state.
  return (
    <Section
      title="Delivery Instructions:"
      style={nextSection}
      edit={
        isOpen ? (
          <EditLink text="SAVE" what="delivery instructions" onPress={save} testID="save_delivery_instruction_bttn" />
        ) : (
          <EditLink what="delivery instructions" onPress={open} testID="edit_delivery_instruction_bttn" />
        )
      }
    >
      {isOpen ? (
        <Editor {...props} />
      ) : (
        <>
          <Text style={textStyles.body}>{wishes.deliveryInstructions}</Text>
          {isAgeRestricted && <Text style={textStyles.small}>{DELIVERY_ID_NOTE}</Text>}
        </>
      )}
    </Section>
  );
}

/**
 * The field is at least three lines high: 24 is the padding of 12 above and below, and 2 the
 * border of 1 on both sides. With a line height of 20 that makes 86.
 */
const styles = StyleSheet.create({
  editor: { gap: 4, marginTop: 6 },
  label: { ...textStyles.body, ...font(Weights.SemiBold) },
  options: { gap: 4 },
  option: { minHeight: touchSize, flexDirection: 'row', alignItems: 'center', gap },
  off: { opacity: 0.3 },
  optionText: { ...textStyles.body, flex: 1 },
  field: {
    ...textStyles.body,
    minHeight: 3 * textStyles.body.lineHeight + 24 + 2,
    marginTop: 4,
    padding: 12,
    borderWidth: 1,
    borderRadius: innerRadius,
    borderColor: colors.boulder,
    backgroundColor: colors.white,
  },
});
