/*
 * Hands each of the three epics that load items, product groups and combos the service call it
 * fetches with, in a table whose shape is checked against `EpicTable`.
 */
import type { EpicTable } from '#/state/epics/epicOrder';
import { getComboDetails, getMenuItemDetails, getProductGroupDetails } from '#/state/services/items/itemDetails';
import {
  createGetProductGroupDetailsEpic,
  createLoadComboDetailsEpic,
  createLoadMenuItemDetailsEpic,
} from './itemDetails';

export const itemsEpics = {
  createLoadMenuItemDetailsEpic: createLoadMenuItemDetailsEpic(getMenuItemDetails),
  createGetProductGroupDetailsEpic: createGetProductGroupDetailsEpic(getProductGroupDetails),
  createLoadComboDetailsEpic: createLoadComboDetailsEpic(getComboDetails),
} satisfies EpicTable;
