import type { Drawing, Ground } from '../../pictures/table';
import { pictureOf, toId } from './drawing';
import type { Condiment, CondimentSet } from './types';

type Special = Partial<Pick<Condiment, 'note' | 'price' | 'isLocked' | 'hasAllergens' | 'maxChoices'>> & {
  choices?: readonly Row[];
  /** By their names. */
  notWith?: readonly string[];
};
/** Calories are those of what one gets, not of a hundred grams. */
type Row = readonly [name: string, calories: number, drawing?: Drawing, special?: Special];

/** Explains the star beside a name, where nothing closer is said. */
export const ALLERGENS = 'Made with one of the major allergens. Our kitchen knows which.';

/** How much of it. */
export const amounts = (calories: number): readonly Row[] => [
  ['Light', Math.round(calories / 2)],
  ['Regular', calories],
  ['Extra', calories * 2],
];

const condiment = (ground: Ground, [name, calories, drawing, special = {}]: Row, parentId?: string): Condiment => {
  const id = toId([parentId, name].join(' '));
  const choices = (special.choices ?? []).map(choice =>
    condiment(ground, [choice[0], choice[1], drawing, choice[3]], id),
  );
  return {
    price: 0,
    isIncluded: false,
    isLocked: false,
    hasAllergens: false,
    maxChoices: 1,
    ...special,
    id,
    name,
    calories,
    picture: drawing && pictureOf(ground, drawing),
    choices,
    notWith: (special.notWith ?? []).map(toId),
  };
};

type Frame = Pick<CondimentSet, 'id' | 'name' | 'min' | 'max'> & Partial<CondimentSet> & { ground?: Ground };

export const condimentSet = ({ ground = 'sand', ...frame }: Frame, rows: readonly Row[]): CondimentSet => ({
  isExtras: false,
  allergens: rows.some(([, , , special]) => special?.hasAllergens) ? ALLERGENS : undefined,
  ...frame,
  condiments: rows.map(row => condiment(ground, row)),
});

/** The usual amount, where a condiment is a matter of amounts. */
const includeUsual = (choices: readonly Condiment[]) => {
  const usual = choices.find(({ name }) => name === 'Regular') ?? choices[0];
  return choices.map(choice => ({ ...choice, isIncluded: choice === usual }));
};

/** The sets with what an item comes with, by name. */
export function including(sets: readonly CondimentSet[], names: readonly string[]): CondimentSet[] {
  const known = sets.flatMap(set => set.condiments.map(({ name }) => name));
  const unknown = names.filter(name => !known.includes(name));
  if (unknown.length > 0) throw new Error(`Nobody can choose ${unknown.join(', ')}`);
  return sets.map(set => ({
    ...set,
    condiments: set.condiments.map(one =>
      names.includes(one.name) ? { ...one, isIncluded: true, choices: includeUsual(one.choices) } : one,
    ),
  }));
}
