import { type MenuLandingTabName, PlainLocalStorage } from '#/foundation/constants';
import { setPlainItem } from '#/foundation/localStorage';
import type { Navigation } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';

/** Keeps on the phone which part of the Order tab was looked at last. */
export const useRememberedTab = (navigation: Navigation, name: MenuLandingTabName) =>
  useNavigationEvent(navigation, 'willFocus', () => {
    setPlainItem(PlainLocalStorage.MENU_LANDING_PAGE, name).catch(() => {});
  });
