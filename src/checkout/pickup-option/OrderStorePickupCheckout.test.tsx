/*
 * Draws the pickup option screen, hands it a store's reply and looks for the title. An empty list
 * and a reply without one must lead to different titles: the first is an answer, the second isn't.
 */
import { act, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { type DeliveryMethodsReply, getStoreDeliveryDetailsSuccessAction } from '#/state/actions/stores/storeDetails';
import { startStore } from '#/state/store.testing';
import { OrderStorePickupCheckoutScreen } from './OrderStorePickupCheckout';

it.each<[string, DeliveryMethodsReply, string]>([
  ['has none', { deliveryOptions: [] }, 'No pickup right now'],
  ['doesn’t say', {}, 'We couldn’t load the ways to pick up'],
])('tells the truth of a store that %s to pick up an order', (_, reply, title) => {
  const store = startStore();
  const { navigation } = createTestNavigation();
  drawScreen(store, <OrderStorePickupCheckoutScreen navigation={navigation} />);
  // act lets the render that follows the dispatch finish before the title is looked for.
  act(() => void store.dispatch(getStoreDeliveryDetailsSuccessAction(reply)));
  expect(screen.queryByText(title)).not.toBeNull();
});
