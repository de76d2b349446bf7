/*
 * Checks that both questions about the chosen store stay open while a load keeps that store, and
 * are dismissed once a load gives it up.
 */
import { act } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { loadFuelHomeDataAction, setSelectedFuelStoreAction } from '#/state/actions/fuel/fuel';
import { startStore } from '#/state/store.testing';
import { FuelRewardInapplicableModal } from './FuelRewardInapplicableModal';
import { LocationConfirmationModal } from './LocationConfirmationModal';

it.each([
  ['the right store', <LocationConfirmationModal key="place" />],
  ['a reward that is forbidden there', <FuelRewardInapplicableModal key="reward" />],
])('asks about %s only as long as it stays the chosen one', (_, question) => {
  const { dispatch, dispatched, ...store } = startStore();
  dispatch(setSelectedFuelStoreAction({ storeNumber: '1', isNewJersey: false }));
  drawScreen({ ...store, dispatch, dispatched }, question);
  // Empties the record in place, since the store goes on writing to the same array, and returns
  // only what this load set off.
  const load = (keepsStore: boolean) => {
    dispatched.length = 0;
    act(() => void dispatch(loadFuelHomeDataAction(false, keepsStore)));
    return dispatched.map(({ type }) => type);
  };
  // The keeping load comes first: the dialog answers to a change of isStoreKept, which the second
  // load brings about.
  expect(load(true)).not.toContain('DISMISS_MODAL');
  expect(load(false)).toContain('DISMISS_MODAL');
});
