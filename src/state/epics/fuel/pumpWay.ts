import { getCurrentRoute } from '#/foundation/routeHelpers';
import type { RootState } from '#/state/storeRef';

const readWay = ({ nav, fuel }: RootState) => {
  const { selectedFuelStore, isStoreKept } = fuel.currentFuelOrder ?? {};
  return { page: getCurrentRoute(nav)?.key, store: selectedFuelStore?.storeNumber, isStoreKept };
};

/**
 * Notes the page and the store that a customer sees when asking for a pump, and tells later whether both are still the same. If
 * not, the answer must not lead to the pump's page.
 */
export function watchPumpWay(getState: () => RootState) {
  const before = readWay(getState());
  return () => {
    const now = readWay(getState());
    return now.page === before.page && now.store === before.store && now.isStoreKept === before.isStoreKept;
  };
}
