/*
 * Draws a numbered list of instructions, each with an icon; the numbers follow from the order of
 * the array.
 */
import { StyleSheet, View } from 'react-native';
import type { IconName } from '#/common/pictures/Icon';
import { IconDisc } from '#/common/pictures/IconDisc';
import { flex1 } from '#/foundation/layout';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

/**
 * The text is also the React key, so it has to be unique within a list.
 */
export type Step = { icon: IconName; text: string };

/** What to do, one thing after the other. */
export const Steps = ({ steps }: { steps: readonly Step[] }) => (
  <View style={styles.steps}>
    {steps.map(({ icon, text }, index) => (
      <View key={text} style={styles.step} accessible>
        <IconDisc name={icon} size={64} />
        <Text style={styles.number}>{index + 1}</Text>
        <Text style={[textStyles.heading, flex1]}>{text}</Text>
      </View>
    ))}
  </View>
);

/**
 * The fixed width of the number lets all texts begin at the same place.
 */
const styles = StyleSheet.create({
  steps: { gap: 20 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  number: { ...textStyles.display, width: 28, textAlign: 'center' },
});
