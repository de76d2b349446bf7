import type { EpicTable } from '../epicOrder';

export const menuEpics = {} satisfies EpicTable;
