import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { gap, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { RuvoSwitch } from '../buttons/RuvoSwitch';
import { Icon, type IconName } from '../pictures/Icon';

type Props = {
  icon?: IconName;
  title: string;
  text?: string;
  value: boolean | null;
  onChange: (isOn: boolean) => void;
  disabled?: boolean;
  testID?: string;
};

/** One wish of the customer. What the chain doesn't know yet looks off. */
export const SwitchRow = ({ icon, title, text, value, onChange, disabled, testID }: Props) => (
  <View style={[styles.row, disabled && styles.off]}>
    {icon && <Icon name={icon} size={28} color={colors.red} />}
    <View style={styles.words}>
      <Text style={textStyles.body}>{title}</Text>
      {text && <Text style={textStyles.small}>{text}</Text>}
    </View>
    <RuvoSwitch
      value={value === true}
      disabled={disabled}
      onValueChange={onChange}
      accessibilityLabel={title}
      testID={testID}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap, minHeight: touchSize },
  off: { opacity: 0.5 },
  words: { flex: 1 },
});
