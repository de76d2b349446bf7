/*
 * Draws the heading of the item page from the opened item and a few values of the store. A product
 * group takes precedence over the item for name and second line, while details, nutrition and
 * packaging come from the item. The age notice is left out while a line of the bag is edited.
 */
import { isSodiumFeatureEnabledAndSodiumThresholdExists } from '#/foundation/commonUtils';
import { useAppSelector } from '#/state/hooks';
import { AgeRestriction } from '../menu/AgeRestriction';
import { ItemHeaderText } from './ItemHeader';
import type { OpenedItem } from './useOpenedItem';

type Props = { opened: OpenedItem; calories?: number; isRecipeMode: boolean };

/** The item by its name, or by that of the group that it was found in. */
export function ItemTitle({ opened, calories, isRecipeMode }: Props) {
  const { menuItem, productGroup, menuItemForEdit } = opened;
  const preferences = useAppSelector(state => state.session.preferences);
  // Without a selected store the threshold is 0, and the same number goes into both the decision
  // about the warning and the header that shows it.
  const sodiumThreshold = useAppSelector(state => state.orderingSummary.selectedStore?.sodiumThreshold) ?? 0;
  const categoryName = useAppSelector(state => state.analyticsData.trackedMenuItem?.parentCategoryName) ?? '';
  return (
    <>
      <ItemHeaderText
        displayName={productGroup?.displayName ?? menuItem?.displayName ?? ''}
        subText={productGroup ? productGroup.subText : menuItem?.subText}
        details={menuItem?.details}
        calories={calories}
        reserveCaloriesSpace={!isRecipeMode}
        isPackagedItem={menuItem?.isPackagedItem}
        packagedItemsNutrition={menuItem?.nutrition}
        shouldDisplaySodiumWarning={isSodiumFeatureEnabledAndSodiumThresholdExists(preferences, sodiumThreshold)}
        selectedStoreSodiumThreshold={sodiumThreshold}
      />
      {!menuItemForEdit && <AgeRestriction categoryName={categoryName} />}
    </>
  );
}
