// What can still be done with an item or a combo that was saved some time ago. A flag that is missing counts as false.

import { TITLE_INGREDIENT_NO_LONGER_AVAILABLE } from './constants';

/**
 * Rules that compare with true take null and undefined as a no. The few that compare with false do
 * the reverse and let silence pass, so swapping one comparison for the other changes the answer
 * for absent flags.
 */
type Flag = boolean | null | undefined;

/**
 * The flags are independent of each other: a condiment can be discontinued and still marked
 * available, so rules have to name each flag they care about.
 */
type Condiment = {
  readonly isRequired?: Flag;
  readonly isDiscontinued?: Flag;
  readonly isAvailable?: Flag;
  readonly requiresUserAction?: Flag;
};
type Component = {
  readonly isDiscontinued?: Flag;
  readonly isAvailable?: Flag;
  readonly displayName?: string | null;
  readonly condiments?: readonly Condiment[] | null;
};
/**
 * A list of components doesn't make a combo by itself. Rules that use componentsOf need isCombo as
 * well, whereas isItemDiscontinued goes by the list alone.
 */
export type SavedItem = {
  readonly isDiscontinued?: Flag;
  readonly isAvailable?: Flag;
  readonly isCombo?: Flag;
  readonly menuItemId?: string | null;
  readonly condiments?: readonly Condiment[] | null;
  readonly comboMenuItems?: readonly Component[] | null;
};

/**
 * These two ask for just the one flag, so the same functions serve items, components and
 * condiments, and can be handed straight to some, every and filter.
 */
const isDiscontinued = (one: { readonly isDiscontinued?: Flag }) => one.isDiscontinued === true;
const isAvailable = (one: { readonly isAvailable?: Flag }) => one.isAvailable === true;

// The item itself

export const isItemUnavailable = (item: SavedItem): boolean => !isAvailable(item);
/** A combo is discontinued when one of its components is, whatever it says of itself. */
export const isItemDiscontinued = (item: SavedItem): boolean =>
  item.comboMenuItems ? item.comboMenuItems.some(isDiscontinued) : isDiscontinued(item);
/**
 * A condiment that says nothing of its availability counts as unavailable here, while an absent
 * item or list gives false. Neither isCombo nor isDiscontinued plays a part.
 */
export const isIngredientsUnavailable = (item: SavedItem | null | undefined): boolean =>
  item?.condiments?.some(condiment => !isAvailable(condiment)) ?? false;

// What is in an item

type Rule<Part> = (part: Part) => boolean;

/**
 * Builds a rule for plain items. A discontinued item or a combo gives false before its condiments
 * are looked at, so a false answer doesn't prove that the condiments are fine; callers such as
 * isActionAllowed check the item's own flag separately.
 */
const itemHasCondiment =
  (isMet: Rule<Condiment>): Rule<SavedItem> =>
  item =>
    !isDiscontinued(item) && !item.isCombo && (item.condiments?.some(isMet) ?? false);

/**
 * Unavailable without being discontinued. Leaving out the discontinued ones keeps the rules built
 * on this apart from the discontinued rules: one condiment can't meet both.
 */
const isGone: Rule<Condiment> = condiment => !isAvailable(condiment) && !isDiscontinued(condiment);

export const itemHasRequiredDiscontinuedCondiments = itemHasCondiment(
  condiment => condiment.isRequired === true && isDiscontinued(condiment),
);
/**
 * Optional means anything but a true isRequired, so a condiment with just isDiscontinued set to
 * true counts here.
 */
export const itemHasOptionalDiscontinuedCondiments = itemHasCondiment(
  condiment => !condiment.isRequired && isDiscontinued(condiment),
);
export const itemHasRequiredUnavailableCondiments = itemHasCondiment(
  condiment => condiment.isRequired === true && isGone(condiment),
);
/**
 * The same function under a second name; a change to the rule above reaches both. The other
 * aliases that begin with "fav" work the same way.
 */
export const itemHasRequiredUnavailableDiscontinuedCondiments = itemHasRequiredUnavailableCondiments;
/**
 * Required and optional condiments both count here, unlike in the rule above.
 */
export const itemHasUserActionUnavailableCondiments = itemHasCondiment(isGone);
export const favItemHasUserActionUnavailableCondiments = itemHasUserActionUnavailableCondiments;
/**
 * Tests availability directly instead of through isGone, so an optional condiment that is both
 * unavailable and discontinued meets this rule too.
 */
export const itemHasOptionalUserActionUnavailableCondiments = itemHasCondiment(
  condiment => !condiment.requiresUserAction && !isAvailable(condiment) && !condiment.isRequired,
);

// What is in a combo

const componentsOf = ({ isCombo, comboMenuItems }: SavedItem) => (isCombo ? (comboMenuItems ?? undefined) : undefined);

/** Whether the combo has a sound component, and any component a condiment of this kind. They needn't be the same component. */
const comboHasCondiment =
  (isSound: Rule<Component>, isMet: Rule<Condiment>): Rule<SavedItem> =>
  combo => {
    // Whatever isn't a combo gets an empty list, for which some gives false, so these rules can be
    // asked of any saved item.
    const components = componentsOf(combo) ?? [];
    return components.some(isSound) && components.some(({ condiments }) => condiments?.some(isMet));
  };

/**
 * One of the two measures of a sound component. The discontinued rules use this one, which an
 * unavailable component still passes; hasRequiredUnavailable asks for an available component
 * instead.
 */
const isCurrent: Rule<Component> = component => !isDiscontinued(component);
const hasRequiredDiscontinued = comboHasCondiment(
  isCurrent,
  condiment => condiment.isRequired === true && isDiscontinued(condiment),
);
const hasOptionalDiscontinued = comboHasCondiment(
  isCurrent,
  condiment => !condiment.isRequired && isDiscontinued(condiment),
);
/**
 * Narrower than the rule above: a discontinued optional condiment that requires action from the
 * user is left out.
 */
const hasOptionalUserActionDiscontinued = comboHasCondiment(
  isCurrent,
  condiment => !condiment.requiresUserAction && !condiment.isRequired && isDiscontinued(condiment),
);
/**
 * Goes by availability alone, so a required condiment that is discontinued as well as unavailable
 * counts too. If no component is available the answer is false, whatever the condiments say.
 */
const hasRequiredUnavailable = comboHasCondiment(
  isAvailable,
  condiment => condiment.isRequired === true && !isAvailable(condiment),
);

/**
 * False for a combo that is itself marked discontinued, so a caller that wants to refuse both
 * cases must test that flag too, as isActionAllowed does.
 */
export const comboHasRequiredDiscontinuedMenuItems: Rule<SavedItem> = combo =>
  !isDiscontinued(combo) && (componentsOf(combo)?.some(isDiscontinued) ?? false);
/**
 * Silence is read in two ways here: the combo itself must say false to count as unavailable, but a
 * component without the flag already does. A combo whose one component is an empty object
 * therefore gives true, and one with an empty list gives false.
 */
export const comboHasUnavailableMenuItems: Rule<SavedItem> = combo =>
  combo.isAvailable === false || (componentsOf(combo)?.some(component => !isAvailable(component)) ?? false);
/**
 * True when the combo and each component are available and the combo isn't discontinued. An empty
 * list passes, since every holds for no components; a plain item gives false.
 */
export const comboHasMenuItemsDiscontinued: Rule<SavedItem> = combo =>
  !isDiscontinued(combo) && isAvailable(combo) && (componentsOf(combo)?.every(isAvailable) ?? false);
export const comboHasRequiredDiscontinuedMenuItemsCondiments: Rule<SavedItem> = combo =>
  !isDiscontinued(combo) && hasRequiredDiscontinued(combo);
export const favComboHasRequiredDiscontinuedMenuItemsCondiments = comboHasRequiredDiscontinuedMenuItemsCondiments;
export const comboHasRequiredUnavailableMenuItemsCondiments: Rule<SavedItem> = combo =>
  isAvailable(combo) && hasRequiredUnavailable(combo);
/**
 * The combo itself must be available, which the rule for required condiments doesn't ask. The
 * modal texts rely on this: an unavailable combo gets the message about a component, even if an
 * optional condiment is discontinued.
 */
export const comboHasOptionalDiscontinuedMenuItemsCondiments: Rule<SavedItem> = combo =>
  !isDiscontinued(combo) && isAvailable(combo) && hasOptionalDiscontinued(combo);
export const favComboHasOptionalDiscontinuedMenuItemsCondiments = comboHasOptionalDiscontinuedMenuItemsCondiments;
export const comboHasOptionalUserActionDiscontinuedMenuItemsCondiments: Rule<SavedItem> = combo =>
  !isDiscontinued(combo) && isAvailable(combo) && hasOptionalUserActionDiscontinued(combo);

/**
 * Passes undefined through, so callers can tell "no combo" from "nothing to name". A component
 * without a name becomes an empty string and keeps its place in the list.
 */
const namesOf = (components: readonly Component[] | undefined) =>
  components?.map(({ displayName }) => displayName ?? '');

/** Undefined for what is no combo. A component is missing only if it says so: without a word it counts as there. */
export const getMissingComboItems = (combo: SavedItem): string[] | undefined =>
  namesOf(componentsOf(combo)?.filter(component => component.isAvailable === false));
export const getDiscontinuedComboItems = (combo: SavedItem): string[] | undefined =>
  namesOf(componentsOf(combo)?.filter(isDiscontinued));

// What the customer may do

/** Keep it as a favourite, or rename it. */
export const isActionAllowed: Rule<SavedItem> = item =>
  !(
    isDiscontinued(item) ||
    itemHasRequiredDiscontinuedCondiments(item) ||
    itemHasRequiredUnavailableCondiments(item) ||
    comboHasRequiredDiscontinuedMenuItems(item) ||
    comboHasRequiredDiscontinuedMenuItemsCondiments(item)
  );

/**
 * Stricter than isActionAllowed: the item and each component of a combo must also be available. A
 * combo with one unavailable component can thus be renamed but not bought.
 */
export const isAddToBagActionAllowed: Rule<SavedItem> = item =>
  isActionAllowed(item) && isAvailable(item) && !comboHasUnavailableMenuItems(item);

/** Whether the row shows at full strength. */
export const isMenuItemTextEnabled: Rule<SavedItem> = item =>
  isAddToBagActionAllowed(item) && item.menuItemId !== null && item.menuItemId !== undefined;

/**
 * An available item is refused at once. An unavailable one is refused as well when an optional
 * condiment is discontinued, or is unavailable and needs no action from the user. For example,
 * isAvailable false with no condiments gives true; adding a condiment with just isDiscontinued set
 * to true gives false.
 */
export const isOptionalActionAllowed: Rule<SavedItem> = item =>
  !(
    isAvailable(item) ||
    comboHasMenuItemsDiscontinued(item) ||
    itemHasOptionalDiscontinuedCondiments(item) ||
    itemHasOptionalUserActionUnavailableCondiments(item) ||
    comboHasOptionalDiscontinuedMenuItemsCondiments(item)
  );

// What the customer reads

const TITLE_ITEM_NO_LONGER_AVAILABLE = 'Item No Longer Available';
/**
 * Both modal texts are put together from these sentences, so a change of wording here shows in
 * recent items and favourites alike.
 */
const ITEM_GONE = "We're sorry, this item has been discontinued.";
const COMPONENT_GONE = "We're sorry, an item in your combo has been discontinued.";
const CHOOSE_ANOTHER = 'Please select another item.';
const REMOVED = 'It has now been removed from your list of Favorites.';

/**
 * The title follows from which of these two helpers is used, so title and message are chosen in
 * one step.
 */
const ingredientText = (errorMessage: string) => ({ errorTitle: TITLE_INGREDIENT_NO_LONGER_AVAILABLE, errorMessage });
const itemText = (errorMessage: string) => ({ errorTitle: TITLE_ITEM_NO_LONGER_AVAILABLE, errorMessage });

export function getRecentModalText(item: SavedItem) {
  if (item.isCombo) {
    // The ingredient title needs an available, current combo with a discontinued optional
    // condiment. Any other combo gets the text about a component, also when none of its components
    // is discontinued.
    return comboHasOptionalDiscontinuedMenuItemsCondiments(item)
      ? ingredientText(`${ITEM_GONE} ${CHOOSE_ANOTHER}`)
      : itemText(`${COMPONENT_GONE} ${CHOOSE_ANOTHER}`);
  }
  // An item that doesn't say whether it is available falls to the second text, because isAvailable
  // needs a true flag.
  return !isDiscontinued(item) && isAvailable(item)
    ? ingredientText(`We're sorry, this item contains discontinued ingredient(s). ${CHOOSE_ANOTHER}`)
    : itemText(`${ITEM_GONE} ${CHOOSE_ANOTHER}`);
}

/** The blanks centre the second line. */
export function getFavoriteModalText(item: SavedItem) {
  if (item.isCombo) {
    return favComboHasOptionalDiscontinuedMenuItemsCondiments(item)
      ? ingredientText(`${ITEM_GONE}\n  ${REMOVED}`)
      : itemText(`${COMPONENT_GONE}\n      ${REMOVED}`);
  }
  // Unlike the recent text, this doesn't look at availability: an item that is merely unavailable
  // gets the text about ingredients.
  return isDiscontinued(item)
    ? itemText(`${ITEM_GONE}\n  ${REMOVED}`)
    : ingredientText(`We're sorry, this item contains discontinued ingredients.\n      ${REMOVED}`);
}
