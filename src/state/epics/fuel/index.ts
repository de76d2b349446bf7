import type { EpicTable } from '#/state/epics/epicOrder';

export const fuelEpics = {} satisfies EpicTable;
