/*
 * Hands the two support services to their epic factories and keeps the resulting epics in a table
 * keyed by factory name.
 */
import type { EpicTable } from '#/state/epics/epicOrder';
import { getOrderSupportList, getRecentOrders } from '#/state/services/support/recentOrders';
import { CreateLoadRecentOrdersEpic, createLoadOrderSupportEpic } from './recentOrders';

export const supportEpics = {
  CreateLoadRecentOrdersEpic: CreateLoadRecentOrdersEpic(getRecentOrders),
  createLoadOrderSupportEpic: createLoadOrderSupportEpic(getOrderSupportList),
} satisfies EpicTable;
