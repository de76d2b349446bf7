/*
 * Checks that looking up a place raises the loading state at once, hands the position on once, and
 * then leaves that state to whatever search follows.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it, vi } from 'vitest';
import { createTestNavigation } from '#/router/screen.testing';
import { getStoresAction } from '#/state/actions/stores/stores';
import { serve, startStore } from '#/state/store.testing';
import { usePlaceLookup } from './usePlaceLookup';

it.each([
  ['ends its own waiting where the search has a sign of its own', false],
  ['leaves the app waiting for a search that holds it up', true],
])('%s', async (_, isHeldUp) => {
  serve(() => ({ body: { location: { latitude: 38.8, longitude: -97.6 } } }));
  const store = startStore();
  const { navigation } = createTestNavigation();
  // In the second case the callback starts a store search of its own. The lookup must end its
  // waiting before it calls this, or it would also end the waiting that the search has just begun.
  const search = vi.fn(place => void (isHeldUp && store.dispatch(getStoresAction(true, place))));
  const { result } = renderHook(() => usePlaceLookup(navigation, 'test', search), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  result.current.lookUpPlace('larkmoor');
  expect(store.getState().loading.isActive).toBe(true);
  await waitFor(() => expect(search).toHaveBeenCalledExactlyOnceWith({ latitude: 38.8, longitude: -97.6 }));
  expect(store.getState().loading.isActive).toBe(isHeldUp);
});
