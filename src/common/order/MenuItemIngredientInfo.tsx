/*
 * Shows the salt mark with its disclaimer, or nothing at all. The caller works out the warning
 * beforehand, so this component reads no state.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import type { getSodiumWarningInfo } from '#/foundation/commonUtils';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { SodiumMark } from './SodiumMark';

/**
 * Taken from the function's return type, so a change there shows up here as a type error.
 */
type Warning = ReturnType<typeof getSodiumWarningInfo>;

/** What salt does, where the city wants it said. */
export const MenuItemIngredientInfo = ({ sodiumWarningInfo }: { sodiumWarningInfo: Warning }) =>
  sodiumWarningInfo.displaySodiumWarning ? (
    <View style={styles.sodium}>
      <SodiumMark />
      <Text style={textStyles.small}>{sodiumWarningInfo.sodiumWarningDisclaimerText}</Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  sodium: { paddingBottom: 12, gap: 6, borderBottomWidth: 1, borderBottomColor: colors.separator },
});
