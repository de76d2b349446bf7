/*
 * Shows progress through registration as a row of bars with "Step 2 of 3" in words, and a title
 * below if one is given. The bars are hidden from screen readers because the words say the same.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { pillRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

/**
 * The one source for the bars, the total and the type of `step`, so a step outside the list
 * doesn't compile.
 */
const STEPS = [1, 2, 3] as const;

type Props = { title?: string; step: (typeof STEPS)[number] };

/** How far the customer has come. */
export const StepTitle = ({ title, step }: Props) => (
  <View style={styles.box}>
    <View style={styles.bars} aria-hidden>
      {STEPS.map(bar => (
        <View key={bar} style={[styles.bar, bar <= step && styles.done]} />
      ))}
    </View>
    <Text style={styles.step}>{`Step ${step} of ${STEPS.length}`}</Text>
    {title && (
      <Text style={textStyles.title} accessibilityRole="header">
        {title}
      </Text>
    )}
  </View>
);

/**
 * `done` is laid over `bar` up to the current step: at step 2 the first two bars are red and the
 * third keeps the separator colour.
 */
const styles = StyleSheet.create({
  box: { marginTop: 8, marginBottom: 12 },
  bars: { flexDirection: 'row', gap: 6, marginBottom: 16 },
  bar: { flex: 1, height: 4, borderRadius: pillRadius, backgroundColor: colors.separator },
  done: { backgroundColor: colors.red },
  step: { ...textStyles.small, marginBottom: 2 },
});
