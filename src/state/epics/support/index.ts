import type { EpicTable } from '#/state/epics/epicOrder';
import { orderAgain } from '#/state/services/support/orderAgain';
import { getOrderSupportList, getRecentOrders } from '#/state/services/support/recentOrders';
import { createOrderAgainEpic } from './orderAgain';
import { CreateLoadRecentOrdersEpic, createLoadOrderSupportEpic } from './recentOrders';

export const supportEpics = {
  CreateLoadRecentOrdersEpic: CreateLoadRecentOrdersEpic(getRecentOrders),
  createLoadOrderSupportEpic: createLoadOrderSupportEpic(getOrderSupportList),
  createOrderAgainEpic: createOrderAgainEpic(orderAgain),
} satisfies EpicTable;
