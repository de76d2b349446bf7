import { type DeliveryMethods, INVALID_CALORIES_COUNT } from '#/foundation/constants';
import type { FavoriteRecentMenuItem } from './customerHomeItems';

type Id = string | number | null;

/** A condiment as an order takes it. The choice within one names its parent. */
export type ChosenCondiment = {
  readonly condimentId?: Id;
  readonly displayName?: string | null;
  readonly condimentChoiceTypeDisplayName?: string | null;
  readonly parentCondimentId?: Id;
};

/** What analytics tell of an added product, beside what the order needs. */
type AddedProduct = {
  storeNumber?: string | null;
  quantity?: number;
  deliveryMethod?: DeliveryMethods;
  displayName?: string;
  price?: number;
  parentSelectedCategoryName?: string;
  immediateCategory?: string;
  screenName?: string;
  orderFulfillmentMethod?: string;
  savedId?: Id;
};

/** A favourite or recent item on its way into the bag. */
export type SavedItemOrder = AddedProduct & {
  menuItemId?: string | null;
  productGroupId?: string;
  selectedCondiments?: readonly ChosenCondiment[];
};

type ComboPart = {
  readonly menuItem: {
    readonly menuItemId?: string | null;
    readonly displayName?: string | null;
    readonly productGroupId?: string | null;
  };
  readonly selectedCondiments: readonly ChosenCondiment[];
};

export type SavedComboOrder = AddedProduct & {
  comboMenuItem: { comboId?: Id; displayName?: string };
  /** By the place in the combo. */
  comboSelection: ReadonlyMap<string, ComboPart>;
};

/** The parts of a saved combo by the places that they fill. */
const selectComboParts = ({ comboMenuItems }: FavoriteRecentMenuItem) =>
  new Map(
    comboMenuItems.map(part => [
      part.menuItemParentCategoryId,
      {
        menuItem: part,
        productGroupId: part.productGroupId,
        totalCaloriesCount: INVALID_CALORIES_COUNT,
        selectedCondiments: part.condiments,
      },
    ]),
  );

/** Tells apart what was saved of one item, with other condiments each time. */
export const getSavedId = ({ favoriteId, orderMenuItemId }: FavoriteRecentMenuItem) => favoriteId ?? orderMenuItemId;

/** Just as it was saved. */
export const orderSavedCombo = (combo: FavoriteRecentMenuItem) => ({
  savedId: getSavedId(combo),
  displayName: combo.displayName,
  comboMenuItem: { comboId: combo.menuItemId, displayName: combo.displayName },
  comboSelection: selectComboParts(combo),
  parentSelectedCategoryName: '',
  immediateCategory: '',
  quantity: 1,
});

/** The store adds by itself what an item can't be without. */
export const orderSavedItem = (item: FavoriteRecentMenuItem, condiments = item.condiments) => ({
  savedId: getSavedId(item),
  displayName: item.displayName,
  menuItemId: item.menuItemId,
  productGroupId: item.productGroupId || undefined,
  selectedCondiments: condiments.filter(({ isRequired }) => !isRequired),
  quantity: 1,
});
