import { ignoreElements, merge, of, tap, throwError } from 'rxjs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { getPlainItem } from '#/foundation/localStorage';
import type { AppAction } from '#/state/actions';
import type { SpotlightMessage } from '#/state/actions/app/spotlight';
import {
  loadCustomerHomeAction,
  loadCustomerHomeSuccessAction,
  loadRecentAndFavoriteMenuItemsSuccessAction,
} from '#/state/actions/home/customerHome';
import { parseHomeAds } from '#/state/actions/menu/retailMediaRecord';
import { getRewardsAction, getRewardsSuccessAction, type RedeemedOffer } from '#/state/actions/rewards/rewards';
import {
  getAppPreferenceAction,
  getStructuredMessagesAction,
  initializeAction,
  loadLocallyStoredDataAction,
} from '#/state/actions/session/session';
import type { Epic } from '#/state/epics/runner';
import { startStore } from '#/state/store.testing';
import {
  createGetAppPreferenceEpic,
  createGetStructuredMessagesEpic,
  createInitializerEpic,
  loadLocallySavedDataEpic,
} from './appStart';

beforeEach(() => localStorage.clear());

const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();
const offer = (offerId: string, hours: number, fields: Partial<RedeemedOffer> = {}): RedeemedOffer => ({
  offerId,
  redemptionExpirationTime: inHours(hours),
  isSynced: false,
  ...fields,
});

describe('start-up', () => {
  const start = (stored: RedeemedOffer[], read: RedeemedOffer[] | undefined = stored) => {
    const store = startStore(
      loadLocallySavedDataEpic(() => of({ userLoggedIn: true, redeemedOffers: stored })),
      createInitializerEpic(() => of({ authorized: true, redeemedOffers: read })),
    );
    store.dispatch(loadLocallyStoredDataAction());
    store.dispatch(initializeAction());
    return store.dispatched;
  };

  it('loads in this order what the signed-in app needs first', () => {
    const reported = offer('a', 1, { isSynced: true });
    expect(
      start([reported])
        .slice(-7)
        .map(({ type }) => type),
    ).toEqual([
      'HIDE_START_UP_ANIMATION',
      'INITIALIZE_SUCCESS',
      'GET_APP_PREFERENCE',
      'LOAD_CUSTOMER_HOME',
      'LOAD_RECENT_AND_FAVORITE_MENU_ITEMS',
      'GET_REWARDS',
      'SET_APP_TIMEOUT',
    ]);
  });

  it.each([
    ['they can be read', true, true],
    ['they can’t be read again', true, false],
    ['they could not be read before', false, true],
  ])('reports offers that were activated offline where %s', (_, isReadFirst, isReadAgain) => {
    const kept = [offer('a', 1), offer('b', -1)];
    const types = start(isReadFirst ? kept : [], isReadAgain ? kept : []).map(({ type }) => type);
    expect(types).toContain('OFFLINE_REWARDS_SYNC');
    expect(types).not.toContain('GET_REWARDS');
  });

  it('shows Home as it was last time, but nothing older than what has come', () => {
    const kept = { favoriteMenuItems: [{ menuItemUUID: 'club', isAvailable: true }], recentMenuItems: [] };
    const preferences = [{ preferenceCategory: 'ordering.max.favorites', description: '3' }];
    const open = (...before: AppAction[]) => {
      const store = startStore(
        loadLocallySavedDataEpic(() => of({ userLoggedIn: true, savedItems: kept, preferences, homeAds: [adSet] })),
      );
      for (const action of [...before, loadLocallyStoredDataAction()]) store.dispatch(action);
      return store.getState();
    };
    const adSet = parseHomeAds({ campaigns: [{ campaignId: 1, imageUrl: 'https://x.test/a.png' }] });
    const first = open();
    expect(first.home.favoriteMenuItems).toMatchObject([{ menuItemId: 'club' }]);
    expect(first.session.preferences).toEqual(preferences);
    expect(first.retailMediaAds.retailMediaAdsMap).toEqual({ HomeScreen: adSet });

    const news = { favoriteMenuItems: [], recentMenuItems: [] };
    expect(open(loadRecentAndFavoriteMenuItemsSuccessAction(news)).home.favoriteMenuItems).toEqual([]);
  });

  it('takes nothing that was kept for an answer', () => {
    const homeData = { altCustomerId: 'a', selectedStore: { storeNumber: '1' }, viewHomeScreenSurveyFormId: 'seen' };
    const heard: string[] = [];
    const listen: Epic = on =>
      merge(on('LOAD_CUSTOMER_HOME_SUCCESS'), on('GET_REWARDS_SUCCESS'), on('GET_APP_PREFERENCE_SUCCESS')).pipe(
        tap(({ type }) => heard.push(type)),
        ignoreElements(),
      );
    const preferences = [{ preferenceCategory: 'ordering.max.favorites', description: '3' }];
    const kept = { userLoggedIn: true, homeData, preferences, rewardsData: { availablePoints: 5 } };
    const { dispatch, getState } = startStore(
      loadLocallySavedDataEpic(() => of(kept)),
      listen,
    );
    for (const action of [
      loadCustomerHomeAction(),
      getRewardsAction(false, false, false),
      getAppPreferenceAction(true),
    ])
      dispatch(action);
    dispatch(loadLocallyStoredDataAction());
    expect(getState()).toMatchObject({
      home: { altCustomerId: 'a', isLoading: true, viewHomeScreenSurveyFormId: undefined },
      rewards: { availablePoints: 5, isLoading: true },
      session: { preferences, isLoading: true },
    });
    expect(heard).toEqual([]);

    dispatch(loadCustomerHomeSuccessAction({ altCustomerId: 'a', selectedStore: { storeNumber: '2' } }));
    dispatch(getRewardsSuccessAction({ availablePoints: 7 }, [], [], false, true));
    dispatch(loadLocallyStoredDataAction());
    expect(getState().orderSetup.orderSelectedStore?.storeNumber).toBe('2');
    expect(getState().rewards.availablePoints).toBe(7);
  });

  it('restores nothing for somebody who has signed out', () => {
    const { dispatch, dispatched } = startStore(
      loadLocallySavedDataEpic(() => of({ userLoggedIn: false, homeData: { firstName: 'Ann' } })),
    );
    dispatch(loadLocallyStoredDataAction());
    expect(dispatched.slice(1)).toEqual([{ type: 'NO_ACTION' }]);
  });
});

it('goes on with the preferences it has when new ones don’t come', () => {
  const answers = [of({ httpStatus: 200, preferences: [] }), throwError(() => ({ error: 'SE403' }))];
  const { dispatch, getState } = startStore(
    createGetAppPreferenceEpic(() => answers.shift() ?? of({ httpStatus: 200 })),
  );
  dispatch(getAppPreferenceAction(true));
  const { preferences } = getState().session;
  dispatch(getAppPreferenceAction(true));
  expect(getState().session).toMatchObject({ preferences, isLoading: false, error: { error: 'SE403' } });
});

describe('an announcement', () => {
  const shownAt = async (messages: SpotlightMessage[]) => {
    const { dispatch, dispatched, getState } = startStore(
      createGetStructuredMessagesEpic(() => of({ httpStatus: 200, messages })),
    );
    dispatch(getStructuredMessagesAction());
    await vi.waitFor(() => expect(dispatched).toHaveLength(3));
    const shown = getState().session.structuredMessages.map(({ title }) => title);
    expect(dispatched[2]).toMatchObject(shown.length ? { routeName: 'Spotlight' } : { type: 'NO_ACTION' });
    return shown;
  };

  it.each([
    [undefined, 1],
    [0, 1],
    [1, 1],
    [2, 2],
    [3, 3],
  ])('that recurs %s times shows at %i start-ups', async (recurrence, times) => {
    const shown = [];
    for (let start = 0; start < 5; start += 1)
      shown.push(...(await shownAt([{ messageId: 'a', title: 'A', recurrence }])));
    expect(shown).toHaveLength(times);
  });

  it('keeps its first words, and is new again after it was withdrawn', async () => {
    const message = (messageId: string, title: string) => ({ messageId, title, recurrence: 2 });
    expect(await shownAt([message('a', 'A'), message('b', 'B')])).toEqual(['A', 'B']);
    expect(await shownAt([message('c', 'C'), message('b', 'B, reworded')])).toEqual(['B', 'C']);
    expect(await shownAt([message('a', 'A')])).toEqual(['A']);
    expect(await getPlainItem('ruvoReadStructuredMessages')).toEqual([{ ...message('a', 'A'), viewCount: 1 }]);
  });

  it('that can’t be read uncovers the app', () => {
    const { dispatch, getState } = startStore(createGetStructuredMessagesEpic(() => throwError(() => ({}))));
    dispatch(getStructuredMessagesAction());
    expect(getState().session.isLoading).toBe(false);
  });
});
