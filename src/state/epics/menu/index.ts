/*
 * Joins the epics of the menu with the services they call and offers them as one table. The epic
 * modules import no service to call but take it as an argument where they need one, so tests can
 * pass a mock, as those of the favourites do. The factories run once, when this module is loaded,
 * and what they return are the epics themselves.
 */
import type { EpicTable } from '#/state/epics/epicOrder';
import { getCurrentPosition } from '#/state/services/app/location';
import { addComboToOrder, addItemToOrder } from '#/state/services/bag/orderBag';
import { getMenu, searchForMenuItem } from '#/state/services/menu/menu';
import {
  addFavoriteMenuItem,
  removeFavoriteMenuItem,
  renameFavoriteMenuItem,
} from '#/state/services/menu/menuFavorites';
import {
  getHomeRetailMediaAds,
  getRetailMediaAdsBlock,
  searchForRetailMediaAds,
  tapOnRetailMediaBanner,
  viewRetailMediaAdvertisment,
} from '#/state/services/menu/retailMedia';
import { createAddFavoriteComboToOrderEpic, createAddFavoriteItemToOrderEpic } from './favoriteItemOrder';
import { createLoadMenuEpic, renewMenuEpic } from './menu';
import { createFavoriteMenuItemEpic, createUnfavoriteMenuItemEpic, renameFavoriteMenuItemEpic } from './menuFavorites';
import {
  createFollowMenuRequestEpic,
  createOpenInMenuEpic,
  createOpenMenuItemEpic,
  createTapMenuRetailMediaAdEpic,
} from './menuOpening';
import { createSearchMenuItemsEpic } from './menuSearch';
import {
  createGetHomeRetailMediaAdsEpic,
  createGetRetailMediaAdsBlockEpic,
  createSearchForRetailMediaAdsEpic,
  tapOnRetailMediaNetworkBannerEpic,
  viewRetailMediaAdvertismentEpic,
} from './retailMedia';

/**
 * `renewMenuEpic` is already an epic and is entered without a call, unlike the others, which are
 * factories; calling it here would go wrong. The four that open something in the menu get no
 * service. The ads for Home and for a search also take the function that finds the current
 * position, as their first argument. `satisfies` checks the table against `EpicTable` but keeps
 * its exact keys in the type.
 */
export const menuEpics = {
  createLoadMenuEpic: createLoadMenuEpic(getMenu),
  ownRenewMenuEpic: renewMenuEpic,
  createOpenInMenuEpic: createOpenInMenuEpic(),
  createOpenMenuItemEpic: createOpenMenuItemEpic(),
  createFollowMenuRequestEpic: createFollowMenuRequestEpic(),
  createTapMenuRetailMediaAdEpic: createTapMenuRetailMediaAdEpic(),
  createSearchMenuItemsEpic: createSearchMenuItemsEpic(searchForMenuItem),
  createFavoriteMenuItemEpic: createFavoriteMenuItemEpic(addFavoriteMenuItem),
  createUnfavoriteMenuItemEpic: createUnfavoriteMenuItemEpic(removeFavoriteMenuItem),
  renameFavoriteMenuItemEpic: renameFavoriteMenuItemEpic(renameFavoriteMenuItem),
  createAddFavoriteItemToOrderEpic: createAddFavoriteItemToOrderEpic(addItemToOrder),
  createAddFavoriteComboToOrderEpic: createAddFavoriteComboToOrderEpic(addComboToOrder),
  createGetHomeRetailMediaAdsEpic: createGetHomeRetailMediaAdsEpic(getCurrentPosition, getHomeRetailMediaAds),
  createSearchForRetailMediaAdsEpic: createSearchForRetailMediaAdsEpic(getCurrentPosition, searchForRetailMediaAds),
  createGetRetailMediaAdsBlockEpic: createGetRetailMediaAdsBlockEpic(getRetailMediaAdsBlock),
  tapOnRetailMediaNetworkBannerEpic: tapOnRetailMediaNetworkBannerEpic(tapOnRetailMediaBanner),
  viewRetailMediaAdvertismentEpic: viewRetailMediaAdvertismentEpic(viewRetailMediaAdvertisment),
} satisfies EpicTable;
