import type { EpicTable } from '../epicOrder';

export const trackingEpics = {} satisfies EpicTable;
