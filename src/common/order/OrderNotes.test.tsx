/*
 * Checks which store's salt limit applies to an order, by counting the warnings on the screen.
 * Each case puts a reply into a real store through the app's own actions, then draws the order's
 * line and its notes together. The line has 2400 in every case; only the order's state and store
 * differ.
 */
import { screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { loadBagDetailsSuccessAction } from '#/state/actions/bag/orderBag';
import type { OrderReply } from '#/state/actions/bag/orderRecord';
import { getAppPreferenceSuccessAction } from '#/state/actions/session/appStart';
import { loadOrderingSummarySuccessAction } from '#/state/actions/tracking/orderingSummary';
import { startStore } from '#/state/store.testing';
import { OrderBagItemCell } from './OrderBagItemCell';
import { OrderNotes } from './OrderNotes';

/**
 * One mark stands in the line's nutrition row, the other above the disclaimer in the notes.
 */
const BESIDE_LINE_AND_BELOW = 2;

// With no limit of its own the bag falls back on the chosen store's 2300, and 2400 exceeds it.
// Under 2500 the line is fine, but the notes still warn because a limit exists. A limit of 0
// counts as none, and the fallback is not used. Store numbers match despite a leading zero: "1204"
// is "01204".
it.each<[string, OrderReply, number]>([
  ['the bag names no limit', {}, BESIDE_LINE_AND_BELOW],
  ['the bag names a higher one', { store: { sodiumThreshold: 2500 } }, 1],
  ['the bag’s own store has none', { store: { sodiumThreshold: 0 } }, 0],
  [
    'an order was placed at the chosen store',
    { orderStatus: 'SUBMITTED', store: { storeNumber: '1204' } },
    BESIDE_LINE_AND_BELOW,
  ],
  ['an order was placed at another store', { orderStatus: 'SUBMITTED', storeNumber: '00571' }, 0],
  ['nobody knows where an order was placed', { orderStatus: 'SUBMITTED' }, 0],
])('warns of salt by the limit of the order’s store, where %s', (_, reply, marks) => {
  const store = startStore();
  const preferences = [{ preferenceCategory: 'sodium.warning.feature.enabled', description: 'true' }];
  const selectedStore = { storeNumber: '01204', sodiumThreshold: 2300 };
  // The menu items come after the spread, so every case gets the same line.
  const orderData = { ...reply, menuItems: [{ orderMenuItemId: 1, displayName: 'Club', totalSodium: 2400 }] };
  store.dispatch(getAppPreferenceSuccessAction({ preferences }));
  store.dispatch(loadOrderingSummarySuccessAction({ orderingSummaryData: { selectedStore } }));
  store.dispatch(loadBagDetailsSuccessAction({ orderData, includeRecommendations: false }));
  const order = store.getState().currentOrder.currentOrder;
  drawScreen(
    store,
    <>
      {order.menuItems.map(line => (
        <OrderBagItemCell key={line.orderMenuItemId} line={line} />
      ))}
      <OrderNotes order={order} />
    </>,
  );
  // `queryAllByText` returns an empty list where `getAllByText` would throw, which the cases with
  // 0 marks need.
  expect(screen.queryAllByText('Sodium Warning')).toHaveLength(marks);
});
