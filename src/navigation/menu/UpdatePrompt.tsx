import { StyleSheet, View } from 'react-native';
import { Counter } from '#/common/buttons/Counter';
import { WordLink } from '#/common/buttons/WordLink';
import { colors } from '#/foundation/colors';
import type { PreferenceList } from '#/foundation/commonUtils';
import { font, Weights } from '#/foundation/fonts';
import { getVersionUpgradeStatus, openRuvoAppStorePage } from '#/foundation/forcedUpgradeHelpers';
import { cardRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { UserMobileVersionUpgrade } from '#/state/actions/session/appStart';

type Props = { preferences: PreferenceList; userMobileVersionUpgrade: UserMobileVersionUpgrade };

export function UpdatePrompt({ preferences, userMobileVersionUpgrade }: Props) {
  const status = getVersionUpgradeStatus(preferences, userMobileVersionUpgrade);
  if (status !== UserMobileVersionUpgrade.PROMPT) return null;
  return (
    <View style={styles.card}>
      <Text style={styles.text}>New version available!</Text>
      <WordLink containerStyle={styles.button} onPress={openRuvoAppStorePage} testID="app_update_bttn">
        UPDATE NOW
      </WordLink>
      <Counter count={1} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: 56,
    marginTop: 24,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: cardRadius,
    backgroundColor: colors.faintPink,
  },
  text: { ...textStyles.body, ...font(Weights.Medium), flex: 1 },
  button: { paddingHorizontal: 10 },
});
