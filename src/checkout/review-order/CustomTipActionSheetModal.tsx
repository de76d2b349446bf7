import { type Ref, useReducer, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PanelButton } from '#/common/buttons/PanelButton';
import { useReturn } from '#/common/hooks/useReturn';
import type { DialogHandle } from '#/common/modal/dialogLayer';
import { useDialogHandle } from '#/common/modal/useDialogHandle';
import { getTipLimit } from '#/common/order/bill';
import { colors } from '#/foundation/colors';
import { hasOneMore } from '#/foundation/formattedEntry';
import { getDigits, readAmount } from '#/foundation/formatters';
import { tipPercentage } from '#/foundation/orderingHelpers';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { TextInput } from '#/foundation/TextInput';
import { phone } from '#/platform/phone';
import { closeActionSheetModalAction } from '#/state/actions/app/modal';
import { useAppDispatch } from '#/state/hooks';
import { TypingSheet } from './TypingSheet';

/** What a keyboard makes of the amount that stands there. */
const TYPED = /^\$\d*\.?\d*$/;
const MOST_TO_TYPE = 9999.99;

/** Digits come in from the right, as at a register. A pasted amount brings marks of its own, and takes the place of the last one. */
function readTip(text: string, isTyped: boolean, before: number) {
  if (!isTyped) return readAmount(text.replace(/^\$\d+\.\d\d/, '')) ?? before;
  const typed = Number(getDigits(text)) / 100;
  return typed > Math.max(MOST_TO_TYPE, before) ? before : typed;
}

type Props = {
  ref?: Ref<DialogHandle>;
  /** What the percentage is of, in dollars. */
  orderSubTotal: number;
  /** The last one of the customer's own; -1 for none. */
  customTip: number;
  onSelectedCustomTip: (tip: number) => void;
};

/** Takes a tip of the customer's own. */
export function CustomTipActionSheetModal({ ref, orderSubTotal, customTip, onSelectedCustomTip }: Props) {
  const dispatch = useAppDispatch();
  const [tip, setTip] = useState(Math.max(0, customTip));
  const lastText = useRef('');
  const close = () => dispatch(closeActionSheetModalAction());
  useDialogHandle(ref, {});

  // Android brings the app back with a keyboard that no longer writes.
  useReturn(() => {
    if (phone.os === 'android') close();
  });

  function change(text: string) {
    // Behind an amount that was emptied at once, keys can come before the "$" stands there again.
    const isTyped = text.length < 2 || TYPED.test(text) || hasOneMore(text, lastText.current);
    lastText.current = text;
    setTip(before => readTip(text, isTyped, before));
  }

  const limit = getTipLimit(orderSubTotal, tip);
  const submit = () => {
    if (!limit) onSelectedCustomTip(tip);
    close();
  };
  const amount = `$${tip.toFixed(2)}`;
  // New digits push the others to the left, wherever a finger has put the caret that nobody sees.
  const [, putCaretLast] = useReducer((times: number) => times + 1, 0);
  const ink = limit ? { color: colors.red } : undefined;

  return (
    <TypingSheet title="Enter a Custom Tip" onDismiss={close}>
      <Text style={[styles.note, ink]} aria-live="polite">
        {limit ??
          'Tips encourage drivers to quickly accept and deliver your order. 100% of the tip goes to your driver.'}
      </Text>
      <TextInput
        style={[styles.amount, ink]}
        accessibilityLabel="Tip"
        value={amount}
        selection={{ start: amount.length, end: amount.length }}
        onSelectionChange={({ nativeEvent: { selection } }) => {
          if (selection.start === selection.end) putCaretLast();
        }}
        onChangeText={change}
        onSubmitEditing={submit}
        keyboardType="number-pad"
        autoFocus
        caretHidden
        testID="tip_custom_txt_field"
      />
      <Text style={[styles.note, ink]}>{tipPercentage(orderSubTotal, tip)}%</Text>
      <PanelButton disabled={Boolean(limit)} onPress={submit} testID="tip_custom_bttn">
        Submit
      </PanelButton>
    </TypingSheet>
  );
}

const styles = StyleSheet.create({
  note: { ...textStyles.small, textAlign: 'center' },
  amount: { ...textStyles.display, height: 64, textAlign: 'center' },
});
