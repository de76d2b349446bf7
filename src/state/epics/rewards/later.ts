import type { EpicTable } from '#/state/epics/epicOrder';

/** What only the screens of the rewards ask for. */
export const rewardsLaterEpics = {} satisfies EpicTable;
