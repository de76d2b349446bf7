import { appEpics } from './app';
import type { EpicTable } from './epicOrder';
import { homeEpics } from './home';
import { rewardsEpics } from './rewards';
import { sessionEpics } from './session';
import { storesEpics } from './stores';

/** What the way to the first screen asks for. */
export const firstEpics: EpicTable = {
  ...appEpics,
  ...sessionEpics,
  ...storesEpics,
  ...homeEpics,
  ...rewardsEpics,
};
