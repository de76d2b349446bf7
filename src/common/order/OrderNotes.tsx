/*
 * Gathers the small print below an order: delivery prices, the salt warning and the nutrition
 * disclaimer. `OrderNotes` adds the margins and the note on prices, and `NutritionNotes` can also
 * be used without them. Each text depends on the preferences, and one that is empty is left out.
 */
import { StyleSheet, View } from 'react-native';
import {
  getInAppDeliveryPriceDisclaimer,
  getNutritionDisclaimer,
  getSodiumWarningInfo,
  isGeneralDisclaimerFeatureEnabled,
} from '#/foundation/commonUtils';
import { isDelivery } from '#/foundation/isDelivery';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import { useAppSelector } from '#/state/hooks';
import { getSodiumThreshold } from '#/state/reducers/bag/sodiumThreshold';
import { MenuItemIngredientInfo } from './MenuItemIngredientInfo';
import { GetGeneralMenuDisclaimer } from './menuDisclaimers';

type Props = { order: OrderRecord };

/** What the numbers beside the food mean. */
export function NutritionNotes({ order }: Props) {
  const preferences = useAppSelector(state => state.session.preferences);
  // Asks for the limit of the order passed in, not of the current one, so a placed order is judged
  // by its own store.
  const sodiumThreshold = useAppSelector(state => getSodiumThreshold(state, order));
  // A disabled feature and an empty disclaimer end the same way: the heading goes together with
  // its text.
  const nutrition = isGeneralDisclaimerFeatureEnabled(preferences) ? getNutritionDisclaimer(preferences) : '';
  // The salt warning decides for itself whether to appear, so it needs no condition here.
  return (
    <>
      <MenuItemIngredientInfo sodiumWarningInfo={getSodiumWarningInfo(preferences, sodiumThreshold)} />
      {nutrition ? (
        <>
          <Text style={textStyles.caption} accessibilityRole="header">
            Ingredient Information
          </Text>
          <GetGeneralMenuDisclaimer nutritionDisclaimer={nutrition} />
        </>
      ) : null}
    </>
  );
}

/** What has to be said below every order. */
export function OrderNotes({ order }: Props) {
  const preferences = useAppSelector(state => state.session.preferences);
  // For other orders the empty string keeps the note out.
  const prices = isDelivery(order) ? getInAppDeliveryPriceDisclaimer(preferences) : '';
  return (
    <View style={styles.notes}>
      {prices ? <Text style={styles.prices}>{prices}</Text> : null}
      <NutritionNotes order={order} />
    </View>
  );
}

const styles = StyleSheet.create({
  notes: { gap: 8, paddingHorizontal: sideMargin, paddingTop: 20, paddingBottom: 28 },
  prices: textStyles.note,
});
