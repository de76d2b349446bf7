/*
 * Runs the order and arrive screens against a test store and a test navigation, and checks what
 * reaches the store, the dialer and the page. Navigation events are told by hand and fake timers
 * move the clock, so minutes pass at once. Apart from the pickup time case, the tests begin with
 * park, which leaves the arrive screen drawn and focused.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import * as dialer from '#/platform/dialer';
import { createTestNavigation } from '#/router/screen.testing';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { getPickupDetailsAction, getPickupDetailsSuccessAction } from '#/state/actions/tracking/curbsideCheckIn';
import { startStore } from '#/state/store.testing';
import { CheckInArriveScreen } from './subscreens/CheckInArrive';
import { CheckInOrderScreen } from './subscreens/CheckInOrder';

// Has to come before a screen is drawn, so that the reminder's interval is set on the fake clock.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * Nothing is loaded for order 7 here, so a test starts with neither details nor a phone number.
 * Without didFocus the reminder would stay off.
 */
function park() {
  const store = startStore();
  const { navigation, tell } = createTestNavigation({ orderId: 7, storeNumber: '01204' });
  drawScreen(store, <CheckInArriveScreen navigation={navigation} />);
  act(() => tell('didFocus'));
  // Counts every OPEN_MODAL action, so it means reminders only while a test opens no other modal
  // by dispatch.
  const countReminders = () => store.dispatched.filter(({ type }) => type === 'OPEN_MODAL').length;
  return { ...store, tell, countReminders };
}

it('names the pickup time as the store’s clock has it', () => {
  // 20:00 UTC is 10:00 in Honolulu on the same day, hence "Today". The pickup is at 22:30 UTC, so
  // the expected 12:30 can come only from the store's offset of -10:00.
  vi.setSystemTime(new Date('2026-03-10T20:00:00Z'));
  const { dispatch, ...store } = startStore();
  const timeZone = {
    timeZoneId: 'Pacific/Honolulu',
    timeZoneAbbreviation: 'Hawaii',
    timeZoneMobileAbbreviation: 'HST',
  };
  const order = { orderId: 7, orderStatus: 'SUBMITTED', store: { storeNumber: '01204', timeZone } };
  dispatch(loadCustomerHomeSuccessAction({ orders: [order] }));
  dispatch(getPickupDetailsAction(7, '01204'));
  dispatch(getPickupDetailsSuccessAction(7, { orderId: 7, pickUpDateTime: '2026-03-10T12:30:00-10:00' }));
  const { navigation } = createTestNavigation({ orderId: 7, storeNumber: '01204' });
  drawScreen({ dispatch, ...store }, <CheckInOrderScreen navigation={navigation} />);
  expect(screen.queryByText('Today at 12:30 pm Hawaii')).not.toBeNull();
});

it('reminds the customer every minute, until the spot is told', () => {
  const { tell, countReminders } = park();
  // 59 s is one short of the first reminder; 61 s more make 120 s, which is two reminders.
  act(() => vi.advanceTimersByTime(59_000));
  expect(countReminders()).toBe(0);
  act(() => vi.advanceTimersByTime(61_000));
  expect(countReminders()).toBe(2);
  act(() => tell('willBlur'));
  act(() => vi.advanceTimersByTime(120_000));
  expect(countReminders()).toBe(2);
});

it('reaches the letters of the keyboard, on either phone', () => {
  park();
  const field = screen.getByLabelText('Spot Number');
  act(() => field.focus());
  const kind = () => field.getAttribute('inputmode');
  expect(kind()).toBe('numeric');
  const letters = screen.getByRole('button', { name: 'ABC' });
  // A browser takes the focus away from the field unless the press is kept from it.
  expect(fireEvent.mouseDown(letters)).toBe(false);
  fireEvent.click(letters);
  expect(kind()).not.toBe('numeric');
});

it.each([
  ['calls the store once its number has come', true, '555-1204', ['5551204']],
  ['calls nobody for a customer who has gone on', false, '555-1204', []],
  ['says so when nobody knows the number', true, undefined, ['No Phone Number']],
])('%s', (_, isStillThere, telephone, outcome) => {
  // Keeps a real dialer from opening and records the numbers. The dash of 555-1204 is gone by the
  // time dial gets it.
  const dial = vi.spyOn(dialer, 'dial').mockResolvedValue();
  const { dispatched, dispatch, getState, tell } = park();
  press('CALL THE STORE');
  // At this point the press has only asked for the details; nothing is dialled yet.
  expect([dispatched.at(-1), dial.mock.calls]).toMatchObject([{ type: 'GET_PICKUP_DETAILS', isAwaited: true }, []]);
  // Must come before the answer, because the button checks whether it is in front when the load
  // ends.
  if (!isStillThere) act(() => tell('didBlur'));
  act(() => void dispatch(getPickupDetailsSuccessAction(7, { storeLocation: { telephone } })));
  const { modalProps } = getState().modal;
  // Dialled numbers and the title of an open modal go into one list, so each row also proves that
  // the other outcome stayed away.
  expect([...dial.mock.calls.flat(), ...(modalProps && 'title' in modalProps ? [modalProps.title] : [])]).toEqual(
    outcome,
  );
});

it('takes letters and digits, and sends them even when nothing is known of the store', () => {
  const { dispatched } = park();
  const field = screen.getByLabelText('Spot Number');
  // The dash is cleaned away, which leaves the spot empty, and Submit sends nothing. Further down
  // '2a-' becomes '2a', with its case kept.
  fireEvent.change(field, { target: { value: '-' } });
  press('Submit');
  expect(dispatched).toEqual([]);
  fireEvent.change(field, { target: { value: '2a-' } });
  press('Submit');
  expect(dispatched).toMatchObject([
    { type: 'SET_PICKUP_DETAILS', orderId: 7, storeNumber: '01204', parkedLocation: '2a' },
  ]);
});
