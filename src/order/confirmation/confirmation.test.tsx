/*
 * Runs the three confirmation screens against a test store and a test navigation, with the clock
 * under the tests' control. Each case opens a screen with route parameters, moves time or presses
 * buttons, then looks at the page, the dispatched action types or the navigation's own actions.
 * Permission answers come from localStorage, so they must be written before the screen opens.
 */
import { act, screen } from '@testing-library/react';
import { throwError } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { isLocationRough } from '#/platform/permissions';
import { phone } from '#/platform/phone';
import { createTestNavigation } from '#/router/screen.testing';
import type { RouteParams, Screen } from '#/router/types';
import { loadCurrentOrderSuccessAction } from '#/state/actions/bag/orderBag';
import { createLoadCurrentOrderEpic } from '#/state/epics/bag/orderBag';
import type { Epic } from '#/state/epics/runner';
import { startStore } from '#/state/store.testing';
import { OrderNextStepScreen } from './OrderNextStep';
import { ProcessOrderScreen } from './ProcessOrder';
import { OrderSuccessfulSubmissionScreen } from './SuccessfulSubmission';

// Spying keeps the real permission functions working and still lets a single case replace one
// answer, as is done for the rough location.
vi.mock('#/platform/permissions', { spy: true });

// Words such as "Tomorrow" depend on the current day, so the clock starts at a fixed moment.
beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-03-10T15:40:00') }));
afterEach(() => void vi.useRealTimers());

/**
 * The test navigation has to be told of the focus by hand. It is what starts the closing timer, so
 * without it no confirmation would close by itself. The list of types is read anew at each call
 * and therefore includes later actions.
 */
function open(Shown: Screen, params: RouteParams, ...epics: Epic[]) {
  const store = startStore(...epics);
  const { navigation, tell, actions } = createTestNavigation(params);
  drawScreen(store, <Shown navigation={navigation} />);
  act(() => tell('didFocus'));
  const typesOf = () => store.dispatched.map(({ type }) => type);
  return { ...store, typesOf, actions, tell };
}

const order = { orderType: 1, transactionIdToDisplay: '12', orderPickupTime: { date: 'Today', time: '4:45 pm' } };
/**
 * Compared with arrayContaining, so neither the order of these types nor further actions between
 * them matter.
 */
const FINISHED = [
  'CONFIRM_ORDER_SETUP',
  'CLEAR_CURRENT_ORDER',
  'CLEAR_CHECKOUT_CACHED_DATA',
  'LOAD_CUSTOMER_HOME',
  'RESET',
];
/**
 * The async form also lets promises settle between timers. A wait of 0 is therefore enough for a
 * permission check to answer.
 */
const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

it('ends an order that was just placed, by itself after forty seconds', async () => {
  const app = open(OrderNextStepScreen, { from: 'orderingFlow', orderData: order });
  expect([screen.queryByText('#12'), screen.queryByText('4:45 pm')]).not.toContain(null);
  // Stops one second short, so that the next second proves the limit: 39 + 1 = 40.
  await wait(39_000);
  expect(app.typesOf()).not.toContain('RESET');
  await wait(1000);
  expect(app.typesOf()).toEqual(expect.arrayContaining(FINISHED));
});

it('doesn’t close by itself beneath a page that a link has opened above it, but once it is seen again', async () => {
  const app = open(OrderNextStepScreen, { from: 'orderingFlow', orderData: order });
  act(() => app.tell('didBlur'));
  // Longer than the forty seconds on purpose: a timer that had survived the blur would have fired
  // by now. The new focus then starts a full forty seconds, not the rest of the first.
  await wait(60_000);
  expect(app.typesOf()).not.toContain('RESET');
  act(() => app.tell('didFocus'));
  await wait(40_000);
  expect(app.typesOf()).toContain('RESET');
});

it('leaves the next order alone when Home shows how to find an earlier one', () => {
  const app = open(OrderNextStepScreen, { from: 'homeOrderingFlow', orderData: order });
  press('Got It!');
  // Going back is an action of the navigation, so the store must have seen nothing at all, not
  // even the clearing of an order.
  expect(app.typesOf()).toEqual([]);
  expect(app.actions).toMatchObject([{ type: 'BACK' }]);
});

it('calls the day of an order what it is called when the customer looks', async () => {
  const orderData = { ...order, orderPickupTime: '2026-03-11T13:00:00-05:00' };
  open(OrderNextStepScreen, { from: 'homeOrderingFlow', orderData });
  expect(screen.queryByText('Tomorrow 1:00 pm')).not.toBeNull();
  // Moving the clock fires no timers, so a minute has to pass before the page can draw the new
  // day. A string must match the whole text, so "1:00 pm" wouldn't be found in "Tomorrow 1:00 pm".
  vi.setSystemTime(new Date('2026-03-11T08:00:00'));
  await wait(60_000);
  expect(screen.queryByText('1:00 pm')).not.toBeNull();
});

it('says nothing of a time where the store makes orders as their customers arrive', () => {
  open(OrderNextStepScreen, { from: 'orderingFlow', orderData: { ...order, orderPickupTime: { date: '', time: '' } } });
  expect(screen.queryByText('Estimated Pick-up Time')).toBeNull();
});

it('lets a lane customer go on only once the phone may tell of the arrival', async () => {
  open(OrderNextStepScreen, { from: 'orderingFlow', orderData: { ...order, orderType: 3 } });
  // The button also stands there before the permission check has answered. Waiting makes sure that
  // it stays afterwards.
  await wait(0);
  expect(screen.queryByRole('button', { name: 'Enable Location Services' })).not.toBeNull();
});

it('asks on an iPhone for the rest who shares the location only while the app is in use', async () => {
  // Only the location in use is granted. On Android that would lead to the settings, but on iOS
  // the question for "always" is still asked, and its answer turns the button into "Got It!".
  localStorage.setItem('ruvoPhonePermissions', JSON.stringify({ location: 'granted' }));
  const os = vi.spyOn(phone, 'os', 'get').mockReturnValue('ios');
  open(OrderNextStepScreen, { from: 'orderingFlow', orderData: { ...order, orderType: 3 } });
  await wait(0);
  press('Enable Location Services');
  await wait(500);
  press('All the time');
  await wait(500);
  expect(screen.queryByRole('button', { name: 'Got It!' })).not.toBeNull();
  os.mockRestore();
  localStorage.clear();
});

// The cases follow the order of the checks. A granted location that isn't rough ends at the
// settings, an empty record counts as not yet asked, and a rough location is explained before the
// settings are considered.
it.each([
  ['the settings, once the location was asked for', { location: 'granted' }, false, 'Settings for Ruvo'],
  ['the phone’s own question', {}, false, 'Allow Ruvo to use your location?'],
  ['the exact location, where only that is off', { location: 'blocked' }, true, /^Your exact location is off/],
])('says what the location is for, and leads to %s', async (_, answers, isRough, title) => {
  vi.mocked(isLocationRough).mockResolvedValue(isRough);
  localStorage.setItem('ruvoPhonePermissions', JSON.stringify(answers));
  open(OrderNextStepScreen, { from: 'orderingFlow', orderData: { ...order, orderType: 3 } });
  await wait(0);
  press('Enable Location Services');
  await wait(0);
  expect(screen.queryByText(/^Location permission requested to detect your arrival/)).not.toBeNull();
  press('OK');
  await wait(500);
  expect(screen.queryByText(title)).not.toBeNull();
  localStorage.clear();
});

// The first and last rows differ only in isPayingAtStore, which changes the title and the first
// step but not the payment step.
it.each([
  [{ paymentType: 0, isPayingAtStore: true }, ['Paying at the store?', 'Set your pickup time.', 'Pay and go!']],
  [{ paymentType: 1 }, ['Thanks for your order!', 'Head to the Store…', 'Enjoy!']],
  [{ paymentType: 0 }, ['Thanks for your order!', 'Grab additional items…', 'Pay and go!']],
])('names the next steps after %o', (params, texts) => {
  open(OrderSuccessfulSubmissionScreen, params);
  for (const text of texts) expect(screen.queryByText(text)).not.toBeNull();
});

/**
 * Puts the reply straight into the store, as a load would. Its id, 7, must equal the route's
 * orderId, or the screen would ignore the status.
 */
const tellStatus = (app: ReturnType<typeof open>, orderStatus: string) =>
  act(
    () => void app.dispatch(loadCurrentOrderSuccessAction({ orderData: { orderId: 7, orderStatus, menuItems: [] } })),
  );

it.each(['COMPLETED_AND_PAID', 'DELIVERY_ORDER_DENIED', 'CANCELLED'])(
  'waits for the store until an order is %s',
  async status => {
    const app = open(ProcessOrderScreen, { orderId: 7, storeNumber: '01204' });
    await wait(5000);
    // A status that isn't final must leave the screen waiting. This also shows that the matching
    // id alone isn't enough.
    tellStatus(app, 'PROCESSED');
    expect(app.typesOf()).toContain('LOAD_CURRENT_ORDER');
    expect(app.typesOf()).not.toContain('RESET');
    tellStatus(app, status);
    expect(app.typesOf()).toContain('RESET');
  },
);

it('says that the order is on its way when the store takes too long', async () => {
  const app = open(ProcessOrderScreen, { orderId: 7, storeNumber: '01204' });
  await wait(40_000);
  expect(app.getState().modal.modalProps).toMatchObject({ title: 'One Moment, Please…' });
});

it('says nothing of a failure while it waits, which would pass for one of the order', async () => {
  const failed = () => throwError(() => ({ error: 'SE500', displayType: 'Custom Dialog' }));
  const app = open(ProcessOrderScreen, { orderId: 7, storeNumber: '01204' }, createLoadCurrentOrderEpic(failed));
  await wait(15_000);
  // One load every five seconds makes three in fifteen, the first after five seconds and not on
  // opening. All of them fail, and still no dialog may be open.
  expect(app.typesOf().filter(type => type === 'LOAD_CURRENT_ORDER')).toHaveLength(3);
  expect(app.getState().modal.isActive).toBe(false);
});
