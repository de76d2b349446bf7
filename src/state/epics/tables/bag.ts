/*
 * Builds the epic that sets the order's configuration, with its service handed in.
 */
import { setOrderConfiguration } from '../../services/orderSetup';
import type { EpicTable } from '../epicOrder';
import { createSetOrderConfigurationEpic } from '../orderSetup';

export const bagEpics = {
  createSetOrderConfigurationEpic: createSetOrderConfigurationEpic(setOrderConfiguration),
} satisfies EpicTable;
