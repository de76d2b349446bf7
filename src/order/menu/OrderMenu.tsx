import { StackScreen } from '../../common/StackScreen';
import type { NavigatorProps } from '../../router/types';
import { useNavigationEvent } from '../../router/useNavigationEvent';
import { followMenuRequestAction } from '../../state/actions/menuOpening';
import { setTabBarCanHideAction } from '../../state/actions/tabBar';
import { useAppDispatch } from '../../state/hooks';
import { MenuScrollContext, useTabBarRoom } from './menuScroll';

/** The Menu tab: its pages, and whatever was asked of the menu from elsewhere. */
export function OrderMenuScreen(props: NavigatorProps) {
  const dispatch = useAppDispatch();
  const scroll = useTabBarRoom();
  useNavigationEvent(props.navigation, 'willFocus', () => dispatch(followMenuRequestAction()));
  useNavigationEvent(props.navigation, 'didFocus', () => dispatch(setTabBarCanHideAction(true)));
  useNavigationEvent(props.navigation, 'didBlur', () => dispatch(setTabBarCanHideAction(false)));
  return (
    <MenuScrollContext value={scroll}>
      <StackScreen {...props} />
    </MenuScrollContext>
  );
}
