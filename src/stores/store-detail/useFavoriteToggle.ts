import { useButtonPress } from '#/common/hooks/debounce';
import { useAtOnce } from '#/common/hooks/useAtOnce';
import { loadingModalOpenAction } from '#/state/actions/stores/storeDetails';
import { addFavoritesAction, removeFavoritesAction, STORE_FAVORITE_TYPE } from '#/state/actions/stores/stores';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { findFavorite } from '#/state/reducers/stores/stores';

/** With one more the customer has as many favourites as there can be, and is told so. */
const LAST_BUT_ONE = 9;

/** Makes a store a favourite at once, and asks before it is none any more. */
export function useFavoriteToggle(storeNumber: string) {
  const dispatch = useAppDispatch();
  const favorites = useAppSelector(state => state.stores.favoriteStores);
  const isSaving = useAppSelector(state => state.loading.isActive);
  const favorite = findFavorite(favorites, storeNumber);
  const heart = useAtOnce({
    value: favorite !== undefined,
    isSaving,
    save: () => {
      const showMaxModal = favorites.length >= LAST_BUT_ONE;
      dispatch(addFavoritesAction({ locationID: storeNumber, showMaxModal, favoriteType: STORE_FAVORITE_TYPE }));
    },
  });

  const toggleFavorite = useButtonPress(() => {
    if (!favorite) return heart.choose(true);
    const { customerFavoriteID } = favorite;
    if (!customerFavoriteID) return;
    const onClose = () => dispatch(removeFavoritesAction({ favoriteID: customerFavoriteID }));
    dispatch(loadingModalOpenAction({ title: 'Remove Favorite', content: 'Are you sure?', onClose }));
  });
  return { isFavorite: heart.shown, toggleFavorite };
}
