import { bagEpics } from './bag';
import { checkoutEpics } from './checkout';
import { deliveryEpics } from './delivery';
import type { EpicTable } from './epicOrder';
import { homeLaterEpics } from './home/later';
import { itemsEpics } from './items';
import { menuEpics } from './menu';
import { payEpics } from './pay';
import { supportEpics } from './support';
import { trackingEpics } from './tracking';

/** What starts once the first screen stands. Until then it misses nothing: see the runner. */
export const featureEpics: EpicTable = {
  ...menuEpics,
  ...itemsEpics,
  ...bagEpics,
  ...payEpics,
  ...checkoutEpics,
  ...deliveryEpics,
  ...trackingEpics,
  ...supportEpics,
  ...homeLaterEpics,
};
