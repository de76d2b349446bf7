import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getDeviceWidth } from '#/foundation/layout';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { keepsFocus } from '#/platform/keepsFocus';
import { dismissKeyboard } from '#/platform/keyboard';
import { hasKeyboardAccessory, KeyboardAccessory } from '#/platform/keyboardAccessory';

type BarProps = {
  onDone?: () => void;
  /** A second button, which changes the kind of keyboard. */
  keyboardChange?: { title?: string; onPress?: () => void };
  style?: StyleProp<ViewStyle>;
};

const BarButton = ({ title, onPress }: { title?: string; onPress?: () => void }) => (
  <Pressable style={styles.button} accessibilityRole="button" onPress={onPress}>
    <Text style={styles.title}>{title}</Text>
  </Pressable>
);

/** Closes a keyboard that has no key for it. */
export function DoneBar({ onDone, keyboardChange, style }: BarProps) {
  const finish = () => {
    dismissKeyboard();
    onDone?.();
  };
  return (
    <View style={[styles.bar, style]} {...keepsFocus}>
      {keyboardChange && <BarButton {...keyboardChange} />}
      <BarButton title="Done" onPress={finish} />
    </View>
  );
}

type Props = BarProps & {
  /**
   * The `inputAccessoryViewID` of its field, from `useId()`. An iPhone gives the bar to the first field in the window with this
   * id, even on a hidden page.
   */
  nativeID: string;
};

/** Stands on the number keyboards of an iPhone. */
export const KeyboardBar = ({ nativeID, ...bar }: Props) =>
  hasKeyboardAccessory && (
    <KeyboardAccessory nativeID={nativeID}>
      <DoneBar {...bar} />
    </KeyboardAccessory>
  );

const styles = StyleSheet.create({
  bar: {
    width: getDeviceWidth(),
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    backgroundColor: '#F8F8F8',
  },
  button: { minWidth: 44, height: 44, paddingHorizontal: 16, justifyContent: 'center' },
  title: { ...textStyles.heading, color: '#007AFF' },
});
