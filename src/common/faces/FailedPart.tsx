import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { gap } from '#/foundation/scale';
import { OutlinedButton } from '../buttons/OutlinedButton';
import { FailedNote } from './FailedNote';

type Props = { text: string; onRetry: () => void; isTrying?: boolean; style?: StyleProp<ViewStyle> };

/** Takes the place of what couldn't be loaded, on a page that shows the rest. */
export const FailedPart = ({ text, onRetry, isTrying, style }: Props) => (
  <View style={[styles.part, style]}>
    <FailedNote>{text}</FailedNote>
    <OutlinedButton style={styles.button} disabled={isTrying} onPress={onRetry} testID="try_again_bttn">
      Try Again
    </OutlinedButton>
  </View>
);

const styles = StyleSheet.create({
  part: { alignItems: 'center', gap },
  button: { minWidth: 140 },
});
