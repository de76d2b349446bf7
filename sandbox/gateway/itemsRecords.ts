/*
 * Turns items, groups and combos of the kitchen into the replies that the app reads. Items and
 * groups share describeHead for the top of the reply and describeSet for their choices, which goes
 * on to describeCondiment for each condiment and from there to the choices nested in it. A Choice
 * travels down that path with the request, the set and what a line of the bag carries. A carried
 * list that is undefined, not merely empty, marks the item as new.
 */
import type { FastifyRequest } from 'fastify';
import type { ComboReply } from '../../src/state/actions/items/comboRecord';
import type { SentCondiment, SentCondimentSet } from '../../src/state/actions/items/condiment';
import type { ItemDetailsReply } from '../../src/state/actions/items/itemRecord';
import { pictureOf } from '../addresses';
import {
  type Combo,
  type Condiment,
  type CondimentSet,
  coreOf,
  findCondiment,
  fullName,
  type Item,
  included,
  isAvailable,
  isOnMenu,
  type Place,
  type ProductGroup,
  priceAt,
} from '../world/kitchen';
import { describeBadges, describeEntry } from './menuRecords';

/** How an item comes together, in the gateway's own numbers. */
export const MAKING = { steps: 1, fixed: 2, recipe: 3 } as const;

/** An ingredient of a line in the bag, by the id that it has there. */
export type Carried = { condimentId: string; orderMenuItemDetailId: string | number; isGone?: boolean };

type Choice = {
  request: FastifyRequest;
  set: CondimentSet;
  /** What a line of the bag has; without one the item is new. */
  carried?: readonly Carried[];
};

/**
 * Each id in notWith becomes a rule, with priorities counted from 1: two ids give priorities 1 and
 * 2. With no ids the whole key is left out of the reply.
 */
const describeRules = ({ notWith }: Condiment) =>
  notWith.length > 0
    ? {
        mobileDisplayRules: {
          defaultIndicator: '1',
          rules: notWith.map((condimentUUID, index) => ({ condimentUUID, displayIndicator: '0', priority: index + 1 })),
        },
      }
    : {};

function describeCondiment(condiment: Condiment, displayOrder: number, choice: Choice): SentCondiment {
  const { request, set, carried } = choice;
  // Searches down through the choices, so a parent counts as carried even when the line names only
  // one of its choices. The orderMenuItemDetailId below is looked up by the condiment's own id
  // alone, so such a parent has none.
  const isCarried = ({ id, choices }: Condiment): boolean =>
    carried?.some(({ condimentId }) => condimentId === id) || choices.some(isCarried);
  // With a carried line the recipe has no say: an included condiment that isn't in the line stays
  // unselected. An empty list is still a line, and then nothing is chosen.
  const isChosen = carried ? isCarried(condiment) : condiment.isIncluded;
  // Where a choice must be made, nothing is chosen for the customer: the recipe only advises there.
  const isAdvice = !carried && isChosen && set.min > 0;
  // For a new item, an included condiment in a set with min 1 goes out with isSelected false and
  // recommended true; with min 0 it is the other way round. In a carried line it is selected
  // whatever the min is.
  return {
    condimentUUID: condiment.id,
    displayName: condiment.name,
    subText: condiment.note,
    imageUrl: condiment.picture && pictureOf(request, condiment.picture),
    price: condiment.price,
    displayOrder,
    isSelected: isChosen && !isAdvice,
    recommended: isAdvice,
    isDefault: condiment.isLocked,
    locked: condiment.isLocked,
    hasAllergenDisclaimer: condiment.hasAllergens,
    orderMenuItemDetailId: carried?.find(({ condimentId }) => condimentId === condiment.id)?.orderMenuItemDetailId,
    ...describeRules(condiment),
    ...(condiment.choices.length > 0 && {
      maxChoices: condiment.maxChoices,
      choiceTypes: condiment.choices.map((one, index) => describeCondiment(one, index + 1, choice)),
    }),
  };
}

function describeSet(set: CondimentSet, index: number, choice: Omit<Choice, 'set'>): SentCondimentSet {
  const { soldOut } = choice.request.world.kitchen;
  // A condiment drops out if the kitchen has run out of it or if the line itself marks it as gone.
  // This happens before the numbering, so the displayOrder of those left runs 1, 2, 3 without
  // gaps.
  const isGone = ({ id }: Condiment) =>
    soldOut.includes(id) || choice.carried?.some(one => one.isGone && one.condimentId === id);
  return {
    condimentSetUUID: set.id,
    displayName: set.name,
    subText: set.note,
    allergenDisclaimer: set.allergens,
    minItems: set.min,
    maxItems: set.max,
    displayOrder: index + 1,
    condiments: set.condiments
      .filter(condiment => !isGone(condiment))
      .map((condiment, place) => describeCondiment(condiment, place + 1, { ...choice, set })),
  };
}

const describeHead = (request: FastifyRequest, entry: Item | ProductGroup, place: Place) => ({
  displayName: entry.name,
  subText: entry.note,
  imageUrl: pictureOf(request, entry.picture),
  price: priceAt(entry, place.storeNumber),
  isCombo: false,
  isProductGroup: entry.kind === 'group',
  customizableIndicator: MAKING[entry.making],
  badges: describeBadges(request, entry.badges),
});

/**
 * The base comes first, then what is included; a choice nested in another condiment is named by
 * its parent. Items made in any other way get an empty list.
 */
const recipeOf = (item: Item) =>
  item.making === 'recipe' ? [item.base, ...included(item).map(({ parent, name }) => parent?.name ?? name)] : [];

/** In the words of the gateway, ingredients that can't be left out are required. */
const describeCore = (item: Item): SentCondiment => {
  const { id, name, hasAllergens } = coreOf(item);
  return { condimentUUID: id, displayName: name, price: 0, isRequired: true, hasAllergenDisclaimer: hasAllergens };
};

/**
 * If the item doesn't know the condiment, its two ids still go out, without a name or price, so
 * the reply has one entry for each thing carried.
 */
function describeCarried(item: Item, { condimentId, orderMenuItemDetailId }: Carried): SentCondiment {
  const condiment = findCondiment(item, condimentId);
  const displayName = condiment && fullName(condiment);
  return { condimentUUID: condimentId, displayName, price: condiment?.price, isSelected: true, orderMenuItemDetailId };
}

/** All that can be done with an item; with what a line of the bag carries, the item as that line has it. */
export function describeItem(
  request: FastifyRequest,
  item: Item,
  place: Place,
  carried?: readonly Carried[],
): ItemDetailsReply {
  const { serving } = item;
  // The index is that of the set among all sets of the item, so one order runs through both lists.
  // If the second of three sets is an extra, condimentSets has displayOrder 1 and 3, and extras
  // has 2.
  const describeSets = (areExtras: boolean) =>
    item.sets.flatMap((set, index) =>
      set.isExtras === areExtras ? describeSet(set, index, { request, carried }) : [],
    );
  // Nutrition is sent only for an item with a serving, and per serving: 250 calories in 3 servings
  // give 83.
  return {
    menuItemUUID: item.id,
    menuItemJson: {
      ...describeHead(request, item, place),
      isPackagedItem: item.isPackaged,
      hasAllergenDisclaimer: item.hasAllergens,
      percentAlcoholByVolume: item.alcoholByVolume,
      condimentSets: describeSets(false),
      extras: describeSets(true),
      defaultCondiments: recipeOf(item),
      defaultCondimentsDetails: item.isPackaged ? [] : [describeCore(item)],
      selectedCondimentsDetails: carried?.map(one => describeCarried(item, one)),
    },
    ...(serving && {
      nutrition: {
        servingSize: serving.count,
        servingSizeDescription: serving.size,
        totalCaloriesPerServing: Math.round(item.calories / serving.count),
      },
    }),
  };
}

/** Only what can be had leads anywhere, so a group whose every kind has run out is left with empty sets. */
export function describeGroup(request: FastifyRequest, group: ProductGroup, place: Place): ItemDetailsReply {
  // Availability is settled once, so that the sets and associatedMenuItems below speak of the same
  // items.
  const items = group.items.filter(item => isAvailable(request.world, item, place));
  // An option stays as long as one available item has it under this set. If the only large one has
  // run out, the large size goes too.
  const leadsSomewhere = (setId: string, { id }: Condiment) => items.some(item => item.group?.options[setId] === id);
  // The sets are copied with shorter lists and not changed, because the group belongs to the
  // kitchen and later requests read it again.
  return {
    menuItemUUID: group.id,
    menuItemJson: {
      ...describeHead(request, group, place),
      defaultCondiments: group.comesWith,
      condimentSets: group.definingSets
        .map(set => ({ ...set, condiments: set.condiments.filter(one => leadsSomewhere(set.id, one)) }))
        .map((set, index) => describeSet(set, index, { request })),
      associatedMenuItems: items.map(item => ({
        id: item.id,
        definingCondimentSet: Object.entries(item.group?.options ?? {}).map(([condimentSetUUID, id]) => ({
          condimentSetUUID,
          condimentUUID: [id],
        })),
      })),
    },
  };
}

/** What fills a place in a combo has no price of its own. */
export const describeCombo = (request: FastifyRequest, combo: Combo, place: Place): ComboReply => ({
  comboUUID: combo.id,
  displayName: combo.name,
  imageUrl: pictureOf(request, combo.picture),
  comboItems: combo.slots.map(slot => ({
    comboGroupUUID: slot.id,
    displayName: slot.name,
    imageUrl: pictureOf(request, slot.picture),
    menuItems: slot.entries
      .filter(entry => isOnMenu(entry, place))
      .map(entry => ({ ...describeEntry(request, entry, place), price: undefined })),
  })),
});
