/*
 * Runs the epic that switches a pump on against fake services and fake timers, and checks the last
 * dispatched action, the requests, the Apple Pay sheet and the analytics. `activate` drives every
 * test: it sets up the station, presses twice, changes the amount and lets a minute pass, so a
 * test names only what differs. The cases cover pumps that are on, off or uncertain, the limit
 * that goes out with the order, and the reload after a lost answer.
 */
import { map, NEVER, type Observable, of, switchMap, throwError, timer } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { ApiError } from '#/foundation/errors';
import { deviceLocationPermissionSuccessAction } from '#/state/actions/app/deviceSettings';
import type { CurrentFuelOrder } from '#/state/actions/fuel/fuel';
import { setSelectedFuelStoreAction } from '#/state/actions/fuel/fuel';
import {
  authorizeFuelPaymentAction,
  getFuelPaymentMethodsSuccessAction,
  setFuelingDollarAmountAction,
} from '#/state/actions/fuel/fuelPayment';
import { branchComponentFuelPaymentConfirmation } from '#/state/analytics/attributionEvents';
import { trackComponentFuelPaymentConfirmation } from '#/state/analytics/fuel';
import type { Reply } from '#/state/services/apiClient';
import type { FuelAuthorization } from '#/state/services/fuel/fuel';
import { startStore } from '#/state/store.testing';
import { createAuthorizeFuelPaymentEpic } from './authorization';
import { createGetFuelPaymentMethodsEpic } from './fuel';

vi.mock('#/state/analytics/attributionEvents');
vi.mock('#/state/analytics/fuel');

beforeEach(() => {
  // The trackers are mocked once for the whole module and their calls are counted exactly, so the
  // counts have to start from zero.
  vi.clearAllMocks();
  vi.useFakeTimers();
});
afterEach(() => void vi.useRealTimers());

const applePay = { paymentMethodId: 2, paymentMethodServerId: 2, isSelected: true, defaultFlag: true };
/**
 * The amount equals the limit of 75 that `activate` puts into the state. That makes it a fill-up,
 * for which the epic asks for the limit anew; with 50 it would send the known limit without
 * asking.
 */
const order: CurrentFuelOrder = {
  selectedFuelStore: { storeNumber: '00571', isNewJersey: false },
  isStoreKept: true,
  pumpNumber: '7',
  fuelingDollarAmount: 75,
  selectedPaymentMethod: applePay,
};

const on = of({ transactionId: '70003', httpStatus: 200 });
/**
 * The code doubles as the message, so a test can find it in the text of the dialog.
 */
const fail = (error: string) =>
  throwError((): ApiError => ({ error, displayType: 'Custom Dialog', description: 'No', messageDescription: error }));
const here = { latitude: 38.84, longitude: -97.61, accuracy: 1 };
const fix = { coords: { ...here, altitude: 0, heading: 0, speed: 0, altitudeAccuracy: 0 }, timestamp: 0 };

/** Under a station's roof an iPhone takes its time, and then as long again for a better fix. */
const slowFix = timer(28_000).pipe(map(() => fix));
/**
 * Like the slow fix above, this starts its clock at the subscription, so it runs on the fake
 * timers although it is built when the module loads.
 */
const lost = timer(50).pipe(switchMap(() => throwError(() => new Error('Location request timed out'))));

/**
 * What is left out falls back to a pump that goes on and a phone that is found. The limit falls
 * back to one that doesn't answer, and the epic waits for both position and limit, so a case that
 * should reach the request has to pass one.
 */
type Setting = {
  answer?: Observable<Reply<FuelAuthorization>>;
  position?: Observable<typeof fix | undefined>;
  /** What the station allows by now. */
  maxFillup?: Observable<Reply<{ fuelProperties: { maxFillup: number } }>>;
};

/** Presses twice, and lets a minute pass. */
async function activate({ answer = on, position = of(fix), maxFillup = NEVER }: Setting) {
  // The delay keeps the first request unanswered while the second press comes in.
  const authorize = vi.fn(() => timer(100).pipe(switchMap(() => answer)));
  const setPaymentStatus = vi.fn();
  const sheet = { SUCCESS: 0, FAILURE: 1, setPaymentStatus };
  // The second epic answers the reload that the dialog's button sets off.
  const store = startStore(
    createAuthorizeFuelPaymentEpic(
      () => position,
      authorize,
      () => maxFillup,
      sheet,
    ),
    createGetFuelPaymentMethodsEpic(() => maxFillup),
  );
  store.dispatch(deviceLocationPermissionSuccessAction(true, true, 'granted'));
  store.dispatch(setSelectedFuelStoreAction({ storeNumber: '00571', isNewJersey: false }));
  const fuelProperties = { maxFillup: 75, presets: [] };
  store.dispatch(getFuelPaymentMethodsSuccessAction({ paymentMethods: [], payByCreditCard: true, fuelProperties }));
  store.dispatch(authorizeFuelPaymentAction(order));
  store.dispatch(authorizeFuelPaymentAction(order));
  // What changes meanwhile is for the next pump.
  store.dispatch(setFuelingDollarAmountAction(50));
  // A minute outlasts the slow fix, 28 s plus 100 ms for the answer, and also the 31 s after which
  // the epic gives up on a position that doesn't come. The async form lets promises settle between
  // the timers.
  await vi.advanceTimersByTimeAsync(60_000);
  // The last action is the navigation after a success and the dialog after a failure, so its text
  // tells which page or message the customer ends up with.
  return { ...store, authorize, setPaymentStatus, shown: JSON.stringify(store.dispatched.at(-1)) };
}

const same = of({ fuelProperties: { maxFillup: 75 }, httpStatus: 200 });

// The last two columns are a text expected in the final action and the number of requests. A
// refusal shows its own code, while a lost answer or a broken server leads to the uncertain
// message. Without a position nothing is sent.
it.each<[string, Setting, string, number]>([
  ['is on', {}, 'FuelPumpActivatedSuccess', 1],
  ['is on, though the answer names no transaction', { answer: of({ httpStatus: 200 }) }, 'FuelPumpActivatedSuccess', 1],
  ['is on, though the phone was slow to be found', { position: slowFix }, 'FuelPumpActivatedSuccess', 1],
  ['is on, as transaction 0', { answer: of({ transactionId: 0, httpStatus: 200 }) }, 'FuelPumpActivatedSuccess', 1],
  ['is in use', { answer: fail('FA4009') }, 'FA4009', 1],
  ['may be on, since no answer came', { answer: fail('Error-0') }, 'We don’t know whether pump 7 is on.', 1],
  ['may be on, since the server broke down', { answer: fail('SE500') }, 'We don’t know whether pump 7 is on.', 1],
  ['is off, since the phone wasn’t found', { position: lost }, 'see that your phone’s location is on', 0],
  ['is off, since the phone takes too long to be found', { position: NEVER }, 'Pump 7 Is Off', 0],
])('tells the truth of a pump that %s, and asks for it once', async (_, setting, truth, requests) => {
  const { shown, authorize, setPaymentStatus, getState } = await activate({ maxFillup: same, ...setting });
  expect(shown).toContain(truth);
  expect(authorize).toHaveBeenCalledTimes(requests);
  const isOn = truth === 'FuelPumpActivatedSuccess';
  // One status for two presses: 0 is the sheet's `SUCCESS`, 1 its `FAILURE`.
  expect(setPaymentStatus).toHaveBeenCalledExactlyOnceWith(isOn ? 0 : 1);
  for (const record of [trackComponentFuelPaymentConfirmation, branchComponentFuelPaymentConfirmation]) {
    expect(record).toHaveBeenCalledTimes(isOn ? 1 : 0);
  }
  expect(getState().fuel.isActivating).toBe(false);
  // The amount was set to 50 after the press, yet the success puts back the order that was sent,
  // with its 75.
  if (isOn) expect(getState().fuel.currentFuelOrder).toEqual(order);
});

// A limit that can't be had ends as `undefined` and doesn't stop the order, which goes out with
// the 75 that was pressed.
it.each<[string, Setting['maxFillup'], number | undefined]>([
  ['is still what was shown', same, 75],
  ['has become more', of({ fuelProperties: { maxFillup: 100 }, httpStatus: 200 }), 100],
  ['can’t be asked for', fail('Error-0'), undefined],
])('sends the order as it was pressed where the most that a pump gives %s', async (_, maxFillup, known) => {
  const { authorize } = await activate({ maxFillup });
  expect(authorize).toHaveBeenCalledWith(order, { maxFillup: known, mobilePayData: undefined }, fix.coords);
});

it('leaves the amount for the next try as it was chosen, while the balances are loaded anew', async () => {
  const { getState, dispatched } = await activate({ answer: fail('Error-0'), maxFillup: same });
  const { confirmAction }: { confirmAction?: () => void } = { ...getState().modal.modalProps };
  // Runs what the "OK" button would run. Were it missing, the dialog would still be the last
  // action and the next check would fail.
  confirmAction?.();
  expect(dispatched.at(-1)).toMatchObject({ type: 'GET_FUEL_PAYMENT_METHODS_SUCCESS' });
  // The fresh limit is 75, but the reload is marked to keep the amount, so the 50 stays.
  expect(getState().fuel.currentFuelOrder?.fuelingDollarAmount).toBe(50);
});
