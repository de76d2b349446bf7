/*
 * Checks what opens when an ad, a tile, a search result or a stored request points into the menu,
 * and what gets in the way: a proof of age or a full bag. `start` fills the store with an order,
 * the customer's home and a small menu, and `opened` turns the last action into a short name to
 * compare. No epic here answers the loads that opening something asks for, so that action stays
 * the last one. A test that expects nothing to open therefore finds the type of the action it
 * dispatched itself.
 */
import { describe, expect, it, onTestFinished, vi } from 'vitest';
import { DeliveryMethods, InternalRetailMediaAdType, RetailMediaAdType } from '#/foundation/constants';
import { unknownError } from '#/foundation/errors';
import * as links from '#/platform/links';
import { logEvent } from '#/platform/phoneAnalytics';
import { navigateAction } from '#/router/actions';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import {
  type CustomerHomeReply,
  loadCustomerHomeFailureAction,
  loadCustomerHomeSuccessAction,
} from '#/state/actions/home/customerHome';
import { parseFavoriteRecentMenuItem } from '#/state/actions/home/customerHomeItems';
import {
  loadMenuSuccessAction,
  setParentSelectedCategoryNameAction,
  setPartiallyMappedMenuItemForAddAction,
} from '#/state/actions/menu/menu';
import {
  followMenuRequestAction,
  openCategoryAction,
  openLandingTileAction,
  openMenuItemAction,
} from '#/state/actions/menu/menuOpening';
import { parseMenu } from '#/state/actions/menu/menuRecord';
import { setSelectedRetailMediaAdAction, tapMenuRetailMediaAdAction } from '#/state/actions/menu/retailMedia';
import { getDefaultRetailMediaAd } from '#/state/actions/menu/retailMediaRecord';
import {
  addComplexRecommendedItemAction,
  setSelectedDeepLinkMenuCampaignAction,
} from '#/state/actions/session/session';
import { refuseAgeProofAction } from '#/state/actions/tobacco/ageProof';
import { startStore } from '#/state/store.testing';
import * as epics from './menuOpening';

// With `spy` the real functions still run, and their calls are recorded.
vi.mock('#/platform/phoneAnalytics', { spy: true });

/**
 * The id follows from the name: "Bagel" becomes "Bagel-id". That shows whether something was found
 * by its name or by its id.
 */
const item = (name: string, fields: object = {}) => ({ menuItemUUID: `${name}-id`, displayName: name, ...fields });
const category = (displayName: string, ...menuItems: object[]) => ({
  categoryUUID: displayName,
  displayName,
  menuItems,
});
/**
 * Holds one plain item, one combo and one product group, which open in different ways, and a
 * category that needs a proof of age. All tests share this one parsed menu, so none may change it.
 */
const menu = parseMenu({
  storeNumber: '00571',
  jsonMenu: {
    categories: [
      category('Subs', item('Bagel'), item('Lunch Deal', { isCombo: true }), item('Latte', { isProductGroup: true })),
      category('Alcohol', item('Beer')),
    ],
  },
});

const store = { coords: null, storeNumber: '00571', address: null };
const { MENU_ITEM, CATEGORY, EXTERNAL_LINK } = RetailMediaAdType;

/**
 * Delivery is the default because it is the method under which these tests meet the proof of age;
 * an order at the store opens without one.
 */
function start(home: CustomerHomeReply = {}, method: DeliveryMethods = DeliveryMethods.IN_APP_DELIVERY) {
  const started = startStore(
    epics.createOpenInMenuEpic(),
    epics.createOpenMenuItemEpic(),
    epics.createTapMenuRetailMediaAdEpic(),
    epics.createFollowMenuRequestEpic(),
  );
  started.dispatch(confirmOrderSetupAction(method, store));
  started.dispatch(loadCustomerHomeSuccessAction(home));
  started.dispatch(loadMenuSuccessAction(menu));

  /** The last place that was opened, or the dialog that stood in the way. */
  const opened = () => {
    // Looks at the very last action only, so it has to be read before anything else is dispatched.
    const action = started.dispatched.at(-1);
    switch (action?.type) {
      case 'RESET':
        // A reset can hold several places; the last one is what the test compares.
        return action.actions.at(-1)?.key;
      case 'NAVIGATE':
        return action.key;
      case 'LOAD_MENU_ITEM_DETAILS':
        return action.menuItemId;
      case 'LOAD_COMBO_DETAILS':
        // The prefix shows that the item was loaded as a combo and not as a plain item with the
        // same id.
        return `combo ${action.comboId}`;
      case 'GET_PRODUCT_GROUP_DETAILS':
        return `group ${action.productGroupId}`;
      default:
        return action?.type;
    }
  };
  return { ...started, opened };
}

const ad = (retailMediaAdType: RetailMediaAdType, actionDestination: string) => ({
  ...getDefaultRetailMediaAd(''),
  retailMediaAdType,
  actionDestination,
});
/**
 * An ad from the network names its item by id, while the other ads use the display name.
 */
const networkAd = (id: string) => ({
  ...ad(MENU_ITEM, id),
  internalRetailMediaAdType: InternalRetailMediaAdType.CITRUS_AD,
});

describe('an ad in the menu', () => {
  // Names match in any case, as "lunch deal" finds "Lunch Deal". A category that is gone still
  // leads to the landing, whereas an item that is gone leads nowhere, which leaves the tap itself
  // as the last action.
  it.each([
    ['an item', ad(MENU_ITEM, 'bagel'), 'Bagel-id'],
    ['a combo', ad(MENU_ITEM, 'lunch deal'), 'combo Lunch Deal-id'],
    ['a product group', ad(MENU_ITEM, 'latte'), 'group Latte-id'],
    ['what the network calls by its id', networkAd('Lunch Deal-id'), 'combo Lunch Deal-id'],
    ['a category', ad(CATEGORY, 'subs'), 'MenuFamily-Subs'],
    ['the landing for a category that is gone', ad(CATEGORY, 'pies'), 'MenuLanding'],
    ['nothing for an item that is gone', ad(MENU_ITEM, 'pie'), 'TAP_MENU_RETAIL_MEDIA_AD'],
    ['a proof of age first', ad(MENU_ITEM, 'beer'), 'AuthorizedAgeVerificationScreen'],
  ])('opens %s', (_, tapped, expected) => {
    const { dispatch, opened } = start();
    dispatch(tapMenuRetailMediaAdAction(tapped));
    expect(opened()).toBe(expected);
  });

  it.each([
    ['https://example.com/latte', 1],
    ['ruvoapp://orders', 0],
    ['', 0],
  ])('opens "%s" outside: %i', async (link, times) => {
    // Keeps the test from really opening a link. Spying again on the same function returns the
    // same spy, so the calls of the row before have to be cleared.
    const openLink = vi.spyOn(links, 'openLink').mockClear().mockResolvedValue();
    start().dispatch(tapMenuRetailMediaAdAction(ad(EXTERNAL_LINK, link)));
    // Gives work that waits on a promise a chance to run before the calls are counted.
    await Promise.resolve();
    expect(openLink).toHaveBeenCalledTimes(times);
  });
});

describe('what is for adults', () => {
  // Skips the first category. The type allows for a missing one, hence the checks before each use.
  const [, alcohol] = menu.categories;
  const verifications = [
    { verificationType: 'TOBACCO_AGE', verificationStatus: 'VERIFIED', verificationMethod: 'VERATAD' },
  ];

  // An age of 30 alone is no proof; the category opens only with a verification in the customer's
  // home data.
  it('opens by itself once the age is proved, and only once', () => {
    const { dispatch, opened, dispatched } = start({ age: 30 });
    if (alcohol) dispatch(openCategoryAction(alcohol));
    expect(opened()).toBe('AuthorizedAgeVerificationScreen');
    // Going to the verification page is part of proving the age, so it must not end the wait.
    dispatch(navigateAction({ routeName: 'WebViewAgeVerify' }));
    // Home data without a verification opens nothing, so this action itself remains the last one.
    dispatch(loadCustomerHomeSuccessAction({ age: 30 }));
    expect(opened()).toBe('LOAD_CUSTOMER_HOME_SUCCESS');
    // The same proof arrives twice, and the category may open for the first one only.
    for (const _ of [1, 2]) dispatch(loadCustomerHomeSuccessAction({ age: 30, verifications }));
    expect(dispatched.filter(action => action.type === 'NAVIGATE' && action.key === 'MenuFamily-Alcohol')).toHaveLength(
      1,
    );
  });

  it('counts as tapped once it opens, and not before', () => {
    const { dispatch, getState } = start({ age: 30 });
    // Collects the tile names from all logged events; events without that field add nothing.
    const tapped = () =>
      vi.mocked(logEvent).mock.calls.flatMap(([, fields]) => ('menu_tile_name' in fields ? fields.menu_tile_name : []));
    // The recorded calls are shared by the whole file, so those of earlier tests have to go first.
    vi.mocked(logEvent).mockClear();
    // Taps both tiles in turn. Subs opens and is counted at once, while Alcohol waits for the
    // proof and leaves both the log and the selected category as they were.
    menu.categories.forEach((tile, index) => void dispatch(openLandingTileAction(tile, index)));
    expect([tapped(), getState().menu.parentSelectedCategoryName]).toEqual([['Subs'], 'Subs']);
    for (const _ of [1, 2]) dispatch(loadCustomerHomeSuccessAction({ age: 30, verifications }));
    expect([tapped(), getState().menu.parentSelectedCategoryName]).toEqual([['Subs', 'Alcohol'], 'Alcohol']);
  });

  it.each([
    ['would rather not prove it', refuseAgeProofAction()],
    ['has gone elsewhere, whatever is proved there', navigateAction({ routeName: 'TobaccoRewardsStore' })],
  ])('stays closed once the customer %s', (_, action) => {
    const { dispatch, opened } = start({ age: 30 });
    if (alcohol) dispatch(openCategoryAction(alcohol));
    // The customer is on the way to the proof, so the wait is still alive until the next action
    // ends it.
    dispatch(navigateAction({ routeName: 'WebViewAgeVerify' }));
    dispatch(action);
    // The proof does arrive, but too late to open anything.
    dispatch(loadCustomerHomeSuccessAction({ age: 30, verifications }));
    expect(opened()).toBe('LOAD_CUSTOMER_HOME_SUCCESS');
  });

  it('asks for the proof again where it got lost on the way, though not for ever', () => {
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    const { dispatch, dispatched } = start({ age: 30 });
    if (alcohol) dispatch(openCategoryAction(alcohol));
    for (const _ of [1, 2, 3, 4, 5]) {
      // Stands for a reply that got lost. Running the timers lets a delayed new attempt go out
      // before the next failure.
      dispatch(loadCustomerHomeFailureAction(unknownError));
      vi.runAllTimers();
    }
    // Five failures bring only three new requests, so the attempts come to an end.
    expect(dispatched.filter(({ type }) => type === 'LOAD_CUSTOMER_HOME')).toHaveLength(3);
  });

  it('opens at once for an order at the store', () => {
    const { dispatch, opened } = start({}, DeliveryMethods.CURBSIDE);
    if (alcohol) dispatch(openCategoryAction(alcohol));
    expect(opened()).toBe('MenuFamily-Alcohol');
  });

  // "unlisted" isn't in the menu, so there the category name that came with the search result has
  // to be enough to ask for the proof.
  it.each([
    ['in the menu', { menuItemId: 'Beer-id' }],
    ['by its category', { menuItemId: 'unlisted', categoryName: 'Alcohol' }],
  ])('is known %s when it was searched for', (_, found) => {
    const { dispatch, opened } = start();
    dispatch(openMenuItemAction(found, 'MenuItemSearchScreen'));
    expect(opened()).toBe('AuthorizedAgeVerificationScreen');
  });
});

const [saved] = parseFavoriteRecentMenuItem([{ productGroupUUID: 'Latte-id' }], true);
/**
 * The order of the rows matters: `slice(2)` below picks the saved and the recommended item, and
 * the last test expects the places in this order.
 */
const requests = [
  ['an ad', setSelectedRetailMediaAdAction(networkAd('Lunch Deal-id')), 'combo Lunch Deal-id'],
  ['a link', setSelectedDeepLinkMenuCampaignAction({ campaignType: 'MenuItem', campaignName: 'BAGEL' }), 'Bagel-id'],
  ['a saved item', setPartiallyMappedMenuItemForAddAction(saved), 'group Latte-id'],
  ['a recommended item', addComplexRecommendedItemAction({ menuItemId: 'Bagel-id' }), 'Bagel-id'],
] as const;

it.each([
  ['Bagel', 'Subs'],
  ['Beer', 'Alcohol'],
])('takes %s for what its own place in the menu says, whatever was looked at before', (name, top) => {
  // Pickup lets the beer open without a proof, so both rows get as far as the tracking.
  const { dispatch, getState } = start({ age: 30 }, DeliveryMethods.IN_STORE_PICKUP);
  // Sets the wrong category on purpose: for the bagel "Alcohol", for the beer "Subs". The item's
  // place in the menu has to replace it in both parts of the state.
  dispatch(setParentSelectedCategoryNameAction(top === 'Subs' ? 'Alcohol' : 'Subs'));
  dispatch(openMenuItemAction({ menuItemId: `${name}-id` }, 'Search'));
  const { menu: slice, analyticsData } = getState();
  expect([slice.parentSelectedCategoryName, analyticsData.trackedMenuItem?.parentCategoryName]).toEqual([top, top]);
});

it('remembers the tile that was tapped, where the menu has the item twice', () => {
  const { dispatch, getState } = start({}, DeliveryMethods.IN_STORE_PICKUP);
  // The menu lists the bagel under "Subs" only, yet the name given with the tap wins over what a
  // search of the menu would find.
  dispatch(openMenuItemAction({ menuItemId: 'Bagel-id', parentCategoryName: 'Deals' }, 'MenuFamily'));
  expect(getState().analyticsData.trackedMenuItem?.parentCategoryName).toBe('Deals');
});

describe('the menu that comes into view', () => {
  it.each(requests)('opens what %s asked for, once', (_, request, expected) => {
    const { dispatch, opened } = start();
    dispatch(request);
    dispatch(followMenuRequestAction());
    expect(opened()).toBe(expected);
    // The second call finds the request used up, so nothing follows the action itself.
    dispatch(followMenuRequestAction());
    expect(opened()).toBe('FOLLOW_MENU_REQUEST');
  });

  it('keeps what a link names until the bag has room for it', () => {
    // Ten items fill the bag. With nine, the same request goes through without being made again,
    // so the refusal must not have used it up.
    const { dispatch, opened } = start({ itemsInCart: 10 });
    dispatch(setSelectedDeepLinkMenuCampaignAction({ campaignType: 'MenuItem', campaignName: 'BAGEL' }));
    dispatch(followMenuRequestAction());
    expect(opened()).toBe('OPEN_MODAL');
    dispatch(loadCustomerHomeSuccessAction({ itemsInCart: 9 }));
    dispatch(followMenuRequestAction());
    expect(opened()).toBe('Bagel-id');
  });

  // Unlike a link, these two are given up with the refusal: the second call neither opens the item
  // nor repeats the dialog.
  it.each(requests.slice(2))('says once that the bag is full when %s asks', (_, request) => {
    const { dispatch, opened } = start({ itemsInCart: 10 });
    dispatch(request);
    dispatch(followMenuRequestAction());
    expect(opened()).toBe('OPEN_MODAL');
    dispatch(followMenuRequestAction());
    expect(opened()).toBe('FOLLOW_MENU_REQUEST');
  });

  it('follows one request at a time', () => {
    const { dispatch, opened } = start();
    // All four wait at the same time, and each call may take just one. They come out as the ad,
    // the link, the saved item and the recommended item.
    for (const [, request] of requests) dispatch(request);
    const places = requests.map(() => {
      dispatch(followMenuRequestAction());
      return opened();
    });
    expect(places).toEqual(requests.map(([, , place]) => place));
  });
});
