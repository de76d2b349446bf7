import { screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { loadOrderingSummarySuccessAction } from '#/state/actions/tracking/orderingSummary';
import { startStore } from '#/state/store.testing';
import { CheckoutPaymentOptionsScreen } from './CheckoutPaymentOptions';

it.each([
  ['a curbside customer of a store whose register does', 1, true, 'To pay in the store, choose In-store Pickup.'],
  ['a curbside customer of a store that takes none at all', 1, false, 'This store can’t take payments right now.'],
  ['who waits at home', 2, true, 'This store can’t take payments right now.'],
] as const)('says what helps where nobody can pay in the app: to %s', (_, method, isInStorePaymentAvailable, words) => {
  const store = startStore();
  const selectedStore = { isStoreOpen: true, isInStorePaymentAvailable };
  store.dispatch(loadOrderingSummarySuccessAction({ orderingSummaryData: { selectedStore } }));
  store.dispatch(confirmOrderSetupAction(method));
  drawScreen(store, <CheckoutPaymentOptionsScreen navigation={createTestNavigation().navigation} />);
  expect(screen.queryByText(words)).not.toBeNull();
});
