/*
 * Passes the recent items from the home state to the same SavedItems list that the favourites use,
 * under its own screen name, and remembers Recent as the tab.
 */
import { MenuLandingTabName } from '#/foundation/constants';
import type { ScreenProps } from '#/router/types';
import { RECENT_SCREEN } from '#/state/analytics/vocabulary';
import { useAppSelector } from '#/state/hooks';
import { SavedItems } from './SavedItems';
import { useRememberedTab } from './useRememberedTab';

export function RecentItemsScreen({ navigation }: ScreenProps) {
  const items = useAppSelector(state => state.home.recentMenuItems);
  useRememberedTab(navigation, MenuLandingTabName.RECENT);
  return <SavedItems navigation={navigation} items={items} screen={RECENT_SCREEN} />;
}
