/*
 * Answers requests for facts about the phone, such as its id, payment support, location permission
 * and position, by asking a service and putting the result in the store. SYNC_DEVICE_DATA works in
 * two steps: it checks whether the gateway needs the data and, if so, dispatches the action that
 * another epic here sends on. Failures don't end an epic, and where the app needs an answer all
 * the same, a cautious default stands in for it.
 */
import { catchError, map, merge, of, partition, switchMap, takeUntil } from 'rxjs';
import { LocationGrant } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import type { ActionOf } from '#/state/actions';
import { noAction } from '#/state/actions/app/common';
import {
  DEVICE_LOCATION_PERMISSION,
  deviceLocationPermissionSuccessAction,
  GET_DEVICE_COORDINATES,
  GET_DEVICE_ID,
  GET_DEVICE_INFO_SETTINGS,
  GET_DEVICE_PAYMENT_SETTINGS,
  getDeviceCoordinatesSuccessAction,
  getDeviceIdSuccessAction,
  getDeviceInfoSettingsSuccessAction,
  getDevicePaymentSettingsSuccessAction,
  LocationPermissionActionType,
  SYNC_DEVICE_DATA,
  UPDATE_DEVICE_INFORMATION,
  updateDeviceInformationAction,
} from '#/state/actions/app/deviceSettings';
import { endQuietly, reportFailure, reportRun } from '#/state/epics/report';
import type { Epic } from '#/state/epics/runner';
import type * as device from '#/state/services/app/device';
import type { getCurrentPosition } from '#/state/services/app/location';

export const createGetDeviceIdEpic =
  (getDeviceId: typeof device.getDeviceId): Epic =>
  (on, getState) =>
    on(GET_DEVICE_ID).pipe(
      switchMap(() =>
        getDeviceId(getState().deviceSettings.deviceUniqueId).pipe(
          map(({ deviceID }) => getDeviceIdSuccessAction(deviceID)),
          catchError(error => {
            // The id in the store is left alone after a failure, as noAction is the only thing
            // sent on.
            captureSentryBreadcrumb('getDeviceId : error', APPLICATION_ACTION);
            reportFailure(error, 'getDeviceId()');
            return of(noAction());
          }),
        ),
      ),
    );

export const createUpdateDeviceInformationEpic =
  (updateDeviceInformation: typeof device.updateDeviceInformation): Epic =>
  on =>
    on(UPDATE_DEVICE_INFORMATION).pipe(
      switchMap(({ deviceId, customerId, pushToken }) =>
        updateDeviceInformation(deviceId, customerId, pushToken).pipe(
          map(noAction),
          catchError(error => {
            captureSentryBreadcrumb('createUpdateDeviceInformationEpic : error', APPLICATION_ACTION);
            reportFailure(error, 'createUpdateDeviceInformationEpic()');
            return of(noAction());
          }),
        ),
      ),
    );

export const createSyncDeviceDataEpic =
  (shouldSyncDeviceData: typeof device.shouldSyncDeviceData): Epic =>
  (on, getState) =>
    on(SYNC_DEVICE_DATA).pipe(
      switchMap(() => {
        // Read at each request, so that the ids belong to the session of that moment. No push
        // token is passed on from here, and the update then goes without one.
        const { deviceId, customerId } = getState().session.credentials;
        return shouldSyncDeviceData().pipe(
          map(shouldSync => (shouldSync ? updateDeviceInformationAction(deviceId, customerId) : noAction())),
          catchError(endQuietly('createSyncDeviceDataEpic')),
        );
      }),
    );

export const createGetDevicePaymentSettingsEpic =
  (getDevicePaymentSettings: typeof device.getDevicePaymentSettings): Epic =>
  on =>
    on(GET_DEVICE_PAYMENT_SETTINGS).pipe(
      switchMap(() =>
        getDevicePaymentSettings().pipe(
          map(({ deviceCanMakeMobilePayment, deviceSupportMobilePay }) =>
            getDevicePaymentSettingsSuccessAction(deviceCanMakeMobilePayment, deviceSupportMobilePay),
          ),
          catchError(error => {
            reportRun('createGetDevicePaymentSettingsEpic', error);
            // Both flags are set to false, so a phone that couldn't be asked counts as one without
            // mobile payment.
            return of(getDevicePaymentSettingsSuccessAction(false, false), noAction());
          }),
        ),
      ),
    );

/**
 * The last request wins. But the app also looks whenever the customer comes back to it, and an iPhone's question may still stand
 * then: a look must not cut off its answer.
 */
export const createDeviceLocationPermissionSettingsEpic =
  (deviceLocationPermission: typeof device.deviceLocationPermission): Epic =>
  on => {
    // Shared by both streams below. Errors are caught in here, so a failed read ends only itself
    // and later requests are still served.
    const read = ({ permissionType }: ActionOf<typeof DEVICE_LOCATION_PERMISSION>) =>
      deviceLocationPermission(permissionType).pipe(
        map(({ didRequestLocationPermission, isLocationServicesEnabled, locationPermissionResult }) =>
          deviceLocationPermissionSuccessAction(
            didRequestLocationPermission,
            isLocationServicesEnabled,
            locationPermissionResult,
          ),
        ),
        catchError(error => {
          reportRun('createDeviceLocationPermissionSettingsEpic', error);
          // A failed question still counts as asked, while a failed look doesn't. So
          // 'request_permission' gives true and 'check' gives false, both with location services
          // off and the result UNAVAILABLE.
          const wasAsked = permissionType === LocationPermissionActionType.REQUEST_PERMISSION;
          return of(deviceLocationPermissionSuccessAction(wasAsked, false, LocationGrant.UNAVAILABLE), noAction());
        }),
      );
    // Splits the requests in two, since a single switchMap would let a look cancel a question that
    // is still open.
    const [questions, looks] = partition(
      on(DEVICE_LOCATION_PERMISSION),
      ({ permissionType }) => permissionType === LocationPermissionActionType.REQUEST_PERMISSION,
    );
    // Each stream keeps only its latest request, and a question also ends a look that is running,
    // so an older look can't overwrite the newer answer. In the other direction nothing is cut: a
    // question followed by a look leaves both waiting. takeUntil sits on the inner stream, so
    // later looks are still heard.
    return merge(questions.pipe(switchMap(read)), looks.pipe(switchMap(look => read(look).pipe(takeUntil(questions)))));
  };

export const createGetDeviceInfoSettingsEpic =
  (getDeviceInfoSettings: typeof device.getDeviceInfoSettings): Epic =>
  on =>
    on(GET_DEVICE_INFO_SETTINGS).pipe(
      switchMap(() =>
        getDeviceInfoSettings().pipe(
          map(({ userAgent, deviceIpAddress }) => getDeviceInfoSettingsSuccessAction(userAgent, deviceIpAddress)),
          catchError(endQuietly('createGetDeviceInfoSettingsEpic')),
        ),
      ),
    );

/**
 * A position that is missing and a lookup that fails both lead to the success action without
 * coordinates, so whoever waits for the answer gets one.
 */
export const createGetDeviceCoordinatesEpic =
  (getPosition: typeof getCurrentPosition): Epic =>
  (on, getState) =>
    on(GET_DEVICE_COORDINATES).pipe(
      switchMap(() =>
        getPosition(!getState().deviceSettings.isLocationServicesEnabled).pipe(
          map(position => getDeviceCoordinatesSuccessAction(position?.coords)),
          catchError(() => of(getDeviceCoordinatesSuccessAction(), noAction())),
        ),
      ),
    );
