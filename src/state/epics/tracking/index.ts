import * as pickup from '#/state/services/tracking/curbsideCheckIn';
import { getOrderingSummary } from '#/state/services/tracking/orderingSummary';
import type { EpicTable } from '../epicOrder';
import {
  createGetPickupDetailsEpic,
  createProcessOrderEpic,
  createSetPickupDetailsEpic,
  getOrdersAndCheckInEpic,
} from './curbsideCheckIn';
import { createLoadOrderingSummaryEpic } from './orderingSummary';

export const trackingEpics = {
  createLoadOrderingSummaryEpic: createLoadOrderingSummaryEpic(getOrderingSummary),
  createSetPickupDetailsEpic: createSetPickupDetailsEpic(pickup.setPickupDetails),
  createGetPickupDetailsEpic: createGetPickupDetailsEpic(pickup.getPickupDetails),
  getOrdersAndCheckInEpic,
  createProcessOrderEpic: createProcessOrderEpic(pickup.processOrder),
} satisfies EpicTable;
