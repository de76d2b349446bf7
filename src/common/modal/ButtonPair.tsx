import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FilledButton, OutlinedButton } from './dialogParts';

type Answer = { text: ReactNode; onPress: () => void; testID?: string };

type Props = {
  /** The filled one: right in a row, on top of a column. */
  main: Answer;
  other?: Answer;
  isRow?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The answers that a dialog offers. */
export const ButtonPair = ({ main, other, isRow = false, style }: Props) => (
  <View style={[isRow ? styles.row : styles.column, style]}>
    {other && (
      <OutlinedButton onPress={other.onPress} testID={other.testID} style={isRow && styles.fill}>
        {other.text}
      </OutlinedButton>
    )}
    <FilledButton onPress={main.onPress} testID={main.testID} style={isRow && styles.fill}>
      {main.text}
    </FilledButton>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'stretch', gap: 12, marginTop: 24 },
  column: { flexDirection: 'column-reverse', alignSelf: 'stretch', gap: 12, marginTop: 24 },
  fill: { flex: 1 },
});
