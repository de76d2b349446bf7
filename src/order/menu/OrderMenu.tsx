/*
 * Wraps the menu's page stack in a scroll context shared by the pages within, and ties focus to
 * Redux actions. A waiting menu request is followed on willFocus, ahead of didFocus.
 */
import { StackScreen } from '#/common/faces/StackScreen';
import type { NavigatorProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { setTabBarCanHideAction } from '#/state/actions/app/tabBar';
import { followMenuRequestAction } from '#/state/actions/menu/menuOpening';
import { useAppDispatch } from '#/state/hooks';
import { MenuScrollContext, useTabBarRoom } from './menuScroll';

/** The Menu tab: its pages, and whatever was asked of the menu from elsewhere. */
export function OrderMenuScreen(props: NavigatorProps) {
  const dispatch = useAppDispatch();
  const scroll = useTabBarRoom();
  useNavigationEvent(props.navigation, 'willFocus', () => dispatch(followMenuRequestAction()));
  // Paired with didBlur below: without that one, the tab bar would remain free to hide on other
  // tabs.
  useNavigationEvent(props.navigation, 'didFocus', () => dispatch(setTabBarCanHideAction(true)));
  useNavigationEvent(props.navigation, 'didBlur', () => dispatch(setTabBarCanHideAction(false)));
  return (
    <MenuScrollContext value={scroll}>
      <StackScreen {...props} />
    </MenuScrollContext>
  );
}
