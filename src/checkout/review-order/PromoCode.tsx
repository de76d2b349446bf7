/*
 * Lets the customer type a promo code in a sheet, or explains why the last one was refused and
 * offers another try. Which of the two is shown depends on a local copy of the error, and the
 * typed code is kept beside it. Pressing Apply only closes the sheet; the code is handed to the
 * caller from the close handler. Dismissing the sheet reports the error as seen instead, and
 * applies nothing.
 */
import { type Ref, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '#/common/buttons/IconButton';
import { PanelButton } from '#/common/buttons/PanelButton';
import type { DialogHandle } from '#/common/modal/dialogLayer';
import { useDialogHandle } from '#/common/modal/useDialogHandle';
import { colors } from '#/foundation/colors';
import { maskPromoCode } from '#/foundation/commonUtils';
import type { ApiError } from '#/foundation/errors';
import { innerRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { TextInput, type TextInputHandle } from '#/foundation/TextInput';
import { phone } from '#/platform/phone';
import { closeActionSheetModalAction, dismissActionSheetModalAction } from '#/state/actions/app/modal';
import { trackTryAgainPromoCode } from '#/state/analytics/checkout';
import { useAppDispatch } from '#/state/hooks';
import { TypingSheet } from './TypingSheet';

const MOST_LETTERS = 20;
/** The keyboard comes once the sheet stands. */
const FOCUS_MS = 400;

type Props = {
  ref?: Ref<DialogHandle>;
  /** Why the last code was refused. */
  promoCodeError?: ApiError | null;
  /**
   * Gets the code as it stands when the sheet closes, not at the moment of the press.
   */
  onApplyPromoButtonPress: (code: string) => void;
  /** The customer has read why, or has had enough. */
  onErrorSeen: () => void;
};

/**
 * Holds no text of its own: the code lives in the parent, and clearing the field simply reports an
 * empty string.
 */
function CodeField({ code, onChange }: { code: string; onChange: (code: string) => void }) {
  const field = useRef<TextInputHandle>(null);
  // The empty dependency list makes this run once per mount. The field is mounted anew after Try
  // Again, so the keyboard comes up then as well.
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), FOCUS_MS);
    // A sheet that goes within the 400 ms would otherwise leave a timer behind that looks for a
    // field no longer there.
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.field}>
      <TextInput
        ref={field}
        style={styles.input}
        accessibilityLabel="Promo Code"
        placeholder="Promo Code"
        placeholderTextColor={colors.gray}
        value={code}
        clean={maskPromoCode}
        onChangeText={onChange}
        maxLength={MOST_LETTERS}
        spellCheck={false}
        autoCorrect={false}
        autoCapitalize="characters"
        returnKeyType="go"
        submitBehavior="submit"
        keyboardType={phone.os === 'ios' ? 'ascii-capable' : 'visible-password'}
        testID="promo_code_txt_field"
      />
      {code ? (
        <IconButton
          source="close"
          color={colors.gray}
          pressedColor={colors.heavyMetal}
          accessibilityLabel="Clear"
          testID="clear_search_bttn"
          onPress={() => onChange('')}
          style={styles.clear}
        />
      ) : null}
    </View>
  );
}

/** The sheet for a promo code; it also tells why one was refused. */
export function PromoCode({ ref, promoCodeError, onApplyPromoButtonPress, onErrorSeen }: Props) {
  const dispatch = useAppDispatch();
  // Kept here and not in CodeField, so it outlives the switch between the two sheets.
  const [code, setCode] = useState('');
  // The prop is read only for the first render. A later change of it does not alter an open sheet;
  // only tryAgain clears this copy.
  const [error, setError] = useState(promoCodeError);
  // Dismissing and closing are different ways out: this one must not lead to
  // onApplyPromoButtonPress.
  const dismiss = () => dispatch(dismissActionSheetModalAction());
  // The order is priced once the sheet has gone: the page beneath waits for it.
  useDialogHandle(ref, { onClose: () => onApplyPromoButtonPress(code), onDismiss: onErrorSeen });

  // Both the caller and the local copy have to be told. Without setError the refusal would stay on
  // the screen, since the copy does not follow the prop.
  const tryAgain = () => {
    trackTryAgainPromoCode();
    onErrorSeen();
    setError(null);
  };

  // An error that is null or undefined leads straight to the field. For a refusal, the longer
  // messageDescription is preferred, and description fills in when it is null or undefined.
  return error ? (
    <TypingSheet picture="ticket" title={error.title} onDismiss={dismiss}>
      <Text style={styles.text}>{error.messageDescription ?? error.description}</Text>
      <PanelButton onPress={tryAgain} testID="apply_promo_code_bttn">
        Try Again
      </PanelButton>
    </TypingSheet>
  ) : (
    <TypingSheet title="Add a Promo Code" onDismiss={dismiss}>
      <CodeField code={code} onChange={setCode} />
      <PanelButton
        // Not the button that was here a moment ago: that one would take a quick tap for a second one.
        key="apply"
        disabled={!code}
        onPress={() => dispatch(closeActionSheetModalAction())}
        testID="apply_promo_code_bttn"
      >
        Apply Promo Code
      </PanelButton>
    </TypingSheet>
  );
}

const styles = StyleSheet.create({
  text: { ...textStyles.body, textAlign: 'center' },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: innerRadius,
    borderColor: colors.boulder,
  },
  input: { ...textStyles.body, flex: 1, minWidth: 0, height: 52, paddingHorizontal: 14 },
  clear: { width: 44, height: 44 },
});
