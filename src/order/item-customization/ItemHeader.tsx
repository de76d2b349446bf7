/*
 * Draws the two parts of an item page's header: the picture, and the name with the facts below it.
 * Both get everything through props and keep no state. The text part leaves out each fact that
 * isn't known, and it shows either the item's calories or, for packaged items, the figures per
 * serving.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { SodiumMark } from '#/common/order/SodiumMark';
import { FoodPicture } from '#/common/pictures/FoodPicture';
import { colors } from '#/foundation/colors';
import { isItemSodiumValueExceedStoreSodiumThresholdValue } from '#/foundation/commonUtils';
import { ImageSize, INVALID_CALORIES_COUNT } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { ItemDetails, ItemNutrition } from '#/state/actions/items/itemRecord';

/** Pictures of food are this much wider than high. */
export const PICTURE_RATIO = 302 / 190;

/** On a low screen the picture may lose a little above and below, so that it reaches both sides. */
const WIDEST = 2;

export function ItemHeader({ imageUrl, height }: { imageUrl?: string; height: number }) {
  const { width } = useWindowDimensions();
  // The height is given and the width follows from it. At a height of 190 a window of 360 is
  // filled from side to side, while one of 800 gets a picture of 380 in the middle, with the
  // ground showing on both sides.
  const size = { width: Math.min(width, height * WIDEST), height };
  return (
    <View style={styles.ground}>
      <View style={size}>
        <FoodPicture url={imageUrl} size={ImageSize.MENU_DETAILS_CUSTOMIZATION} style={size} />
      </View>
    </View>
  );
}

type Props = {
  displayName: string;
  subText?: string;
  details?: Pick<ItemDetails, 'hasAllergenDisclaimer' | 'percentAlcoholByVolume'>;
  /** -1 where it isn't known. */
  calories?: number;
  /** Keeps the room for a count that is still to come. */
  reserveCaloriesSpace?: boolean;
  /**
   * Takes away the plain calorie count and the room kept for it.
   */
  isPackagedItem?: boolean;
  packagedItemsNutrition?: ItemNutrition;
  /**
   * Matters only where `shouldDisplaySodiumWarning` is set; then it is compared with the store's
   * threshold.
   */
  sodium?: number;
  shouldDisplaySodiumWarning?: boolean;
  selectedStoreSodiumThreshold?: number;
};

/** What packaged food and drinks say on their backs. */
function listFacts(nutrition: ItemNutrition | undefined, alcohol: string | number | undefined): string[] {
  // Without nutrition the empty object makes both counts -1, so neither gets a line.
  const { totalCaloriesPerServing = -1, servingSize = -1, servingSizeDescription } = nutrition ?? {};
  // Each known fact adds one line, in this order. 150 calories and 2 servings give "150 cal per
  // serving" and "2 servings per container". An alcohol figure of 0 is left out.
  return [
    ...(totalCaloriesPerServing > INVALID_CALORIES_COUNT ? [`${totalCaloriesPerServing} cal per serving`] : []),
    ...(servingSize > INVALID_CALORIES_COUNT ? [`${servingSize} servings per container`] : []),
    ...(servingSizeDescription ? [`Serving size: ${servingSizeDescription}`] : []),
    ...(alcohol ? [`${alcohol}% Alcohol by Volume`] : []),
  ];
}

/** The name of an item with what there is to know of it. */
export function ItemHeaderText(props: Props) {
  const { displayName, subText, details, calories = INVALID_CALORIES_COUNT, reserveCaloriesSpace = false } = props;
  const { isPackagedItem = false, packagedItemsNutrition, sodium, selectedStoreSodiumThreshold = 0 } = props;
  // The texts serve as React keys below. That works because each of the possible lines has a
  // wording of its own.
  const facts = listFacts(packagedItemsNutrition, details?.percentAlcoholByVolume);
  // A count of 0 is known and reads "0 cal"; only -1 leaves this undefined.
  const count = !isPackagedItem && calories > INVALID_CALORIES_COUNT ? `${calories} cal` : undefined;
  // Without the flag the comparison isn't made, and no mark is drawn.
  const isTooSalty =
    props.shouldDisplaySodiumWarning &&
    isItemSodiumValueExceedStoreSodiumThresholdValue(sodium, selectedStoreSodiumThreshold);

  // The row of numbers appears for a count, for the sodium mark, or to keep its room. With the
  // room kept, its text is there before the count, so a screen reader can announce the number
  // politely when it arrives. The subtext is chosen with a ternary, because an empty string
  // outside a `Text` is an error in React Native.
  return (
    <View style={styles.text}>
      <Text style={styles.name} numberOfLines={2} accessibilityRole="header" aria-level={1}>
        {details?.hasAllergenDisclaimer && <Text style={styles.allergen}>* </Text>}
        {displayName}
      </Text>
      {subText ? (
        <Text style={textStyles.small} numberOfLines={2}>
          {subText}
        </Text>
      ) : null}
      {facts.map(fact => (
        <Text key={fact} style={textStyles.small}>
          {fact}
        </Text>
      ))}
      {(count || isTooSalty || (reserveCaloriesSpace && !isPackagedItem)) && (
        <View style={styles.numbers}>
          <Text style={styles.calories} aria-live="polite">
            {count}
          </Text>
          {isTooSalty && <SodiumMark />}
        </View>
      )}
    </View>
  );
}

/**
 * `numbers` has the line height of its text as its least height, so an empty row is as high as one
 * with a count.
 */
const styles = StyleSheet.create({
  ground: { alignItems: 'center', overflow: 'hidden', backgroundColor: colors.whiteRock },
  text: { paddingHorizontal: sideMargin, paddingTop: 16, paddingBottom: 12, gap: 2 },
  name: textStyles.title,
  allergen: { color: colors.red },
  numbers: { flexDirection: 'row', alignItems: 'center', minHeight: textStyles.body.lineHeight, gap: 8 },
  calories: { ...textStyles.body, ...font(Weights.SemiBold) },
});
