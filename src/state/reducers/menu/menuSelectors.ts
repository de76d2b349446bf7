import { getAgeRestrictedCategories, getOrderLimitQuantity, removeLeadingZeros } from '#/foundation/commonUtils';
import { DEFAULT_TOBACCO_AGE_LIMIT } from '#/foundation/constants';
import { isDelivery } from '#/foundation/isDelivery';
import { canAccessRestrictedCategories } from '#/foundation/menuRules';
import type { RootState } from '#/state/storeRef';

/** Ask before anything is opened that would go into the bag. */
export const isBagFull = ({ home, session }: Pick<RootState, 'home' | 'session'>): boolean =>
  (home.itemsInCart ?? 0) >= Number.parseInt(String(getOrderLimitQuantity(session.preferences)), 10);

type Customer = Pick<RootState, 'home' | 'orderSetup' | 'session'>;

/**
 * What is for adults and isn't offered at all. Who gets the order at the door may be asked for the age then; who is known
 * to be too young is not.
 */
export function getWithheldCategories({ orderSetup, home, session }: Customer): readonly string[] {
  const isTooYoung = typeof home.userAge === 'number' && home.userAge < DEFAULT_TOBACCO_AGE_LIMIT;
  return isDelivery(orderSetup) && !isTooYoung ? [] : getAgeRestrictedCategories(session.preferences);
}

/** Whether the customer may see what lies under the categories, whichever way led there. */
export const canOpenCategories = (
  { home, orderSetup, session }: Customer,
  names: readonly (string | undefined)[],
): boolean =>
  canAccessRestrictedCategories(home.userAge, orderSetup.deliveryMethod, home.ageVerificationDetails ?? {}) ||
  !getAgeRestrictedCategories(session.preferences).some(restricted => names.includes(restricted));

/** The last menu stays when the next can't be had: it is then another store's, or that of another way to get the order. */
export const hasMenuOfOrderStore = ({ menu, orderSetup }: Pick<RootState, 'menu' | 'orderSetup'>): boolean =>
  menu.categories !== null &&
  menu.isForDelivery === isDelivery(orderSetup) &&
  removeLeadingZeros(menu.orderStoreNumber) === removeLeadingZeros(orderSetup.orderSelectedStore?.storeNumber);
