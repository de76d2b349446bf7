/*
 * Adds the store locator's tracking to the shared place lookup. The returned lookUpPlace records
 * the choice and then passes on only the place's id, while isPlaceLost comes through unchanged.
 */
import { usePlaceLookup } from '#/common/stores/usePlaceLookup';
import type { Position } from '#/foundation/distance';
import type { Whereabouts } from '#/router/types';
import { trackSelectStoreComponentTap } from '#/state/analytics/stores';
import {
  EventHeaderTags,
  type STORE_SEARCH_LIST_SCREEN,
  type STORE_SEARCH_MAP_SCREEN,
} from '#/state/analytics/vocabulary';

/**
 * The screen goes into the tracked event, while caughtIn is handed to the shared lookup.
 */
type Owner = { screen: typeof STORE_SEARCH_LIST_SCREEN | typeof STORE_SEARCH_MAP_SCREEN; caughtIn: string };

/** The lookup of the store locator, which records what was looked for. */
export function useStorePlaceLookup(
  navigation: Whereabouts,
  { screen, caughtIn }: Owner,
  onFound: (place: Position) => void,
) {
  const { isPlaceLost, lookUpPlace } = usePlaceLookup(navigation, caughtIn, onFound);
  return {
    isPlaceLost,
    // Tracked before the lookup starts, so a choice is recorded even if its place is never found.
    // The typed text is lower-cased, which makes "Main" and "main" one search term.
    lookUpPlace(typedText: string, placeId: string, description: string) {
      trackSelectStoreComponentTap({
        app_screen_view: screen,
        custom_screen_name: screen,
        search_term: typedText.toLowerCase(),
        component_type: EventHeaderTags.LIST_OPTION,
        component_label: 'location search autocomplete suggestion',
        component_value: description,
      });
      lookUpPlace(placeId);
    },
  };
}
