/*
 * Builds the epics that load Home, fetch recent and favorite items, and verify the store of an
 * order.
 */
import {
  getCustomerHome,
  getRecentAndFavoriteMenuItems,
  getVerifyOrderStoreLocation,
} from '../../services/customerHome';
import { getCurrentPosition } from '../../services/location';
import { createLoadCustomerHomeEpic } from '../customerHome';
import { createGetRecentAndFavoriteItemsEpic } from '../customerHomeItems';
import { createVerifyOrderStoreLocationEpic } from '../customerHomeStoreCheck';
import type { EpicTable } from '../epicOrder';

/**
 * The store check takes two services: the position comes first, then the call that verifies the
 * location.
 */
export const homeEpics = {
  createLoadCustomerHomeEpic: createLoadCustomerHomeEpic(getCustomerHome),
  createGetRecentAndFavoriteItemsEpic: createGetRecentAndFavoriteItemsEpic(getRecentAndFavoriteMenuItems),
  createVerifyOrderStoreLocationEpic: createVerifyOrderStoreLocationEpic(
    getCurrentPosition,
    getVerifyOrderStoreLocation,
  ),
} satisfies EpicTable;
