import { CondimentSetType, INVALID_CALORIES_COUNT } from '#/foundation/constants';
import { entriesOf, type Sent } from '#/foundation/sent';
import { parseBadge, type SentBadge } from '#/state/actions/menu/menuBadge';
import {
  type CondimentSet,
  inDisplayOrder,
  parseCondiment,
  parseCondimentSet,
  type SentCondiment,
  type SentCondimentSet,
} from './condiment';
import { chooseAgain } from './condimentSelection';
import { setMenuItemCustomizationType } from './customizationType';

type SentNutrition = Sent<{ servingSize: number; servingSizeDescription: string; totalCaloriesPerServing: number }>;

export type SentItemDetails = Sent<{
  displayName: string;
  subText: string;
  imageUrl: string;
  price: number;
  isCombo: boolean;
  isPackagedItem: boolean;
  isProductGroup: boolean;
  customizableIndicator: number;
  hasAllergenDisclaimer: boolean;
  percentAlcoholByVolume: string | number;
  badges: readonly (SentBadge | null)[];
  condimentSets: readonly (SentCondimentSet | null)[];
  extras: readonly (SentCondimentSet | null)[];
  /** The names that the recipe card lists. */
  defaultCondiments: readonly (string | null)[];
  defaultCondimentsDetails: readonly (SentCondiment | null)[];
  selectedCondimentsDetails: readonly (SentCondiment | null)[];
  /** Of a product group: the items that it stands for. */
  associatedMenuItems: readonly (SentAssociatedItem | null)[];
}>;

export type SentAssociatedItem = Sent<{
  id: string;
  definingCondimentSet: readonly (Sent<{
    condimentSetUUID: string;
    condimentUUID: string | readonly string[];
  }> | null)[];
}>;

/** An item and a product group are told of in the same words. */
export type ItemDetailsReply = Sent<{
  menuItemUUID: string;
  menuItemJson: SentItemDetails;
  nutrition: SentNutrition;
}>;

const toCount = (sent: number | null | undefined) =>
  typeof sent === 'number' && sent >= 0 ? sent : INVALID_CALORIES_COUNT;

const parseMenuItemDetailsNutrition = (sent: SentNutrition | null | undefined) => ({
  servingSize: toCount(sent?.servingSize),
  servingSizeDescription: sent?.servingSizeDescription ?? '',
  totalCaloriesPerServing: toCount(sent?.totalCaloriesPerServing),
});

/** Of packaged food. */
export type ItemNutrition = Readonly<ReturnType<typeof parseMenuItemDetailsNutrition>>;

const parseSets = (sent: SentItemDetails['condimentSets']) =>
  inDisplayOrder(sent).flatMap(set => parseCondimentSet(set) ?? []);
const parseCondiments = (sent: SentItemDetails['defaultCondimentsDetails']) =>
  entriesOf(sent).flatMap(condiment => parseCondiment(condiment, 0) ?? []);

/** `chosenSets` were answered on the way here, so nobody asks for them again. */
function parseMenuItemDetails(sent: SentItemDetails, chosenSets: readonly CondimentSet[]) {
  const isChosen = ({ condimentSetId }: CondimentSet) =>
    chosenSets.some(chosen => chosen.condimentSetId === condimentSetId);
  return {
    displayName: sent.displayName ?? '',
    price: sent.price ?? undefined,
    imageUrl: sent.imageUrl || undefined,
    subText: sent.subText ?? '',
    percentAlcoholByVolume: sent.percentAlcoholByVolume ?? '',
    customizableIndicator: setMenuItemCustomizationType(sent.customizableIndicator),
    hasAllergenDisclaimer: Boolean(sent.hasAllergenDisclaimer),
    condimentSets: parseSets(sent.condimentSets).filter(set => !isChosen(set)),
    extras: parseSets(sent.extras).map(set => ({ ...set, condimentSetType: CondimentSetType.EXTRAS })),
    /** Always in it, and counted with it. */
    requiredUnmodifiableCondimentsDetails: parseCondiments(sent.defaultCondimentsDetails)
      .filter(({ isRequired }) => isRequired)
      .map(condiment => ({ ...condiment, isSelected: true })),
    /** What the edited line of the bag has now. */
    selectedCondimentsDetails: parseCondiments(sent.selectedCondimentsDetails),
    defaultCondiments: (sent.defaultCondiments ?? []).flatMap(name => name ?? []),
    badgesList: parseBadge(sent.badges),
  };
}

export type ItemDetails = Readonly<ReturnType<typeof parseMenuItemDetails>>;

/** An item with all that can be done with it, or a product group with a recipe card of its own. */
export function parseMenuItemWithDetails(
  { menuItemUUID, menuItemJson, nutrition }: ItemDetailsReply,
  chosenSets: readonly CondimentSet[] = [],
  orderMenuItemId?: string | number | null,
) {
  const id = menuItemUUID ?? '';
  const details = menuItemJson ? parseMenuItemDetails(menuItemJson, chosenSets) : undefined;
  const isProductGroup = Boolean(menuItemJson?.isProductGroup);
  return {
    menuItemId: isProductGroup ? '' : id,
    productGroupId: isProductGroup ? id : '',
    isProductGroup,
    isCombo: Boolean(menuItemJson?.isCombo),
    isPackagedItem: Boolean(menuItemJson?.isPackagedItem),
    /** Of the line of the bag that is being changed. */
    orderMenuItemId,
    /** The choices in it are the customer's own, and none of them has to be made again. */
    isChosenBefore: Boolean(orderMenuItemId),
    displayName: details?.displayName ?? '',
    subText: details?.subText ?? '',
    price: details?.price,
    imageUrl: details?.imageUrl,
    details,
    nutrition: nutrition ? parseMenuItemDetailsNutrition(nutrition) : undefined,
  };
}

export type DetailedMenuItem = Readonly<ReturnType<typeof parseMenuItemWithDetails>>;

export type Earlier = Parameters<typeof chooseAgain>[1];

export const chooseItemAgain = ({ details, ...item }: DetailedMenuItem, earlier: Earlier): DetailedMenuItem => ({
  ...item,
  isChosenBefore: true,
  details: details && {
    ...details,
    condimentSets: chooseAgain(details.condimentSets, earlier),
    extras: chooseAgain(details.extras, earlier),
  },
});
