/*
 * Explains curbside pickup in three steps and lets the customer tick a box against seeing it
 * again. The tick lives in local state and is written to plain local storage only by the onClose
 * handler given to useDialogHandle, after which onConfirm runs. Both buttons report to analytics
 * first and then end the dialog, OK through close and Cancel through dismiss.
 */
import { type Ref, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';
import { PlainLocalStorage } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { setPlainItem } from '#/foundation/localStorage';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { trackCurbsideInstructionsModalClose } from '#/state/analytics/pickup';
import { CheckIcon } from '../pictures/CheckIcon';
import { ButtonPair } from './ButtonPair';
import type { DialogHandle } from './dialogLayer';
import { DialogBody, DialogText, DialogTitle } from './dialogParts';
import { InstructionStep } from './InstructionStep';
import { useDialogEnd } from './useDialogEnd';
import { useDialogHandle } from './useDialogHandle';

type Props = {
  ref?: Ref<DialogHandle>;
  onConfirm?: () => void;
  shouldShowCancelButton?: boolean;
  shouldShowDontShowThisAgainOption?: boolean;
};

const Bold = ({ children }: { children: string }) => <Text style={styles.bold}>{children}</Text>;

/** How an order comes to the car. */
export function CurbsideInstructionsModal(props: Props) {
  const { ref, onConfirm, shouldShowCancelButton = true, shouldShowDontShowThisAgainOption = true } = props;
  const [shouldSkip, setShouldSkip] = useState(false);
  const { close, dismiss } = useDialogEnd();
  useDialogHandle(ref, {
    onClose: () => {
      // The value is written on each close, ticked or not. An untouched box, or one that the props
      // keep hidden, therefore stores false.
      const kept = setPlainItem(PlainLocalStorage.SHOULD_SKIP_CURBSIDE_INSTRUCTIONS_MODAL, shouldSkip);
      // onConfirm waits for the write, so what it starts can already read the new value. It may be
      // undefined, which then accepts, so no guard is needed; a rejected write ends in the empty
      // handler.
      kept.then(onConfirm, () => {});
    },
  });

  const confirm = () => {
    trackCurbsideInstructionsModalClose(true);
    close();
  };
  // Only onClose is registered above, so a tick made before Cancel is not written by this
  // component. The boolean sent to analytics is what tells the two ways out apart.
  const cancel = () => {
    trackCurbsideInstructionsModalClose(false);
    dismiss();
  };

  return (
    <>
      <DialogBody>
        <DialogTitle>Curbside Pickup</DialogTitle>
        <DialogText>How’s it work?</DialogText>
        <InstructionStep number={1} icon="creditCard">
          <Bold>Pay for your items in the app.</Bold>
        </InstructionStep>
        <InstructionStep number={2} icon="car">
          Get to the store.{'\n'}
          <Bold>Park in any numbered spot or any available fuel pump.</Bold>
        </InstructionStep>
        <InstructionStep number={3} icon="pin" isLastStep>
          Open the Ruvo app and <Bold>enter your spot number</Bold>. We'll be right out!
        </InstructionStep>
        {shouldShowDontShowThisAgainOption && (
          <Pressable
            style={styles.option}
            accessibilityRole="checkbox"
            aria-checked={shouldSkip}
            accessibilityLabel="Don’t show this again"
            onPress={() => setShouldSkip(!shouldSkip)}
          >
            <Text style={styles.optionText}>Don’t show this again</Text>
            <CheckIcon isSelected={shouldSkip} />
          </Pressable>
        )}
      </DialogBody>
      <ButtonPair
        isRow
        main={{ text: 'OK, got it!', onPress: confirm }}
        other={shouldShowCancelButton ? { text: 'Cancel', onPress: cancel } : undefined}
      />
    </>
  );
}

const styles = StyleSheet.create({
  bold: font(Weights.Bold),
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    alignSelf: 'stretch',
    minHeight: 48,
    marginTop: 12,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.separator,
  },
  optionText: textStyles.body,
});
