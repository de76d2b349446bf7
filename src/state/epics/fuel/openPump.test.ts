/*
 * Plays two starts of the app in a row: activate asks for a pump with the authorizing epic, then
 * comeBack signs in with createTellOpenPumpEpic and collects the dialogs it opens. The real
 * takeOpenPump links the two, so the tests cover what one start leaves for the next. Fake timers
 * decide how much time lies between them.
 */
import { NEVER, of, throwError } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { loadFuelHomeDataAction, loadFuelHomeDataSuccessAction, parseFuelHome } from '#/state/actions/fuel/fuel';
import { authorizeFuelPaymentAction } from '#/state/actions/fuel/fuelPayment';
import { takeOpenPump } from '#/state/services/fuel/openPump';
import { signIn } from '#/state/store.testing';
import { createAuthorizeFuelPaymentEpic } from './authorization';
import { createTellOpenPumpEpic } from './openPump';

// Storage outlives a single start here, so it is emptied to keep one test's pump out of the next.
beforeEach(() => {
  localStorage.clear();
  vi.useFakeTimers();
});
afterEach(() => void vi.useRealTimers());

const refused = throwError(() => ({ error: 'FA4009', displayType: 'Custom Dialog' }));

/** Presses, and closes the app. */
async function activate(answer: typeof refused | typeof NEVER) {
  const authorize = vi.fn(() => answer);
  const sheet = { SUCCESS: 0, FAILURE: 1, setPaymentStatus: () => {} };
  const { dispatch } = signIn(
    {},
    createAuthorizeFuelPaymentEpic(
      () => of(undefined),
      authorize,
      () => NEVER,
      sheet,
    ),
  );
  dispatch(
    authorizeFuelPaymentAction({
      selectedFuelStore: null,
      isStoreKept: true,
      pumpNumber: '7',
      fuelingDollarAmount: 20,
    }),
  );
  await vi.advanceTimersByTimeAsync(100);
  // Proves that the request went out. Without it, the cases that expect no dialog would also pass
  // if nothing had been asked.
  expect(authorize).toHaveBeenCalledOnce();
}

/** Starts the app anew, and looks at the Fuel tab twice. */
async function comeBack(customerId?: string) {
  const { dispatch, dispatched } = signIn(customerId ? { customerId } : {}, createTellOpenPumpEpic(takeOpenPump));
  // The second round shows that the dialog isn't repeated within one start. The load action has to
  // come before its success, as the epic listens for the success only after a load.
  for (const _ of [1, 2]) {
    dispatch(loadFuelHomeDataAction(false, false));
    dispatch(loadFuelHomeDataSuccessAction(parseFuelHome({ fuelStores: [] }), undefined, false));
    await vi.advanceTimersByTimeAsync(100);
  }
  return dispatched.filter(({ type }) => type === 'OPEN_MODAL').map(dialog => JSON.stringify(dialog));
}

it.each([
  ['was still awaited', NEVER],
  ['broke off with the app', throwError(() => ({ error: 'Error-0' }))],
])('tells once that a pump may be on whose answer %s', async (_, answer) => {
  await activate(answer);
  const truth = 'We don’t know whether pump 7 is on. Look at it before you try again.';
  expect(await comeBack()).toEqual([expect.stringContaining(truth)]);
  // A further start finds nothing, since the one before has already taken the pump.
  expect(await comeBack()).toEqual([]);
});

// Each row changes one thing: the customer, the time that passes (4 * 60,000 ms, four minutes) or
// the answer.
it.each([
  ['somebody else who signs in', NEVER, 0, '100022'],
  ['whoever comes when such a pump has gone off', NEVER, 4 * 60_000, undefined],
  ['whoever was told how it ended', refused, 0, undefined],
])('tells nothing to %s', async (_, answer, wait, customerId) => {
  await activate(answer);
  await vi.advanceTimersByTimeAsync(wait);
  expect(await comeBack(customerId)).toEqual([]);
});
