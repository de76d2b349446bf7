/*
 * Builds Home's three epics by handing each create function the service calls it needs, which is
 * also where tests put their mocks. `satisfies` checks the table against EpicTable without losing
 * its exact keys.
 */
import type { EpicTable } from '#/state/epics/epicOrder';
import { getCurrentPosition } from '#/state/services/app/location';
import {
  getCustomerHome,
  getRecentAndFavoriteMenuItems,
  getVerifyOrderStoreLocation,
} from '#/state/services/home/customerHome';
import { createLoadCustomerHomeEpic } from './customerHome';
import { createGetRecentAndFavoriteItemsEpic } from './customerHomeItems';
import { createVerifyOrderStoreLocationEpic } from './customerHomeStoreCheck';

export const homeEpics = {
  createLoadCustomerHomeEpic: createLoadCustomerHomeEpic(getCustomerHome),
  createGetRecentAndFavoriteItemsEpic: createGetRecentAndFavoriteItemsEpic(getRecentAndFavoriteMenuItems),
  createVerifyOrderStoreLocationEpic: createVerifyOrderStoreLocationEpic(
    getCurrentPosition,
    getVerifyOrderStoreLocation,
  ),
} satisfies EpicTable;
