/*
 * Checks the epic that loads Home, in a fresh store with a mocked service and cleared local
 * storage. Tests dispatch load actions and then look at the state, the dispatched actions or the
 * stored data. The mock answers at once through `of`, so results can be read right after a
 * dispatch. Where time or a late answer matters, fake timers or a Subject take over.
 */
import { of, Subject, throwError } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { PlainLocalStorage } from '#/foundation/constants';
import { getEncryptedStoredData } from '#/foundation/localStorage';
import * as phoneAnalytics from '#/platform/phoneAnalytics';
import { showStartUpAnimationAction } from '#/state/actions/app/startUpAnimation';
import {
  type CustomerHomeReply,
  loadCustomerHomeAction,
  loadCustomerHomeSuccessAction,
} from '#/state/actions/home/customerHome';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import type { getCustomerHome } from '#/state/services/home/customerHome';
import { startStore } from '#/state/store.testing';
import { createLoadCustomerHomeEpic } from './customerHome';

const ann = { httpStatus: 200, altCustomerId: 'A100021', firstName: 'Ann', emailAddress: 'ann@example.com' };

const getHome = vi.fn<typeof getCustomerHome>();

beforeEach(() => {
  localStorage.clear();
  getHome.mockReturnValue(of(ann));
});
// The half-second tests fake the timers. Restoring them here works even when one of those tests
// fails halfway.
afterEach(() => vi.useRealTimers());

const start = () => startStore(createLoadCustomerHomeEpic(getHome));
const typesOf = (actions: readonly { type: string }[]) => actions.map(({ type }) => type);

it('shows the customer, then renews the favourites if asked to, and keeps the reply for later', async () => {
  const { dispatch, dispatched, getState } = start();
  dispatch(loadCustomerHomeAction(true));
  // slice(1) drops the load action itself. The favourites are there only because the load was
  // dispatched with true.
  expect(typesOf(dispatched).slice(1)).toEqual([
    'LOAD_CUSTOMER_HOME_SUCCESS',
    'LOAD_RECENT_AND_FAVORITE_MENU_ITEMS',
    'APP_SESSION_START',
  ]);
  expect(getState().home).toMatchObject({ firstName: 'Ann', isLoading: false });
  expect(getState().customer.altCustomerId).toBe('A100021');
  // The write isn't awaited by the epic, so the test has to wait until the reply can be read back.
  // The raw entry is checked after that, and the name must not be legible in it.
  await vi.waitFor(async () => expect(await getEncryptedStoredData(PlainLocalStorage.LOCAL_HOME_DATA)).toEqual(ann));
  expect(localStorage.getItem(PlainLocalStorage.LOCAL_HOME_DATA)).not.toContain('Ann');
});

it('begins the customer’s analytics once a sign-in', () => {
  const logEvent = vi.spyOn(phoneAnalytics, 'logEvent');
  const { dispatch } = start();
  const load = () => dispatch(loadCustomerHomeAction());
  const starts = () => logEvent.mock.calls.filter(([name]) => name === 'user_authenticated').length;
  load();
  // The first load has ended with APP_SESSION_START, so this one finds the session begun and logs
  // nothing more.
  load();
  expect(starts()).toBe(1);
  // Signing out resets that mark, so the next load logs a second event and the count goes from 1
  // to 2.
  dispatch(logoutSuccessAction());
  load();
  expect(starts()).toBe(2);
});

it.each([
  ['a reply', of(ann)],
  ['a failure', throwError(() => ({ error: 'SE500' }))],
])('uncovers the app half a second after %s', (_, answer) => {
  vi.useFakeTimers();
  getHome.mockReturnValue(answer);
  const { dispatch, getState } = start();
  dispatch(showStartUpAnimationAction());
  dispatch(loadCustomerHomeAction());
  // At 499 ms the animation must still run; one more makes the 500 at which it is hidden.
  vi.advanceTimersByTime(499);
  expect(getState().startUpAnimation.isLoading).toBe(true);
  vi.advanceTimersByTime(1);
  expect(getState().startUpAnimation.isLoading).toBe(false);
});

it.each([
  ['a load fails', throwError(() => ({ error: 'SE500' }))],
  ['an answer is empty', of({ httpStatus: 204 })],
])('keeps what it has when %s', (_, answer) => {
  const { dispatch, getState } = start();
  dispatch(loadCustomerHomeAction());
  // The first load has put Ann in the state. From here on the mock answers badly, so a name that
  // is still there can only be the old one. The 204 case expects hasError too, because the epic
  // turns that answer into an error.
  getHome.mockReturnValue(answer);
  dispatch(loadCustomerHomeAction());
  expect(getState().home).toMatchObject({ firstName: 'Ann', hasError: true, isLoading: false });
});

it('passes over a late reply once it has asked again', () => {
  const late = new Subject<typeof ann>();
  // Only the first call gets the Subject; the second falls back to the answer from beforeEach and
  // brings Ann at once. By the time 'Anna' is sent, switchMap has let go of the first request.
  getHome.mockReturnValueOnce(late);
  const { dispatch, getState } = start();
  dispatch(loadCustomerHomeAction());
  dispatch(loadCustomerHomeAction());
  late.next({ ...ann, firstName: 'Anna' });
  expect(getState().home.firstName).toBe('Ann');
});

it('forgets what a reply lacks, except for the survey that waits', () => {
  const { dispatch, getState } = start();
  const take = (reply?: CustomerHomeReply) => dispatch(loadCustomerHomeSuccessAction(reply));
  take({ firstName: 'Ann', viewHomeScreenSurveyFormId: 'first' });
  // A success without any reply leaves the name alone, while the next reply, which lacks
  // firstName, clears it. The survey id goes the other way: 'first' is still waiting, so 'second'
  // doesn't replace it.
  take();
  expect(getState().home.firstName).toBe('Ann');
  take({ viewHomeScreenSurveyFormId: 'second' });
  expect(getState().home).toMatchObject({ firstName: undefined, viewHomeScreenSurveyFormId: 'first' });
});
