import { act, fireEvent, screen } from '@testing-library/react';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { ActionSheetModalDisplay } from '#/common/actionSheet/ActionSheetModalDisplay';
import { ModalDisplay } from '#/common/modal/ModalDisplay';
import { fetchTheRest } from '#/foundation/later';
import { opens } from '#/gallery/opens';
import { phone } from '#/platform/phone';
import { endTap, isMeant } from '#/platform/secondTap';
import { navigateAction, to } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import { hideLoadingAction, noAction, showLoadingAction } from '#/state/actions/app/common';
import { OpenActionSheetModalAction, type OpenModalAction, openModalAction } from '#/state/actions/app/modal';
import { loadBagDetailsFailureAction, loadBagDetailsSuccessAction } from '#/state/actions/bag/orderBag';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { startStore } from '#/state/store.testing';
import { ACTION_SHEET_MODAL_INDEX } from './actionSheetIndex';
import { drawScreen, press } from './drawScreen.testing';
import { MODAL_INDEX } from './modalIndex';

beforeAll(fetchTheRest);
beforeEach(() => {
  vi.useFakeTimers();
  return () => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  };
});

function open(opening: OpenModalAction) {
  const { dispatched, ...store } = startStore();
  drawScreen({ ...store, dispatched }, <ModalDisplay dialogs={MODAL_INDEX}>{null}</ModalDisplay>);
  act(() => void store.dispatch(opening));
  dispatched.length = 0;
  return {
    dispatch: (action: AppAction) => act(() => void store.dispatch(action)),
    /** What was dispatched since the last look. */
    take: () => dispatched.splice(0).map(({ type }) => type),
  };
}

const pressBack = () => fireEvent.keyDown(window, { key: 'Escape' });
const wait = (ms: number) => act(() => vi.advanceTimersByTime(ms));

const confirmed = noAction();
const store = {
  coords: null,
  isFavorite: false,
  nearest: true,
  storeNumber: '00123',
  address: { address: '1 main st', city: 'larkmoor', state: 'KS', zip: '67496' },
};
const question = {
  action: confirmed,
  dismissAction: showLoadingAction(),
};

// Each row: the dialog, what its opener hands over, the answer, what that does at once, and what once the dialog has gone.
it.each<[OpenModalAction, string, string[], string[]]>([
  [openModalAction('CONFIRMATION_MODAL', question), 'OK', ['CLOSE_MODAL'], ['NO_ACTION']],
  [openModalAction('CONFIRMATION_MODAL', question), 'Cancel', ['DISMISS_MODAL'], ['SHOW_LOADING']],
  [openModalAction('CONFIRMATION_MODAL', question), 'back', ['DISMISS_MODAL'], ['SHOW_LOADING']],
  [openModalAction('ERROR_MODAL', { confirmAction: confirmed }), 'OK', ['CLOSE_MODAL'], ['NO_ACTION']],
  [openModalAction('SUCCESS_MODAL', { confirmAction: confirmed }), 'OK', ['NO_ACTION', 'CLOSE_MODAL'], []],
  [openModalAction('SUCCESS_MODAL', { isAddGiftCard: true }), 'back', ['CLOSE_MODAL'], ['ANALYTIC_SUCCESS_ACTION']],
  [openModalAction('SAVE_WARNING_MODAL', { saveAction: confirmed }), 'Yes', ['CLOSE_MODAL'], ['NO_ACTION']],
  [
    openModalAction('SAVE_WARNING_MODAL', { dismissAction: confirmed }),
    'back',
    ['DISMISS_MODAL'],
    ['NO_ACTION', 'BACK'],
  ],
  [openModalAction('DEFAULT_PAYMENT_MODAL', { dismissAction: confirmed }), 'No', ['DISMISS_MODAL'], ['NO_ACTION']],
  [openModalAction('RENAME_FAVORITE_MODAL', { alias: 'Lunch', confirmAction: noAction }), 'Save', ['CLOSE_MODAL'], []],
  [
    openModalAction('STORE_CONFIRMATION_MODAL', { orderStore: store }),
    'Confirm',
    ['DISMISS_MODAL', 'SET_TEMPORARY_ORDER_STORE', 'SET_ORDER_CONFIGURATION'],
    [],
  ],
  [
    openModalAction('ADDED_TO_BAG_MODAL'),
    'Use This Store for Pickup',
    ['SET_FROM_RECENT_FAVORITE_FLOW', 'DISMISS_MODAL'],
    [],
  ],
  [
    openModalAction('ADDED_TO_BAG_MODAL', { isHomeStartOrderTile: true }),
    'Use This Store for Pickup',
    ['SHOW_LOADING', 'LOAD_MENU', 'DISMISS_MODAL'],
    [],
  ],
  [
    openModalAction('ADDED_TO_BAG_MODAL'),
    'Change Store or Order Type',
    ['DISMISS_MODAL', 'SET_FROM_RECENT_FAVORITE_FLOW', 'NAVIGATE'],
    [],
  ],
  [
    openModalAction('LOCATION_CONFIRMATION_MODAL', { continueAction: confirmed }),
    'Yes, Continue',
    ['CLOSE_MODAL', 'NO_ACTION'],
    [],
  ],
  [openModalAction('LOCATION_CONFIRMATION_MODAL'), 'No, Change Store', [], []],
  [openModalAction('REWARD_INAPPLICABLE_MODAL'), 'Back to Bag', ['DISMISS_MODAL'], ['NAVIGATE']],
  [openModalAction('REWARD_INAPPLICABLE_MODAL'), 'back', ['CLOSE_MODAL'], []],
  [openModalAction('AGE_VERIFIED_MODAL'), 'Go to Rewards', ['DISMISS_MODAL'], ['RESET']],
  [
    openModalAction('FUEL_REWARD_INAPPLICABLE_MODAL'),
    'Continue without Reward',
    ['CLOSE_MODAL', 'DESELECT_OFFER_FROM_FUEL_AND_NAVIGATE'],
    [],
  ],
])('$0.modalName, answered with "$1"', (opening, answer, atOnce, afterwards) => {
  const { take } = open(opening);
  if (answer === 'back') pressBack();
  else press(answer);
  expect(take()).toEqual(atOnce);
  wait(299);
  expect(take()).toEqual([]);
  wait(1);
  expect(take()).toEqual(afterwards);
});

it.each([
  ['the customer signs out', logoutSuccessAction()],
  ['the loading dialog gives way to another', openModalAction('ERROR_MODAL')],
])('does nothing of what a question asked when %s', (_, action) => {
  const { dispatch, take } = open(openModalAction('CONFIRMATION_MODAL', question));
  dispatch(action);
  wait(5000);
  expect(take()).toEqual([action.type]);
});

it.each([
  ['forgets', 'is signed out', logoutSuccessAction(), []],
  ['does', 'loses the network', navigateAction(to('Offline')), ['NO_ACTION']],
])('%s what was answered if the customer %s while the question closes', (_does, _meanwhile, interruption, deeds) => {
  const { dispatch, take } = open(openModalAction('CONFIRMATION_MODAL', question));
  press('OK');
  dispatch(interruption);
  wait(300);
  expect(take().slice(2)).toEqual(deeds);
});

it('keeps what says that something is done until that is read, and tells of the failure afterwards', () => {
  const { dispatch, take } = open(openModalAction('SUCCESS_MODAL', { content: 'Added.', isAddGiftCard: true }));
  dispatch(openModalAction('ERROR_MODAL', { description: 'Please try again.', confirmAction: confirmed }));
  expect(screen.queryByText('Added.')).not.toBeNull();
  press('OK');
  wait(300);
  expect(take()).toEqual(['OPEN_MODAL', 'CLOSE_MODAL', 'ANALYTIC_SUCCESS_ACTION']);
  expect(screen.queryByText('Please try again.')).not.toBeNull();
  press('OK');
  wait(300);
  expect(take()).toEqual(['CLOSE_MODAL', 'NO_ACTION']);
  expect(screen.queryByRole('dialog')).toBeNull();
});

describe('on leaving an order that has just begun', () => {
  const bagOf = (...lines: number[]) => {
    const menuItems = lines.map(orderMenuItemId => ({ orderMenuItemId }));
    const orderData = { orderId: 7, orderStatus: 'INCART', menuItems };
    return loadBagDetailsSuccessAction({ orderData, includeRecommendations: true });
  };

  it('takes one item out of a bag that has yet to come', () => {
    const { dispatch, take } = open(openModalAction('ORDER_CONFIRMATION_MODAL'));
    press('Yes, Remove from Bag');
    expect(take()).toEqual([]);
    dispatch(bagOf(1, 2));
    expect(take().slice(1)).toEqual(['DISMISS_MODAL', 'ADJUST_ITEM_QUANTITY_IN_ORDER']);
    // A quick gateway: the dialog is still on its way out.
    dispatch(bagOf(2));
    expect(take().slice(1)).toEqual([]);
  });

  it('takes nothing out for who has thought better of it', () => {
    const { dispatch, take } = open(openModalAction('ORDER_CONFIRMATION_MODAL'));
    press('Yes, Remove from Bag');
    press('No, Continue Ordering');
    dispatch(bagOf(1));
    expect(take()).toEqual(['CLOSE_MODAL', 'LOAD_BAG_DETAILS_SUCCESS']);
  });

  it('says so when the bag can’t be loaded, and the item stays in it', () => {
    const { dispatch, take } = open(openModalAction('ORDER_CONFIRMATION_MODAL'));
    press('Yes, Remove from Bag');
    dispatch(loadBagDetailsFailureAction({ error: 'ME0000' }));
    expect(take()).toEqual(['LOAD_BAG_DETAILS_FAILURE', 'DISMISS_MODAL', 'OPEN_MODAL']);
  });
});

it('leaves the hardware back button to a dialog above a sheet', () => {
  const { dispatched, ...store } = startStore();
  drawScreen(
    { ...store, dispatched },
    <ModalDisplay dialogs={MODAL_INDEX}>
      <ActionSheetModalDisplay sheets={ACTION_SHEET_MODAL_INDEX}>{null}</ActionSheetModalDisplay>
    </ModalDisplay>,
  );
  act(() => void store.dispatch(OpenActionSheetModalAction('EXAMPLE_ACTION_SHEET_MODAL')));
  act(() => void store.dispatch(openModalAction('ERROR_MODAL')));
  pressBack();
  expect(store.getState().actionSheetModal.isActive).toBe(true);
  press('OK');
  wait(300);
  pressBack();
  expect(store.getState().actionSheetModal.isActive).toBe(false);
});

it('starts afresh when it is opened again while it leaves', () => {
  const { dispatch } = open(openModalAction('EDIT_NAME_MODAL', { title: 'Groceries' }));
  const field = () => screen.getByRole<HTMLInputElement>('textbox');
  fireEvent.change(field(), { target: { value: 'Coffee' } });
  press('Save');
  dispatch(openModalAction('EDIT_NAME_MODAL', { title: 'Fuel' }));
  expect(field().value).toBe('Coffee');
  wait(300);
  expect(field().value).toBe('Fuel');
});

it.each([
  ['blanks alone are no name', '  ', []],
  ['blanks around a name are none of it', ' Soup ', ['Soup']],
])('renames a favorite: %s', (_, typed, expected) => {
  // Other keyboards leave them out.
  vi.spyOn(phone, 'os', 'get').mockReturnValue('ios');
  const renamed: string[] = [];
  const confirmAction = ({ alias }: { alias: string }) => {
    renamed.push(alias);
    return noAction();
  };
  open(openModalAction('RENAME_FAVORITE_MODAL', { alias: 'Lunch', confirmAction }));
  fireEvent.change(screen.getByRole('textbox'), { target: { value: typed } });
  press('Save');
  wait(300);
  expect(renamed).toEqual(expected);
});

it('tells screen readers of a failure by its text when the server sends no title', () => {
  open(openModalAction('ERROR_MODAL', { title: '', description: 'Please try again.' }));
  expect(screen.queryByRole('dialog', { name: 'Please try again.' })).not.toBeNull();
});

it('says before an order is set up that the store is closed', () => {
  const orderStore = { ...store, isStoreOpen: false, storeClosedMessage: 'Opens again on Monday.' };
  open(openModalAction('STORE_CONFIRMATION_MODAL', { orderStore }));
  expect(screen.queryByText('Opens again on Monday.')).not.toBeNull();
});

it('lists every fee, a free one too', () => {
  const orderCharge = [{ orderChargeTitle: 'Bag Fee', orderChargeValue: 1.5 }];
  open(
    openModalAction('ORDER_BAG_FEE_MODAL', {
      params: { deliveryFee: 0, deliveryFeeTitle: '', tax: null, orderCharge },
    }),
  );
  expect(screen.getAllByText(/\$/).map(({ textContent }) => textContent)).toEqual([
    'Service Fee: $0.00',
    'Bag Fee: $1.50',
  ]);
});

it('waits with a function until the dialog in between is there', () => {
  const { dispatch, take } = open(
    openModalAction('CONFIRMATION_MODAL', {
      action: () => dispatch(hideLoadingAction()),
      isTwoConsecutiveModal: true,
    }),
  );
  press('OK');
  wait(1299);
  expect(take()).toEqual(['CLOSE_MODAL']);
  wait(1);
  expect(take()).toEqual(['HIDE_LOADING']);
});

it('has a sample of every dialog in the gallery', () => {
  const names = opens.map(({ name }) => name);
  expect(names.filter(name => name in MODAL_INDEX).toSorted()).toEqual(Object.keys(MODAL_INDEX).toSorted());
  expect(names.filter(name => !(name in MODAL_INDEX) && !(name in ACTION_SHEET_MODAL_INDEX))).toEqual([]);
});

/** Somebody taps there, always at one spot. Answers whether that counts. */
function tapOn(textContent: string) {
  const moment = { x: 200, y: 700, at: performance.now() };
  const counts = isMeant({ ...moment, touched: { id: '', clientHeight: 44, textContent, parentElement: null } });
  endTap(moment);
  return counts;
}

it('gives who has to read a question a second from when it stands', () => {
  wait(10_000);
  expect(tapOn('Redeem In-Store')).toBe(true);
  open(openModalAction('CONFIRMATION_MODAL', question));
  wait(300 + 950);
  expect(tapOn('Yes')).toBe(false);
  wait(500);
  expect(tapOn('Yes')).toBe(true);
});
