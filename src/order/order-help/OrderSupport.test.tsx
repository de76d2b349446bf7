/*
 * Draws the support screen over a store that already holds one refunded order, sends the app away
 * and back, then checks that a load was dispatched and that the list stayed on the page.
 */
import { act, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { RuvoAppState } from '#/foundation/constants';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { appStateUpdateAction } from '#/state/actions/session/session';
import { loadOrderSupportListSuccessAction } from '#/state/actions/support/orderSupport';
import { startStore } from '#/state/store.testing';
import { OrderSupportScreen } from './OrderSupport';

it('asks where the deliveries are when the customer comes back to the app, and shows what is known meanwhile', () => {
  const store = startStore();
  store.dispatch(loadOrderSupportListSuccessAction({ refunded: [{ orderId: 7 }] }));
  drawScreen(store, <OrderSupportScreen navigation={createTestNavigation().navigation} />);
  // The app has to leave before it can come back, so the two states go in this order, with an act
  // for each.
  for (const state of [RuvoAppState.BACKGROUND, RuvoAppState.ACTIVE]) {
    act(() => void store.dispatch(appStateUpdateAction(state)));
  }
  expect(store.dispatched.map(({ type }) => type)).toContain('LOAD_ORDER_SUPPORT_LIST');
  // This link belongs to the list of orders, which gives way to another face on an error or when
  // all lists are empty.
  expect(screen.queryByText('VIEW ALL MOBILE ORDERS')).not.toBeNull();
});
