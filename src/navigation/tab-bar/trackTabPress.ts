import { TABS_INDEX, TabName } from '#/foundation/constants';
import { trackMainTabNavigation } from '#/state/analytics/app';
import { trackFuelTabNavigation } from '#/state/analytics/fuel';
import { getStoreState } from '#/state/storeRef';

/** In the order of the tabs. */
const NAMES = [TabName.HOME, TabName.FUEL, TabName.ORDER, TabName.REWARD, TabName.SCAN];

/** Both tabs by their places: the pressed one, and the one that is shown meanwhile. */
export function trackTabPress(pressed: number, shown: number) {
  const tab_name = NAMES[pressed];
  const app_screen_view = NAMES[shown];
  if (!tab_name || !app_screen_view) return;
  if (pressed !== TABS_INDEX.FUEL_TAB) return trackMainTabNavigation({ tab_name, app_screen_view });
  const hasPermission = getStoreState()?.deviceSettings.isLocationServicesEnabled === true;
  trackFuelTabNavigation({ tab_name, app_screen_view, has_location_permission: hasPermission ? 'true' : 'false' });
}
