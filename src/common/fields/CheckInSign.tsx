/*
 * Draws a red-framed sign with a white face, and a second form of it whose face is a number input.
 * The input keeps no text of its own: each change goes to the owner, who must pass the new
 * `inputValue` back for it to show.
 */
import type { ReactNode, Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { scaledSize } from '#/foundation/layout';
import { innerRadius, textStyles } from '#/foundation/scale';
import { TextInput, type TextInputHandle, type TextInputProps } from '#/foundation/TextInput';

/**
 * Scaled once at load, and used where a caller gives no size.
 */
const WIDTH = scaledSize(102);
const HEIGHT = scaledSize(118);

type SignProps = { style?: StyleProp<ViewStyle>; width?: number; height?: number; children?: ReactNode };

/** A sign as it stands at a parking spot or a pump. */
export const CheckInSign = ({ style, width = WIDTH, height = HEIGHT, children }: SignProps) => (
  <View style={[styles.sign, { width, height }, style]}>
    <View style={styles.face}>{children}</View>
  </View>
);

/**
 * `value` and `onChangeText` are left out because `inputValue` and its listener take their place.
 */
type SpotProps = Omit<TextInputProps, 'value' | 'onChangeText'> & {
  inputValue: string;
  onInputChangeTextListener: (text: string) => void;
  onInputFocusListener?: () => void;
  textInputRef?: Ref<TextInputHandle>;
  testIDInput?: string;
};

/** A sign whose number the customer writes. */
export function SpotNumberCheckin(props: SpotProps) {
  // The others go between the defaults and the fixed props. A caller can thus replace the keyboard
  // or the limit of two characters, but a `style`, `onFocus` or `testID` among them is overridden.
  const { inputValue, onInputChangeTextListener, onInputFocusListener, textInputRef, testIDInput, ...others } = props;
  return (
    <CheckInSign>
      <TextInput
        keyboardType="number-pad"
        returnKeyType="done"
        maxLength={2}
        underlineColorAndroid="transparent"
        {...others}
        ref={textInputRef}
        style={[commonStyles.signText, styles.input]}
        value={inputValue}
        onChangeText={onInputChangeTextListener}
        onFocus={onInputFocusListener}
        testID={getTestID(testIDInput)}
      />
    </CheckInSign>
  );
}

export const commonStyles = StyleSheet.create({
  signText: { ...textStyles.display, fontSize: scaledSize(56), lineHeight: scaledSize(66), textAlign: 'center' },
});

/**
 * The outer radius is the inner one plus the padding of 5, so the frame is equally thick around
 * the corners.
 */
const styles = StyleSheet.create({
  sign: { padding: 5, borderRadius: innerRadius + 5, backgroundColor: colors.red },
  face: { flex: 1, justifyContent: 'center', borderRadius: innerRadius, backgroundColor: colors.white },
  input: { flex: 1, minWidth: 0 },
});
