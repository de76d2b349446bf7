import { ItemCustomizationFriendlyType, ItemCustomizationType } from '#/foundation/constants';

/** What is not marked otherwise can be changed. */
export function setMenuItemCustomizationType(code: unknown): ItemCustomizationFriendlyType {
  if (code === ItemCustomizationType.NOT_CUSTOMIZABLE) return ItemCustomizationFriendlyType.NOT_CUSTOMIZABLE;
  if (code === ItemCustomizationType.HAS_RECIPE_CARD) return ItemCustomizationFriendlyType.HAS_RECIPE_CARD;
  return ItemCustomizationFriendlyType.CUSTOMIZABLE;
}
