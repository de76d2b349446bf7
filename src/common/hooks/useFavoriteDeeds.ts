import { useMemo } from 'react';
import { loadRecentAndFavoriteMenuItemsAction } from '#/state/actions/home/customerHome';
import type { FavoriteRecentMenuItem } from '#/state/actions/home/customerHomeItems';
import { favoriteMenuItemAction, unfavoriteMenuItemAction } from '#/state/actions/menu/menuFavorites';
import { loadingModalOpenAction } from '#/state/actions/stores/storeDetails';
import { useAppDispatch } from '#/state/hooks';

export type FavoriteDeeds = {
  save: (item: FavoriteRecentMenuItem) => void;
  forget: (item: FavoriteRecentMenuItem) => void;
  /** Asks first, and then does it. */
  takeAway: (question: string, doIt: () => void) => void;
};

/** What can become of an item as a favourite. */
export function useFavoriteDeeds(): FavoriteDeeds {
  const dispatch = useAppDispatch();
  return useMemo(
    () => ({
      save: item => dispatch(favoriteMenuItemAction(item)),
      forget: item =>
        dispatch(
          item.favoriteId
            ? unfavoriteMenuItemAction(item.favoriteId, item.isCombo)
            : // It was saved a moment ago, and its id hasn't come yet.
              loadRecentAndFavoriteMenuItemsAction(),
        ),
      takeAway: (title, doIt) =>
        dispatch(loadingModalOpenAction({ title, content: '', isFavoriteIcon: false, onClose: doIt })),
    }),
    [dispatch],
  );
}
