import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

type Props = { text: string; longest: number };

/** Says that a field is full. Otherwise nobody would notice that the end of an address was cut off. */
export const LengthNote = ({ text, longest }: Props) =>
  text.length < longest ? null : (
    <Text style={styles.note} aria-live="polite">{`Only ${longest} characters fit here.`}</Text>
  );

const styles = StyleSheet.create({
  note: { ...textStyles.small, marginTop: 2, marginBottom: 8, color: colors.tundora },
});
