import type { EpicTable } from '../epicOrder';

export const checkoutEpics = {} satisfies EpicTable;
