import { useEffect, useEffectEvent, useRef } from 'react';
import { defer, Subscription, switchMap } from 'rxjs';
import type { Position } from '#/foundation/distance';
import { checkPermission } from '#/platform/permissions';
import { updateCurrentLocationAction } from '#/state/actions/stores/stores';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getCurrentPosition, handleLocationError } from '#/state/services/app/location';

const mayKnow = async () => (await checkPermission('location')) === 'granted';

/** Looks for the phone anew. Nobody is asked for it unless the owner's `isAllowed` does so. */
export function usePhoneSearch(caughtIn: string, isAllowed: () => Promise<boolean> = mayKnow) {
  const dispatch = useAppDispatch();
  const search = useRef(Subscription.EMPTY);
  useEffect(() => () => search.current.unsubscribe(), []);

  return (onFound?: (place: Position) => void) => {
    search.current.unsubscribe();
    search.current = defer(isAllowed)
      .pipe(switchMap(allowed => getCurrentPosition(!allowed)))
      .subscribe({
        next(position) {
          if (!position) return;
          const { latitude, longitude } = position.coords;
          dispatch(updateCurrentLocationAction({ latitude, longitude }));
          onFound?.({ latitude, longitude });
        },
        error: error => handleLocationError(error, caughtIn),
      });
  };
}

type Options = {
  /** Where the customer was a while ago won't do. */
  isFresh?: boolean;
};

/** Where the customer is, if the phone may say so. */
export function usePhonePlace(caughtIn: string, { isFresh = false }: Options = {}) {
  const place = useAppSelector(state => state.stores.currentLocation);
  const search = usePhoneSearch(caughtIn);
  const find = useEffectEvent(() => (isFresh || !place) && search());
  useEffect(() => void find(), []);
  return place;
}
