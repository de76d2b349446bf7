import type { EpicTable } from './epicOrder';
import { bagEpics } from './tables/bag';
import { checkoutEpics } from './tables/checkout';
import { deliveryEpics } from './tables/delivery';
import { homeLaterEpics } from './tables/homeLater';
import { itemsEpics } from './tables/items';
import { menuEpics } from './tables/menu';
import { payEpics } from './tables/pay';
import { supportEpics } from './tables/support';
import { trackingEpics } from './tables/tracking';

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
