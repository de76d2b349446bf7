import { describe, expect, it } from 'vitest';
import { parseCondiment, parseCondimentSet, type SentCondimentSet } from './condiment';
import { createSet, sent } from './condiment.testing';
import { parseMenuItemWithDetails, type SentItemDetails } from './itemRecord';

const parse = (menuItemJson?: SentItemDetails, chosen?: string[]) =>
  parseMenuItemWithDetails(
    { menuItemUUID: 'club', menuItemJson },
    chosen?.map(id => createSet(id, [sent('any')])),
  );

const set = (condimentSetUUID: string, fields: SentCondimentSet = {}): SentCondimentSet => ({
  condimentSetUUID,
  condiments: [sent(`of ${condimentSetUUID}`)],
  ...fields,
});

describe('an item', () => {
  it('is a product group where the reply says so, and has its id alone', () => {
    expect(parse({ isProductGroup: true })).toMatchObject({ menuItemId: '', productGroupId: 'club' });
    expect(parse()).toMatchObject({ menuItemId: 'club', productGroupId: '', details: undefined });
  });

  it('asks in the order of the kitchen, neither what was answered before nor what has no answers', () => {
    const condimentSets = [set('sauce', { displayOrder: 3 }), null, set('size'), set('bread', { displayOrder: 2 })];
    const { details } = parse({ condimentSets: [...condimentSets, set('empty', { condiments: [] })] }, ['size']);
    expect(details?.condimentSets.map(({ condimentSetId }) => condimentSetId)).toEqual(['bread', 'sauce']);
  });

  it.each([
    [undefined, 'OPTIONAL'],
    [0, 'OPTIONAL'],
    [2, 'REQUIRED'],
  ])('asks for a minimum of %s as %s, and for extras always as such', (minItems, kind) => {
    const { details } = parse({ condimentSets: [set('a', { minItems })], extras: [set('b', { minItems })] });
    expect(details?.condimentSets[0]).toMatchObject({ condimentSetType: kind, minItems: minItems ?? 0 });
    expect(details?.extras[0]?.condimentSetType).toBe('EXTRAS');
  });

  it('comes with what has a name', () => {
    expect(parse({ defaultCondiments: ['Beef patty', null] }).details?.defaultCondiments).toEqual(['Beef patty']);
  });

  it('always has of its defaults what is required', () => {
    const { details } = parse({
      defaultCondimentsDetails: [sent('meat', { isRequired: true, isSelected: false }), sent('lettuce')],
    });
    expect(details?.requiredUnmodifiableCondimentsDetails).toMatchObject([{ condimentId: 'meat', isSelected: true }]);
  });

  it('tells what packaged food has, and of nothing that it is 0', () => {
    const { nutrition } = parseMenuItemWithDetails({ nutrition: { servingSize: 0 } });
    expect(nutrition).toEqual({ servingSize: 0, totalCaloriesPerServing: -1, servingSizeDescription: '' });
  });
});

describe('the choices of a condiment', () => {
  it.each([
    ['Cheese', ' cheese ', 'Cheese'],
    ['Cheese', 'Cheese Extra', 'Cheese Extra'],
    [' Bacon ', 'Extra', 'Bacon Extra'],
  ])('of "%s" are called "%s" by themselves and "%s" in the bag', (parent, name, full) => {
    const condiment = parseCondiment({ displayName: parent, choiceTypes: [{ displayName: name }] }, 1);
    expect(condiment?.condiments[0]?.condimentChoiceTypeDisplayName).toBe(full);
  });

  it('are locked with a condiment that the item comes with', () => {
    const condiment = parseCondiment(sent('cheese', { isSelected: true, isDefault: true }, [sent('extra')]), 1);
    expect(condiment).toMatchObject({
      isLockedParentCondimentSelection: true,
      maxChoices: 1,
      condiments: [{ isLockedParentCondimentSelection: true, parentCondimentId: 'cheese' }],
    });
    const alone = parseCondiment(sent('cheese', { isSelected: true, isDefault: true }), 1);
    expect(alone).toMatchObject({ isLockedParentCondimentSelection: false, maxChoices: 0 });
  });

  it('are no more than advice where the condiment isn’t chosen', () => {
    const condiment = parseCondiment(sent('cheese', {}, [sent('extra', { isSelected: true })]), 1);
    expect(condiment?.condiments).toMatchObject([{ isSelected: false, recommended: true }]);
  });
});

it('has no set of nothing', () => {
  const withoutId = { condiments: [null, { displayName: 'Sourdough' }] };
  expect([parseCondimentSet(null), parseCondimentSet(withoutId)]).toEqual([undefined, undefined]);
});
