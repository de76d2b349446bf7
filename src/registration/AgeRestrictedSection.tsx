import { Pressable, StyleSheet, View } from 'react-native';
import { RuvoSwitch } from '#/common/buttons/RuvoSwitch';
import { TermDetails } from '#/common/forms/TermDetails';
import { CheckIcon } from '#/common/pictures/CheckIcon';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { gap, innerRadius, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

type AgeRestricted = { canAccessAgeRestrictedProducts: boolean; tobaccoOffers: boolean };

type Props = AgeRestricted & { onEdit: (change: Partial<AgeRestricted>) => void };

const OFFERS = 'Receive Tobacco Bonus Offers in the App';

/** What only grown-ups are asked. */
export const AgeRestrictedSection = ({ canAccessAgeRestrictedProducts: isWanted, tobaccoOffers, onEdit }: Props) => (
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
    <View style={[styles.row, !isWanted && styles.off]}>
      <Text style={styles.text}>{OFFERS}</Text>
      <RuvoSwitch
        value={tobaccoOffers}
        disabled={!isWanted}
        onValueChange={isOn => onEdit({ tobaccoOffers: isOn })}
        accessibilityLabel={OFFERS}
        testID="tobacco_bttn"
      />
    </View>
    <TermDetails />
  </View>
);

const styles = StyleSheet.create({
  box: { gap, marginVertical: 12, padding: 14, borderRadius: innerRadius, backgroundColor: colors.concrete },
  row: { flexDirection: 'row', alignItems: 'center', gap, minHeight: touchSize },
  off: { opacity: 0.5 },
  text: { ...textStyles.body, flex: 1 },
  bold: font(Weights.Bold),
});
