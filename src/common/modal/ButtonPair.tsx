import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { DialogAnswers, MainAnswer, OtherAnswer } from './dialogParts';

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
    <DialogAnswers isRow={isRow} style={style}>
      {isRow && wayOut}
      <MainAnswer onPress={main.onPress} testID={main.testID} style={isRow && styles.fill}>
        {main.text}
      </MainAnswer>
      {!isRow && wayOut}
    </DialogAnswers>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
