import { useRef } from 'react';
import { useChange } from '#/common/hooks/useChange';
import { LOCATION_PERMISSION_DISCLOSURE, PlainLocalStorage, RuvoAppState } from '#/foundation/constants';
import { setPlainItem } from '#/foundation/localStorage';
import { showAlert } from '#/platform/alert';
import { openSettings } from '#/platform/openSettings';
import { phone } from '#/platform/phone';
import type { Navigation } from '#/router/types';

export type LocationSettings = {
  ruvoAppState: RuvoAppState | null;
  didRequestLocationPermission: boolean;
  /** Only the phone's settings can change the answer. */
  isLocationSettled: boolean;
  /** Android wants to be told what the location is for, before it is asked for. */
  showLocationDisclaimer?: boolean;
  requestLocationPermission: () => void;
  checkLocationPermission: () => void;
  markDisclosureShown: () => void;
};

/** Asks for the phone's location, and once more when the permission was taken back. */
export function useLocationRequest(navigation: Navigation, settings: LocationSettings) {
  const { requestLocationPermission, checkLocationPermission, markDisclosureShown } = settings;
  const isInSettings = useRef(false);

  useChange(settings.didRequestLocationPermission, didRequest => {
    if (!didRequest && navigation.isFocused()) requestLocationPermission();
  });
  // What an Android customer has refused for good isn't looked at again by itself.
  useChange(settings.ruvoAppState, now => {
    if (now !== RuvoAppState.ACTIVE || !isInSettings.current) return;
    isInSettings.current = false;
    checkLocationPermission();
  });

  return {
    askForLocation() {
      if (phone.os === 'ios') return requestLocationPermission();
      if (!settings.showLocationDisclaimer) return;
      setPlainItem(PlainLocalStorage.LOCATION_DISCLOSURE_SHOWN, true).catch(() => {});
      markDisclosureShown();
      showAlert('', LOCATION_PERMISSION_DISCLOSURE, [{ text: 'OK', onPress: requestLocationPermission }]);
    },
    /** For a customer who wishes it: by a question, or where that is settled in the phone's settings. */
    allowLocation() {
      if (!settings.isLocationSettled) return requestLocationPermission();
      isInSettings.current = true;
      openSettings();
    },
  };
}
