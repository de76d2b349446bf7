/*
 * Asks during registration for access to age restricted products and, depending on that, for
 * tobacco offers. Both answers belong to the caller: the section draws the values it is given and
 * reports changes through onEdit.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { TermDetails } from '#/common/forms/TermDetails';
import { TobaccoSwitch } from '#/common/forms/TobaccoSwitch';
import { CheckIcon } from '#/common/pictures/CheckIcon';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { gap, innerRadius, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { trackTobaccoToggle } from '#/state/analytics/tobacco';
import { REGISTRATION_2 } from '#/state/analytics/vocabulary';

type AgeRestricted = { canAccessAgeRestrictedProducts: boolean; tobaccoOffers: boolean };

/**
 * A change may hold just one of the two answers, so the caller has to merge it into what it has
 * and not replace the whole.
 */
type Props = AgeRestricted & { onEdit: (change: Partial<AgeRestricted>) => void };

/** What only grown-ups are asked. */
export function AgeRestrictedSection({ canAccessAgeRestrictedProducts: isWanted, tobaccoOffers, onEdit }: Props) {
  // Changes the offers alone; the switch is disabled until access is wanted.
  function toggleOffers(isOn: boolean) {
    trackTobaccoToggle(isOn, REGISTRATION_2);
    onEdit({ tobaccoOffers: isOn });
  }
  // Pressing the checkbox sets both answers to the same new value. Ticking it turns the offers on
  // too, after which they can be switched off separately; clearing it takes them back, so no
  // offers stay on behind a disabled switch.
  return (
    <View style={styles.box}>
      <Pressable
        style={styles.row}
        accessibilityRole="checkbox"
        aria-checked={isWanted}
        onPress={() => onEdit({ canAccessAgeRestrictedProducts: !isWanted, tobaccoOffers: !isWanted })}
      >
        <CheckIcon isSelected={isWanted} />
        <Text style={styles.text}>
          I want access to <Text style={styles.bold}>Age Restricted</Text> products & offers
        </Text>
      </Pressable>
      <TobaccoSwitch value={tobaccoOffers} disabled={!isWanted} onChange={toggleOffers} />
      <TermDetails />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap, marginVertical: 12, padding: 14, borderRadius: innerRadius, backgroundColor: colors.concrete },
  row: { flexDirection: 'row', alignItems: 'center', gap, minHeight: touchSize },
  text: { ...textStyles.body, flex: 1 },
  bold: font(Weights.Bold),
});
