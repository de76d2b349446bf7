import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CheckIcon } from '#/common/pictures/CheckIcon';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

type Props = {
  picture: ReactNode;
  name: string;
  detail?: string;
  /** What the customer should know before choosing it. */
  warning?: string;
  /** It can't pay as it is, or has to be seen to first. */
  isOff?: boolean;
  isChosen?: boolean;
  /** Stands in place of the tick. */
  aside?: ReactNode;
  /** Without it a tap does nothing. */
  onPress?: () => void;
};

/** One of the customer's own ways to pay. */
export function PaymentRow({ picture, name, detail, warning, isOff = false, isChosen = false, aside, onPress }: Props) {
  return (
    <View style={styles.row}>
      <Pressable
        style={({ pressed }) => [styles.main, pressed && styles.pressed]}
        accessibilityRole={aside ? 'button' : 'checkbox'}
        aria-checked={aside ? undefined : isChosen}
        disabled={!onPress}
        onPress={onPress}
      >
        <View style={styles.picture}>{picture}</View>
        <View style={styles.texts}>
          <Text style={styles.name}>{name}</Text>
          {detail && <Text style={[textStyles.small, isOff && styles.off]}>{detail}</Text>}
          {warning && <Text style={styles.warning}>{warning}</Text>}
        </View>
        {!aside && <CheckIcon isSelected={isChosen} />}
      </Pressable>
      {aside}
    </View>
  );
}

const styles = StyleSheet.create({
  // The line below the last row lies outside its card.
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: -1,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  main: { flex: 1, minHeight: 68, flexDirection: 'row', alignItems: 'center', gap, padding: 16 },
  pressed: { backgroundColor: colors.lightGrey },
  picture: { width: 46, alignItems: 'center' },
  texts: { flex: 1 },
  name: { ...textStyles.body, ...font(Weights.Medium) },
  off: { color: colors.red },
  warning: { ...textStyles.small, fontStyle: 'italic', color: colors.red },
});
