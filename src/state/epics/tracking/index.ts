/*
 * Binds the tracking epics to the services that they call and gathers them in one table;
 * getOrdersAndCheckInEpic is entered as it stands, with no service handed to it here.
 */
import type { EpicTable } from '#/state/epics/epicOrder';
import * as pickup from '#/state/services/tracking/curbsideCheckIn';
import { getOrderingSummary } from '#/state/services/tracking/orderingSummary';
import {
  createGetPickupDetailsEpic,
  createProcessOrderEpic,
  createSetPickupDetailsEpic,
  getOrdersAndCheckInEpic,
} from './curbsideCheckIn';
import { createLoadOrderingSummaryEpic } from './orderingSummary';

/**
 * `satisfies` checks the entries against EpicTable without widening the table's own type to it.
 */
export const trackingEpics = {
  createLoadOrderingSummaryEpic: createLoadOrderingSummaryEpic(getOrderingSummary),
  createSetPickupDetailsEpic: createSetPickupDetailsEpic(pickup.setPickupDetails),
  createGetPickupDetailsEpic: createGetPickupDetailsEpic(pickup.getPickupDetails),
  getOrdersAndCheckInEpic,
  createProcessOrderEpic: createProcessOrderEpic(pickup.processOrder),
} satisfies EpicTable;
