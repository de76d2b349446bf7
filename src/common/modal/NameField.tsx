import { StyleSheet, View } from 'react-native';
import { colors } from '../../foundation/colors';
import { font } from '../../foundation/fonts';
import { TextInput } from '../../foundation/TextInput';
import { phone } from '../../platform/phone';
import { IconButton } from '../IconButton';

const MAX_LENGTH = 50;

type Props = { label: string; value: string; onChange: (value: string) => void };

/** One line for a short name, with a control that clears it. */
export const NameField = ({ label, value, onChange }: Props) => (
  <View style={styles.line}>
    <TextInput
      style={styles.input}
      accessibilityLabel={label}
      value={value}
      onChangeText={onChange}
      maxLength={MAX_LENGTH}
      selectTextOnFocus
      keyboardType={phone.os === 'android' ? 'email-address' : 'default'}
    />
    <IconButton
      source="close"
      color={colors.gray}
      pressedColor={colors.heavyMetal}
      accessibilityLabel="Clear"
      onPress={() => onChange('')}
      style={styles.clear}
    />
  </View>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    marginTop: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.separatorDark,
  },
  input: { ...font(), flex: 1, minWidth: 0, height: 48, fontSize: 17, color: colors.heavyMetal },
  clear: { width: 44, height: 44 },
});
