/*
 * Tests the questions of a product group by tapping answers and reading which item the store was
 * asked to load. The group in use has a size, which takes exactly one answer, and a milk, which
 * takes one or two, so both ways of moving on are covered. One item is linked to small and oat;
 * other combinations lead to no item. Each tap is followed by a pause long enough for the page to
 * move on by itself.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { type OrderMenuItem, parseOrderItem } from '#/state/actions/bag/orderLine';
import type { SentCondimentSet } from '#/state/actions/items/condiment';
import { sent } from '#/state/actions/items/condiment.testing';
import { setMenuItemForEditAction } from '#/state/actions/items/itemDetails';
import {
  getProductGroupDetailsSuccessAction,
  setProductGroupFinalCondimentsSelectionAction,
} from '#/state/actions/items/productGroupDetails';
import { startStore } from '#/state/store.testing';
import { productGroupCustomizationExit } from './groupExit';
import { ProductGroupDetailsScreen } from './ProductGroupDetails';

beforeEach(() => {
  vi.useFakeTimers();
  // The returned function runs after each test and restores the real clock.
  return () => vi.useRealTimers();
});

const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));

const size = { condimentSetUUID: 'size', minItems: 1, maxItems: 1, condiments: [sent('small'), sent('large')] };
/**
 * As one or two milks are allowed, a tap can't tell that the customer is done, so this step waits
 * for Next.
 */
const milk = { condimentSetUUID: 'milk', minItems: 1, maxItems: 2, condiments: [sent('oat'), sent('whole')] };
/**
 * The item is found through pairs of question and answer, one for each question of the group.
 */
const small = {
  id: 'small-oat',
  definingCondimentSet: [
    { condimentSetUUID: 'size', condimentUUID: 'small' },
    { condimentSetUUID: 'milk', condimentUUID: 'oat' },
  ],
};

/**
 * Without a line, undefined is dispatched, so no line is being edited. The group follows it and is
 * in the store before the screen is drawn.
 */
function open(condimentSets: SentCondimentSet[] = [size, milk], line?: OrderMenuItem) {
  const store = startStore();
  store.dispatch(setMenuItemForEditAction(line));
  const menuItemJson = { displayName: 'Coffee', condimentSets, associatedMenuItems: [small] };
  store.dispatch(getProductGroupDetailsSuccessAction({ menuItemUUID: 'coffee', menuItemJson }, false));
  const { navigation, actions } = createTestNavigation();
  drawScreen(store, <ProductGroupDetailsScreen navigation={navigation} />);
  pass(500);
  // A function rather than a list, so each call looks at the actions dispatched up to then.
  const loads = () =>
    store.dispatched.flatMap(action => (action.type === 'LOAD_MENU_ITEM_DETAILS' ? [action.menuItemId] : []));
  return { ...store, actions, loads };
}

const tap = (id: string) => {
  fireEvent.click(screen.getByTestId(`menu_item_cell_${id}`));
  // Covers the delay after which a single choice moves on, so the next tap meets the following
  // question.
  pass(600);
};
const isChosen = (id: string) => screen.queryByTestId(`menu_item_cell_${id}_selected`) !== null;

/** Reads the dialog and answers "OK". */
function confirm(dialog: { content?: string; action?: () => void } | null | undefined, text: string) {
  // Fails when no dialog is open too, as there is then no text to search.
  expect(dialog?.content).toContain(text);
  act(() => dialog?.action?.());
}

it('opens the item that the answers lead to, by "Next" where their number is free', () => {
  const { loads, getState } = open();
  tap('small');
  // Small has moved the page on to the milk, which has no answer yet, so this press must load
  // nothing.
  press('Next');
  expect(loads()).toEqual([]);
  tap('oat');
  press('Next');
  expect(loads()).toEqual(['small-oat']);
  const answers = getState().productGroupMenuItem.selectedProductGroupCondiments;
  // The answers are kept in the order of the questions.
  expect([...answers.values()].flat().map(({ condimentId }) => condimentId)).toEqual(['small', 'oat']);
});

it('offers "Next" after the last answer only when its item hasn’t come', () => {
  const { loads, dispatch } = open([milk, size]);
  tap('oat');
  press('Next');
  pass(600);
  tap('small');
  // The size is the last question here and takes one answer, so tapping small loads the item at
  // once and no button is needed.
  expect(screen.queryByRole('button', { name: 'Next' })).toBeNull();
  // Empty answers in the store mean that no item is on its way any more. The customer's choice is
  // still there, so the button returns, and pressing it asks for the same item a second time.
  act(() => dispatch(setProductGroupFinalCondimentsSelectionAction(new Map())));
  press('Next');
  expect(loads()).toEqual(['small-oat', 'small-oat']);
});

it('goes back as often as it is asked to', () => {
  const roast = { ...size, condimentSetUUID: 'roast', condiments: [sent('house'), sent('decaf')] };
  // Two single choices come first, so two taps lead to the milk, and going back twice undoes house
  // and then small.
  open([size, roast, milk]);
  tap('small');
  tap('house');
  // A step that the customer returns to is asked again.
  for (const answer of ['house', 'small']) {
    expect(isChosen(answer)).toBe(true);
    press('Back');
    pass(400);
    expect(isChosen(answer)).toBe(false);
  }
});

it('knows the answers that led to the line that is edited', () => {
  // The edited line names small-oat, and the pairs of that item give back both answers. As they
  // are there without a tap, nothing moves on by itself, and even the size needs Next.
  const { loads } = open([size, milk], parseOrderItem({ menuItemUUID: 'small-oat', productGroupUUID: 'coffee' }));
  expect(isChosen('small')).toBe(true);
  press('Next');
  pass(600);
  press('Next');
  expect(loads()).toEqual(['small-oat']);
});

it('asks the last question again when the customer comes back from the item', () => {
  open();
  tap('small');
  tap('oat');
  // Stands in for the return from the item. Only the last answer is cleared, so the size doesn't
  // have to be chosen again.
  act(() => productGroupCustomizationExit.call());
  expect([isChosen('small'), isChosen('oat')]).toEqual([true, false]);
});

it('says so when there is no such item, and asks again', () => {
  const { getState, loads } = open([milk, size]);
  tap('oat');
  press('Next');
  pass(600);
  tap('large');
  // No item is linked to oat and large, so nothing is loaded. After the dialog the size is open
  // again and the milk keeps its answer.
  expect(loads()).toEqual([]);
  confirm(getState().modal.modalProps, 'Make a new selection to continue');
  expect([isChosen('oat'), isChosen('large')]).toEqual([true, false]);
});

it.each(['answered', 'dismissed'])('leads out of a group that leads nowhere, when its dialog is %s', end => {
  // The roast has no answers to offer, which makes the whole group unusable although its size is
  // in order.
  const { getState, actions } = open([size, { condimentSetUUID: 'roast', condiments: [] }]);
  const dialog: { content?: string; action?: () => void; dismissAction?: () => void } =
    getState().modal.modalProps ?? {};
  // For the dismissed case the dismissing function is passed as the action, so one helper can try
  // both ends of the dialog. Each must go back exactly once and clear the group.
  confirm({ ...dialog, action: end === 'answered' ? dialog.action : dialog.dismissAction }, 'unavailable right now');
  expect(actions).toMatchObject([{ type: 'BACK' }]);
  expect(getState().productGroupMenuItem.productGroup).toBeUndefined();
});
