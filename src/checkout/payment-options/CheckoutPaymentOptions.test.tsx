import { screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { loadOrderingSummarySuccessAction } from '#/state/actions/tracking/orderingSummary';
import { startStore } from '#/state/store.testing';
import { CheckoutPaymentOptionsScreen } from './CheckoutPaymentOptions';

it.each([
  ['a store whose register takes payments', true, 'To pay in the store, choose In-store Pickup.'],
  ['a store that takes none at all', false, 'This store can’t take payments right now.'],
])('says to a curbside customer of %s what helps', (_, isInStorePaymentAvailable, words) => {
  const store = startStore();
  const selectedStore = { isStoreOpen: true, isInStorePaymentAvailable };
  store.dispatch(loadOrderingSummarySuccessAction({ orderingSummaryData: { selectedStore } }));
  store.dispatch(confirmOrderSetupAction(1));
  drawScreen(store, <CheckoutPaymentOptionsScreen navigation={createTestNavigation().navigation} />);
  expect(screen.queryByText(words)).not.toBeNull();
});
