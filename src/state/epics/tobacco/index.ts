import type { EpicTable } from '#/state/epics/epicOrder';

export const tobaccoEpics = {} satisfies EpicTable;
