import { EPIC_ORDER, type EpicTable } from './epicOrder';
import type { Epic } from './runner';
import { appEpics } from './tables/app';
import { bagEpics } from './tables/bag';
import { checkoutEpics } from './tables/checkout';
import { homeEpics } from './tables/home';
import { itemsEpics } from './tables/items';
import { menuEpics } from './tables/menu';
import { payEpics } from './tables/pay';
import { rewardsEpics } from './tables/rewards';
import { sessionEpics } from './tables/session';
import { storesEpics } from './tables/stores';
import { trackingEpics } from './tables/tracking';

/** Every epic, given its services. The order that counts is that of EPIC_ORDER. */
export const epics: EpicTable = {
  ...appEpics,
  ...sessionEpics,
  ...storesEpics,
  ...homeEpics,
  ...menuEpics,
  ...itemsEpics,
  ...bagEpics,
  ...payEpics,
  ...checkoutEpics,
  ...trackingEpics,
  ...rewardsEpics,
};

export const rootEpics: readonly Epic[] = EPIC_ORDER.flatMap(name => epics[name] ?? []);
