import type { EpicTable } from './epicOrder';
import { appEpics } from './tables/app';
import { homeEpics } from './tables/home';
import { rewardsEpics } from './tables/rewards';
import { sessionEpics } from './tables/session';
import { storesEpics } from './tables/stores';

/** What the way to the first screen asks for. */
export const firstEpics: EpicTable = {
  ...appEpics,
  ...sessionEpics,
  ...storesEpics,
  ...homeEpics,
  ...rewardsEpics,
};
