/*
 * Tests the saved items on Home through the row that holds them, with a store that records what is
 * dispatched. The first test adds one of two favorites and checks the buttons and the analytics
 * event. The second taps a recent item that can't go into the bag as it is, moves the customer to
 * another page or not, and then answers the question that was asked.
 */
import { fireEvent, screen } from '@testing-library/react';
import { of } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { SECTION } from '#/foundation/constants';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { logEvent } from '#/platform/phoneAnalytics';
import { parseFavoriteRecentMenuItem } from '#/state/actions/home/customerHomeItems';
import { createAddFavoriteItemToOrderEpic } from '#/state/epics/menu/favoriteItemOrder';
import { createOpenInMenuEpic } from '#/state/epics/menu/menuOpening';
import { startStore, startStoreAt } from '#/state/store.testing';
import { RecentsFavoritesHomeTile } from './RecentsFavoritesHomeTile';

// Replaces the module with mocks, so that the calls to logEvent can be read at the end of the
// first test.
vi.mock('#/platform/phoneAnalytics');

it('ticks off what was added, and not another favorite made of the same item', () => {
  // The epics do the work behind the button. The request for the order is replaced by an answer of
  // 200 that comes at once, so the test needn't wait.
  const store = startStore(
    createOpenInMenuEpic(),
    createAddFavoriteItemToOrderEpic(() => of({ httpStatus: 200 })),
  );
  // Both favorites share this menuItemUUID and differ in alias and favoriteId. A tick that went by
  // the item alone would show on both.
  const coffee = { menuItemUUID: 'coffee', isAvailable: true, isReadyForBag: true };
  const favorites = parseFavoriteRecentMenuItem(
    ['Black', 'Milky'].map(alias => ({ ...coffee, alias, favoriteId: alias })),
    true,
  );
  drawScreen(store, <RecentsFavoritesHomeTile title={SECTION.FAVORITES} dataSource={favorites} />);
  const add = (name: string) => screen.getByRole('button', { name: `Add ${name} to bag` });
  // The two buttons look alike before the tap, so the markup of one serves as the untouched look
  // for both.
  const before = add('Milky').innerHTML;
  fireEvent.click(add('Black'));
  expect(add('Black').innerHTML).not.toBe(before);
  expect(add('Milky').innerHTML).toBe(before);
  // Without a store there is no number to tell.
  const [, fields] = vi.mocked(logEvent).mock.calls.find(([name]) => name === 'add_to_cart') ?? [];
  expect(fields).toMatchObject({ badge_type: '', badge_text: '' });
  expect(fields).not.toHaveProperty('store_number');
});

const app = (name: string) => [{ routeName: 'App', key: 'App', index: 0, routes: [{ routeName: name, key: name }] }];

it.each([
  ['leads on who waits for it', 'HomeRoot', ['DeliveryOption']],
  ['leads nowhere who has gone on meanwhile', 'PayRoot', []],
])('orders anew what the menu has changed, and %s', (_, page, opened) => {
  // Kept in a variable because the routes are exchanged further down, after the question and
  // before the answer.
  const place = { index: 0, routes: app('HomeRoot') };
  const store = startStoreAt(place);
  // Unlike the favorites above, this item isn't marked as ready for the bag, so its card leads to
  // a new order.
  const recents = parseFavoriteRecentMenuItem([{ menuItemUUID: 'club', alias: 'Club', isAvailable: true }], false);
  drawScreen(store, <RecentsFavoritesHomeTile title={SECTION.RECENTS} dataSource={recents} />);
  press(/Club/);
  const question = store.dispatched.at(-1);
  // Makes a missing question fail with a clear message, and lets TypeScript know that modalProps
  // exists below.
  if (question?.type !== 'OPEN_MODAL') throw new Error('Nobody has asked');
  place.routes = app(page);
  // Calls what the modal would call when the customer agrees.
  Reflect.get(question.modalProps ?? {}, 'action')();
  // Actions other than NAVIGATE become empty arrays and vanish, which leaves the names of the
  // opened screens in order.
  expect(store.dispatched.flatMap(action => (action.type === 'NAVIGATE' ? action.routeName : []))).toEqual(opened);
  // Else the next order would begin with it.
  expect(store.getState().menu.partiallyMappedMenuItemForAdd !== undefined).toBe(opened.length > 0);
});
