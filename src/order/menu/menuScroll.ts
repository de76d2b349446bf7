import { createContext, use, useMemo, useRef } from 'react';
import type { NativeScrollEvent } from 'react-native';
import type { Navigation } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { setTabBarIsHiddenAction } from '#/state/actions/app/tabBar';
import { useAppDispatch } from '#/state/hooks';
import { getStoreState } from '#/state/storeRef';

type ScrollEvent = {
  readonly nativeEvent: Pick<NativeScrollEvent, 'contentOffset' | 'contentSize' | 'layoutMeasurement'>;
};

type MenuScroll = {
  /** For every scroll event of a page's list. */
  onScroll: (event: ScrollEvent) => void;
  /** For a page that comes into view, with its own last offset. */
  resetScroll: (y?: number) => void;
};

/** Pages of the menu that stand elsewhere, as in a combo, have nobody to tell. */
export const MenuScrollContext = createContext<MenuScroll | undefined>(undefined);

/** What the tab bar covers of the last rows. */
const BAR_ROOM = 50;

/** Says whether the tab bar should make room: it does while the content moves down, and not at its end. */
export function useTabBarRoom(): MenuScroll {
  const dispatch = useAppDispatch();
  const lastScrollY = useRef(0);
  return useMemo(
    () => ({
      onScroll({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) {
        const end = contentSize.height - BAR_ROOM;
        const y = Math.max(0, Math.min(contentOffset.y, end - layoutMeasurement.height));
        const isHidden = getStoreState()?.tabBar.isHidden === true;
        const isAtEnd = y + layoutMeasurement.height >= end;
        if (!isHidden && lastScrollY.current < y) dispatch(setTabBarIsHiddenAction(true));
        if (isHidden && (lastScrollY.current > y || isAtEnd)) dispatch(setTabBarIsHiddenAction(false));
        lastScrollY.current = y;
      },
      resetScroll(y = 0) {
        lastScrollY.current = y;
        dispatch(setTabBarIsHiddenAction(false));
      },
    }),
    [dispatch],
  );
}

/** What a page of the menu gives to its list. */
export function useMenuScroll(navigation: Navigation) {
  const host = use(MenuScrollContext);
  const lastScrollY = useRef(0);
  useNavigationEvent(navigation, 'didFocus', () => host?.resetScroll(lastScrollY.current));
  return {
    scrollEventThrottle: 16,
    onScroll(event: ScrollEvent) {
      lastScrollY.current = event.nativeEvent.contentOffset.y;
      host?.onScroll(event);
    },
  };
}
