import { LOCATION_PERMISSION_DISCLOSURE, LocationGrant, PlainLocalStorage } from '#/foundation/constants';
import { setPlainItem } from '#/foundation/localStorage';
import { showAlert } from '#/platform/alert';
import { openSettings } from '#/platform/openSettings';
import { isLocationRough } from '#/platform/permissions';
import { phone } from '#/platform/phone';
import { offerLocationSwitch } from '#/platform/position';
import type { Whereabouts } from '#/router/types';
import {
  deviceLocationPermissionAction,
  LocationPermissionActionType,
  showAndroidLocationDisclaimerAction,
} from '#/state/actions/app/deviceSettings';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { useChange } from '../hooks/useChange';
import { explainRoughLocation } from './roughLocation';

/** Only the phone's settings can change these answers. */
const SETTLED_GRANTS: readonly LocationGrant[] = [
  LocationGrant.BLOCKED,
  LocationGrant.LIMITED,
  LocationGrant.UNAVAILABLE,
];

/** Asks for the phone's location, and once more when the permission was taken back. */
export function useLocationRequest(navigation: Whereabouts) {
  const dispatch = useAppDispatch();
  const settings = useAppSelector(state => state.deviceSettings);
  const request = () => dispatch(deviceLocationPermissionAction(LocationPermissionActionType.REQUEST_PERMISSION));

  useChange(settings.didRequestLocationPermission, didRequest => {
    if (!didRequest && navigation.isFocused()) request();
  });

  return {
    didRequestLocationPermission: settings.didRequestLocationPermission,
    isLocationServicesEnabled: settings.isLocationServicesEnabled,
    requestLocation: request,
    askForLocation() {
      if (phone.os === 'ios') return request();
      // Android wants to be told what the location is for, before it is asked for.
      if (!settings.showLocationDisclaimer) return;
      setPlainItem(PlainLocalStorage.LOCATION_DISCLOSURE_SHOWN, true).catch(() => {});
      dispatch(showAndroidLocationDisclaimerAction(false));
      showAlert('', LOCATION_PERMISSION_DISCLOSURE, [{ text: 'OK', onPress: request }]);
    },
    /** For a customer who wishes it: by a question, or where that is settled in the phone's settings. */
    async allowLocation() {
      if (!SETTLED_GRANTS.includes(settings.locationPermissionResult)) return offerLocationSwitch().then(request);
      if (await isLocationRough()) explainRoughLocation();
      else openSettings();
    },
  };
}
