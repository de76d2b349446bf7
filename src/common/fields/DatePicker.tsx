/*
 * Lets someone pick a day through a pressable field that can't be typed in, and reports it as a
 * `YYYY-MM-DD` text. A press copies the chosen day, or a fallback, into `draft`, and a set `draft`
 * is what makes the chooser appear. On iOS each turn of the wheels changes just `draft` until
 * "Done" commits it, while on Android the dialog's own result is committed directly. Committing
 * closes the chooser, updates the field and tells the parent; cancelling drops `draft` and leaves
 * `value` alone.
 */
import { useContext, useEffect, useRef, useState } from 'react';
import { type ImageStyle, Pressable, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import type { Day } from '#/foundation/age';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { type DateInput, now, readDate } from '#/foundation/dates';
import { font, Weights } from '#/foundation/fonts';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { DateSpinner } from '#/platform/datePicker';
import { phone } from '#/platform/phone';
import { PressCover } from '#/platform/pressCover';
import { useStable } from '../hooks/useStable';
import { FloatingIcon } from '../pictures/FloatingIcon';
import type { PictureSource } from '../pictures/Picture';
import { AnimatedTextInput, type AnimatedTextInputHandle } from './AnimatedTextInput';
import { PanelRef } from './panelRef';

const FIRST_DAY: Day = '1926-01-01';

/**
 * No day gives undefined rather than an empty date, so the spoken label is "Birthday" alone
 * instead of "Birthday, March 07, 1990".
 */
const toText = (day: Day | null | undefined) => (day ? readDate(day).format('MMMM DD, YYYY') : undefined);

/**
 * The phone's own chooser knows a day only as a time. Its calendar has other summers than the engine for years long past: an
 * hour more or less makes no other day of noon.
 */
const toDate = (day: Day) => new Date(readDate(day).at(12).ms);
/**
 * Undoes `toDate` by dropping the hour: noon of 12 April 1965 becomes `1965-04-12` again.
 */
const toDay = (date: DateInput): Day => readDate(date).format('YYYY-MM-DD');

type Props = {
  onValueChange: (day: Day) => void;
  label?: string;
  defaultValue?: Day | null;
  maxDate?: Day | null;
  /** Under the wheels while nothing is chosen; without it the latest day. */
  firstShown?: Day;
  /** Comes first at every press: time to put the keyboard away. */
  onPress?: () => void;
  errorMessage?: string | null;
  errorTextStyle?: StyleProp<TextStyle>;
  hasError?: boolean;
  iconSource?: PictureSource;
  customIconStyle?: StyleProp<ImageStyle>;
  testID?: string;
};

/** A field that opens a chooser for a day. */
export function DatePicker(props: Props) {
  const { onValueChange, label = '', defaultValue, maxDate, firstShown, onPress, errorMessage, errorTextStyle } = props;
  const { hasError = false, iconSource = 'down', customIconStyle, testID } = props;
  const panelRef = useContext(PanelRef);
  const field = useRef<AnimatedTextInputHandle>(null);
  // `useState` reads the default at the first render only; the effect below carries later defaults
  // into the state.
  const [value, setValue] = useState(defaultValue);
  /** The date under the wheels; none while they are closed. */
  const [draft, setDraft] = useState<Date>();

  // Runs after the first render as well. A parent that stores the reported day and hands it back
  // as the default sets the same text once more.
  useEffect(() => {
    setValue(defaultValue);
    const text = toText(defaultValue);
    if (!text) return;
    field.current?.shrink();
    field.current?.setInputValue(text);
  }, [defaultValue]);

  // Starts from `value`, so a cancelled draft has no effect on the next opening. With nothing
  // chosen and no `firstShown`, a `maxDate` of `2012-05-02` puts the wheels on that day; without a
  // `maxDate` they start today.
  const open = () => {
    onPress?.();
    setDraft(toDate(value ?? firstShown ?? maxDate ?? toDay(now())));
  };
  // The function has to stay the same between renders: an Android dialog that gets another one
  // goes back to the date it was given and loses what was turned meanwhile.
  const close = useStable(() => setDraft(undefined));
  const commit = useStable((date: Date) => {
    const day = toDay(date);
    close();
    setValue(day);
    field.current?.shrink();
    // The shown text is set through the handle, because the `defaultValue` passed to the input
    // follows the parent's default and not the day just chosen.
    field.current?.setInputValue(toText(day) ?? '');
    onValueChange(day);
  });
  // Both limits are noon, like the draft made in `open`, so a draft on the last allowed day equals
  // the maximum instead of passing it.
  const limits = { minimum: toDate(FIRST_DAY), maximum: maxDate ? toDate(maxDate) : undefined };

  return (
    <View>
      <PressCover
        accessibilityLabel={[label, toText(value)].filter(Boolean).join(', ')}
        onPress={open}
        testID={getTestID(testID)}
      >
        <AnimatedTextInput
          ref={field}
          label={label}
          defaultValue={toText(defaultValue)}
          editable={false}
          hasError={hasError}
        >
          <FloatingIcon source={iconSource} style={customIconStyle} />
        </AnimatedTextInput>
      </PressCover>
      {errorMessage ? <Text style={[styles.error, errorTextStyle]}>{errorMessage}</Text> : null}
      {draft && phone.os === 'ios' && (
        <View ref={panelRef} style={styles.panel}>
          <View style={styles.bar}>
            <BarButton text="Cancel" onPress={close} />
            <BarButton text="Done" onPress={() => commit(draft)} />
          </View>
          <DateSpinner {...limits} value={draft} onChange={setDraft} />
        </View>
      )}
      {draft && phone.os === 'android' && <DateSpinner {...limits} value={draft} onChange={commit} onDismiss={close} />}
    </View>
  );
}

const BarButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Pressable style={styles.button} accessibilityRole="button" onPress={onPress}>
    <Text style={styles.buttonText}>{text}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  error: { ...textStyles.small, color: colors.red },
  panel: { backgroundColor: colors.white },
  bar: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 8 },
  buttonText: { ...textStyles.body, ...font(Weights.SemiBold), color: colors.red },
});
