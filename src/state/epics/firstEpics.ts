import { appEpics } from './app';
import type { EpicTable } from './epicOrder';
import { homeEpics } from './home';
import { rewardsEpics } from './rewards';
import { sessionEpics } from './session';
import { storesEpics } from './stores';

/** The epics that the app needs before its first screen stands. */
export const firstEpics: EpicTable = {
  ...appEpics,
  ...sessionEpics,
  ...storesEpics,
  ...homeEpics,
  ...rewardsEpics,
};
