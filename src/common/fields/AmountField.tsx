/*
 * Draws a dollar amount with its label, its limits and, if there is one, the trouble with it. The
 * field doesn't check anything itself: it hands the typed text to its owner, who can run
 * findAmountTrouble on the number and pass the answer back as the trouble to show. The text lives
 * in the input, which gets just a first value.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { formatCurrency } from '#/foundation/formatters';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { Icon } from '../pictures/Icon';
import { NumberInput } from './NumberInput';

/**
 * With limits of 5 and 100, both 5 and 100 pass, while 4 brings "Please enter a value between $5
 * and $100". NaN fails both comparisons and so counts as trouble too.
 */
export type Limits = { readonly min: number; readonly max: number };

/** The limits themselves are allowed. Nothing when the amount is. */
export const findAmountTrouble = (amount: number, { min, max }: Limits): string | undefined =>
  amount >= min && amount <= max ? undefined : `Please enter a value between $${min} and $${max}`;

type Props = {
  /**
   * Also names the input for a screen reader, with ", in dollars" after it; the drawn label and
   * dollar sign are hidden there so that they aren't read twice.
   */
  label: string;
  /**
   * Only shown below the field. The input takes three characters at most, so a limit above 999
   * can't be reached.
   */
  limits: Limits;
  /** What stands in it at first. */
  defaultValue?: string;
  /** What an empty field counts as. */
  preset?: number;
  /** Gets the digits; an empty text when there are none. */
  onChange: (digits: string) => void;
  /** Why this amount won't do. */
  trouble?: string;
  /**
   * Greys the texts and stops editing, but a trouble that is passed still shows.
   */
  isOff?: boolean;
  testID?: string;
};

/** An amount in whole dollars, with the limits that it has to keep. */
export function AmountField(props: Props) {
  const { label, limits, defaultValue, preset, onChange, trouble, isOff = false, testID } = props;
  // False while the field is on, which a style list skips. In the line with the limits the red
  // stands after it, so trouble wins over grey.
  const ink = isOff && styles.off;
  return (
    <View style={styles.box}>
      <Text style={[textStyles.small, ink]} aria-hidden>
        {label}
      </Text>
      <View style={[styles.line, trouble !== undefined && styles.wrongLine]}>
        <Text style={[textStyles.display, ink]} aria-hidden>
          $
        </Text>
        <NumberInput
          style={[styles.field, ink]}
          accessibilityLabel={`${label}, in dollars`}
          aria-invalid={trouble !== undefined}
          maxLength={3}
          defaultValue={defaultValue}
          placeholder={preset === undefined ? undefined : String(preset)}
          placeholderTextColor={colors.boulder}
          editable={!isOff}
          onChangeText={onChange}
          testID={getTestID(testID)}
        />
      </View>
      <Text style={[textStyles.small, ink, trouble !== undefined && styles.wrong]}>
        {`Min = ${formatCurrency(limits.min)}, Max ${formatCurrency(limits.max)}`}
      </Text>
      {trouble !== undefined && (
        <View style={styles.trouble} accessibilityRole="alert">
          <Icon name="alert" size={18} color={colors.red} />
          <Text style={[textStyles.small, styles.wrong]}>{trouble}</Text>
        </View>
      )}
    </View>
  );
}

/**
 * The field's minWidth of 0 lets it shrink within the row instead of pushing past its edge.
 */
const styles = StyleSheet.create({
  box: { gap: 4 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderBottomWidth: 1,
    borderBottomColor: colors.tundora,
  },
  wrongLine: { borderBottomWidth: 2, borderBottomColor: colors.red },
  field: { ...textStyles.display, flex: 1, minWidth: 0, padding: 0 },
  off: { color: colors.boulder },
  wrong: { color: colors.red },
  trouble: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
