import { watchPlace } from '#/state/epics/visit';
import type { RootState } from '#/state/storeRef';

const readStore = ({ fuel }: RootState) => {
  const { selectedFuelStore, isStoreKept } = fuel.currentFuelOrder ?? {};
  return `${selectedFuelStore?.storeNumber} ${isStoreKept}`;
};

/**
 * Notes the page and the store that a customer sees when asking for a pump, and tells later whether both are still the same. If
 * not, the answer must not lead to the pump's page.
 */
export function watchPumpWay(getState: () => RootState) {
  const isThere = watchPlace(getState);
  const before = readStore(getState());
  return () => isThere() && readStore(getState()) === before;
}
