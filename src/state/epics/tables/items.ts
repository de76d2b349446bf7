/*
 * An empty table, which adds no epics but still fits EpicTable.
 */
import type { EpicTable } from '../epicOrder';

export const itemsEpics = {} satisfies EpicTable;
