import { getOrderingSummary } from '../../services/orderingSummary';
import type { EpicTable } from '../epicOrder';
import { createLoadOrderingSummaryEpic } from '../orderingSummary';

export const trackingEpics = {
  createLoadOrderingSummaryEpic: createLoadOrderingSummaryEpic(getOrderingSummary),
} satisfies EpicTable;
