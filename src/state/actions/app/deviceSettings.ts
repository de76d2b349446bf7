/*
 * Builds the actions by which the app learns of its device: ids, payment abilities, location
 * permission, coordinates, user agent and IP address. A request goes out with little or no
 * payload, and the finding comes back in a success action that carries the values flat. Of these
 * lookups, only that of the device id has a failure action. Three of the success values end in a
 * blank, so listeners must match by the constants.
 */
import type { LocationGrant } from '#/foundation/constants';

export const GET_DEVICE_ID = 'GET_DEVICE_ID';
export const GET_DEVICE_ID_SUCCESS = 'GET_DEVICE_ID_SUCCESS';
export const GET_DEVICE_ID_FAILURE = 'GET_DEVICE_ID_FAILURE';
export const UPDATE_DEVICE_UNIQUE_ID = 'UPDATE_DEVICE_UNIQUE_ID';
export const UPDATE_ADVERTISING_IDENTIFIER_ID = 'UPDATE_ADVERTISING_IDENTIFIER_ID';
export const UPDATE_DEVICE_INFORMATION = 'UPDATE_DEVICE_INFORMATION';
export const SYNC_DEVICE_DATA = 'SYNC_DEVICE_DATA';
export const GET_DEVICE_COORDINATES = 'GET_DEVICE_COORDINATES';
export const GET_DEVICE_COORDINATES_SUCCESS = 'GET_DEVICE_COORDINATES_SUCCESS';
export const SHOW_ANDROID_LOCATION_DISCLAIMER = 'SHOW_ANDROID_LOCATION_DISCLAIMER';
export const GET_DEVICE_PAYMENT_SETTINGS = 'GET_DEVICE_PAYMENT_SETTINGS';
export const DEVICE_LOCATION_PERMISSION = 'DEVICE_LOCATION_PERMISSION';
export const GET_DEVICE_INFO_SETTINGS = 'GET_DEVICE_INFO_SETTINGS';
// The blank at the end of these three is part of the value.
export const GET_DEVICE_PAYMENT_SETTINGS_SUCCESS = 'GET_DEVICE_PAYMENT_SETTINGS_SUCCESS ';
export const DEVICE_LOCATION_PERMISSION_SUCCESS = 'DEVICE_LOCATION_PERMISSION_SUCCESS ';
export const GET_DEVICE_INFO_SETTINGS_SUCCESS = 'GET_DEVICE_INFO_SETTINGS_SUCCESS ';

/**
 * The constant gives the values at run time, and the type of the same name is the union of them.
 * An entry added here widens the type by itself.
 */
export const LocationPermissionActionType = { CHECK: 'check', REQUEST_PERMISSION: 'request_permission' } as const;
/**
 * `keyof` gives the keys, and indexing by them gives the values: 'check' | 'request_permission'.
 * Without `as const` above it would be just `string`.
 */
export type LocationPermissionActionType =
  (typeof LocationPermissionActionType)[keyof typeof LocationPermissionActionType];

export type AdvertisingIdentifierInfo = {
  /** Empty when the customer doesn't allow tracking. */
  advertisingIdentifier: string;
  isAdvertisingIdentifierAccessEnabled: boolean;
};

export type Coordinates = { latitude: number; longitude: number };

export const getDeviceIdAction = () => ({ type: GET_DEVICE_ID }) as const;
/**
 * The id may be missing even in a success, so a listener can't take it as given.
 */
export const getDeviceIdSuccessAction = (deviceId?: string) => ({ type: GET_DEVICE_ID_SUCCESS, deviceId }) as const;
export const getDeviceIdFailureAction = (error: unknown) => ({ type: GET_DEVICE_ID_FAILURE, error }) as const;

export const updateDeviceUniqueIdAction = (deviceUniqueId: string) =>
  ({ type: UPDATE_DEVICE_UNIQUE_ID, deviceUniqueId }) as const;
export const updateAdvertisingIdentifierIdAction = (advertisingIdentifierInfo: AdvertisingIdentifierInfo) =>
  ({ type: UPDATE_ADVERTISING_IDENTIFIER_ID, advertisingIdentifierInfo }) as const;
/**
 * All three are optional text and told apart by position alone. To give only a push token, pass
 * `undefined` for the two before it.
 */
export const updateDeviceInformationAction = (deviceId?: string, customerId?: string, pushToken?: string) =>
  ({ type: UPDATE_DEVICE_INFORMATION, deviceId, customerId, pushToken }) as const;
export const syncDeviceDataAction = () => ({ type: SYNC_DEVICE_DATA }) as const;

export const getDevicePaymentSettingsAction = () => ({ type: GET_DEVICE_PAYMENT_SETTINGS }) as const;
/**
 * Both flags are booleans, so swapped arguments still compile; mind the order.
 */
export const getDevicePaymentSettingsSuccessAction = (
  deviceCanMakeMobilePayment: boolean,
  deviceSupportMobilePay: boolean,
) => ({ type: GET_DEVICE_PAYMENT_SETTINGS_SUCCESS, deviceCanMakeMobilePayment, deviceSupportMobilePay }) as const;

/**
 * One action serves both the check and the request; a listener tells them apart by
 * `permissionType`.
 */
export const deviceLocationPermissionAction = (permissionType: LocationPermissionActionType) =>
  ({ type: DEVICE_LOCATION_PERMISSION, permissionType }) as const;
export const deviceLocationPermissionSuccessAction = (
  didRequestLocationPermission: boolean,
  isLocationServicesEnabled: boolean,
  locationPermissionResult: LocationGrant,
) =>
  ({
    type: DEVICE_LOCATION_PERMISSION_SUCCESS,
    didRequestLocationPermission,
    isLocationServicesEnabled,
    locationPermissionResult,
  }) as const;

export const getDeviceInfoSettingsAction = () => ({ type: GET_DEVICE_INFO_SETTINGS }) as const;
export const getDeviceInfoSettingsSuccessAction = (userAgent: string, deviceIpAddress: string) =>
  ({ type: GET_DEVICE_INFO_SETTINGS_SUCCESS, userAgent, deviceIpAddress }) as const;

export const getDeviceCoordinatesAction = () => ({ type: GET_DEVICE_COORDINATES }) as const;
/**
 * Both numbers come together or not at all, and a success without them is possible.
 */
export const getDeviceCoordinatesSuccessAction = (coordinates?: Coordinates) =>
  ({ type: GET_DEVICE_COORDINATES_SUCCESS, coordinates }) as const;
export const showAndroidLocationDisclaimerAction = (showLocationDisclaimer: boolean) =>
  ({ type: SHOW_ANDROID_LOCATION_DISCLAIMER, showLocationDisclaimer }) as const;
