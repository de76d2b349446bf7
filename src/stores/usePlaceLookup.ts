/*
 * Looks up the coordinates of a chosen place, one lookup at a time, and hands them to the caller's
 * onFound. Each call records the choice, drops the lookup before it and raises the loading
 * overlay. A failure or an empty answer sets isPlaceLost and lowers the overlay again.
 */
import { useEffect, useRef, useState } from 'react';
import { finalize, Subscription } from 'rxjs';
import { captureException } from '#/foundation/crashReport';
import type { Position } from '#/foundation/distance';
import { finishLoadingStoresAction, startLoadingStoresAction } from '#/state/actions/stores/stores';
import { trackSelectStoreComponentTap } from '#/state/analytics/stores';
import {
  EventHeaderTags,
  type STORE_SEARCH_LIST_SCREEN,
  type STORE_SEARCH_MAP_SCREEN,
} from '#/state/analytics/vocabulary';
import { useAppDispatch } from '#/state/hooks';
import { getGooglePlaceCoordinates } from '#/state/services/stores/places';

type Owner = { screen: typeof STORE_SEARCH_LIST_SCREEN | typeof STORE_SEARCH_MAP_SCREEN; caughtIn: string };

/** Turns a place that was chosen in the search box into its position. The customer waits behind the loading overlay. */
export function usePlaceLookup({ screen, caughtIn }: Owner, onFound: (place: Position) => void) {
  const dispatch = useAppDispatch();
  const [isPlaceLost, setIsPlaceLost] = useState(false);
  // EMPTY is a subscription already closed, so the first unsubscribe does nothing and no null
  // check is needed.
  const lookup = useRef(Subscription.EMPTY);
  // Leaving the screen also runs finalize, so a pending lookup doesn't leave the overlay up.
  useEffect(() => () => lookup.current.unsubscribe(), []);

  function lookUpPlace(typedText: string, placeId: string, description: string) {
    trackSelectStoreComponentTap({
      app_screen_view: screen,
      custom_screen_name: screen,
      search_term: typedText.toLowerCase(),
      component_type: EventHeaderTags.LIST_OPTION,
      component_label: 'location search autocomplete suggestion',
      component_value: description,
    });

    // Must come before the start below: the old lookup's finalize lowers the overlay, and would
    // otherwise lower it for the new one.
    lookup.current.unsubscribe();
    setIsPlaceLost(false);
    dispatch(startLoadingStoresAction());
    // Belongs to this call alone, so a later lookup can't change what an earlier one does on
    // ending.
    let isFound = false;
    lookup.current = getGooglePlaceCoordinates(placeId)
      // The search that follows raises the overlay for itself.
      .pipe(finalize(() => !isFound && dispatch(finishLoadingStoresAction())))
      .subscribe({
        next(place) {
          isFound = place !== undefined;
          setIsPlaceLost(!isFound);
          if (place) onFound(place);
        },
        error(error) {
          setIsPlaceLost(true);
          captureException(error, { extra: { caughtIn } });
        },
      });
  }

  return { isPlaceLost, lookUpPlace };
}
