import { useRef } from 'react';
import { usePhoneSearch } from '#/common/hooks/usePhonePlace';
import { useReturn } from '#/common/hooks/useReturn';
import type { Position } from '#/foundation/distance';
import { showAlert } from '#/platform/alert';
import { openLocationSettings } from '#/platform/openSettings';
import { checkPermission, isLocationRough, requestPermission } from '#/platform/permissions';
import { deviceLocationPermissionAction, LocationPermissionActionType } from '#/state/actions/app/deviceSettings';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

const PURPOSE = 'We only check your location to find the nearest stores.';
const REMINDERS = {
  refused: `Please set your location access to “While Using the App” in your settings. ${PURPOSE}`,
  rough: `Your exact location is off for Ruvo. Please turn on “Precise Location” in your settings. ${PURPOSE}`,
};

/** Finds the phone for the map, and asks the customer whether it may. `onFound` is told where its stores are wanted. */
export function usePhonePosition(onFound: (place: Position) => void) {
  const dispatch = useAppDispatch();
  // The stores of a place are shown, and not those around the phone.
  const isPlaceChosen = useAppSelector(state => !!state.search.searchInputValue);
  const isAsked = useRef(false);
  const isRefused = useRef(false);
  const isToldOfRough = useRef(false);

  async function remind() {
    const isRough = await isLocationRough();
    // The location is allowed, and the customer may want to keep it rough.
    if (isRough && isToldOfRough.current) return;
    isToldOfRough.current = isRough;
    const settle = () => {
      isAsked.current = false;
    };
    const change = () => {
      settle();
      openLocationSettings();
    };
    showAlert('Location Access', isRough ? REMINDERS.rough : REMINDERS.refused, [
      { text: 'Cancel', style: 'cancel', onPress: settle },
      { text: 'OK', onPress: change },
    ]);
  }

  async function isAllowed() {
    const known = await checkPermission('location');
    if (known === 'granted') return true;
    isAsked.current = true;
    isRefused.current = known !== 'denied';
    if (isRefused.current) {
      if (!isPlaceChosen) await remind();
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
    /** The phone can take half a minute. Whoever has looked elsewhere meanwhile stays there. */
    stayElsewhere() {
      wantsStores.current = false;
    },
  };
}
