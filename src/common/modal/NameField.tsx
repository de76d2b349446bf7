/*
 * A text input with a clear button beside it. It holds no text itself: typing and clearing both go
 * to onChange, and the parent must pass the new value back for it to show. Focus selects the whole
 * text, so typing replaces the old name.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { textStyles } from '#/foundation/scale';
import { TextInput } from '#/foundation/TextInput';
import { phone } from '#/platform/phone';
import { IconButton } from '../buttons/IconButton';

/**
 * Applied by the input while the customer types; a value that the parent passes in is not checked
 * here.
 */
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
      testID="clear_name_bttn"
      onPress={() => onChange('')}
      style={styles.clear}
    />
  </View>
);

/**
 * minWidth 0 lets the input shrink below its natural width, so the clear button keeps its place at
 * the end of a narrow line.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    marginTop: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.separatorDark,
  },
  input: { ...textStyles.heading, ...font(Weights.Regular), flex: 1, minWidth: 0, height: 48, paddingLeft: 0 },
  clear: { width: 44, height: 44 },
});
