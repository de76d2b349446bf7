// What an item can be made with. A leaf: the menu, the bag and the items' screens read it.

import { CondimentSetType } from '#/foundation/constants';
import { entriesOf, type Sent } from '#/foundation/sent';

type SentDisplayRules = Sent<{
  defaultIndicator: string;
  rules: readonly (Sent<{ condimentUUID: string; displayIndicator: string; priority: number }> | null)[];
}>;

export type SentCondiment = Sent<{
  condimentUUID: string;
  displayName: string;
  subText: string;
  imageUrl: string;
  price: number;
  displayOrder: number;
  isRequired: boolean;
  isSelected: boolean;
  isDefault: boolean;
  locked: boolean;
  recommended: boolean;
  requiresUserAction: boolean;
  hasAllergenDisclaimer: boolean;
  orderMenuItemDetailId: string | number;
  maxChoices: number;
  mobileDisplayRules: SentDisplayRules;
  choiceTypes: readonly (SentCondiment | null)[];
}>;

export type SentCondimentSet = Sent<{
  condimentSetUUID: string;
  displayName: string;
  subText: string;
  allergenDisclaimer: string;
  imageUrl: string;
  minItems: number;
  maxItems: number;
  displayOrder: number;
  condiments: readonly (SentCondiment | null)[];
}>;

const parseDisplayRules = (sent: SentDisplayRules | null | undefined) =>
  sent
    ? {
        /** "1" says that a choice made elsewhere can take the condiment away. */
        defaultIndicator: sent.defaultIndicator ?? undefined,
        rules: entriesOf(sent.rules).map(rule => ({
          condimentId: rule.condimentUUID ?? '',
          displayIndicator: rule.displayIndicator,
          priority: rule.priority,
        })),
      }
    : undefined;

export type DisplayRules = NonNullable<ReturnType<typeof parseDisplayRules>>;

const toFacts = (sent: SentCondiment, condimentSetDisplayOrder: number) => ({
  condimentId: sent.condimentUUID ?? '',
  displayName: sent.displayName ?? undefined,
  price: sent.price ?? undefined,
  imageUrl: sent.imageUrl ?? undefined,
  /** Of the line in the bag that has it. */
  orderMenuItemDetailId: sent.orderMenuItemDetailId ?? undefined,
  condimentExtraInfo: sent.subText ?? '',
  hasAllergenDisclaimer: Boolean(sent.hasAllergenDisclaimer),
  isRequired: Boolean(sent.isRequired),
  isSelected: Boolean(sent.isSelected),
  recommended: Boolean(sent.recommended),
  locked: Boolean(sent.locked),
  requiresUserAction: Boolean(sent.requiresUserAction),
  maxChoices: sent.maxChoices ?? sent.choiceTypes?.length ?? 0,
  condimentSetDisplayOrder,
  displayRules: parseDisplayRules(sent.mobileDisplayRules),
  /** The item comes with it: its choices can change, and it stays. */
  isLockedParentCondimentSelection: Boolean(sent.isSelected && sent.isDefault && sent.choiceTypes?.length),
});

type Facts = Readonly<ReturnType<typeof toFacts>>;
type OfParent = { readonly parentCondimentId: string; readonly condimentChoiceTypeDisplayName: string };

/** What is picked: one that has choices is picked by them. */
export type Condiment = Facts & Partial<OfParent> & { readonly condiments: readonly CondimentChoice[] };
/** "Extra" of "Bacon". */
export type CondimentChoice = Condiment & OfParent;

type Ordered = { readonly displayOrder?: number | null };

export const inDisplayOrder = <Entry extends Ordered>(entries: readonly (Entry | null)[] | null | undefined) =>
  entriesOf(entries).sort((one, other) => (one.displayOrder ?? 0) - (other.displayOrder ?? 0));

function combineNames(parentName: string, name: string) {
  const [parent, own] = [parentName.toLowerCase(), name.toLowerCase()];
  if (own === parent) return parentName;
  return own.startsWith(parent) ? name : `${parentName} ${name}`;
}

function toChoice(sent: SentCondiment, parent: Facts): CondimentChoice {
  const choice = toCondiment(sent, parent.condimentSetDisplayOrder);
  // Under a condiment that isn't chosen, a selected choice only advises.
  const isAdvice = choice.isSelected && !parent.isSelected;
  return {
    ...choice,
    isSelected: choice.isSelected && !isAdvice,
    recommended: choice.recommended || isAdvice,
    isLockedParentCondimentSelection: parent.isLockedParentCondimentSelection,
    parentCondimentId: parent.condimentId,
    condimentChoiceTypeDisplayName: combineNames(
      parent.displayName?.trim() ?? '',
      sent.displayName?.trim() ?? '',
    ).trim(),
  };
}

function toCondiment(sent: SentCondiment, setDisplayOrder: number): Condiment {
  const facts = toFacts(sent, setDisplayOrder);
  return { ...facts, condiments: inDisplayOrder(sent.choiceTypes).map(choice => toChoice(choice, facts)) };
}

export const parseCondiment = (
  sent: SentCondiment | null | undefined,
  setDisplayOrder: number,
): Condiment | undefined => (sent ? toCondiment(sent, setDisplayOrder) : undefined);

const typeOfSet = ({ minItems }: SentCondimentSet): CondimentSetType =>
  (minItems ?? 0) >= 1 ? CondimentSetType.REQUIRED : CondimentSetType.OPTIONAL;

/** Without an id it can't be ordered, nor told from another one. */
const listOffered = ({ condiments }: SentCondimentSet) =>
  inDisplayOrder(condiments).filter(({ condimentUUID }) => condimentUUID);

const toSet = (sent: SentCondimentSet) => ({
  condimentSetId: sent.condimentSetUUID ?? '',
  displayName: sent.displayName ?? undefined,
  subText: sent.subText ?? '',
  allergenDisclaimer: sent.allergenDisclaimer ?? '',
  imageUrl: sent.imageUrl || undefined,
  minItems: sent.minItems || 0,
  /** Without a word on it, one takes as many as there are. */
  maxItems: sent.maxItems ?? Number.POSITIVE_INFINITY,
  displayOrder: sent.displayOrder ?? 0,
  condimentSetType: typeOfSet(sent),
  condiments: listOffered(sent).map(condiment => toCondiment(condiment, sent.displayOrder ?? 0)),
});

/** One step of making an item one's own. */
export type CondimentSet = Readonly<ReturnType<typeof toSet>>;

/** Nothing for a set that leaves no choice. */
export const parseCondimentSet = (sent: SentCondimentSet | null | undefined): CondimentSet | undefined =>
  sent && listOffered(sent).length > 0 ? toSet(sent) : undefined;
