/*
 * Checks the title's wording, the page a tap opens and the kind of edit it leaves in the store.
 * Each case sets up an order by method and place, draws the title and taps it twice.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { DeliveryMethods } from '#/foundation/constants';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { confirmOrderSetupAction, OrderSetupEdit } from '#/state/actions/bag/orderSetup';
import { startStore } from '#/state/store.testing';
import { OrderTitle } from './OrderTitle';

const { CURBSIDE, IN_APP_DELIVERY, UNDEFINED } = DeliveryMethods;
const { RESET_NAVIGATE, SELECTED_STORE_ONLY } = OrderSetupEdit;
const linden = { storeNumber: '01204', coords: null, address: { address: '940 Linden Street' } };

// The delivery case has no address in the store, so the button's name is the label alone. A
// delivery sets no edit type when tapped; the value expected there is the one the store already
// held.
it.each([
  ['a new order', UNDEFINED, undefined, {}, /ORDERING FROM\s*Select a Store/, 'SelectStore', RESET_NAVIGATE],
  ['an order by car', CURBSIDE, linden, {}, /ORDERING FROM\s*940 Linden Street/, 'SelectStore', RESET_NAVIGATE],
  ['the bag', CURBSIDE, linden, { routeBack: 'OrderBag' }, /940 Linden Street/, 'SelectStore', SELECTED_STORE_ONLY],
  ['a delivery', IN_APP_DELIVERY, linden, {}, /^DELIVERING TO:$/, 'ChangeDeliveryLocation', RESET_NAVIGATE],
] as const)(
  'says where %s goes, and lets it go elsewhere once for two taps',
  (_, method, place, props, name, to, edit) => {
    const store = startStore();
    store.dispatch(confirmOrderSetupAction(method, place));
    drawScreen(store, <OrderTitle {...props} />);
    const title = screen.getByRole('button', { name });
    fireEvent.click(title);
    fireEvent.click(title);
    // The list must hold exactly one entry, so a second navigation from the second tap would fail
    // the test.
    expect(store.dispatched.filter(({ type }) => type === 'NAVIGATE')).toEqual([
      expect.objectContaining({ routeName: to }),
    ]);
    expect(store.getState().orderSetup.orderSetupEditType).toBe(edit);
  },
);
