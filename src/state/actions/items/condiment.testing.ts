import { type CondimentSet, parseCondimentSet, type SentCondiment, type SentCondimentSet } from './condiment';

type Kind = Omit<SentCondiment, 'condimentUUID' | 'choiceTypes'>;

/** A condiment that is named by its id. */
export const sent = (id: string, kind: Kind = {}, choiceTypes: SentCondiment[] = []): SentCondiment => ({
  ...kind,
  condimentUUID: id,
  displayName: id,
  choiceTypes,
});

/** A set of them, for the screens and rules that work on parsed ones. */
export function createSet(id: string, condiments: SentCondiment[], fields: SentCondimentSet = {}): CondimentSet {
  const set = parseCondimentSet({ condimentSetUUID: id, displayName: id, condiments, ...fields });
  if (!set) throw new Error(`The set "${id}" is empty`);
  return set;
}
