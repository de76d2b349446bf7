/*
 * Checks with tables of cases how an item opens and which button leads on from a step. One half
 * feeds chooseOpening with an item, sometimes a group with its answers, sometimes a line in edit;
 * the other feeds chooseFooter with steps of given limits and a number of choices made. The
 * fixtures come from the real parsers and createSet, so the rows depend on those too. Fixtures are
 * shared between rows, which only read or spread them, so no row depends on another.
 */
import { describe, expect, it } from 'vitest';
import { CondimentSetType, ItemCustomizationFriendlyType } from '#/foundation/constants';
import { parseOrderItem } from '#/state/actions/bag/orderLine';
import { createSet, sent } from '#/state/actions/items/condiment.testing';
import { parseMenuItemWithDetails } from '#/state/actions/items/itemRecord';
import { parseMenuItemProductGroup } from '#/state/actions/items/productGroup';
import { nothingChosen } from './choices';
import { chooseFooter, chooseOpening } from './openings';

const { CUSTOMIZABLE, NOT_CUSTOMIZABLE, HAS_RECIPE_CARD, CUSTOMIZABLE_WITH_DEFAULT_CONDIMENTS } =
  ItemCustomizationFriendlyType;

describe('an item opens', () => {
  // Called without an argument it gives an item whose indicator is undefined, which has to end in
  // the steps and not in the card.
  const item = (customizableIndicator?: number) =>
    parseMenuItemWithDetails({ menuItemUUID: 'club', menuItemJson: { customizableIndicator } });
  const menuItemForEdit = parseOrderItem({});

  // Only the first set has a minimum here. The second is never answered below, so the rows with
  // answers also show that an optional set doesn't make a group incomplete.
  const sets = [
    { condimentSetUUID: 'size', minItems: 1, condiments: [sent('large')] },
    { condimentSetUUID: 'milk', condiments: [sent('oat')] },
  ];
  const parsed = parseMenuItemProductGroup({ menuItemUUID: 'coffee', menuItemJson: { condimentSets: sets } });
  // Puts the wanted type over whatever the parser has found, so that one parsed group serves each
  // row. The copy keeps the same sets.
  const group = (customizationType: ItemCustomizationFriendlyType) => parsed && { ...parsed, customizationType };
  // The key has to equal the condimentSetId of the parsed set, because lacksAnswers looks the
  // answer up by it. An empty list would count as no answer.
  const answered = new Map([['size', createSet('size', [sent('large')]).condiments]]);
  const none = { selectedProductGroupCondiments: new Map() };

  // Each row is a name, what was opened and the expected opening. A group that can be customized
  // decides before the item is looked at: the item with indicator 3 opens its card alone, but its
  // steps after an answered group. With the same kind of group and an empty map, the set that
  // needs 1 has no answer, so the result is incomplete. A group of the recipe card kind skips that
  // check and leaves the decision to the item.
  it.each([
    ['with its steps', { ...none, menuItem: item(1) }, 'customize'],
    ['with its steps where nobody says what it is', { ...none, menuItem: item() }, 'customize'],
    ['with its card', { ...none, menuItem: item(3) }, 'card'],
    ['with its steps where a line with a card is edited', { ...none, menuItem: item(3), menuItemForEdit }, 'customize'],
    [
      'with its card where nothing can be changed, in an edit too',
      { ...none, menuItem: item(2), menuItemForEdit },
      'card',
    ],
    [
      'from a group that was answered, whatever was optional',
      { menuItem: item(3), productGroup: group(CUSTOMIZABLE), selectedProductGroupCondiments: answered },
      'customize',
    ],
    [
      'as recommended from a group whose card was taken',
      {
        menuItem: item(1),
        productGroup: group(CUSTOMIZABLE_WITH_DEFAULT_CONDIMENTS),
        selectedProductGroupCondiments: answered,
      },
      'recommended',
    ],
    [
      'not at all when the answers are lost',
      { ...none, menuItem: item(1), productGroup: group(CUSTOMIZABLE) },
      'incomplete',
    ],
    ['with the card of a group', { ...none, menuItem: item(3), productGroup: group(HAS_RECIPE_CARD) }, 'card'],
  ])('%s', (_, opened, opening) => expect(chooseOpening(opened)).toBe(opening));
});

describe('the way on', () => {
  const condiments = [sent('a'), sent('b'), sent('c')];
  const stepOf = (minItems: number, maxItems: number) => createSet('set', condiments, { minItems, maxItems });

  /** `chosen` condiments of a step that takes so many. */
  const at = (minItems: number, maxItems: number, chosen: number, isLast: boolean) => {
    const step = stepOf(minItems, maxItems);
    // Takes the first condiments of the step itself. With 0 chosen the set has an empty list, not
    // a missing entry.
    const selectedCondiments = new Map([['set', step.condiments.slice(0, chosen)]]);
    return { isRecipeMode: false, step, isLast, choices: { ...nothingChosen, selectedCondiments } };
  };
  const nowhere = { isRecipeMode: false, isLast: true, choices: nothingChosen };

  // The last two columns are the footer and the reason why it is off. toEqual ignores undefined
  // properties, so a result without whyOff matches too. A step of 1 to 1 without an answer shows
  // no button, while 1 to 3 shows one that is off, since its maximum is above 1.
  it.each([
    ['a fixed item', { ...nowhere, kind: NOT_CUSTOMIZABLE, isRecipeMode: true }, 'add', undefined],
    ['a recipe card', { ...nowhere, kind: HAS_RECIPE_CARD, isRecipeMode: true }, 'recipe', undefined],
    ['an item without steps', nowhere, 'add', undefined],
    ['a single choice, which is itself the way on', at(1, 1, 0, false), 'none', undefined],
    ['a last single choice that is open', at(1, 1, 0, true), 'none', undefined],
    ['a last single choice that is made', at(1, 1, 1, true), 'add', undefined],
    ['an optional step', at(0, 3, 0, false), 'next', undefined],
    ['a last optional step', at(0, 3, 0, true), 'add', undefined],
    ['one to three, and nothing chosen', at(1, 3, 0, false), 'next', 'Choose at least 1 to go on.'],
    ['one to three, and one chosen', at(1, 3, 1, false), 'next', undefined],
    ['a last one to three, and nothing chosen', at(1, 3, 0, true), 'add', 'Choose at least 1 to go on.'],
    ['two, and one chosen', at(2, 2, 1, false), 'next', 'Choose 2 to go on.'],
  ])('from %s', (_, place, footer, whyOff) => expect(chooseFooter(place)).toEqual({ footer, whyOff }));

  // The step asks for 2 of 3. With 3 hidden the minimum becomes min(2, 0) = 0 and nothing is
  // asked; with 2 hidden it becomes min(2, 1) = 1. The maximum stays 2, which is why the text then
  // says at least 1.
  it.each([
    ['all', 3, undefined],
    ['all but one', 2, 'Choose at least 1 to go on.'],
  ])('asks for no more extras than are left when %s are hidden', (_, hidden, whyOff) => {
    const extras = { ...stepOf(2, 2), condimentSetType: CondimentSetType.EXTRAS };
    const place = { isRecipeMode: false, step: extras, isLast: false, choices: nothingChosen };
    const hiddenCondiments = extras.condiments.slice(0, hidden);
    expect(chooseFooter({ ...place, hiddenCondiments })).toEqual({ footer: 'next', whyOff });
  });
});
