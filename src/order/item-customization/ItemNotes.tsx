import { StyleSheet, View } from 'react-native';
import { colors } from '../../foundation/colors';
import {
  getNutritionDisclaimer,
  getSodiumWarningInfo,
  isGeneralDisclaimerFeatureEnabled,
} from '../../foundation/commonUtils';
import { sideMargin, textStyles } from '../../foundation/scale';
import { Text } from '../../foundation/Text';
import { useAppSelector } from '../../state/hooks';
import { SodiumMark } from './SodiumMark';

type Warning = ReturnType<typeof getSodiumWarningInfo>;

export const MenuItemIngredientInfo = ({ sodiumWarningInfo }: { sodiumWarningInfo: Warning }) =>
  sodiumWarningInfo.displaySodiumWarning ? (
    <View style={styles.sodium}>
      <SodiumMark />
      <Text style={textStyles.small}>{sodiumWarningInfo.sodiumWarningDisclaimerText}</Text>
    </View>
  ) : null;

/** What has to be said below whatever can be eaten. */
export function ItemNotes({ allergenDisclaimer }: { allergenDisclaimer?: string }) {
  const preferences = useAppSelector(state => state.session.preferences);
  const sodiumThreshold = useAppSelector(state => state.orderingSummary.selectedStore?.sodiumThreshold);
  const nutrition = isGeneralDisclaimerFeatureEnabled(preferences) && getNutritionDisclaimer(preferences);
  return (
    <View style={styles.notes}>
      <MenuItemIngredientInfo sodiumWarningInfo={getSodiumWarningInfo(preferences, sodiumThreshold)} />
      {nutrition || allergenDisclaimer ? <Text style={styles.title}>Ingredient Information</Text> : null}
      {allergenDisclaimer ? <Text style={textStyles.small}>*{allergenDisclaimer}</Text> : null}
      {nutrition ? <Text style={textStyles.small}>{nutrition}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  notes: { paddingHorizontal: sideMargin, paddingTop: 20, gap: 6 },
  sodium: { paddingBottom: 12, gap: 6, borderBottomWidth: 1, borderBottomColor: colors.separator },
  title: textStyles.caption,
});
