/*
 * Builds the epics for the ordering summary, pickup details, check-in and order processing.
 */
import * as pickup from '../../services/curbsideCheckIn';
import { getOrderingSummary } from '../../services/orderingSummary';
import {
  createGetPickupDetailsEpic,
  createProcessOrderEpic,
  createSetPickupDetailsEpic,
  getOrdersAndCheckInEpic,
} from '../curbsideCheckIn';
import type { EpicTable } from '../epicOrder';
import { createLoadOrderingSummaryEpic } from '../orderingSummary';

/**
 * getOrdersAndCheckInEpic is itself an epic, so it stands here uncalled, unlike its neighbors,
 * which are made by factories.
 */
export const trackingEpics = {
  createLoadOrderingSummaryEpic: createLoadOrderingSummaryEpic(getOrderingSummary),
  createSetPickupDetailsEpic: createSetPickupDetailsEpic(pickup.setPickupDetails),
  createGetPickupDetailsEpic: createGetPickupDetailsEpic(pickup.getPickupDetails),
  getOrdersAndCheckInEpic,
  createProcessOrderEpic: createProcessOrderEpic(pickup.processOrder),
} satisfies EpicTable;
