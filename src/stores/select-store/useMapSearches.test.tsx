import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { firstValueFrom, Subject } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { RuvoAppState } from '#/foundation/constants';
import { showAlert } from '#/platform/alert';
import { checkPermission, isLocationRough, requestPermission } from '#/platform/permissions';
import type { PhonePosition } from '#/platform/phonePosition';
import { getPhonePosition } from '#/platform/position';
import { createTestNavigation } from '#/router/screen.testing';
import { appStateUpdateAction } from '#/state/actions/session/session';
import { setFromOrderFlowAction } from '#/state/actions/stores/stores';
import { startStore } from '#/state/store.testing';
import { useMapSearches } from './useMapSearches';

vi.mock('#/platform/alert');
vi.mock('#/platform/permissions');
vi.mock('#/platform/position');

const phone = { latitude: 38.84, longitude: -97.61 };
const town = { latitude: 38.7, longitude: -97.4 };

function draw(navigation = createTestNavigation().navigation) {
  const store = startStore();
  store.dispatch(setFromOrderFlowAction(false));
  const { result, unmount } = renderHook(() => useMapSearches(navigation), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  return { store, result, unmount };
}

async function comeBack({ dispatch }: ReturnType<typeof startStore>) {
  for (const state of [RuvoAppState.BACKGROUND, RuvoAppState.ACTIVE])
    await act(async () => dispatch(appStateUpdateAction(state)));
}

async function open(choose: (searches: ReturnType<typeof useMapSearches>) => void) {
  vi.mocked(checkPermission).mockResolvedValue('granted');
  const fix = new Subject<PhonePosition>();
  vi.mocked(getPhonePosition).mockReturnValue(firstValueFrom(fix));
  const { store, result } = draw();
  await vi.waitFor(() => expect(getPhonePosition).toHaveBeenCalled());
  act(() => choose(result.current));
  await act(async () => fix.next({ coords: phone, timestamp: 0 }));
  expect(store.getState().stores.currentLocation).toEqual(phone);
  return store.dispatched.flatMap(action => (action.type === 'GET_STORES' ? [action.coords] : []));
}

it('looks around the phone once that is found', async () => expect(await open(() => {})).toEqual([phone]));

it('stays with the place that the customer has chosen while the phone was being found', async () =>
  expect(await open(({ search }) => search(town))).toEqual([town]));

it('asks once, and finds the phone when the customer comes back from having allowed it in the settings', async () => {
  vi.mocked(getPhonePosition).mockResolvedValue({ coords: phone, timestamp: 0 });
  vi.mocked(checkPermission).mockResolvedValue('denied');
  vi.mocked(requestPermission).mockResolvedValue('denied');
  const { store } = draw();
  await vi.waitFor(() => expect(requestPermission).toHaveBeenCalledOnce());
  await comeBack(store);
  expect(requestPermission).toHaveBeenCalledOnce();
  vi.mocked(checkPermission).mockResolvedValue('granted');
  await comeBack(store);
  await vi.waitFor(() => expect(store.getState().stores.currentLocation).toEqual(phone));
});

it('finds the phone once for who allows it, though the phone’s question leads the app away and back', async () => {
  vi.mocked(getPhonePosition).mockClear().mockResolvedValue({ coords: phone, timestamp: 0 });
  vi.mocked(checkPermission).mockResolvedValue('denied');
  const answer = new Subject<'granted'>();
  vi.mocked(requestPermission).mockReturnValue(firstValueFrom(answer));
  const { store } = draw();
  await act(async () => store.dispatch(appStateUpdateAction(RuvoAppState.BACKGROUND)));
  vi.mocked(checkPermission).mockResolvedValue('granted');
  await act(async () => answer.next('granted'));
  await act(async () => store.dispatch(appStateUpdateAction(RuvoAppState.ACTIVE)));
  expect(getPhonePosition).toHaveBeenCalledOnce();
});

it.each([
  ['of a refused location at each return', false, /“While Using the App”/, 2],
  ['once a visit that the exact location is off', true, /exact location is off/, 1],
])('reminds %s', async (_, isRough, words, times) => {
  vi.mocked(checkPermission).mockResolvedValue('blocked');
  vi.mocked(isLocationRough).mockResolvedValue(isRough);
  const alert = vi.mocked(showAlert).mockReset();
  alert.mockImplementation((_title, _message, buttons) => buttons?.[0]?.onPress?.());
  const { navigation } = createTestNavigation();
  const { store, unmount } = draw(navigation);
  await vi.waitFor(() => expect(alert).toHaveBeenCalledOnce());
  await comeBack(store);
  expect(alert.mock.calls.map(([, message]) => message)).toEqual(Array(times).fill(expect.stringMatching(words)));
  // By way of the list.
  unmount();
  const { result } = draw(navigation);
  await act(async () => {});
  expect(alert).toHaveBeenCalledTimes(isRough ? 1 : 3);
  for (const _tap of [1, 2]) await act(async () => result.current.recenter());
  expect(alert).toHaveBeenCalledTimes(isRough ? 3 : 5);
});
