import { afterEach, expect, it, vi } from 'vitest';
import { OfflineModeTrigger, PlainLocalStorage } from '#/foundation/constants';
import { setDataLocallyEncrypted } from '#/foundation/localStorage';
import { noteLifeSign } from '#/platform/lifeSigns';
import { setOnlineAction } from '#/state/actions/app/network';
import { serve, startStore } from '#/state/store.testing';
import { createNetworkCheck } from './networkCheck';

afterEach(() => vi.unstubAllGlobals());

const { NETWORK, APP_MAINTENANCE, INAPPLICABLE_APP_ONLINE } = OfflineModeTrigger;
const online = setOnlineAction(true, INAPPLICABLE_APP_ONLINE);
const offline = setOnlineAction(false, NETWORK);
const closed = setOnlineAction(false, APP_MAINTENANCE);

it.each([
  ['a lost network', online, 503, offline],
  ['a hotspot that answers with its own page', online, 200, offline],
  ['a network that is back', offline, 204, online],
  ['a network that is there during maintenance', closed, 204, closed],
  ['a network that is lost during maintenance', closed, 503, closed],
])('knows %s', async (_, before, status, { isOnline, offlineModeTrigger }) => {
  const { dispatch, getState } = startStore();
  dispatch(before);
  const sent = serve(() => ({ status }));
  createNetworkCheck()();
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  await new Promise(resolve => setTimeout(resolve));
  await vi.waitFor(() => expect(getState().network).toMatchObject({ isOnline, offlineModeTrigger }));
});

it('notices that the network is lost again after somebody else has set the app online', async () => {
  const { dispatch, getState } = startStore();
  serve(() => ({ status: 503 }));
  const check = createNetworkCheck();
  for (const _ of ['first', 'second']) {
    dispatch(online);
    check();
    await vi.waitFor(() => expect(getState().network.isOnline).toBe(false));
  }
});

it('shows the rewards that the phone keeps while it is offline', async () => {
  const { getState } = startStore();
  await setDataLocallyEncrypted(PlainLocalStorage.LOCAL_REWARDS, JSON.stringify({ availablePoints: 1285 }));
  serve(() => ({ status: 503 }));
  createNetworkCheck()();
  await vi.waitFor(() => expect(getState().rewards.availablePoints).toBe(1285));
});

it('asks again when the phone has slept over the answer', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const { dispatch, getState } = startStore();
  dispatch(online);
  const sent = serve(() => (sent.length === 1 ? new Promise(() => {}) : { status: 204 }));
  createNetworkCheck()();
  vi.setSystemTime(Date.now() + 60_000);
  await vi.advanceTimersByTimeAsync(5000);
  await vi.waitFor(() => expect(sent).toHaveLength(2));
  expect(getState().network.isOnline).toBe(true);
  vi.useRealTimers();
});

it.each([
  ['a picture', noteLifeSign],
  ['nothing', () => {}],
])('takes a check that waits in line for a lost network only if nothing else arrives: %s', async (what, arrive) => {
  vi.useFakeTimers();
  const { dispatch, getState } = startStore();
  dispatch(online);
  serve(() => new Promise(() => {}));
  createNetworkCheck()();
  await vi.advanceTimersByTimeAsync(3000);
  arrive();
  await vi.advanceTimersByTimeAsync(2001);
  expect(getState().network.isOnline).toBe(what === 'a picture');
  vi.useRealTimers();
});
