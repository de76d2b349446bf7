import { type Ref, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '../../common/IconButton';
import { IconDisc } from '../../common/IconDisc';
import { KeyboardSpacer } from '../../common/KeyboardSpacer';
import { DismissButton } from '../../common/modal/DismissButton';
import type { DialogHandle } from '../../common/modal/dialogLayer';
import { SHEET_NAME_ID } from '../../common/modal/dialogParts';
import { useOwnBack } from '../../common/modal/useDialogEnd';
import { useDialogHandle } from '../../common/modal/useDialogHandle';
import { PanelButton } from '../../common/PanelButton';
import { colors } from '../../foundation/colors';
import { maskPromoCode } from '../../foundation/commonUtils';
import type { ApiError } from '../../foundation/errors';
import { innerRadius, textStyles } from '../../foundation/scale';
import { Text } from '../../foundation/Text';
import { TextInput, type TextInputHandle } from '../../foundation/TextInput';
import { phone } from '../../platform/phone';
import { closeActionSheetModalAction, dismissActionSheetModalAction } from '../../state/actions/modal';
import { trackTryAgainPromoCode } from '../../state/analytics/checkout';
import { useAppDispatch } from '../../state/hooks';

const MOST_LETTERS = 20;
/** The keyboard comes once the sheet stands. */
const FOCUS_MS = 400;

type Props = {
  ref?: Ref<DialogHandle>;
  /** Why the last code was refused. */
  promoCodeError?: ApiError | null;
  onApplyPromoButtonPress: (code: string) => void;
  /** The customer has read why, or has had enough. */
  onErrorSeen: () => void;
};

function CodeField({ code, onChange }: { code: string; onChange: (code: string) => void }) {
  const field = useRef<TextInputHandle>(null);
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), FOCUS_MS);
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
        onChangeText={text => onChange(maskPromoCode(text))}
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

const Refusal = ({ error }: { error: ApiError }) => (
  <>
    <IconDisc name="ticket" />
    <Text id={SHEET_NAME_ID} style={styles.title} accessibilityRole="header">
      {error.title}
    </Text>
    <Text style={styles.text}>{error.messageDescription ?? error.description}</Text>
  </>
);

/** The sheet for a promo code; it also tells why one was refused. */
export function PromoCode({ ref, promoCodeError, onApplyPromoButtonPress, onErrorSeen }: Props) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const [code, setCode] = useState('');
  const [error, setError] = useState(promoCodeError);
  const dismiss = () => dispatch(dismissActionSheetModalAction());
  useOwnBack(dismiss);
  // The order is priced once the sheet has gone: the page beneath waits for it.
  useDialogHandle(ref, { onClose: () => onApplyPromoButtonPress(code), onDismiss: onErrorSeen });

  const tryAgain = () => {
    trackTryAgainPromoCode();
    onErrorSeen();
    setError(null);
  };

  return (
    <View style={[styles.sheet, { paddingBottom: 20 + bottom }]}>
      {error ? (
        <>
          <Refusal error={error} />
          <PanelButton onPress={tryAgain} testID="apply_promo_code_bttn">
            Try Again
          </PanelButton>
        </>
      ) : (
        <>
          <Text id={SHEET_NAME_ID} style={styles.title} accessibilityRole="header">
            Add a Promo Code
          </Text>
          <CodeField code={code} onChange={setCode} />
          <PanelButton
            disabled={!code}
            onPress={() => dispatch(closeActionSheetModalAction())}
            testID="apply_promo_code_bttn"
          >
            Apply Promo Code
          </PanelButton>
        </>
      )}
      <KeyboardSpacer />
      <DismissButton onPress={dismiss} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: 16, paddingTop: 28, paddingHorizontal: 24, backgroundColor: colors.white },
  title: { ...textStyles.title, marginHorizontal: 32, textAlign: 'center' },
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
