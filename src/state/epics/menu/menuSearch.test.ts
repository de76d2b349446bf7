/*
 * Runs the menu search epic in a test store with a mocked search service and fake timers. Each
 * test types through `start()`, moves the clock past the typing pause and reads the names that
 * ended up in the state. Covered are the pause itself, answers that come too late, failures, and
 * the filtering by delivery menu and withheld categories.
 */
import { of, Subject, throwError } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DeliveryMethods } from '#/foundation/constants';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { loadMenuSuccessAction } from '#/state/actions/menu/menu';
import { parseMenu } from '#/state/actions/menu/menuRecord';
import {
  type MenuSearchReply,
  resetMenuItemSearchAction,
  searchMenuItemsAction,
} from '#/state/actions/menu/menuSearch';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import type { searchForMenuItem } from '#/state/services/menu/menu';
import { startStore } from '#/state/store.testing';
import { createSearchMenuItemsEpic } from './menuSearch';

const found = (...names: string[]) => ({
  httpStatus: 200,
  menuItems: names.map(displayName => ({ displayName })),
});

const search = vi.fn<typeof searchForMenuItem>();
// The epic waits on a timer, so the clock must be faked before a test types. The reset also
// removes answers that an earlier test has set; by default a search finds one item named like the
// text.
beforeEach(() => {
  vi.useFakeTimers();
  search.mockReset();
  search.mockImplementation((_, text) => of(found(text)));
});
afterEach(() => vi.useRealTimers());

function start() {
  const started = startStore(createSearchMenuItemsEpic(search));
  const type = (text: string) => started.dispatch(searchMenuItemsAction(text, '00571'));
  // Stays undefined as long as the state holds no result, which differs from the empty list of a
  // search that found nothing.
  const names = () => started.getState().menuSearch.menuItems?.map(({ displayName }) => displayName);
  return { ...started, type, names };
}

it('finds for a delivery only what is brought', () => {
  const { dispatch, type, names } = start();
  const menuItems = [{ menuItemUUID: 'latte', displayName: 'latte' }];
  dispatch(
    confirmOrderSetupAction(DeliveryMethods.IN_APP_DELIVERY, { storeNumber: '00571', coords: null, address: null }),
  );
  const categories = [{ displayName: 'Coffee', menuItems }];
  // The menu calls the store '571' and the order '00571'. The epic filters by the menu only if it
  // belongs to the order's store, so the two spellings must count as one store here.
  dispatch(loadMenuSuccessAction(parseMenu({ storeNumber: '571', jsonMenu: { categories } }), true));
  // The service offers 'gas' as well, which the loaded menu lacks; it has to disappear for a
  // delivery.
  search.mockReturnValue(
    of({ httpStatus: 200, menuItems: [...menuItems, { menuItemUUID: 'gas', displayName: 'gas' }] }),
  );
  type('lat');
  vi.advanceTimersByTime(300);
  expect(names()).toEqual(['latte']);
});

it('searches once the customer has stopped typing', () => {
  const { type, names } = start();
  // Every new text arrives one millisecond before the pause ends and starts it again. So 897 ms
  // pass without a search, and the next millisecond sends only 'latte'.
  for (const text of ['lat', 'latt', 'latte']) {
    type(text);
    vi.advanceTimersByTime(299);
  }
  expect(search).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(search.mock.calls).toEqual([['00571', 'latte']]);
  expect(names()).toEqual(['latte']);
});

it.each([
  ['a newer search', searchMenuItemsAction('latte', '00571'), ['latte']],
  ['a cleared field', resetMenuItemSearchAction(), undefined],
  ['a sign-out', logoutSuccessAction(), undefined],
])('passes over what comes after %s', (_, action, expected) => {
  // The subject holds back the first answer until the test releases it; a newer search gets the
  // default answer.
  const late = new Subject<MenuSearchReply & { httpStatus: number }>();
  search.mockReturnValueOnce(late);
  const { dispatch, type, names } = start();
  type('lat');
  vi.advanceTimersByTime(300);
  dispatch(action);
  // Gives the newer search its own pause, so that its result is already there when 'lateral'
  // arrives late.
  vi.advanceTimersByTime(300);
  late.next(found('lateral'));
  expect(names()).toEqual(expected);
});

it('keeps what it found when a search fails, and goes on searching', () => {
  const { type, names, getState } = start();
  const searchFor = (text: string) => {
    type(text);
    vi.advanceTimersByTime(300);
  };
  searchFor('latte');
  // Fails once only. The following search for 'soup' shows that an error ends its own search and
  // not the whole epic.
  search.mockReturnValueOnce(throwError(() => ({ error: 'SE500' })));
  searchFor('bagel');
  expect(getState().menuSearch).toMatchObject({ isLoading: false, error: { error: 'SE500' } });
  expect(names()).toEqual(['latte']);
  searchFor('soup');
  expect(names()).toEqual(['soup']);
});

it.each([
  ['at the store, whose menu doesn’t have it', DeliveryMethods.IN_STORE_PICKUP, ['Ginger Beer']],
  ['at the door, where the age is asked for', DeliveryMethods.IN_APP_DELIVERY, ['Lager', 'Ginger Beer']],
])('finds what is for adults only where it is offered: %s', (_, method, expected) => {
  const menuItems = [
    { displayName: 'Lager', categoryName: 'Alcohol' },
    { displayName: 'Ginger Beer', categoryName: 'Bottles & Cans' },
  ];
  search.mockReturnValue(of({ httpStatus: 200, menuItems }));
  // No menu is loaded in this test, so nothing is filtered by it; the two rows differ only in the
  // categories withheld for the delivery method.
  const { dispatch, type, names } = start();
  dispatch(confirmOrderSetupAction(method));
  type('beer');
  vi.advanceTimersByTime(300);
  expect(names()).toEqual(expected);
});

it('finds nothing in an answer without a list', () => {
  search.mockReturnValue(of({ httpStatus: 204 }));
  const { type, names } = start();
  type('latte');
  vi.advanceTimersByTime(300);
  // An empty list and not undefined: the search counts as done even though the reply had no items.
  expect(names()).toEqual([]);
});
