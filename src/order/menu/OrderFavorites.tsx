/*
 * Passes the favourite items from the home state to the shared SavedItems list, with the screen
 * name for analytics, and remembers Favorites as the tab last shown.
 */
import { MenuLandingTabName } from '#/foundation/constants';
import type { ScreenProps } from '#/router/types';
import { ORDER_FAVOURITE_SCREEN } from '#/state/analytics/vocabulary';
import { useAppSelector } from '#/state/hooks';
import { SavedItems } from './SavedItems';
import { useRememberedTab } from './useRememberedTab';

export function OrderFavoritesScreen({ navigation }: ScreenProps) {
  const items = useAppSelector(state => state.home.favoriteMenuItems);
  useRememberedTab(navigation, MenuLandingTabName.FAVORITES);
  return <SavedItems navigation={navigation} items={items} screen={ORDER_FAVOURITE_SCREEN} />;
}
