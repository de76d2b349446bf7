/*
 * Opens the gallery's dialogs in a test store and checks what they draw. Each case goes through
 * open, which draws the modal host first and then dispatches, so a modal appears as it would in
 * use. The sample-driven cases grow with the gallery, and the others cover payloads with gaps.
 */
import { act, screen } from '@testing-library/react';
import { beforeAll, expect, it } from 'vitest';
import { ModalDisplay } from '#/common/modal/ModalDisplay';
import { fetchTheRest } from '#/foundation/later';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { MODAL_INDEX } from '#/navigation/modalIndex';
import type { AppAction } from '#/state/actions';
import { openModalAction } from '#/state/actions/app/modal';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { startStore } from '#/state/store.testing';
import { opens } from './opens';

// Awaits the code that is loaded later, so that a dialog is there as soon as its action is
// dispatched.
beforeAll(fetchTheRest);

function open(actions: readonly AppAction[]) {
  const store = startStore();
  drawScreen(store, <ModalDisplay dialogs={MODAL_INDEX}>{null}</ModalDisplay>);
  // One act for each action lets React finish its updates before the next action arrives.
  for (const action of actions) act(() => void store.dispatch(action));
}

/**
 * Samples whose name isn't in the index are left out, since the host is given only that index to
 * draw from.
 */
const dialogs = opens.filter(({ name }) => name in MODAL_INDEX);

it.each(dialogs.map(({ name, open }) => [name, open] as const))('%s can be driven by test ids', (_, actions) => {
  open(actions);
  // Comparing labels with an empty list, instead of counting, makes a failure name the buttons
  // that lack an id.
  const nameless = screen.queryAllByRole('button').filter(button => !button.getAttribute('data-testid'));
  const labels = nameless.map(button => button.textContent || button.getAttribute('aria-label'));
  // The pins of a map are the map's.
  expect(labels.filter(label => !/^(RUVO #\d+|Store)$/.test(label ?? ''))).toEqual([]);
});

it('tells the fees of an order that has no other charges', () => {
  open([openModalAction('ORDER_BAG_FEE_MODAL', { params: { tax: 0.84, orderCharge: null } })]);
  expect(screen.getByText(/^Tax/).textContent).toBe('Tax: $0.84');
});

const store = { coords: null, storeNumber: '00571', isFavorite: false, nearest: true };
const gaps = { address: '1 Main St' };

// The modal's action stands first so that its modalName can go into the title; the test dispatches
// it last, after the actions it depends on.
it.each([
  [openModalAction('STORE_CONFIRMATION_MODAL', { orderStore: { ...store, address: gaps } })],
  [openModalAction('ADDED_TO_BAG_MODAL'), confirmOrderSetupAction(0, { ...store, address: gaps })],
  [
    openModalAction('VERIFY_ORDER_STORE_LOCATION_MODAL', {
      orderStore: { storeNumber: '00571', addressLine1: '1 Main St' },
    }),
  ],
])('shows what is known of an address with gaps: $modalName', (opening, ...before) => {
  open([...before, opening]);
  // The whole text must match, so a stray comma or the word undefined from a missing city would
  // fail.
  expect(screen.getByText(/1 Main St/).textContent).toBe('1 Main St');
});
