/*
 * Puts the notes on ingredients, sodium, allergens and nutrition below an item. The texts come
 * from the session's preferences and the selected store, except for the allergen note, which the
 * caller passes in.
 */
import { StyleSheet, View } from 'react-native';
import {
  getNutritionDisclaimer,
  getSodiumWarningInfo,
  isGeneralDisclaimerFeatureEnabled,
} from '../../foundation/commonUtils';
import { sideMargin, textStyles } from '../../foundation/scale';
import { Text } from '../../foundation/Text';
import { useAppSelector } from '../../state/hooks';
import { GetAllergenDisclaimer, GetGeneralMenuDisclaimer } from '../menu/menuDisclaimers';
import { MenuItemIngredientInfo } from './MenuItemIngredientInfo';

/** What has to be said below whatever can be eaten. */
export function ItemNotes({ allergenDisclaimer }: { allergenDisclaimer?: string }) {
  const preferences = useAppSelector(state => state.session.preferences);
  // Stays undefined while no store is selected, and is passed on like that.
  const sodiumThreshold = useAppSelector(state => state.orderingSummary.selectedStore?.sodiumThreshold);
  // With the feature off this is an empty string, which counts as no note for the title below.
  const nutrition = isGeneralDisclaimerFeatureEnabled(preferences) ? getNutritionDisclaimer(preferences) : '';
  // The title appears if there is a nutrition or an allergen text, so it never stands above
  // nothing of its own. The general note is rendered in either case and gets the possibly empty
  // text.
  return (
    <View style={styles.notes}>
      <MenuItemIngredientInfo sodiumWarningInfo={getSodiumWarningInfo(preferences, sodiumThreshold)} />
      {nutrition || allergenDisclaimer ? <Text style={styles.title}>Ingredient Information</Text> : null}
      {allergenDisclaimer ? <GetAllergenDisclaimer allergenDisclaimer={allergenDisclaimer} /> : null}
      <GetGeneralMenuDisclaimer nutritionDisclaimer={nutrition} />
    </View>
  );
}

const styles = StyleSheet.create({
  notes: { paddingHorizontal: sideMargin, paddingTop: 20, gap: 6 },
  title: textStyles.caption,
});
