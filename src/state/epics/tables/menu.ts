/*
 * Binds the menu's epics to their services: loading and searching the menu, keeping favorites,
 * ordering them, opening items and showing retail media ads. Services are passed in as functions
 * and not called here, so importing this table sends no request of its own through them.
 */
import { getCurrentPosition } from '../../services/location';
import { getMenu, searchForMenuItem } from '../../services/menu';
import { addFavoriteMenuItem, removeFavoriteMenuItem, renameFavoriteMenuItem } from '../../services/menuFavorites';
import { addComboToOrder, addItemToOrder } from '../../services/orderBag';
import {
  getHomeRetailMediaAds,
  getRetailMediaAdsBlock,
  searchForRetailMediaAds,
  tapOnRetailMediaBanner,
  viewRetailMediaAdvertisment,
} from '../../services/retailMedia';
import type { EpicTable } from '../epicOrder';
import { createAddFavoriteComboToOrderEpic, createAddFavoriteItemToOrderEpic } from '../favoriteItemOrder';
import { createLoadMenuEpic } from '../menu';
import { createFavoriteMenuItemEpic, createUnfavoriteMenuItemEpic, renameFavoriteMenuItemEpic } from '../menuFavorites';
import {
  createFollowMenuRequestEpic,
  createOpenInMenuEpic,
  createOpenMenuItemEpic,
  createTapMenuRetailMediaAdEpic,
} from '../menuOpening';
import { createSearchMenuItemsEpic } from '../menuSearch';
import {
  createGetHomeRetailMediaAdsEpic,
  createGetRetailMediaAdsBlockEpic,
  createSearchForRetailMediaAdsEpic,
  tapOnRetailMediaNetworkBannerEpic,
  viewRetailMediaAdvertismentEpic,
} from '../retailMedia';

/**
 * Entries are finished epics, not factories. That holds too for the three whose names lack
 * "create", such as renameFavoriteMenuItemEpic: they are called with a service here, and a
 * shorthand entry would put the factory itself into the table. The four epics that open things in
 * the menu take no service. The ads for Home and for a search get getCurrentPosition ahead of
 * their own service, while the ads block does without a position.
 */
export const menuEpics = {
  createLoadMenuEpic: createLoadMenuEpic(getMenu),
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
