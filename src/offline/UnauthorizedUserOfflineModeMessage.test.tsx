import { screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { OfflineModeTrigger } from '#/foundation/constants';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { setOnlineAction } from '#/state/actions/app/network';
import { startStore } from '#/state/store.testing';
import { UnauthorizedUserOfflineModeMessage } from './UnauthorizedUserOfflineModeMessage';

it.each([
  ['a lost network', OfflineModeTrigger.NETWORK, true],
  ['maintenance', OfflineModeTrigger.APP_MAINTENANCE, false],
])('blames the connection for %s: %s', (_, trigger, isBlamed) => {
  const store = startStore();
  store.dispatch(setOnlineAction(false, trigger));
  drawScreen(store, <UnauthorizedUserOfflineModeMessage />);
  expect(screen.queryAllByText(/internet connection|Try Again/).length > 0).toBe(isBlamed);
});
