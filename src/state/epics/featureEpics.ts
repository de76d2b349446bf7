import { accountEpics } from './account';
import { bagEpics } from './bag';
import { checkoutEpics } from './checkout';
import { deliveryEpics } from './delivery';
import type { EpicTable } from './epicOrder';
import { fuelEpics } from './fuel';
import { giftCardsEpics } from './giftCards';
import { homeLaterEpics } from './home/later';
import { itemsEpics } from './items';
import { menuEpics } from './menu';
import { messagesEpics } from './messages';
import { payEpics } from './pay';
import { rewardsLaterEpics } from './rewards/later';
import { supportEpics } from './support';
import { tobaccoEpics } from './tobacco';
import { trackingEpics } from './tracking';

/** These epics load once the first screen stands. The runner keeps the actions before that, and hands them over then. */
export const featureEpics: EpicTable = {
  ...accountEpics,
  ...bagEpics,
  ...checkoutEpics,
  ...deliveryEpics,
  ...fuelEpics,
  ...giftCardsEpics,
  ...homeLaterEpics,
  ...itemsEpics,
  ...menuEpics,
  ...messagesEpics,
  ...payEpics,
  ...rewardsLaterEpics,
  ...supportEpics,
  ...tobaccoEpics,
  ...trackingEpics,
};
