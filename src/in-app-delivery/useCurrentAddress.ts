import { useEffect, useState } from 'react';
import { noop } from 'rxjs';
import { useChange } from '#/common/hooks/useChange';
import { isPosition, type Position } from '#/foundation/distance';
import type { Navigation } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import {
  deviceLocationPermissionAction,
  getDeviceCoordinatesAction,
  LocationPermissionActionType,
} from '#/state/actions/app/deviceSettings';
import { trackDeliveryLocationGeocodeRequest } from '#/state/analytics/delivery';
import { DELIVERY_LOCATION_SCREEN } from '#/state/analytics/screenNames';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getGoogleGeocodeCurrentFormattedAddress } from '#/state/services/stores/places';
import { validate } from './useAddressChoice';

/** Whether the phone may say where it is, which the customer is asked once. */
export function useLocationPermission(navigation: Navigation) {
  const dispatch = useAppDispatch();
  const { didRequestLocationPermission, isLocationServicesEnabled } = useAppSelector(state => state.deviceSettings);

  const ask = () => {
    if (didRequestLocationPermission) return;
    dispatch(deviceLocationPermissionAction(LocationPermissionActionType.REQUEST_PERMISSION));
  };
  useNavigationEvent(navigation, 'didFocus', ask);
  useChange(didRequestLocationPermission, ask);
  return isLocationServicesEnabled;
}

export type CurrentAddress = { placeId: string; formattedAddress: string; location?: Position };

/** The address where the phone is: nothing until it is known, and null when there is none. */
export function useCurrentAddress(isAllowed: boolean) {
  const dispatch = useAppDispatch();
  const coordinates = useAppSelector(state => state.deviceSettings.deviceCoordinates);
  const { latitude, longitude } = coordinates ?? {};
  const isAnswered = coordinates !== undefined;
  const [address, setAddress] = useState<CurrentAddress | null>();

  useEffect(() => {
    if (isAllowed) dispatch(getDeviceCoordinatesAction());
  }, [dispatch, isAllowed]);

  useEffect(() => {
    if (!isAllowed || !isAnswered) return;
    const position = { latitude, longitude };
    if (!isPosition(position)) return setAddress(null);
    trackDeliveryLocationGeocodeRequest({ app_screen_view: DELIVERY_LOCATION_SCREEN });
    const lookup = getGoogleGeocodeCurrentFormattedAddress(position).subscribe({
      next({ results }) {
        const { formatted_address, place_id, geometry } = results?.[0] ?? {};
        const { lat, lng } = geometry?.location ?? {};
        const location = { latitude: lat ?? undefined, longitude: lng ?? undefined };
        const isFound = formatted_address && place_id;
        // The phone stands there, so nothing follows from the verdict.
        if (formatted_address) validate(formatted_address).subscribe({ error: noop });
        setAddress(
          isFound
            ? {
                placeId: place_id,
                formattedAddress: formatted_address,
                location: isPosition(location) ? location : undefined,
              }
            : null,
        );
      },
      error: () => setAddress(null),
    });
    return () => lookup.unsubscribe();
  }, [isAllowed, isAnswered, latitude, longitude]);

  return address;
}
