import type { EpicTable } from '../epicOrder';

export const payEpics = {} satisfies EpicTable;
