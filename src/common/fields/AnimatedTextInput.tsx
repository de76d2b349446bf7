/*
 * Joins a text input, a floating label and an optional bar above the keyboard into one form field.
 * The text and the focus are its own state; together they decide whether the label floats. Typing
 * goes through the formatter of the field's text type, then to the owner and into the state, while
 * the handle's setters go straight to the state. The owner can't pass a `value`: it gives a first
 * text and uses the handle for later ones.
 */
import { type ReactNode, type Ref, useCallback, useEffect, useId, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { formatCreditCardNumber, formatPhoneEntry } from '#/foundation/formatters';
import { textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { TextInput, type TextInputHandle, type TextInputProps } from '#/foundation/TextInput';
import { hasNativeDriver } from '#/platform/animation';
import { phone } from '#/platform/phone';
import { KeyboardBar } from './KeyboardBar';

/**
 * Picked by `textType`. A password has an entry without a formatter, so its text stays as typed.
 */
const formats = {
  phone: formatPhoneEntry,
  // The formatter may give nothing, but the field needs a text.
  creditCard: (text: string) => formatCreditCardNumber(text) ?? '',
  password: undefined,
};

/** How far the label goes up, and how much smaller it gets. */
const LABEL_RISE = -31;
/**
 * A share of the full size: the floating label is drawn at 0.75.
 */
const LABEL_SHRINK = 0.25;

export type AnimatedTextInputHandle = {
  focus: () => void;
  blur: () => void;
  isFocused: () => boolean;
  /**
   * Empties the field without calling `onEdit`.
   */
  clear: () => void;
  /** Floats the label. */
  shrink: () => void;
  /** Rests the label in the field. */
  grow: () => void;
  /** Shows a text as it is, and tells nobody. */
  setInputValue: (text: string) => void;
};

export type AnimatedTextInputProps = Omit<
  TextInputProps,
  'value' | 'onFocus' | 'onBlur' | 'onSubmitEditing' | 'ref'
> & {
  ref?: Ref<AnimatedTextInputHandle>;
  label?: string;
  textType?: keyof typeof formats;
  onEdit?: (text: string) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  /**
   * Called by the keyboard's own key and also by Done on the bar above it.
   */
  onSubmitEditing?: () => void;
  hasError?: boolean;
  /**
   * Replaces the width of the line at rest and in focus; an error still draws its own.
   */
  borderBottomWidth?: number;
  /**
   * Room at the right that the text leaves free for something laid over it, as the password's eye.
   */
  padRight?: number;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * This and the other settings of the keyboard bar matter only when `inputAccessoryViewID` is
   * given.
   */
  isKeyboardChangeButtonDisplay?: boolean;
  tollBarChangeKeyboardTitle?: string;
  onKeyboardTypePress?: () => void;
  accessoryOuterViewStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The label's way from inside the field to above it; its scale would otherwise pull it to the right. */
function useFloatingLabel(isFloating: boolean) {
  // Starts at the right end, so a field that has a text from the beginning doesn't show its label
  // moving.
  const size = useRef(new Animated.Value(isFloating ? 1 : 0)).current;
  const [width, setWidth] = useState(0);
  // Keeps its identity between renders; otherwise the effect below would run each time and undo a
  // `shrink` or `grow` from outside.
  const moveTo = useCallback(
    (toValue: number) =>
      Animated.timing(size, {
        toValue,
        duration: 100,
        easing: Easing.linear,
        useNativeDriver: hasNativeDriver,
      }).start(),
    [size],
  );
  useEffect(() => moveTo(isFloating ? 1 : 0), [moveTo, isFloating]);
  // Scaling works from the label's middle, and the shifts after it are scaled as well. A label 60
  // wide shrinks to 45, which moves its left edge 7.5 to the right; the shift is -(60 × 0.25) /
  // 1.5 = -10, drawn as -10 × 0.75 = -7.5, so the edge ends where it began.
  const along = (end: number, start = 0) => size.interpolate({ inputRange: [0, 1], outputRange: [start, end] });
  const transform = [
    { scale: along(1 - LABEL_SHRINK, 1) },
    { translateX: along(-(width * LABEL_SHRINK) / 1.5) },
    { translateY: along(LABEL_RISE) },
  ];
  // Moving the label by hand lasts until `isFloating` changes next.
  return { transform, setWidth, shrink: () => moveTo(1), grow: () => moveTo(0) };
}

/** An iPhone shows a revealed password anew only when its text changes, so a blank comes and goes. */
function useRevealedPassword(
  secureTextEntry: boolean | undefined,
  isActive: boolean,
  setText: (change: (text: string) => string) => void,
) {
  const wasSecure = useRef(secureTextEntry);
  useEffect(() => {
    const isRevealed = wasSecure.current && !secureTextEntry;
    // Brought up to date before the early return, so a later run that only the focus causes isn't
    // taken for a reveal.
    wasSecure.current = secureTextEntry;
    if (!isRevealed || !isActive || phone.os !== 'ios') return;
    setText(text => `${text} `);
    // Only the added blank goes: a password may end in blanks of its own.
    const timer = setTimeout(() => setText(text => text.replace(/ $/, '')), 10);
    return () => clearTimeout(timer);
  }, [isActive, secureTextEntry, setText]);
}

/** The app's form field: its label floats up when there is something to write or to read. */
export function AnimatedTextInput(props: AnimatedTextInputProps) {
  // `textType` has to come before `clean`, whose default reads it; a `clean` from the caller wins
  // over the one for the type.
  const {
    ref,
    label = '',
    textType,
    clean = textType && formats[textType],
    defaultValue = '',
    onEdit,
    onFocus,
    onBlur,
    onSubmitEditing,
    hasError = false,
    editable = true,
    borderBottomWidth,
    padRight = 0,
    containerStyle,
    style,
    isKeyboardChangeButtonDisplay,
    tollBarChangeKeyboardTitle,
    onKeyboardTypePress,
    accessoryOuterViewStyle,
    inputAccessoryViewID,
    pointerEvents = 'auto',
    testID,
    secureTextEntry,
    children,
    ...fieldProps
  } = props;

  const field = useRef<TextInputHandle>(null);
  // Ties the input to its own bar. The caller's `inputAccessoryViewID` only switches the bar on,
  // so two fields with the same one don't share a bar.
  const barID = useId();
  // The default counts at the first render only; a later change of it has no effect.
  const [inputValue, setInputValue] = useState(defaultValue);
  const [active, setActive] = useState(false);
  // Autofill writes into a field that never had the focus.
  const { transform, setWidth, shrink, grow } = useFloatingLabel(active || inputValue !== '');
  // Gets the bare setter and not `edit`, which would tell the owner of the passing blank.
  useRevealedPassword(secureTextEntry, active, setInputValue);

  // Made anew at each render. The first three reach into the input, the others change the text or
  // move the label.
  useImperativeHandle(ref, () => ({
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
    isFocused: () => field.current?.isFocused() ?? false,
    clear: () => setInputValue(''),
    shrink,
    grow,
    setInputValue,
  }));

  // The text is already formatted here: typing 7855550 into a phone field brings "(785) 555-0".
  function edit(text: string) {
    onEdit?.(text);
    setInputValue(text);
  }

  function focus() {
    onFocus?.();
    setActive(true);
  }

  // The label comes down again only if the field is empty.
  function blur() {
    onBlur?.();
    setActive(false);
  }

  // What stands before `fieldProps` a caller can change, and what comes after is fixed. In the
  // input's style the error follows the focus and so hides its color, and the caller's own style
  // comes last.
  return (
    <View style={[styles.box, containerStyle]} pointerEvents={pointerEvents}>
      <Animated.View
        style={[styles.label, { transform }]}
        pointerEvents="none"
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        aria-hidden
      >
        <Text style={[styles.labelText, hasError && styles.wrong]}>{label}</Text>
      </Animated.View>
      <TextInput
        accessibilityLabel={label}
        aria-invalid={hasError}
        autoCorrect={false}
        {...fieldProps}
        clean={clean}
        ref={field}
        value={inputValue}
        editable={editable}
        secureTextEntry={secureTextEntry}
        inputAccessoryViewID={inputAccessoryViewID && barID}
        spellCheck={false}
        underlineColorAndroid="transparent"
        onChangeText={edit}
        onFocus={focus}
        onBlur={blur}
        onSubmitEditing={() => onSubmitEditing?.()}
        style={[
          styles.field,
          { paddingRight: padRight },
          active && styles.active,
          borderBottomWidth !== undefined && { borderBottomWidth },
          hasError && styles.error,
          style,
        ]}
        testID={getTestID(testID)}
      />
      {children}
      {inputAccessoryViewID && (
        <KeyboardBar
          nativeID={barID}
          onDone={onSubmitEditing}
          keyboardChange={
            isKeyboardChangeButtonDisplay
              ? { title: tollBarChangeKeyboardTitle, onPress: onKeyboardTypePress }
              : undefined
          }
          style={accessoryOuterViewStyle}
        />
      )}
    </View>
  );
}

/**
 * The box holds its content at the bottom, and the resting label is placed from the top, so the
 * height and the label's `top` and rise belong together.
 */
const styles = StyleSheet.create({
  box: { height: 55, marginVertical: 5, justifyContent: 'flex-end' },
  label: { position: 'absolute', left: 0, top: 21 },
  labelText: { ...textStyles.body, color: colors.tundora },
  wrong: { color: colors.red },
  // A finger finds it also above its text, where the label lies.
  field: {
    ...textStyles.body,
    minHeight: touchSize,
    padding: 0,
    paddingTop: 8,
    borderBottomWidth: 1,
    borderBottomColor: colors.tundora,
  },
  active: { borderBottomWidth: 2, borderBottomColor: colors.heavyMetal },
  error: { borderBottomWidth: 2, borderBottomColor: colors.red },
});
