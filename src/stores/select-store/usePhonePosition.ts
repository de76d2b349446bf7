import { useRef } from 'react';
import { usePhoneSearch } from '#/common/hooks/usePhonePlace';
import { useReturn } from '#/common/hooks/useReturn';
import { explainRoughLocation } from '#/common/stores/roughLocation';
import type { Position } from '#/foundation/distance';
import { showAlert } from '#/platform/alert';
import { openLocationSettings } from '#/platform/openSettings';
import { checkPermission, isLocationRough, requestPermission } from '#/platform/permissions';
import type { Navigation } from '#/router/types';
import { deviceLocationPermissionAction, LocationPermissionActionType } from '#/state/actions/app/deviceSettings';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

const REMINDER = {
  title: 'Location Access',
  message:
    'Please set your location access to “While Using the App” in your settings. We only check your location to find the nearest stores.',
};

/** Finds the phone for the map, and asks the customer whether it may. `onFound` is told where its stores are wanted. */
export function usePhonePosition(navigation: Navigation, onFound: (place: Position) => void) {
  const dispatch = useAppDispatch();
  // The stores of a place are shown, and not those around the phone.
  const isPlaceChosen = useAppSelector(state => !!state.search.searchInputValue);
  const isAsked = useRef(false);
  const isRefused = useRef(false);

  function remind() {
    const settle = () => {
      isAsked.current = false;
    };
    const change = () => {
      settle();
      openLocationSettings();
    };
    showAlert(REMINDER.title, REMINDER.message, [
      { text: 'Cancel', style: 'cancel', onPress: settle },
      { text: 'OK', onPress: change },
    ]);
  }

  /** Once is enough until the customer leaves the search, be it by way of the list, or asks for the phone's place. */
  function explainOnce() {
    if (navigation.getParam('isRoughExplained', false)) return;
    navigation.setParams({ isRoughExplained: true });
    explainRoughLocation();
  }

  async function isAllowed() {
    const known = await checkPermission('location');
    if (known === 'granted') return true;
    isAsked.current = true;
    isRefused.current = known !== 'denied';
    if (isRefused.current) {
      if (isPlaceChosen) return false;
      if (await isLocationRough()) explainOnce();
      else remind();
      return false;
    }
    const answer = await requestPermission('location');
    dispatch(deviceLocationPermissionAction(LocationPermissionActionType.CHECK));
    isRefused.current = answer !== 'granted';
    return !isRefused.current;
  }

  const search = usePhoneSearch('StoreMap', isAllowed);
  const wantsStores = useRef(false);
  const locatePhone = (isForStores: boolean) => {
    wantsStores.current = isForStores;
    search(place => wantsStores.current && onFound(place));
  };

  useReturn(async () => {
    if (isPlaceChosen) return;
    // Whoever has been asked isn't asked again at each return to the app. Who has refused may come from the phone's settings.
    const isAllowedSince = isRefused.current && (await checkPermission('location')) === 'granted';
    if (!isAsked.current || isAllowedSince) locatePhone(true);
  });

  return {
    locatePhone,
    recenter() {
      navigation.setParams({ isRoughExplained: false });
      locatePhone(true);
    },
    /** The phone can take half a minute. Whoever has looked elsewhere meanwhile stays there. */
    stayElsewhere() {
      wantsStores.current = false;
    },
  };
}
