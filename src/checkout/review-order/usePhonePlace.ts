import { useEffect, useEffectEvent } from 'react';
import { firstValueFrom } from 'rxjs';
import { checkPermission } from '../../platform/permissions';
import { updateCurrentLocationAction } from '../../state/actions/stores';
import { REVIEW_ORDER_SCREEN } from '../../state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { getCurrentPosition, handleLocationError } from '../../state/services/location';

/** Where the customer is, if the phone may say so. Nobody is asked for it here. */
export function usePhonePlace() {
  const dispatch = useAppDispatch();
  const currentLocation = useAppSelector(state => state.stores.currentLocation);
  const find = useEffectEvent(async () => {
    if (currentLocation || (await checkPermission('location')) !== 'granted') return;
    const fix = await firstValueFrom(getCurrentPosition());
    if (fix) dispatch(updateCurrentLocationAction(fix.coords));
  });
  useEffect(() => {
    find().catch(failure => handleLocationError(failure, REVIEW_ORDER_SCREEN));
  }, []);
  return currentLocation;
}
