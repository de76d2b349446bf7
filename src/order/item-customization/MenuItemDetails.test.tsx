/*
 * Tests the item screen from outside: a store is filled by dispatching actions, the screen is
 * drawn on it, and the checks read the page or the actions that the store has recorded. The helper
 * that opens an item dispatches first and draws second, since the screen settles how it opens on
 * its first render. Time is faked, so a test has to let it pass before anything delayed can
 * happen. The calorie service is a mock that stays silent unless a test hands it an answer.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { Activity } from 'react';
import { NEVER, of, Subject, throwError } from 'rxjs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { logEvent } from '#/platform/phoneAnalytics';
import { createTestNavigation } from '#/router/screen.testing';
import type { AppAction } from '#/state/actions';
import { hideLoadingAction } from '#/state/actions/app/common';
import { addItemToOrderAction, loadCurrentOrderSuccessAction } from '#/state/actions/bag/orderBag';
import { parseOrderItem } from '#/state/actions/bag/orderLine';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { sent } from '#/state/actions/items/condiment.testing';
import { loadMenuItemDetailsSuccessAction, setMenuItemForEditAction } from '#/state/actions/items/itemDetails';
import type { SentItemDetails } from '#/state/actions/items/itemRecord';
import { getProductGroupDetailsSuccessAction } from '#/state/actions/items/productGroupDetails';
import { type CaloriesById, getMenuItemCaloriesDetails } from '#/state/services/items/nutrition';
import { startStore } from '#/state/store.testing';
import { MenuItemDetailsScreen } from './MenuItemDetails';

// With spy set, the real functions still run and their calls are recorded, so the tests can read
// what was logged.
vi.mock('#/platform/phoneAnalytics', { spy: true });
vi.mock('#/state/services/items/nutrition', () => ({ getMenuItemCaloriesDetails: vi.fn() }));
const askForCalories = vi.mocked(getMenuItemCaloriesDetails);

const chosen = { isSelected: true };
/**
 * Exactly one bread has to be chosen, which makes it a step that moves on by itself. The toppings
 * below set no limits and start with leaf chosen.
 */
const bread = { condimentSetUUID: 'bread', minItems: 1, maxItems: 1, condiments: [sent('roll'), sent('wrap')] };
const toppings = {
  condimentSetUUID: 'toppings',
  condiments: [sent('leaf', chosen), sent('egg'), sent('ham')],
};

beforeEach(() => {
  vi.useFakeTimers();
  // An observable that never emits keeps the count open, so tests about other things need no
  // answer. The reset also drops answers queued with mockReturnValueOnce that an earlier test
  // didn't use up.
  askForCalories.mockReset().mockReturnValue(NEVER);
  // Vitest runs a function returned from beforeEach after the test, which brings the real clock
  // back even when the test fails.
  return () => vi.useRealTimers();
});

const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));

/**
 * Dispatches the extra actions ahead of the item's own, so a line to edit, a product group or a
 * full bag is already in the store when the item arrives. Fields in the given JSON override the
 * default name.
 */
function open(menuItemJson: SentItemDetails, ...before: AppAction[]) {
  const store = startStore();
  const reply = { menuItemUUID: 'club', menuItemJson: { displayName: 'Club', ...menuItemJson } };
  for (const action of [...before, loadMenuItemDetailsSuccessAction(reply, 7)]) store.dispatch(action);
  const { navigation, actions } = createTestNavigation();
  drawScreen(store, <MenuItemDetailsScreen navigation={navigation} />);
  pass(500);
  return { ...store, actions };
}

/**
 * Lets no time pass, unlike a tap followed by a pause, so that tests can set the gap between two
 * taps themselves.
 */
const tap = (id: string) => fireEvent.click(screen.getByTestId(`menu_item_cell_${id}`));

describe('the calories', () => {
  // The item's own total stands in the same map as the counts of its condiments, under the id of
  // the item, which is club here.
  const counts = (total: number, others: Record<string, number>): CaloriesById =>
    new Map(Object.entries({ ...others, club: total }));

  it('drop the answer to what is no longer chosen', () => {
    // The first request stays open until the test answers it. The tap on roll starts a second one,
    // which answers 610 at once; the late 375 belongs to the choice before the tap and must not
    // replace it.
    const first = new Subject<CaloriesById>();
    askForCalories.mockReturnValueOnce(first).mockReturnValueOnce(of(counts(610, {})));
    open({ condimentSets: [bread, toppings] });
    tap('roll');
    act(() => first.next(counts(375, {})));
    expect(screen.queryByText('610 cal')).not.toBeNull();
  });

  it('are summed up after a tap, and when the kitchen doesn’t answer', () => {
    // The kitchen's total is 375 for the choice at the start. After egg is tapped the page adds up
    // the parts instead: 5 for leaf and 70 for egg give 75. The -1 of ham leaves that sum as it
    // is.
    askForCalories.mockReturnValueOnce(of(counts(375, { leaf: 5, egg: 70, ham: -1 })));
    open({ condimentSets: [toppings], extras: [{ ...bread, minItems: 0 }] });
    expect(screen.queryByText('375 cal')).not.toBeNull();
    tap('egg');
    pass(500);
    tap('ham');
    expect(screen.queryByText('75 cal')).not.toBeNull();
    // The request that comes with the next step fails, and the sum of 75 has to outlast the
    // failure.
    askForCalories.mockReturnValueOnce(throwError(() => ({ error: 'Error-loading-calories-details' })));
    press('Next');
    expect(screen.queryByText('75 cal')).not.toBeNull();
  });

  it('are never 0 because nobody told them', () => {
    askForCalories.mockReturnValueOnce(of(counts(375, {})));
    open({ condimentSets: [toppings] });
    tap('egg');
    // The answer has a total but no parts, so after the tap there is nothing to add up. The
    // pattern matches any whole number, which rules out a false 0 as well as the outdated 375.
    expect(screen.queryByText(/^\d+ cal$/)).toBeNull();
  });

  it('are said to be unknown where the kitchen never told them', () => {
    askForCalories.mockReturnValueOnce(throwError(() => ({ error: 'Error-loading-calories-details' })));
    open({ condimentSets: [toppings] });
    // Each of the three toppings says so in its own cell, hence the comparison with their number.
    expect(screen.queryAllByText('n/a cal')).toHaveLength(toppings.condiments.length);
  });
});

it('loses no topping to quick fingers', () => {
  open({ condimentSets: [toppings] });
  for (const id of ['egg', 'ham']) {
    tap(id);
    // The second tap comes 250 ms after the first, and both toppings must end up selected.
    pass(250);
  }
  expect(screen.queryAllByTestId(/^menu_item_cell_(egg|ham)_selected$/)).toHaveLength(2);
});

it('leads on by one button, step by step, whoever taps it without haste', () => {
  open({
    condimentSets: ['toppings', 'sauces', 'extras'].map(condimentSetUUID => ({ ...toppings, condimentSetUUID })),
  });
  // The same DOM node is clicked all three times. If the footer replaced its button between steps,
  // a tap on the old node would reach nobody, which is why the test also checks that it is still
  // connected.
  const next = screen.getByRole('button', { name: 'Next' });
  fireEvent.click(next);
  pass(150);
  fireEvent.click(next);
  expect(next.isConnected).toBe(true);
  pass(450);
  fireEvent.click(next);
  // Three sets make three steps, so two moves lead to the last one, where the button for the bag
  // appears.
  expect(screen.queryByRole('button', { name: 'Add to Bag' })).not.toBeNull();
});

it('goes on by itself after a single choice, and asks for it anew when the customer returns', () => {
  open({ condimentSets: [bread, toppings] });
  tap('roll');
  pass(400);
  expect(screen.queryByRole('button', { name: 'Add to Bag' })).not.toBeNull();
  press('Back');
  expect(screen.queryByTestId('menu_item_cell_roll')).not.toBeNull();
  // The missing button shows that the customer stands on the bread step again and that the
  // toppings are no longer the current one.
  expect(screen.queryByRole('button', { name: 'Add to Bag' })).toBeNull();
});

it('changes of an edited line only what is new, and keeps what can’t be chosen', () => {
  const line = parseOrderItem({ orderMenuItemId: 7, menuItemQuantity: 3 });
  if (!line) throw new Error('No line');
  // The line held leaf, ham and meat, while the sets have leaf alone as chosen. Leaf is on both
  // sides and stays. Ham is in the line but not chosen, so it is removed. Meat can't be found in
  // any set and is a required default, so it must show up in neither list.
  const { dispatched } = open(
    {
      condimentSets: [toppings],
      selectedCondimentsDetails: [sent('leaf', { orderMenuItemDetailId: 70 }), sent('ham'), sent('meat')],
      defaultCondimentsDetails: [sent('meat', { isRequired: true })],
    },
    setMenuItemForEditAction(line),
  );
  tap('egg');
  press('Add to Bag');
  const ids = (list: readonly { condimentId?: unknown }[]) => list.map(({ condimentId }) => condimentId);
  const edit = dispatched.find(action => action.type === 'EDIT_ITEM_IN_ORDER');
  expect(edit).toMatchObject({ orderMenuItemId: 7, menuItemQuantity: 3 });
  expect(edit && [ids(edit.addedCondiments), ids(edit.removedCondiments)]).toEqual([['egg'], ['ham']]);
});

it('lets a line become another item of its group while the bag is full', () => {
  // The line holds blt while club is opened, so saving swaps the item. Ten items fill the bag, yet
  // the swap keeps the quantity of 3 and must go through as an edit.
  const line = parseOrderItem({ orderMenuItemId: 7, menuItemUUID: 'blt', menuItemQuantity: 3 });
  if (!line) throw new Error('No line');
  const { dispatched } = open(
    { condimentSets: [toppings] },
    loadCustomerHomeSuccessAction({ itemsInCart: 10 }),
    setMenuItemForEditAction(line),
  );
  press('Add to Bag');
  expect(dispatched).toContainEqual(expect.objectContaining({ type: 'EDIT_ITEM_IN_ORDER', menuItemQuantity: 3 }));
});

it('offers as many more as the bag still takes, also of what lies in it', () => {
  const orderData = { orderId: 1, menuItems: [{ orderMenuItemId: 7, menuItemUUID: 'club', menuItemQuantity: 4 }] };
  open(
    { condimentSets: [toppings] },
    loadCurrentOrderSuccessAction({ orderData }),
    loadCustomerHomeSuccessAction({ itemsInCart: 4 }),
  );
  press('Quantity: 1');
  // The bag takes ten and holds four, which leaves six. That those four are club as well makes no
  // difference to the offer.
  expect(screen.getAllByRole('option').map(({ textContent }) => textContent)).toEqual(['1', '2', '3', '4', '5', '6']);
});

it('adds what it shows, also when the bag has filled meanwhile', () => {
  const { dispatch, dispatched } = open({ condimentSets: [toppings] });
  press('Quantity: 1');
  fireEvent.click(screen.getByRole('option', { name: '8' }));
  // The customer has picked 8, then the bag reports seven items, so 10 - 7 = 3 are left. The
  // button and the added quantity both follow the 3, while the logged event keeps the 8 that was
  // picked.
  act(() => dispatch(loadCustomerHomeSuccessAction({ itemsInCart: 7 })));
  expect(screen.queryByRole('button', { name: 'Quantity: 3' })).not.toBeNull();
  press('Add to Bag');
  expect(logEvent).toHaveBeenCalledWith(
    'component_change',
    expect.objectContaining({ app_screen_view: 'RecipeScreen', component_value: 8, product_id: 'club' }),
  );
  expect(dispatched).toContainEqual(expect.objectContaining({ type: 'ADD_ITEM_TO_ORDER', quantity: 3 }));
});

/**
 * The Escape key plays the part of the back button here.
 */
const pressBack = () => act(() => fireEvent.keyDown(window, { key: 'Escape' }));

it('stays on its step when the back button is meant for a dialog above it', () => {
  // Leaf already fills the single place among the toppings, so tapping egg opens the error dialog.
  // Had the screen taken the back press for itself, it would have returned to the bread and the
  // button for the bag would be gone.
  const { getState } = open({ condimentSets: [bread, { ...toppings, maxItems: 1 }] });
  tap('roll');
  pass(500);
  tap('egg');
  expect(getState().modal.modalName).toBe('ERROR_MODAL');
  pressBack();
  expect(screen.queryByRole('button', { name: 'Add to Bag' })).not.toBeNull();
});

it('leaves no busy sign, and nothing of the item, when it is closed', () => {
  const { getState, actions } = open({ condimentSets: [toppings] });
  press('Close');
  expect(actions).toMatchObject([{ type: 'BACK' }]);
  expect([getState().loading.isActive, getState().item.menuItem]).toEqual([false, null]);
  // The store has let go of the item, but the page keeps its own copy and goes on showing the name
  // while it leaves.
  expect(screen.queryByText('Club')).not.toBeNull();
});

it.each(['Contains sesame.', ''])('explains the star in the kitchen’s own words or not at all: "%s"', words => {
  open({ condimentSets: [{ ...toppings, allergenDisclaimer: words }], hasAllergenDisclaimer: true });
  // The pattern asks for at least one character after the star, so with empty words not even a
  // lone star followed by text may appear, and the expected list is empty.
  expect(screen.queryAllByText(/^\*./).map(({ textContent }) => textContent)).toEqual(words ? [`*${words}`] : []);
});

it('adds once for two quick taps, but doesn’t refuse what comes while something else is on its way', () => {
  const { dispatch, dispatched } = open({ condimentSets: [toppings] });
  act(() => {
    dispatch(addItemToOrderAction({ menuItemId: 'latte' }));
    // Another answer has lifted the sign that the app is busy.
    dispatch(hideLoadingAction());
  });
  const button = screen.getByRole('button', { name: 'Add to Bag' });
  // Both clicks happen within one act, before the page is drawn anew, so a button that is merely
  // disabled on the next render would come too late to stop the second.
  act(() => {
    button.click();
    button.click();
  });
  const added = dispatched.flatMap(action => (action.type === 'ADD_ITEM_TO_ORDER' ? action.menuItemId : []));
  expect(added).toEqual(['latte', 'club']);
});

it('counts as looked at once, also when the network goes meanwhile', () => {
  const page = <MenuItemDetailsScreen navigation={createTestNavigation().navigation} />;
  // The record of the spy is shared by the tests of this file, so it is emptied before counting.
  vi.mocked(logEvent).mockClear();
  const { rerender } = drawScreen(startStore(), <Activity>{page}</Activity>);
  // Hiding an Activity cleans up the effects inside it and showing it runs them again while state
  // is kept. An event logged from a plain effect would be counted twice.
  for (const mode of ['hidden', 'visible'] as const) rerender(<Activity mode={mode}>{page}</Activity>);
  expect(vi.mocked(logEvent).mock.calls.filter(([name]) => name === 'view_item')).toHaveLength(1);
});

it('opens with its picture, unless that has been seen on the way', () => {
  // Finds the closest ancestor that is shifted vertically. Zero means that the picture is in full
  // view, and a negative value that the page starts out scrolled past it.
  const place = () => screen.getByText('Club').closest<HTMLElement>('[style*="translateY"]')?.style.transform;
  open({ condimentSets: [toppings] });
  expect(place()).toBe('translateY(0px)');
  // The first page has to go, because getByText fails when it finds the name more than once.
  cleanup();
  const group = { menuItemUUID: 'clubs', menuItemJson: { displayName: 'Club', customizableIndicator: 1 } };
  open({ condimentSets: [toppings] }, getProductGroupDetailsSuccessAction(group, false));
  expect(place()).toMatch(/^translateY\(-/);
});
