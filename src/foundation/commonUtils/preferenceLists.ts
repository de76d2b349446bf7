/*
 * Turns preferences that hold several values in one text into lists: JSON lists for ad
 * sub-categories and age warnings, and a text divided by bars for restricted categories. The list
 * getters are remembered, so a repeated call with the same preference list object hands back the
 * same array; callers must not change it in place. The warning lookup searches the parsed warnings
 * on top of that.
 */
import {
  AgeRestrictedCategoryPreference,
  AgeRestrictedWarningPreference,
  DEFAULT_AGE_RESTRICTED_CATEGORIES,
  RetailMediaNetworkPreference,
} from '../constants';
import { getPreference, type PreferenceList } from './preferences';
import { remembered } from './remembered';
import { isRecord, safeGet } from './values';

export type AgeRestrictionWarning = { menuSubCategory: string; imageUrl: string };

/** Lists come as JSON texts; what is no list counts as an empty one. */
function readList(text: string | null): unknown[] {
  // Missing and empty texts become '[]' before parsing. A text that is no JSON makes safeGet
  // answer null, which the array test then turns into an empty list.
  const list: unknown = safeGet(() => JSON.parse(text || '[]'));
  return Array.isArray(list) ? list : [];
}

const isText = (value: unknown) => typeof value === 'string';

/**
 * The search below lower-cases menuSubCategory, so an element without that text must not get
 * through. The imageUrl is taken as sent.
 */
const isWarning = (value: unknown): value is AgeRestrictionWarning => isRecord(value) && isText(value.menuSubCategory);

/** Menu sub-categories that show ads, in lower case. */
export const getRetailMedialAdsConfiguredCatagories = remembered((preferences: PreferenceList) => {
  const names = readList(getPreference(preferences, RetailMediaNetworkPreference.RMN_ENABLED_SUBCATEGORIES));
  // One element that is no text empties the whole result, unlike the warnings, where just the bad
  // elements drop out.
  return names.every(isText) ? names.map(name => name.toLowerCase()) : [];
});

export const getAgeRestrictedCategories = remembered((preferences: PreferenceList) =>
  (getPreference(preferences, AgeRestrictedCategoryPreference.CATEGORIES, DEFAULT_AGE_RESTRICTED_CATEGORIES) ?? '')
    .split('|')
    .map(category => category.trim()),
);

export const getAgeRestrictionWarnings = remembered((preferences: PreferenceList) =>
  readList(getPreference(preferences, AgeRestrictedWarningPreference.WARNING)).filter(isWarning),
);

/** The sub-category's own warning, else the category's. */
export function getAgeRestrictedWarningCategory(
  preferences: PreferenceList,
  subCategory?: string | null,
  category?: string | null,
) {
  // An empty or missing name skips the search, so it can't match a warning whose own name is
  // empty.
  const warningFor = (name?: string | null) =>
    name
      ? getAgeRestrictionWarnings(preferences).find(
          ({ menuSubCategory }) => menuSubCategory.toLowerCase() === name.toLowerCase(),
        )
      : undefined;
  return warningFor(subCategory) ?? warningFor(category);
}
