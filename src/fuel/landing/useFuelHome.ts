import { useRef } from 'react';
import { useChange } from '#/common/hooks/useChange';
import { useReturn } from '#/common/hooks/useReturn';
import { useLocationRequest } from '#/common/stores/useLocationRequest';
import type { Navigation } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { unseen } from '#/state/actions/app/common';
import { loadFuelHomeDataAction } from '#/state/actions/fuel/fuel';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/** The tabs are shown, be it another one: no page lies over them. */
const isAmongTabs = (navigation: Navigation) => navigation.getParent()?.getParent()?.isFocused() === true;

/**
 * Loads what the tab shows, whenever that may have changed. Whoever comes from another tab finds the nearest store; a store
 * that was chosen or confirmed stays as long as the customer is only a page or an app away from it.
 */
export function useFuelHome(navigation: Navigation) {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(state => state.fuel.isHomeLoading);
  const isStoreKept = useAppSelector(state => state.fuel.currentFuelOrder?.isStoreKept === true);
  const { didRequestLocationPermission, isLocationServicesEnabled, requestLocation } = useLocationRequest(navigation);
  const hasLeftTab = useRef(true);

  const load = (keepsStore = isStoreKept) => dispatch(unseen(loadFuelHomeDataAction(false, keepsStore)));

  useNavigationEvent(navigation, 'didFocus', () => {
    const isBackInTab = hasLeftTab.current;
    hasLeftTab.current = false;
    if (!didRequestLocationPermission) requestLocation();
    else if (!isLoading) load(!isBackInTab && isStoreKept);
  });
  useNavigationEvent(navigation, 'didBlur', () => {
    hasLeftTab.current = isAmongTabs(navigation);
  });
  // The answer to the question for the location, or a change in the phone's settings.
  useChange(`${didRequestLocationPermission} ${isLocationServicesEnabled}`, () => {
    if (didRequestLocationPermission) load();
  });
  useReturn(() => {
    if (navigation.isFocused() && didRequestLocationPermission && !isLoading) load();
  });

  /** The customer has said whether the phone may be located, and so the tab loads by itself. */
  return { load, isAsked: didRequestLocationPermission };
}
