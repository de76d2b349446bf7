import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { firstValueFrom, Subject } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { checkPermission } from '#/platform/permissions';
import type { PhonePosition } from '#/platform/phonePosition';
import { getPhonePosition } from '#/platform/position';
import { createTestNavigation } from '#/router/screen.testing';
import { setFromOrderFlowAction } from '#/state/actions/stores/stores';
import { startStore } from '#/state/store.testing';
import { useMapSearches } from './useMapSearches';

vi.mock('#/platform/permissions');
vi.mock('#/platform/position');

const phone = { latitude: 38.84, longitude: -97.61 };
const town = { latitude: 38.7, longitude: -97.4 };

async function open(choose: (searches: ReturnType<typeof useMapSearches>) => void) {
  vi.mocked(checkPermission).mockResolvedValue('granted');
  const fix = new Subject<PhonePosition>();
  vi.mocked(getPhonePosition).mockReturnValue(firstValueFrom(fix));
  const store = startStore();
  store.dispatch(setFromOrderFlowAction(false));
  const { result } = renderHook(() => useMapSearches(createTestNavigation().navigation), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  await vi.waitFor(() => expect(getPhonePosition).toHaveBeenCalled());
  act(() => choose(result.current));
  await act(async () => fix.next({ coords: phone, timestamp: 0 }));
  expect(store.getState().stores.currentLocation).toEqual(phone);
  return store.dispatched.flatMap(action => (action.type === 'GET_STORES' ? [action.coords] : []));
}

it('looks around the phone once that is found', async () => expect(await open(() => {})).toEqual([phone]));

it('stays with the place that the customer has chosen while the phone was being found', async () =>
  expect(await open(({ search }) => search(town))).toEqual([town]));
