/*
 * Checks which trouble is told after a store search. Each case sends the phone's position, a
 * search and its outcome through a real store, then reads the hook against the state that results.
 */
import { renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it } from 'vitest';
import type { AppAction } from '#/state/actions';
import {
  getStoresAction,
  getStoresFailureAction,
  getStoresSuccessAction,
  updateCurrentLocationAction,
} from '#/state/actions/stores/stores';
import { startStore } from '#/state/store.testing';
import { useSearchTrouble } from './useSearchTrouble';

/**
 * Where the phone is. One case searches at a copy of this object, so the two positions have to be
 * matched by their numbers and not by identity.
 */
const here = { latitude: 38.84, longitude: -97.61 };
const there = { latitude: 38.76, longitude: -97.45 };
/**
 * An answer without stores. Only the search before it decides whether that means around the phone
 * or around another place.
 */
const none = getStoresSuccessAction({ nearestStores: [], favoriteStores: [] }, here);

it.each<[string, AppAction, AppAction, string]>([
  ['none around the phone', getStoresAction(false), none, 'noStoresAround'],
  ['none around the phone that the map has located', getStoresAction(true, { ...here }), none, 'noStoresAround'],
  ['none around another place', getStoresAction(true, there), none, 'noStores'],
  ['no connection', getStoresAction(false), getStoresFailureAction({ error: 'Error-0' }), 'storesOffline'],
  ['a fault of the server', getStoresAction(false), getStoresFailureAction({ error: 'Error-503' }), 'storesFailed'],
  [
    'what a dialog has told already',
    getStoresAction(false),
    getStoresFailureAction({ error: 'SE500', displayType: 'Custom Dialog' }),
    'storesMissing',
  ],
])('tells what a search ended with: %s', (_, search, outcome, trouble) => {
  const store = startStore();
  // The order matters: the phone's position must be known before the search, and the outcome must
  // come last.
  for (const action of [updateCurrentLocationAction(here), search, outcome]) store.dispatch(action);
  const { result } = renderHook(() => useSearchTrouble(false), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  expect(result.current).toBe(trouble);
});
