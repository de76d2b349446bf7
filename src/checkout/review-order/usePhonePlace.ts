/*
 * Returns the location kept in the store and, when the page opens without one, asks the phone. The
 * answer is dispatched to the store and comes back through the selector.
 */
import { useEffect, useEffectEvent } from 'react';
import { updateCurrentLocationAction } from '#/state/actions/stores/stores';
import { REVIEW_ORDER_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { findPhonePlace } from '#/state/services/app/location';

/** Where the customer is, if the phone may say so. */
export function usePhonePlace() {
  const dispatch = useAppDispatch();
  const currentLocation = useAppSelector(state => state.stores.currentLocation);
  const find = useEffectEvent(async () => {
    const place = currentLocation ? undefined : await findPhonePlace(REVIEW_ORDER_SCREEN);
    if (place) dispatch(updateCurrentLocationAction(place));
  });
  // Runs once per mount; a location that is cleared later isn't looked up again.
  useEffect(() => {
    find();
  }, []);
  return currentLocation;
}
