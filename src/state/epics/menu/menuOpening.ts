/*
 * Turns wishes to see part of the menu into navigation through it. Taps on items, tapped ads and
 * requests kept in the state are looked up in the loaded categories and become an
 * `openInMenuAction`, which carries category names and the steps to run. The epic for
 * `OPEN_IN_MENU` then decides on those names whether the steps run at once or wait for a proof of
 * age. Kept requests are served one per `FOLLOW_MENU_REQUEST`, and a full bag can put a
 * confirmation in place of the item.
 */
import { concat, filter, from, map, merge, mergeMap, type Observable, of, switchMap, take, takeUntil } from 'rxjs';
import { InternalRetailMediaAdType, RetailMediaAdType } from '#/foundation/constants';
import { openOutsideLink } from '#/platform/outsideLinks';
import { NAVIGATE, navigateAction, to } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import type { AppAction } from '#/state/actions';
import { setTappedMenuItemAction } from '#/state/actions/app/analyticsData';
import {
  LOAD_CUSTOMER_HOME_FAILURE,
  LOAD_CUSTOMER_HOME_SUCCESS,
  loadCustomerHomeAction,
} from '#/state/actions/home/customerHome';
import { openItemAction } from '#/state/actions/items/itemLoading';
import {
  CLEAR_MENU,
  LOAD_MENU,
  setParentSelectedCategoryNameAction,
  setPartiallyMappedMenuItemForAddAction,
} from '#/state/actions/menu/menu';
import {
  FOLLOW_MENU_REQUEST,
  type MenuOpenable,
  OPEN_IN_MENU,
  OPEN_MENU_ITEM,
  openInMenuAction,
  openMenuItemAction,
} from '#/state/actions/menu/menuOpening';
import {
  findInMenu,
  findItemByName,
  getMenuDisplayPath,
  getPathAction,
  type MenuPath,
  namesOf,
} from '#/state/actions/menu/menuPaths';
import type { MenuCategory, MenuItem } from '#/state/actions/menu/menuRecord';
import { clearSelectedRetailMediaAdAction, TAP_MENU_RETAIL_MEDIA_AD } from '#/state/actions/menu/retailMedia';
import type { RetailMediaAd } from '#/state/actions/menu/retailMediaRecord';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import {
  clearComplexRecommendedItemAction,
  clearSelectedDeepLinkMenuCampaignAction,
} from '#/state/actions/session/session';
import { REFUSE_AGE_PROOF } from '#/state/actions/tobacco/ageProof';
import { getDeliveryMethod } from '#/state/analytics/customerData';
import { segmentMenuCardTap } from '#/state/analytics/customerDataMenu';
import { trackMenuSelection } from '#/state/analytics/menu';
import { ORDER_MENU_SCREEN } from '#/state/analytics/screenNames';
import { MENU_LANDING_SCREEN } from '#/state/analytics/vocabulary';
import { showTooManyItemsConfirmationAction } from '#/state/epics/bag/bagFull';
import { loadAgain } from '#/state/epics/loadOn';
import type { Epic } from '#/state/epics/runner';
import { canOpenCategories, isBagFull } from '#/state/reducers/menu/menuSelectors';
import type { RootState } from '#/state/storeRef';

const { CATEGORY, MENU_ITEM, EXTERNAL_LINK } = RetailMediaAdType;

type Categories = readonly MenuCategory[] | null;
type Found = { path: MenuPath; item: MenuItem };

/**
 * Returns an action even when the menu has no such category; the parent category name is then set
 * to an empty string. Items differ: a name that isn't found gives no action at all.
 */
const openCategoryByName = (name: string | undefined, categories: Categories): AppAction => {
  const path = getMenuDisplayPath(name, categories, CATEGORY);
  const names = namesOf(path);
  return openInMenuAction(names, setParentSelectedCategoryNameAction(names[0] ?? ''), getPathAction(path));
};

function findByName(name: string | undefined, categories: Categories): Found | undefined {
  const path = getMenuDisplayPath(name, categories, MENU_ITEM);
  // The item is searched for along the path just found, and a missing name is never looked up.
  // Callers get both path and item or nothing, so `open` can rely on the two belonging together.
  const item = name ? findItemByName(path, name) : undefined;
  return path && item ? { path, item } : undefined;
}

/** Where the menu has the item, its place there says what it is, whatever the customer has looked at before. */
function open({ orderSetup, menu }: RootState, item: MenuOpenable, found?: Found): AppAction {
  // The item's own category goes last, behind the names on its path. With ['Drinks'] from the path
  // and 'Lattes' on the item the list is ['Drinks', 'Lattes'], and 'Drinks' becomes the parent
  // below. An item without a category adds an empty string, so the list has at least one entry.
  const names = [...namesOf(found?.path), item.categoryName ?? ''];
  // An item that knows its parent category is recorded as tapped itself; otherwise the menu's own
  // copy is, which is undefined when nothing was found. The menu's store number wins over that of
  // the order, which only fills in when the menu has none.
  return openInMenuAction(
    names,
    setParentSelectedCategoryNameAction(names[0] ?? ''),
    setTappedMenuItemAction(item.parentCategoryName ? item : found?.item),
    openItemAction(item, {
      storeNumber: menu.storeNumber ?? orderSetup.orderSelectedStore?.storeNumber,
      deliveryMethod: orderSetup.deliveryMethod,
    }),
  );
}

/**
 * Reports one tap to two trackers, with the tile's name standing for label, tile, category and
 * product alike. An undefined index means that the opening didn't come straight from the tap.
 */
function tellLandingTap({ orderSetup }: RootState, displayName = '', index?: number) {
  trackMenuSelection({
    component_label: displayName,
    menu_tile_name: displayName,
    menu_tile_index: index,
    menu_screen: 'menu landing',
  });
  segmentMenuCardTap({
    parentCategory: displayName,
    productName: displayName,
    fulfillmentMethod: getDeliveryMethod(orderSetup.deliveryMethod),
    screen: MENU_LANDING_SCREEN,
    storeNumber: orderSetup.orderSelectedStore?.storeNumber,
  });
}

/** Where an age is proved. */
const proofRoutes: readonly RouteName[] = ['AuthorizedAgeVerificationScreen', 'WebViewAgeVerify'];

/** Places for adults wait until the customer has proved an age, and then open by themselves. */
export const createOpenInMenuEpic = (): Epic => (on, getState) => {
  // Who closes the outside service's page tells nobody; who goes elsewhere then no longer wants what was tapped here.
  const onGoneElsewhere = on(NAVIGATE).pipe(filter(({ routeName }) => !proofRoutes.includes(routeName)));
  // Each of these ends the wait for a proof. Moves between the two proof routes are filtered out
  // above, since otherwise going from one to the other would drop the place that the customer is
  // proving an age for.
  const onDropped = merge(onGoneElsewhere, on(REFUSE_AGE_PROOF), on(LOAD_MENU), on(CLEAR_MENU), on(LOGOUT_SUCCESS));
  // `switchMap` lets a newer request replace one that still waits, so a single proof never opens
  // two places.
  return on(OPEN_IN_MENU).pipe(
    switchMap(({ categoryNames, steps, tileIndex }): Observable<AppAction> => {
      // Kept as a function because it must read the state afresh: once now, and again after each
      // successful load of the customer's home.
      const canOpen = () => canOpenCategories(getState(), categoryNames);
      const open = (index?: number) => {
        // Compared with undefined so that the first tile, index 0, is reported too. For a tile
        // with index 3, opening at once reports 3, while opening after a proof still reports the
        // tap but without an index. Requests that come from no tile report nothing.
        if (tileIndex !== undefined) tellLandingTap(getState(), categoryNames[0], index);
        return from(steps);
      };
      if (canOpen()) return open(tileIndex);
      // `concat` sends the customer to the proof screen first and starts listening after that. A
      // home that loads without giving access is passed over by the filter, and the wait goes on.
      // `takeUntil` stands outside the `merge`, so dropping the wish also stops the repeated
      // loading.
      return concat(
        of(navigateAction(to('AuthorizedAgeVerificationScreen', { slideUp: true }))),
        // The proof comes with the customer's home. Where that fails, nobody else would ask for it again.
        merge(
          on(LOAD_CUSTOMER_HOME_SUCCESS).pipe(
            filter(canOpen),
            take(1),
            // Nobody taps a tile then, so there is none to number.
            mergeMap(() => open()),
          ),
          loadAgain(on(LOAD_CUSTOMER_HOME_FAILURE), loadCustomerHomeAction()),
        ).pipe(takeUntil(onDropped)),
      );
    }),
  );
};

/**
 * The check of the bag comes before anything is opened; the screen is only needed for the
 * confirmation.
 */
const openWithRoom = (state: RootState, screen: string, item: MenuOpenable, found?: Found): AppAction =>
  isBagFull(state) ? showTooManyItemsConfirmationAction(screen) : open(state, item, found);

export const createOpenMenuItemEpic = (): Epic => (on, getState) =>
  on(OPEN_MENU_ITEM).pipe(
    map(({ item, screen }) => {
      // Read once, so that the bag check and the menu lookup judge the same state. An item that
      // the menu doesn't have is opened all the same, from its own data.
      const state = getState();
      return openWithRoom(state, screen, item, findInMenu(item, state.menu.categories));
    }),
  );

/** The chain's ads name an item, those of the network have its id. */
function followAd(ad: RetailMediaAd, state: RootState): AppAction[] {
  const { retailMediaAdType, internalRetailMediaAdType, actionDestination } = ad;
  const { categories } = state.menu;
  if (retailMediaAdType === CATEGORY) return [openCategoryByName(actionDestination, categories)];
  // Ads that lead to neither a category nor an item give no actions; external links are dealt with
  // before this function is called.
  if (retailMediaAdType !== MENU_ITEM) return [];
  const menuItemId = internalRetailMediaAdType === InternalRetailMediaAdType.CITRUS_AD ? actionDestination : undefined;
  // The destination is tried as a name first. For a CITRUS_AD with the destination '123', an item
  // named '123' would win, and only then is '123' looked up as an id. For other ads the id stays
  // undefined.
  const found = findByName(actionDestination, categories) ?? findInMenu({ menuItemId }, categories);
  return found ? [open(state, found.item, found)] : [];
}

export const createTapMenuRetailMediaAdEpic = (): Epic => (on, getState) =>
  on(TAP_MENU_RETAIL_MEDIA_AD).pipe(
    mergeMap(({ retailMediaAd }) => {
      if (retailMediaAd.retailMediaAdType !== EXTERNAL_LINK) return followAd(retailMediaAd, getState());
      // An address that the phone can't open leads nowhere.
      openOutsideLink(retailMediaAd.actionDestination).catch(() => {});
      // The link opens on the side and isn't waited for; the empty list makes the epic emit
      // nothing.
      return [];
    }),
  );

type Campaign = NonNullable<RootState['session']['selectedDeepLinkMenuCampaign']>;

function followCampaign({ campaignType, campaignName }: Campaign, state: RootState): AppAction[] {
  const { categories } = state.menu;
  if (campaignType === CATEGORY) return [openCategoryByName(campaignName, categories)];
  // Campaigns of an item are found by name only. Those of other types, like items that the menu
  // lacks, give no actions.
  const found = campaignType === MENU_ITEM ? findByName(campaignName, categories) : undefined;
  return found ? [open(state, found.item, found)] : [];
}

/** One request at a time; the next waits until the menu comes into view again. */
function followFirst(state: RootState): AppAction[] {
  // The order of the checks is the priority: ad, campaign, saved item, recommended item. With an
  // ad and a campaign both kept, the first request follows the ad and the next one the campaign.
  const { retailMediaAds, session, menu } = state;
  const ad = retailMediaAds.selectedRetailMediaAdData?.selectedRetailMediaAd;
  // The clearing action comes first and is sent even if the ad leads nowhere; a dead ad would
  // otherwise block everything behind it on each request.
  if (ad) return [clearSelectedRetailMediaAdAction(), ...followAd(ad, state)];

  const { selectedDeepLinkMenuCampaign: campaign, menuItemToAddToBag: recommended } = session;
  if (campaign) {
    // The customer makes room, and finds the item when the menu comes into view again.
    const isWaiting = campaign.campaignType === MENU_ITEM && isBagFull(state);
    // Returned without the clearing action, which is what keeps the campaign for the next request.
    // Campaigns for a category don't depend on the bag.
    if (isWaiting) return [showTooManyItemsConfirmationAction(ORDER_MENU_SCREEN)];
    return [clearSelectedDeepLinkMenuCampaignAction(), ...followCampaign(campaign, state)];
  }

  const saved = menu.partiallyMappedMenuItemForAdd;
  if (saved) {
    const found = findInMenu(saved, menu.categories);
    // Unlike a campaign, a saved item isn't kept for later when the bag is full: the confirmation
    // takes the place of opening it. One that the menu doesn't have is passed over.
    const opened = found ? [openWithRoom(state, ORDER_MENU_SCREEN, found.item, found)] : [];
    return [setPartiallyMappedMenuItemForAddAction(), ...opened];
  }
  // Goes through `OPEN_MENU_ITEM`, so the check of the bag and the lookup in the menu happen in
  // `createOpenMenuItemEpic`.
  return recommended ? [clearComplexRecommendedItemAction(), openMenuItemAction(recommended, ORDER_MENU_SCREEN)] : [];
}

export const createFollowMenuRequestEpic = (): Epic => (on, getState) =>
  on(FOLLOW_MENU_REQUEST).pipe(mergeMap(() => followFirst(getState())));
