import { useState } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '#/state/storeRef';

const readItem = ({ item, productGroupMenuItem, comboDetails }: RootState) => ({
  ...item,
  productGroup: productGroupMenuItem.productGroup,
  selectedProductGroupCondiments: productGroupMenuItem.selectedProductGroupCondiments,
  /** It fills a place in a combo. */
  isComboItem: Boolean(comboDetails.comboMenuItem?.comboId),
});

export type OpenedItem = ReturnType<typeof readItem>;

/** The item that the screen was opened for. It stays while the screen leaves, and when another item opens above it. */
export function useOpenedItem(): OpenedItem {
  const { getState } = useStore<RootState>();
  const [opened] = useState(() => readItem(getState()));
  return opened;
}
