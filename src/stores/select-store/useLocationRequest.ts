import { useChange } from '../../common/useChange';
import { LOCATION_PERMISSION_DISCLOSURE, PlainLocalStorage } from '../../foundation/constants';
import { setPlainItem } from '../../foundation/localStorage';
import type { Navigation } from '../../navigation/engine/types';
import { showAlert } from '../../platform/alert';
import { phone } from '../../platform/phone';

export type LocationSettings = {
  didRequestLocationPermission: boolean;
  /** Android wants to be told what the location is for, before it is asked for. */
  showLocationDisclaimer?: boolean;
  requestLocationPermission: () => void;
  markDisclosureShown: () => void;
};

/** Asks for the phone's location, and once more when the permission was taken back. */
export function useLocationRequest(settings: LocationSettings & { navigation: Navigation }) {
  const { navigation, didRequestLocationPermission, showLocationDisclaimer } = settings;
  const { requestLocationPermission, markDisclosureShown } = settings;

  useChange(didRequestLocationPermission, didRequest => {
    if (!didRequest && navigation.isFocused()) requestLocationPermission();
  });

  return function askForLocation() {
    if (phone.os === 'ios') return requestLocationPermission();
    if (!showLocationDisclaimer) return;
    setPlainItem(PlainLocalStorage.LOCATION_DISCLOSURE_SHOWN, true).catch(() => {});
    markDisclosureShown();
    showAlert('', LOCATION_PERMISSION_DISCLOSURE, [{ text: 'OK', onPress: requestLocationPermission }]);
  };
}
