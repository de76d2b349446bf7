/*
 * Lays out a numbered step as a row of three: the number with its joining line, the icon and the
 * text. The number column stretches to the height of the row and the line fills what the circle
 * leaves, so a longer text gets a longer line.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { scaledSize } from '#/foundation/layout';
import { pillRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { Icon, type IconName } from '../pictures/Icon';

type Props = { number: number; icon: IconName; isLastStep?: boolean; children: ReactNode };

/** One step of several, joined to the next by a line. */
export const InstructionStep = ({ number, icon, isLastStep = false, children }: Props) => (
  <View style={styles.step}>
    <View style={styles.numbers}>
      <View style={styles.circle}>
        <Text style={styles.number}>{number}</Text>
      </View>
      {!isLastStep && <View style={styles.line} />}
    </View>
    <View style={styles.picture}>
      <Icon name={icon} size={scaledSize(32)} color={colors.blueLagoon} strokeWidth={1.5} />
    </View>
    <Text style={styles.text}>{children}</Text>
  </View>
);

const styles = StyleSheet.create({
  step: { flexDirection: 'row', alignItems: 'center', minHeight: scaledSize(84) },
  numbers: { alignSelf: 'stretch', alignItems: 'center', marginRight: 16, transform: [{ translateY: 22 }] },
  circle: {
    width: 21,
    height: 21,
    borderRadius: pillRadius,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.separatorDark,
    alignItems: 'center',
    justifyContent: 'center',
  },
  number: { ...textStyles.caption, color: colors.red },
  line: { flex: 1, width: 1, marginVertical: 7, backgroundColor: colors.separatorDark },
  picture: { width: scaledSize(48) },
  text: { ...textStyles.body, flex: 1, paddingVertical: 6 },
});
