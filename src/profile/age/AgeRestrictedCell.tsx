import { Pressable, StyleSheet, View } from 'react-native';
import { TermDetails } from '#/common/forms/TermDetails';
import { TobaccoSwitch } from '#/common/forms/TobaccoSwitch';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { gap, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { Age } from './useAge';

const COFFEE = '*Successful age verification via third-party platform required. No purchase necessary.';

type Props = {
  age: Age;
  hasTobaccoOffers: boolean;
  onToggleOffers: (isOn: boolean) => void;
  onVerify: () => void;
};

/** The badge of who has proved an age. */
export const AgeBadge = ({ text }: { text: string }) => (
  <View style={styles.row}>
    <Icon name="age" size={22} color={colors.Mantis} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

/** What only grown-ups get: proving the age, and what it brings. */
export const AgeRestrictedCell = ({ age, hasTobaccoOffers, onToggleOffers, onVerify }: Props) => (
  <View style={[styles.cell, !age.canVerify && !age.isVerified && styles.faint]}>
    {age.isVerified ? (
      <AgeBadge text="You have unlocked access to shop alcohol for delivery!" />
    ) : (
      <Pressable accessibilityRole="button" disabled={!age.canVerify} onPress={onVerify}>
        <Text style={textStyles.body}>{age.text}</Text>
        <View style={styles.link}>
          <Text style={styles.linkText}>{age.hasBirthday ? 'Verify My Age' : 'Add Birthday'}</Text>
          <Icon name="next" size={16} color={colors.red} />
        </View>
      </Pressable>
    )}
    {/* Who has them without being old enough must be able to end them. */}
    {(age.canHaveOffers || hasTobaccoOffers) && (
      <TobaccoSwitch
        value={hasTobaccoOffers}
        onChange={onToggleOffers}
        testID={age.isSelfVerified ? 'tobacco_bttn' : 'tobaccoSwitch'}
      />
    )}
    {age.isCoffeeOffered && <Text style={textStyles.small}>{COFFEE}</Text>}
    <TermDetails isOff={!age.canVerify && !age.isVerified} />
  </View>
);

const styles = StyleSheet.create({
  cell: { gap },
  faint: { opacity: 0.6 },
  row: { flexDirection: 'row', alignItems: 'center', gap, minHeight: touchSize },
  text: { ...textStyles.body, flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 2, minHeight: touchSize },
  linkText: { ...textStyles.body, ...font(Weights.Bold), color: colors.red },
});
