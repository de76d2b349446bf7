import { act } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { OfflineModeTrigger } from '#/foundation/constants';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { openModalAction } from '#/state/actions/app/modal';
import { setOnlineAction } from '#/state/actions/app/network';
import { forceAppStartupAction } from '#/state/actions/session/session';
import { startStore } from '#/state/store.testing';
import { AppEntryPointScreen } from './AppEntryPointScreen';
import { routeByConnection, setupAppData } from './startUp';

vi.mock('#/navigation/BaseNavigator', () => ({ BaseNavigator: () => null }));
vi.mock('./startUp', () => ({
  fetchHomeAhead: vi.fn(),
  goToFailSafe: vi.fn(),
  routeByConnection: vi.fn(),
  setupAppData: vi.fn(),
}));

function open() {
  const store = startStore();
  drawScreen(store, <AppEntryPointScreen />);
  return store;
}

it('starts anew each time that the customer asks for it', () => {
  const { dispatch } = open();
  for (const times of [1, 2]) {
    act(() => void dispatch(forceAppStartupAction(true)));
    expect(setupAppData).toHaveBeenCalledTimes(times);
  }
});

it('closes a dialog with the network, once the offline pages have kept what is still to be read', () => {
  const { dispatch, getState } = open();
  const isOpen = () => getState().modal.isActive;
  const wasOpen: boolean[] = [];
  vi.mocked(routeByConnection).mockImplementation(async () => void wasOpen.push(isOpen()));
  act(() => void dispatch(openModalAction('ERROR_MODAL', { title: 'No Answer', description: 'Please look.' })));
  act(() => void dispatch(setOnlineAction(false, OfflineModeTrigger.NETWORK)));
  expect([...wasOpen, isOpen()]).toEqual([true, false]);
});
