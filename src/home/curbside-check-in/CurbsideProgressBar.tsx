/*
 * Draws the steps of a pickup as labelled discs joined by lines, coloured up to the given step. It
 * keeps no state: each disc and line compares its own place with step, so the values of
 * CurbsideProgressStep have to count up from 1 in the order of the steps array.
 */
import { Fragment } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { CurbsideProgressStep } from '#/foundation/constants';
import { pillRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

/**
 * With step 2, discs 1 and 2 are ticked, and both lines are green, as the line before place 3
 * needs only step >= 2.
 */
const steps = [
  ['ORDER', CurbsideProgressStep.ORDER],
  ['ARRIVE', CurbsideProgressStep.ARRIVE],
  ['PICK UP', CurbsideProgressStep.PICKUP],
] as const;

type Props = { step: CurbsideProgressStep; style?: StyleProp<ViewStyle> };

/** How far the customer has come. The line from the last tick on is green already. */
export const CurbsideProgressBar = ({ step, style }: Props) => (
  <View
    style={[styles.bar, style]}
    accessible
    accessibilityRole="image"
    accessibilityLabel={`Step ${step} of ${steps.length}`}
  >
    {steps.map(([label, place]) => (
      <Fragment key={label}>
        {place > 1 && <View style={[styles.line, step >= place - 1 && styles.reached]} />}
        <View style={styles.step}>
          <View style={[styles.disc, step >= place && styles.reached]}>
            {step >= place && <Icon name="check" size={18} color={colors.white} strokeWidth={3} />}
          </View>
          <Text style={styles.label}>{label}</Text>
        </View>
      </Fragment>
    ))}
  </View>
);

/**
 * Also places the line: a top margin of 30 / 2 - 1 = 14 lets its height of 3 run from 14 to 17,
 * about the disc's middle.
 */
const DISC = 30;

/**
 * A disc of 30 in a step of 64 leaves 17 on either side. The line's margin of -14 reaches into
 * that room and ends 3 short of the disc.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'center' },
  step: { width: 64, alignItems: 'center', gap: 6 },
  disc: {
    width: DISC,
    height: DISC,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: pillRadius,
    backgroundColor: colors.separatorDark,
  },
  line: {
    flex: 1,
    maxWidth: 90,
    height: 3,
    marginTop: DISC / 2 - 1,
    marginHorizontal: -14,
    backgroundColor: colors.separatorDark,
  },
  reached: { backgroundColor: colors.ocado },
  label: textStyles.caption,
});
