/*
 * Checks how favourites are added, removed and renamed, with a mock in place of each of the three
 * requests. No epic here answers the reload of the lists, so a test can count how often it is
 * asked for, and whatever changes in the state comes from the success actions alone.
 */
import { of, Subject, throwError } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { loadRecentAndFavoriteMenuItemsSuccessAction } from '#/state/actions/home/customerHome';
import { parseRecentsAndFavorites, type SentSavedItem } from '#/state/actions/home/customerHomeItems';
import {
  favoriteMenuItemAction,
  renameFavoriteMenuItemAction,
  unfavoriteMenuItemAction,
} from '#/state/actions/menu/menuFavorites';
import type * as services from '#/state/services/menu/menuFavorites';
import { startStore } from '#/state/store.testing';
import { createFavoriteMenuItemEpic, createUnfavoriteMenuItemEpic, renameFavoriteMenuItemEpic } from './menuFavorites';

const reply = { httpStatus: 200 };
const add = vi.fn<typeof services.addFavoriteMenuItem>();
const remove = vi.fn<typeof services.removeFavoriteMenuItem>();
const rename = vi.fn<typeof services.renameFavoriteMenuItem>();

beforeEach(() => {
  // Drops the answers and calls of the test before, then lets each request succeed by default.
  for (const request of [add, remove, rename]) request.mockReset().mockReturnValue(of(reply));
});

function start(held = 0, recentMenuItems: readonly SentSavedItem[] = []) {
  const started = startStore(
    createFavoriteMenuItemEpic(add),
    createUnfavoriteMenuItemEpic(remove),
    renameFavoriteMenuItemEpic(rename),
  );
  // The ids run from 0, so `held = 10` gives 0 to 9 and the favourite 3 that one row replaces is
  // among them.
  const favoriteMenuItems = Array.from({ length: held }, (_, favoriteId) => ({ favoriteId }));
  const items = parseRecentsAndFavorites({ favoriteMenuItems, recentMenuItems });
  started.dispatch(loadRecentAndFavoriteMenuItemsSuccessAction(items));
  const count = (type: string) => started.dispatched.filter(action => action.type === type).length;
  return { ...started, count };
}

// Nine leave room for one more and ten for none, but replacing number 3 of ten counts only the
// nine others.
it.each([
  ['a new one fits beside nine', 9, {}, 1],
  ['a new one is too many beside ten', 10, {}, 0],
  ['one that replaces another fits beside ten', 10, { replacedFavoriteId: 3 }, 1],
])('of favourites %s', (_, held, fields, sent) => {
  const { dispatch, getState, count } = start(held);
  dispatch(favoriteMenuItemAction({ menuItemId: 'latte', ...fields }));
  // A request and the dialog exclude each other: one sent means no dialog, none sent means one.
  expect([add.mock.calls.length, count('OPEN_MODAL')]).toEqual([sent, 1 - sent]);
  expect(getState().loading.isActive).toBe(sent === 1);
});

const changes = [
  ['a new favourite', favoriteMenuItemAction({ menuItemId: 'latte' }), add],
  ['a removed one', unfavoriteMenuItemAction(7, true), remove],
  ['a renamed one', renameFavoriteMenuItemAction({ alias: 'Lunch', favoriteId: 7, isCombo: true }), rename],
] as const;

it.each(changes)('renews the lists after %s', (_, action) => {
  const { dispatch, count } = start();
  dispatch(action);
  expect(count('LOAD_RECENT_AND_FAVORITE_MENU_ITEMS')).toBe(1);
});

it.each(changes)('tells the customer when %s wasn’t saved, and asks what is', (_, action, request) => {
  // The failure is marked to be ignored, and the customer must hear of it all the same, having
  // asked for the change.
  request.mockReturnValue(throwError(() => ({ error: 'Error-0', displayType: 'Ignore' })));
  const { dispatch, getState, count } = start();
  dispatch(action);
  expect([count('OPEN_MODAL'), count('LOAD_RECENT_AND_FAVORITE_MENU_ITEMS')]).toEqual([1, 1]);
  expect(getState().loading.isActive).toBe(false);
});

it('loses none of several that come at once', () => {
  // Holds up the first request only; the second would be answered at once if it were sent.
  const slow = new Subject<typeof reply>();
  add.mockReturnValueOnce(slow);
  const { dispatch, count } = start();
  for (const menuItemId of ['latte', 'bagel']) dispatch(favoriteMenuItemAction({ menuItemId }));
  // Were the two sent side by side, the bagel would already count as one here.
  expect(count('FAVORITE_MENU_ITEM_SUCCESS')).toBe(0);
  slow.next(reply);
  // The first request has to complete, not just answer, before its turn is surely over.
  slow.complete();
  expect(count('FAVORITE_MENU_ITEM_SUCCESS')).toBe(2);
});

it('shows a change that was saved, even when the lists can’t be loaded anew', () => {
  // Favourites 0, 1 and 2 are held, and the second recent item is favourite 1. Removing that one
  // must therefore change both lists.
  const { dispatch, getState } = start(3, [{ orderMenuItemId: 1 }, { orderMenuItemId: 2, favoriteId: 1 }]);
  dispatch(favoriteMenuItemAction({ orderMenuItemId: 1 }));
  dispatch(unfavoriteMenuItemAction(1, false));
  dispatch(renameFavoriteMenuItemAction({ alias: 'Lunch', favoriteId: 2 }));
  expect(getState().home).toMatchObject({
    favoriteMenuItems: [{ favoriteId: 0 }, { favoriteId: 2, alias: 'Lunch' }],
    recentMenuItems: [{ isFavorite: true }, { isFavorite: false, favoriteId: null }],
  });
});
