/*
 * Lays out a title and an optional explanation beside a switch. The row keeps no state, so a flip
 * is reported through onChange and shows once the caller passes the new value back.
 */
import { StyleSheet, View } from 'react-native';
import { RuvoSwitch } from '#/common/buttons/RuvoSwitch';
import { gap, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

/**
 * The value may be null on the way in, but onChange reports a plain boolean.
 */
type Props = { title: string; text?: string; value: boolean | null; onChange: (isOn: boolean) => void; testID: string };

/** One wish of the customer. What the chain doesn't know yet looks off. */
export const SwitchRow = ({ title, text, value, onChange, testID }: Props) => (
  <View style={styles.row}>
    <View style={styles.words}>
      <Text style={styles.title}>{title}</Text>
      {text && <Text style={textStyles.small}>{text}</Text>}
    </View>
    <RuvoSwitch value={value === true} onValueChange={onChange} accessibilityLabel={title} testID={testID} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap, minHeight: touchSize },
  words: { flex: 1 },
  title: textStyles.body,
});
