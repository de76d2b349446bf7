/*
 * Picks from the store the favorite and recent items that Home shows, leaving out what can't be
 * had before the chain's limit is applied.
 */
import { useMemo } from 'react';
import { getMaxRecentOrFavourites, type PreferenceList } from '#/foundation/commonUtils';
import { Preferences } from '#/foundation/constants';
import { menuAvailableItems } from '#/foundation/homeOrderHelpers';
import type { FavoriteRecentMenuItem } from '#/state/actions/home/customerHomeItems';
import { useAppSelector } from '#/state/hooks';

type Items = readonly FavoriteRecentMenuItem[] | null;

/** As many as the chain wants on Home; all of them where it says nothing. */
export function chooseForHome(
  items: Items,
  preferences: PreferenceList,
  key: string,
): readonly FavoriteRecentMenuItem[] {
  // Items without an id go before the cut, so they don't use up places. A list that is still null
  // becomes an empty one.
  const available = (menuAvailableItems(items) ?? []).filter(({ menuItemId }) => menuItemId);
  const most = getMaxRecentOrFavourites(preferences, key);
  // With "2" the first two remain. Text that isn't a number, such as "many", counts as 0 and shows
  // none.
  return most ? available.slice(0, Number.parseInt(most, 10) || 0) : available;
}

const useList = (items: Items, key: string) => {
  const preferences = useAppSelector(state => state.session.preferences);
  return useMemo(() => chooseForHome(items, preferences, key), [items, key, preferences]);
};

export const useSavedItemLists = () => ({
  favorites: useList(
    useAppSelector(state => state.home.favoriteMenuItems),
    Preferences.HOME_MAX_FAVORITES,
  ),
  recents: useList(
    useAppSelector(state => state.home.recentMenuItems),
    Preferences.HOME_MAX_RECENTS,
  ),
});
