import { useRef, useState } from 'react';
import { finalize, Subscription } from 'rxjs';
import { captureException } from '#/foundation/crashReport';
import type { Position } from '#/foundation/distance';
import type { Whereabouts } from '#/router/types';
import { useVisit } from '#/router/useVisit';
import { finishLoadingStoresAction, startLoadingStoresAction } from '#/state/actions/stores/stores';
import { useAppDispatch } from '#/state/hooks';
import { getGooglePlaceCoordinates } from '#/state/services/stores/places';

/** Turns a place that was chosen in the search box into its position. The customer waits behind the loading overlay. */
export function usePlaceLookup(navigation: Whereabouts, caughtIn: string, onFound: (place: Position) => void) {
  const dispatch = useAppDispatch();
  const [isPlaceLost, setIsPlaceLost] = useState(false);
  const lookup = useRef(Subscription.EMPTY);
  useVisit(navigation, { end: () => lookup.current.unsubscribe() });

  function lookUpPlace(placeId: string) {
    lookup.current.unsubscribe();
    setIsPlaceLost(false);
    dispatch(startLoadingStoresAction());
    let found: Position | undefined;
    lookup.current = getGooglePlaceCoordinates(placeId)
      .pipe(
        finalize(() => {
          dispatch(finishLoadingStoresAction());
          // Only then: the search may raise an overlay of its own.
          if (found) onFound(found);
        }),
      )
      .subscribe({
        next(place) {
          found = place;
          setIsPlaceLost(!place);
        },
        error(error) {
          setIsPlaceLost(true);
          captureException(error, { extra: { caughtIn } });
        },
      });
  }

  return { isPlaceLost, lookUpPlace };
}
