import { getAgeRestrictedCategories, getOrderLimitQuantity, removeLeadingZeros } from '../../foundation/commonUtils';
import { canAccessRestrictedCategories } from '../../foundation/menuRules';
import type { RootState } from '../storeRef';

/** Ask before anything is opened that would go into the bag. */
export const isBagFull = ({ home, session }: Pick<RootState, 'home' | 'session'>): boolean =>
  (home.itemsInCart ?? 0) >= Number.parseInt(String(getOrderLimitQuantity(session.preferences)), 10);

type Customer = Pick<RootState, 'home' | 'orderSetup' | 'session'>;

/** Whether the customer may see what lies under the categories, whichever way led there. */
export const canOpenCategories = (
  { home, orderSetup, session }: Customer,
  names: readonly (string | undefined)[],
): boolean =>
  canAccessRestrictedCategories(home.userAge, orderSetup.deliveryMethod, home.ageVerificationDetails ?? {}) ||
  !getAgeRestrictedCategories(session.preferences).some(restricted => names.includes(restricted));

/** The last menu stays when that of a newly chosen store can't be had: it is then another store's. */
export const hasMenuOfOrderStore = ({ menu, orderSetup }: Pick<RootState, 'menu' | 'orderSetup'>): boolean =>
  menu.categories !== null &&
  removeLeadingZeros(menu.storeNumber) === removeLeadingZeros(orderSetup.orderSelectedStore?.storeNumber);
