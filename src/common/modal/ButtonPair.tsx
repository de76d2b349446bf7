import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MainAnswer, OtherAnswer } from './dialogParts';

type Answer = { text: ReactNode; onPress: () => void; testID?: string };

type Props = {
  /** The filled one: right in a row, on top of a column. */
  main: Answer;
  other?: Answer;
  isRow?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The answers that a dialog offers, in the order in which they are seen: keys and screen readers follow it. */
export function ButtonPair({ main, other, isRow = false, style }: Props) {
  const wayOut = other && (
    <OtherAnswer onPress={other.onPress} testID={other.testID} style={isRow && styles.fill}>
      {other.text}
    </OtherAnswer>
  );
  return (
    <View style={[styles.pair, isRow && styles.row, style]}>
      {isRow && wayOut}
      <MainAnswer onPress={main.onPress} testID={main.testID} style={isRow && styles.fill}>
        {main.text}
      </MainAnswer>
      {!isRow && wayOut}
    </View>
  );
}

const styles = StyleSheet.create({
  pair: { alignSelf: 'stretch', gap: 12, marginTop: 24 },
  row: { flexDirection: 'row' },
  fill: { flex: 1 },
});
