import type { EpicTable } from './epicOrder';
import { bagEpics } from './tables/bag';
import { checkoutEpics } from './tables/checkout';
import { itemsEpics } from './tables/items';
import { menuEpics } from './tables/menu';
import { payEpics } from './tables/pay';
import { trackingEpics } from './tables/tracking';

/** What starts once the first screen stands. Until then it misses nothing: see the runner. */
export const featureEpics: EpicTable = {
  ...menuEpics,
  ...itemsEpics,
  ...bagEpics,
  ...payEpics,
  ...checkoutEpics,
  ...trackingEpics,
};
