import { isInAppDeliveryEnabled, type PreferenceList, type StoreZone } from './commonUtils';
import { getOrderLimitQuantity } from './commonUtils/preferences';
import { isNullOrUndefined } from './commonUtils/values';
import { DeliveryMethods } from './constants';
import {
  getMissingIngredientDisplayNames,
  getRequiresUserActionIngredientDisplayNames,
  isDeliveryStillOpen,
} from './orderItemHelpers';

type Ingredient = {
  readonly displayName?: string | null;
  readonly isAvailable: boolean;
  readonly requiresUserAction: boolean;
};
type Component = Ingredient & { readonly menuItemDetails: readonly Ingredient[] };
type CheckedLine = Component & {
  readonly menuItemQuantity?: number | null;
  readonly comboMenuItems: readonly Component[];
};

type CheckedBag<Line extends CheckedLine> = {
  readonly menuItems: readonly Line[];
  readonly requiresUserAction: boolean;
  readonly hasMissingIngredients: boolean;
  readonly hasInapplicableRewards: boolean;
  readonly tax?: number | null;
  readonly store?: {
    readonly isInAppDeliveryAvailable?: boolean | null;
    readonly deliveryOpen?: string | null;
    readonly deliveryClose?: string | null;
    readonly timeZone?: StoreZone | null;
  };
};

/** What stands in the way of a check-out, with what the customer is to know of it. */
export type BagIssue<Line> =
  | { kind: 'deliveryUnavailable' | 'tooManyItems' | 'itemsUnavailable' | 'taxUnknown' | 'rewardInapplicable' }
  /** The line has to be edited. */
  | { kind: 'choiceNeeded'; line: Line; names: readonly string[] }
  /** The order can go on without them. */
  | { kind: 'ingredientsMissing'; names: readonly string[] };

export const needsChoice = ({ requiresUserAction, menuItemDetails }: Component) =>
  requiresUserAction || menuItemDetails.some(ingredient => ingredient.requiresUserAction);

/** In a combo it may be one of its components that needs the choice. */
const findLineToChoose = <Line extends CheckedLine>(lines: readonly Line[]) =>
  lines.find(line => needsChoice(line) || line.comboMenuItems.some(needsChoice));

/** The ingredients that are gone or, if none is, those that have to be chosen anew. If none is named, the item itself. */
function getNamesToChoose(line: CheckedLine) {
  const gone = getRequiresUserActionIngredientDisplayNames(line);
  if (gone.length > 0) return gone;
  const names = line.menuItemDetails.flatMap(one => (one.requiresUserAction && one.displayName) || []);
  return names.length > 0 ? names : [line.displayName || 'An item'];
}

export const countItems = (lines: readonly Pick<CheckedLine, 'menuItemQuantity'>[]): number =>
  lines.reduce((sum, { menuItemQuantity }) => sum + (menuItemQuantity ?? 0), 0);

type Order<Line extends CheckedLine> = {
  order: CheckedBag<Line>;
  deliveryMethod: DeliveryMethods;
  preferences: PreferenceList;
  /** What the customer has been told of, and goes on with. */
  accepted?: readonly BagIssue<Line>['kind'][];
};

/** The first thing that keeps the order from checkout; nothing when it can go there. */
export function findBagIssue<Line extends CheckedLine>({
  order,
  deliveryMethod,
  preferences,
  accepted = [],
}: Order<Line>): BagIssue<Line> | undefined {
  const { menuItems, store } = order;
  const isDelivery = deliveryMethod === DeliveryMethods.IN_APP_DELIVERY;
  const isDeliveryOff = () => isDeliveryStillOpen(order, isInAppDeliveryEnabled(preferences), preferences);
  if (isDelivery && store?.isInAppDeliveryAvailable && isDeliveryOff()) return { kind: 'deliveryUnavailable' };
  if (countItems(menuItems) > Number(getOrderLimitQuantity(preferences))) return { kind: 'tooManyItems' };
  if (menuItems.some(({ isAvailable }) => !isAvailable)) return { kind: 'itemsUnavailable' };

  const line = order.requiresUserAction ? findLineToChoose(menuItems) : undefined;
  if (line) return { kind: 'choiceNeeded', line, names: getNamesToChoose(line) };
  if (order.hasMissingIngredients) {
    const names = new Set(menuItems.flatMap(getMissingIngredientDisplayNames));
    return { kind: 'ingredientsMissing', names: [...names] };
  }
  if (isNullOrUndefined(order.tax) && !accepted.includes('taxUnknown')) return { kind: 'taxUnknown' };
  if (order.hasInapplicableRewards && !accepted.includes('rewardInapplicable')) return { kind: 'rewardInapplicable' };
  return undefined;
}
