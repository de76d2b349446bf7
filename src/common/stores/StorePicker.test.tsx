/*
 * Draws the whole picker on a test store and a test navigation, with spies in place of its
 * callbacks. Each test goes through open, which sets the location permission, renders, and returns
 * the spies together with the means to dispatch actions, send navigation events and unmount. The
 * stores are plain props here, so a search shows up only as a call of onSearch and never changes
 * the list.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, it, onTestFinished, vi } from 'vitest';
import { RuvoAppState } from '#/foundation/constants';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { deviceLocationPermissionSuccessAction } from '#/state/actions/app/deviceSettings';
import { appStateUpdateAction } from '#/state/actions/session/session';
import { clearSearchResultsAction, setSearchLocationInputValueAction } from '#/state/actions/stores/placeSearch';
import { startStore } from '#/state/store.testing';
import { StorePicker } from './StorePicker';
import type { PickerStore } from './StorePickerRow';

const address = { streetAddress: '123 N. MAIN ST.', city: 'Larkmoor', state: 'KS', zipcode: '67496' };
/**
 * The leading zeros, the capitals and the dots are there to be tidied: the first test expects
 * "RUVO #815" and "123 N Main St" from them.
 */
const near: PickerStore = { storeNumber: '00815', address, distance: 2, locationDescription: 'Beside the mill' };

function open({ isLocated = true, stores = [near] as PickerStore[], isLoading = false, isFocused = true } = {}) {
  const store = startStore();
  // Dispatched before the first render, so that the picker already starts with the permission
  // granted or denied.
  store.dispatch(deviceLocationPermissionSuccessAction(isLocated, isLocated, isLocated ? 'granted' : 'denied'));
  const told = { onSearch: vi.fn(), onClear: vi.fn(), onChoose: vi.fn() };
  const { navigation, tell, close } = createTestNavigation();
  // Replaces only the focus check, so a test can pretend that another page lies above the picker.
  const whereabouts = { ...navigation, isFocused: () => isFocused };
  const props = { navigation: whereabouts, stores, isLoading, caughtIn: 'test', ...told };
  const { unmount } = drawScreen(store, <StorePicker {...props} />);
  return { ...store, ...told, tell, close, unmount };
}

it('looks around the phone, hands over the picked store, and leaves nothing behind', () => {
  const { onSearch, onChoose, onClear, close, unmount, dispatched } = open();
  // An undefined place means around the phone.
  expect(onSearch).toHaveBeenCalledExactlyOnceWith(undefined);
  const row = screen.getByTestId('store_picker_item_0');
  // textContent joins the caption, street, town, distance and hint without spaces between them,
  // hence "St" running into "Larkmoor".
  expect(row.textContent).toBe('RUVO #815123 N Main StLarkmoor, KS 674962 miBeside the mill');
  fireEvent.click(row);
  expect(onChoose).toHaveBeenCalledExactlyOnceWith(near);
  close();
  unmount();
  expect(onClear).toHaveBeenCalledOnce();
  expect(dispatched.at(-1)?.type).toBe('CLEAR_SEARCH_RESULTS');
});

it('asks for the location, and looks around as soon as it may', () => {
  const { onSearch, dispatch, dispatched, tell } = open({ isLocated: false, stores: [] });
  act(() => tell('didFocus'));
  expect(dispatched.at(-1)).toMatchObject({ permissionType: 'request_permission' });
  screen.getByText('Use my current location');
  expect(onSearch).not.toHaveBeenCalled();
  act(() => void dispatch(deviceLocationPermissionSuccessAction(true, true, 'granted')));
  expect(onSearch).toHaveBeenCalledOnce();
});

it('doesn’t look around any more while it goes away', () => {
  // Without a permission nothing is searched at the start, so a call counted below could only come
  // from the later grant.
  const { onSearch, dispatch, close } = open({ isLocated: false });
  close();
  act(() => void dispatch(deviceLocationPermissionSuccessAction(true, true, 'granted')));
  expect(onSearch).not.toHaveBeenCalled();
});

it.each([
  ['looks around anew when the customer comes back a night later, maybe in another town', true, 2],
  ['leaves whoever comes back to a page above it alone', false, 1],
])('%s', (_, isFocused, searches) => {
  // Only Date is faked: the clock can jump by hours while real timers go on running.
  vi.useFakeTimers({ toFake: ['Date'] });
  // Registered at once, so the real clock comes back even when an expectation fails.
  onTestFinished(() => void vi.useRealTimers());
  const { onSearch, dispatch } = open({ isFocused });
  const returnAfter = (hours: number) => {
    act(() => void dispatch(appStateUpdateAction(RuvoAppState.BACKGROUND)));
    vi.setSystemTime(Date.now() + hours * 3_600_000);
    act(() => void dispatch(appStateUpdateAction(RuvoAppState.ACTIVE)));
    return onSearch.mock.calls.length;
  };
  // The entries run from left to right on one clock. After 0.1 hours, which is 6 minutes, the
  // count is still 1 from the first search; 8 hours later it becomes 2, but only if the picker is
  // focused.
  expect([returnAfter(0.1), returnAfter(8)]).toEqual([1, searches]);
});

it('begins at the top when a place is chosen, so that nobody misses what became of it', () => {
  const { dispatch } = open();
  const scroll = vi.fn();
  Element.prototype.scroll = scroll;
  act(() => void dispatch(setSearchLocationInputValueAction('Tansy Creek')));
  expect(scroll).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ top: 0 }));
  // Whoever enters the field again, and leaves it as it is, comes back to the same stores.
  act(() => void dispatch(clearSearchResultsAction()));
  expect(scroll).toHaveBeenCalledOnce();
});

it('says that there are none only once that is known', () => {
  const { unmount } = open({ stores: [], isLoading: true });
  expect(screen.queryByText('No stores near you')).toBeNull();
  // The first picker has to go, or the queries below would look through both.
  unmount();
  open({ stores: [] });
  screen.getByText('No stores near you');
});
