/*
 * Checks the epics that fetch ads and report views, with position and services mocked. `start()`
 * prepares a store whose location permission and customer id the epics read, and `idsAt` shows
 * which ads are kept under a key. The mocks answer synchronously unless a test uses a subject, so
 * results can be read right after a dispatch.
 */
import { of, Subject, throwError } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { RetailMediaAdPlacementSpot } from '#/foundation/constants';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import {
  getAdsBlockAction,
  getHomeRetailMediaAdsAction,
  searchForRetailMediaAdsAction,
  viewRetailMediaAdvertismentAction,
} from '#/state/actions/menu/retailMedia';
import { type AdSearchReply, getRetailMediaAdsForPlacement } from '#/state/actions/menu/retailMediaRecord';
import { deviceLocationPermissionSuccessAction } from '#/state/actions/session/session';
import type { getCurrentPosition } from '#/state/services/app/location';
import type * as services from '#/state/services/menu/retailMedia';
import { startStore } from '#/state/store.testing';
import * as epics from './retailMedia';

const place = { latitude: 38.84, longitude: -97.61 };
/**
 * Only fills up the shape of a position; the tests look at the latitude alone.
 */
const measured = { accuracy: 9, altitude: 0, heading: 0, speed: 0, altitudeAccuracy: 0 };
const banner = (id: string) => ({ id, imageUrl: 'https://ads.example.com/latte.png' });
/**
 * Repeats placement and category, since the reply decides under which key its ads are kept. For
 * 'menu' the only banner has the id 'display_menu'.
 */
const adsFor = (placement: string, category?: string) => ({
  httpStatus: 200,
  placement,
  category,
  banners: [banner(`display_${placement}`)],
});

const getPosition = vi.fn<typeof getCurrentPosition>();
const getHomeAds = vi.fn<typeof services.getHomeRetailMediaAds>();
const search = vi.fn<typeof services.searchForRetailMediaAds>();
const getBlock = vi.fn<typeof services.getRetailMediaAdsBlock>();
const reportView = vi.fn<typeof services.viewRetailMediaAdvertisment>();

beforeEach(() => {
  // Takes away implementations as well, so the defaults are set again below. Home ads, the ad
  // block and the view report have none, and a test that triggers them must supply an answer.
  vi.resetAllMocks();
  // Stands in for a phone that is asked only when the first argument is false; skipped, it gives
  // no position.
  getPosition.mockImplementation(isSkipped =>
    of(isSkipped ? undefined : { coords: { ...place, ...measured }, timestamp: 0 }),
  );
  search.mockImplementation(({ placement, category }) => of(adsFor(placement, category)));
});

function start({ isLocationOn = true } = {}) {
  const started = startStore(
    epics.createGetHomeRetailMediaAdsEpic(getPosition, getHomeAds),
    epics.createSearchForRetailMediaAdsEpic(getPosition, search),
    epics.createGetRetailMediaAdsBlockEpic(getBlock),
    epics.viewRetailMediaAdvertismentEpic(reportView),
  );
  // Both dispatches must come before any request: the epics take the location setting and the
  // customer id 'D1' from the state.
  started.dispatch(deviceLocationPermissionSuccessAction(true, isLocationOn, 'granted'));
  started.dispatch(loadCustomerHomeSuccessAction({ digitalCustomerId: 'D1' }));
  const idsAt = (key: string) =>
    getRetailMediaAdsForPlacement(key, started.getState().retailMediaAds.retailMediaAdsMap).map(({ id }) => id);
  return { ...started, idsAt };
}

it.each([
  ['of the menu, around the phone', searchForRetailMediaAdsAction('menu'), true, place],
  ['of a store, wherever the phone is', searchForRetailMediaAdsAction('menu', undefined, '00571'), true, undefined],
  ['of anywhere, when the phone may not be located', searchForRetailMediaAdsAction('menu'), false, undefined],
])('searches for the ads %s', (_, action, isLocationOn, expected) => {
  const { dispatch, idsAt, getState } = start({ isLocationOn });
  dispatch(action);
  // A search that was never made leaves the request undefined, and the next expectation then fails
  // with a readable message.
  const [request] = search.mock.calls[0] ?? [];
  expect(request).toMatchObject({ placement: 'menu', digitalCustomerId: 'D1' });
  // In the rows without a place both sides are undefined, which proves that no position was sent
  // along.
  expect(request?.place?.latitude).toBe(expected?.latitude);
  expect(idsAt('menu')).toEqual(['display_menu']);
  expect(getState().retailMediaAds.isLoading).toBe(false);
});

it('lets the searches of different places run side by side, and keeps the newest of each', () => {
  const answers = new Map<string, Subject<AdSearchReply & { httpStatus: number }>>();
  search.mockImplementation(({ placement, category = '' }) => {
    const answer = new Subject<AdSearchReply & { httpStatus: number }>();
    // The size is taken before the entry is added, so it numbers the searches from 0. The keys
    // become 'menu0', 'menusubcategoryHot Breakfast1' and 'menu2'.
    answers.set(`${placement}${category}${answers.size}`, answer);
    return answer;
  });
  const { dispatch, idsAt } = start();
  dispatch(searchForRetailMediaAdsAction('menu'));
  dispatch(searchForRetailMediaAdsAction('menusubcategory', 'Hot Breakfast'));
  dispatch(searchForRetailMediaAdsAction('menu'));
  // By now 'menu2' has replaced this search, so its banner must not show up. The subcategory was
  // asked for in between and is still heard, because it has a key of its own.
  answers.get('menu0')?.next({ ...adsFor('menu'), banners: [banner('display_old')] });
  answers.get('menusubcategoryHot Breakfast1')?.next(adsFor('menusubcategory', 'Hot Breakfast'));
  // The key under which ads are kept joins placement and category without the space.
  expect([idsAt('menu'), idsAt('menusubcategoryHotBreakfast')]).toEqual([[], ['display_menusubcategory']]);
  answers.get('menu2')?.next(adsFor('menu'));
  expect(idsAt('menu')).toEqual(['display_menu']);
});

it('has ads without a place when the phone doesn’t find itself', () => {
  // A phone that can't be located must not stop the search; it goes out without a place.
  getPosition.mockReturnValue(throwError(() => new Error('Timeout')));
  const { dispatch, idsAt } = start();
  dispatch(searchForRetailMediaAdsAction('menu'));
  expect(idsAt('menu')).toEqual(['display_menu']);
});

it('keeps the ads that it has when new ones fail, and says nothing of it', () => {
  const { dispatch, dispatched, idsAt, getState } = start();
  // The banner's own id is empty, so the '7' expected below comes from the campaign id.
  getHomeAds.mockReturnValueOnce(of({ httpStatus: 200, campaigns: [{ ...banner(''), campaignId: 7 }] }));
  dispatch(getHomeRetailMediaAdsAction());
  // Set after the first home request has used up its single good answer, so from here on all four
  // services fail.
  for (const request of [getHomeAds, search, getBlock, reportView]) {
    request.mockReturnValue(throwError(() => ({ error: 'SE500', displayType: 'Custom Dialog' })));
  }
  dispatch(searchForRetailMediaAdsAction('menu'));
  dispatch(getHomeRetailMediaAdsAction());
  dispatch(getAdsBlockAction(RetailMediaAdPlacementSpot.HOME_AD_BLOCK));
  dispatch(viewRetailMediaAdvertismentAction('display_1'));
  expect(idsAt('HomeScreen')).toEqual(['7']);
  // The error comes from the home request, since the failure action of a search carries none.
  expect(getState().retailMediaAds).toMatchObject({ isLoading: false, error: { error: 'SE500' } });
  // The error asks for a dialog by its display type, yet ads must fail without one.
  expect(dispatched.map(({ type }) => type)).not.toContain('OPEN_MODAL');
});

it('shows the ad block of Home', () => {
  // The second entry has no picture and must be left out.
  getBlock.mockReturnValue(of({ httpStatus: 200, appDefaults: [{ values: [banner('a'), { id: 'no picture' }] }] }));
  const { dispatch, idsAt } = start();
  dispatch(getAdsBlockAction(RetailMediaAdPlacementSpot.HOME_AD_BLOCK));
  expect(idsAt(RetailMediaAdPlacementSpot.HOME_AD_BLOCK)).toEqual(['a']);
});
