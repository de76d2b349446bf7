import { LocationGrant } from '#/foundation/constants';
import { setCrashUser } from '#/platform/crashReporter';
import type { AppAction } from '#/state/actions';
import {
  type AdvertisingIdentifierInfo,
  type Coordinates,
  DEVICE_LOCATION_PERMISSION_SUCCESS,
  GET_DEVICE_COORDINATES_SUCCESS,
  GET_DEVICE_INFO_SETTINGS_SUCCESS,
  GET_DEVICE_PAYMENT_SETTINGS_SUCCESS,
  SHOW_ANDROID_LOCATION_DISCLAIMER,
  SYNC_DEVICE_DATA,
  UPDATE_ADVERTISING_IDENTIFIER_ID,
  UPDATE_DEVICE_UNIQUE_ID,
} from '#/state/actions/app/deviceSettings';

type DeviceSettingsState = {
  /** A phone wallet is set up and can pay now. */
  deviceCanMakeMobilePayment: boolean;
  deviceSupportMobilePay: boolean;
  didRequestLocationPermission: boolean;
  locationPermissionResult: LocationGrant;
  isLocationServicesEnabled: boolean;
  deviceUniqueId: string;
  userAgent: string;
  deviceIpAddress: string;
  advertisingIdentifierInfo?: AdvertisingIdentifierInfo;
  /** The last position; without its fields when the phone gave none. */
  deviceCoordinates?: Partial<Coordinates>;
  /** Nobody has asked yet whether the gateway knows this phone as it is now. */
  shouldSyncDeviceData: boolean;
  showLocationDisclaimer?: boolean;
};

export const deviceSettingsInitialState: DeviceSettingsState = {
  deviceCanMakeMobilePayment: false,
  deviceSupportMobilePay: false,
  didRequestLocationPermission: false,
  locationPermissionResult: LocationGrant.UNKNOWN,
  isLocationServicesEnabled: false,
  deviceUniqueId: '',
  userAgent: '',
  deviceIpAddress: '',
  shouldSyncDeviceData: true,
};

export function deviceSettingsReducer(state = deviceSettingsInitialState, action: AppAction): DeviceSettingsState {
  switch (action.type) {
    case GET_DEVICE_PAYMENT_SETTINGS_SUCCESS: {
      const { deviceCanMakeMobilePayment, deviceSupportMobilePay } = action;
      return { ...state, deviceCanMakeMobilePayment, deviceSupportMobilePay };
    }
    case DEVICE_LOCATION_PERMISSION_SUCCESS: {
      const { isLocationServicesEnabled, locationPermissionResult } = action;
      // To a phone, what was refused once looks like what nobody has asked for. Only what was allowed can be taken back.
      const isRefused = state.didRequestLocationPermission && !state.isLocationServicesEnabled;
      const didRequestLocationPermission = action.didRequestLocationPermission || isRefused;
      return { ...state, didRequestLocationPermission, isLocationServicesEnabled, locationPermissionResult };
    }
    case UPDATE_DEVICE_UNIQUE_ID:
      setCrashUser(action.deviceUniqueId);
      return { ...state, deviceUniqueId: action.deviceUniqueId };
    case UPDATE_ADVERTISING_IDENTIFIER_ID:
      return { ...state, advertisingIdentifierInfo: action.advertisingIdentifierInfo };
    case GET_DEVICE_INFO_SETTINGS_SUCCESS:
      return { ...state, userAgent: action.userAgent, deviceIpAddress: action.deviceIpAddress };
    case GET_DEVICE_COORDINATES_SUCCESS: {
      const { latitude, longitude } = action.coordinates ?? {};
      return { ...state, deviceCoordinates: { latitude, longitude } };
    }
    case SYNC_DEVICE_DATA:
      return { ...state, shouldSyncDeviceData: false };
    case SHOW_ANDROID_LOCATION_DISCLAIMER:
      return { ...state, showLocationDisclaimer: action.showLocationDisclaimer };
    default:
      return state;
  }
}
