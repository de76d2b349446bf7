import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { PlainLocalStorage, RuvoAppState } from '#/foundation/constants';
import type { Position } from '#/foundation/distance';
import { setPlainItem } from '#/foundation/localStorage';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import type { AppAction } from '#/state/actions';
import {
  deviceLocationPermissionSuccessAction,
  showAndroidLocationDisclaimerAction,
} from '#/state/actions/app/deviceSettings';
import { dismissModalAction } from '#/state/actions/app/modal';
import {
  appStateUpdateAction,
  initializeSuccessAction,
  isGorvaneIntroSeenAction,
} from '#/state/actions/session/session';
import { setSearchLocationInputValueAction } from '#/state/actions/stores/placeSearch';
import {
  addFavoritesFailureAction,
  type GatewayStore,
  getStoresSuccessAction,
  parseStoresReply,
  setFromOrderFlowAction,
} from '#/state/actions/stores/stores';
import { startStore } from '#/state/store.testing';
import { gatewayStore } from '../store.testing';
import { SelectStoreListScreen } from './SelectStoreList';
import { getStoreStatus } from './storeStatus';

vi.mock('./storeStatus', { spy: true });

const phone = { latitude: 38.84, longitude: -97.61 };
const near = gatewayStore({ addresses: [{ address: '1 NEAR ST.' }, { loc: [phone.longitude, 38.85] }] });
const far = gatewayStore({
  storeNumber: '00342',
  isFavorite: true,
  orderingAvailable: false,
  addresses: [{ address: '2 FAR ST.' }, { loc: [phone.longitude, 38.9] }],
});

function draw({ fromOrderFlow = false, isLocated = true } = {}) {
  const store = startStore();
  store.dispatch(initializeSuccessAction({ authorized: true }));
  store.dispatch(setFromOrderFlowAction(fromOrderFlow));
  store.dispatch(deviceLocationPermissionSuccessAction(isLocated, isLocated, isLocated ? 'granted' : 'denied'));
  const { navigation, actions, tell } = createTestNavigation();
  drawScreen(store, <SelectStoreListScreen navigation={navigation} />);
  store.dispatched.length = 0;

  const dispatch = (action: AppAction) => act(async () => void store.dispatch(action));
  const findAround = (coords: Position, ...nearestStores: GatewayStore[]) =>
    dispatch(getStoresSuccessAction(parseStoresReply({ nearestStores }), coords, { coords }));
  const find = (...nearestStores: GatewayStore[]) => findAround(phone, ...nearestStores);
  const takeSearches = () => store.dispatched.splice(0).filter(({ type }) => type === 'GET_STORES');
  return {
    ...store,
    actions,
    dispatch,
    find,
    findAround,
    takeSearches,
    focus: () => act(async () => tell('didFocus')),
  };
}

beforeEach(() => localStorage.clear());

const cards = () => screen.queryAllByTestId(/^stores_address_list_item/);

describe('the list', () => {
  it('puts the nearest store first, and leaves out what has no number', async () => {
    const { find } = draw();
    await find(far, gatewayStore({ storeNumber: null }), near);
    expect(cards().map(({ textContent }) => textContent)).toEqual([
      '6AM - 10PM | RUVO #5711 Near St0.7 miIn-store PickupCurbside',
      '6AM - 10PM | RUVO #3422 Far St4.1 miIn-store PickupCurbside',
    ]);
  });

  it('keeps its stores while one of them is looked at, and finds them anew after anything else', async () => {
    const { find, focus, takeSearches, actions } = draw();
    await focus();
    expect(takeSearches()).toHaveLength(1);
    await find(near);
    press(/Near St/);
    expect(actions).toMatchObject([{ routeName: 'StoreDetail', params: { store: { storeNumber: '00571' } } }]);
    await focus();
    expect(takeSearches()).toEqual([]);
    await focus();
    expect(takeSearches()).toHaveLength(1);
  });

  it('looks again who is open when the customer comes back to the app, without holding anybody up', async () => {
    const { find, dispatch, takeSearches, getState } = draw();
    await find(gatewayStore({ isStoreOpen: false }));
    for (const state of [RuvoAppState.BACKGROUND, RuvoAppState.ACTIVE]) await dispatch(appStateUpdateAction(state));
    expect(takeSearches()).toMatchObject([{ coords: phone }]);
    expect(getState().loading.isActive).toBe(false);
  });

  it('asks once which store an order comes from, and only for one that takes orders', async () => {
    const { find, dispatched } = draw({ fromOrderFlow: true });
    await find(near, far);
    dispatched.length = 0;
    const [orderable, other] = cards();
    for (const card of [other, orderable, orderable]) card && fireEvent.click(card);
    expect(dispatched).toMatchObject([{ type: 'OPEN_MODAL', modalProps: { orderStore: { storeNumber: '00571' } } }]);
  });

  it('asks for another store as soon as the first one is declined', async () => {
    const { find, dispatch, dispatched } = draw({ fromOrderFlow: true });
    await find(near, gatewayStore({ storeNumber: '01204' }));
    for (const card of cards()) {
      fireEvent.click(card);
      expect(dispatched.at(-1)).toMatchObject({ type: 'OPEN_MODAL' });
      await dispatch(dismissModalAction());
    }
  });

  it('draws no card anew when one is pressed', async () => {
    const { find } = draw({ fromOrderFlow: true });
    await find(near, far);
    vi.mocked(getStoreStatus).mockClear();
    press(/Near St/);
    expect(getStoreStatus).not.toHaveBeenCalled();
  });

  it('begins at the top for another place, and stays where it is for the same one', async () => {
    const { find, findAround } = draw();
    await find(near, far);
    const scroll = vi.fn();
    Element.prototype.scroll = scroll;
    // A phone never finds itself in quite the same place.
    await findAround({ ...phone, latitude: phone.latitude + 0.0001 }, near, far);
    expect(scroll).not.toHaveBeenCalled();
    await findAround({ ...phone, latitude: 38.9 }, near, far);
    expect(scroll).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ top: 0 }));
  });

  it('names a store before what can be done with it', async () => {
    const { find } = draw();
    await find(near);
    const card = screen.getByTestId('stores_address_list_item_0');
    const heart = screen.getByRole('button', { name: 'Add to favorites' });
    expect(card.compareDocumentPosition(heart)).toBe(Node.DOCUMENT_POSITION_FOLLOWING);
  });

  it('fills a heart at once, and empties it if that could not be kept', async () => {
    const { find, dispatch } = draw();
    await find(near);
    press('Add to favorites');
    expect(screen.queryByRole('button', { name: 'Remove from favorites' })).not.toBeNull();
    await dispatch(addFavoritesFailureAction({ error: 'Error-500' }));
    expect(screen.queryByRole('button', { name: 'Add to favorites' })).not.toBeNull();
  });

  it('keeps a store whose heart is tapped twice', async () => {
    const { find, dispatched } = draw();
    await find(near);
    dispatched.length = 0;
    press('Add to favorites');
    press('Remove from favorites');
    expect(dispatched).toMatchObject([{ type: 'ADD_FAVORITES' }]);
    expect(screen.queryByRole('button', { name: 'Remove from favorites' })).not.toBeNull();
  });

  it('leaves a favorite alone that it has no id for', async () => {
    const { find, dispatched } = draw();
    await find(far);
    dispatched.length = 0;
    press('Remove from favorites');
    expect(dispatched).toEqual([]);
  });
});

describe('the drive-through lane', () => {
  it.each([
    ['is introduced with an order', { fromOrderFlow: true }, 2, true],
    ['is not introduced to who only looks around', {}, 0, false],
    ['is not introduced a fourth time', { fromOrderFlow: true }, 3, false],
  ])('%s', async (_, setting, views, isWanted) => {
    await setPlainItem(PlainLocalStorage.GORVANE_INTRO_COUNT, views);
    const { focus, takeSearches } = draw(setting);
    await focus();
    expect(takeSearches()).toMatchObject([{ shouldEvaluateGorvane: isWanted, skipLocationDetails: false }]);
  });

  it('is introduced once a session', async () => {
    const { focus, takeSearches, dispatch } = draw({ fromOrderFlow: true });
    await dispatch(isGorvaneIntroSeenAction());
    await focus();
    expect(takeSearches()).toMatchObject([{ shouldEvaluateGorvane: false }]);
  });

  it('leaves the stores as they were, so that one can be pressed at once', async () => {
    const { focus, takeSearches, dispatch, actions } = draw({ fromOrderFlow: true });
    await focus();
    expect(takeSearches()).toHaveLength(1);
    const reply = parseStoresReply({
      nearestStores: [{ ...near, deliveryOptions: [{ deliveryMethodDesc: 'DELIVERY_METHOD_GORVANE' }] }],
    });
    await dispatch(getStoresSuccessAction(reply, phone, { coords: phone }, true));
    await vi.waitFor(() => expect(actions).toMatchObject([{ routeName: 'GorvaneIntro' }]));
    await dispatch(isGorvaneIntroSeenAction());
    await focus();
    expect(takeSearches()).toEqual([]);
  });
});

it('says what the location is for before Android asks for it, and searches as soon as it may', async () => {
  const { dispatch, dispatched, focus, takeSearches } = draw({ isLocated: false });
  await dispatch(showAndroidLocationDisclaimerAction(true));
  await focus();
  fireEvent.click(await screen.findByRole('button', { name: 'OK' }));
  expect(dispatched.at(-1)).toEqual({ type: 'DEVICE_LOCATION_PERMISSION', permissionType: 'request_permission' });
  await vi.waitFor(() => expect(localStorage.getItem(PlainLocalStorage.LOCATION_DISCLOSURE_SHOWN)).toBe('true'));
  // The place that was looked for until then.
  await dispatch(setSearchLocationInputValueAction('Tansy Creek'));
  await dispatch(deviceLocationPermissionSuccessAction(true, true, 'granted'));
  expect(takeSearches()).toHaveLength(1);
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('');
});
