/*
 * Draws the shared added-to-bag sheet for a single item. The item comes from the store and the
 * chosen condiments and quantity from props; both are frozen into one record at mount, which the
 * sheet shows once the wait is over.
 */
import { type Ref, useState } from 'react';
import { useStore } from 'react-redux';
import type { DialogHandle } from '#/common/modal/dialogLayer';
import { clearItemDetailsAction } from '#/state/actions/bag/itemClearing';
import type { Condiment } from '#/state/actions/items/condiment';
import { getSelectedCondimentName } from '#/state/actions/items/condimentSelection';
import type { RootState } from '#/state/storeRef';
import { AddedToBagSheet } from './AddedToBagSheet';

const sumPrices = (priced: readonly { readonly price?: number | null }[]) =>
  priced.reduce((sum, { price }) => sum + (price ?? 0), 0);

type Props = {
  ref?: Ref<DialogHandle>;
  quantity: number;
  shouldShowMiniBag: boolean;
  selectedCondiments: readonly Condiment[];
};

/** Follows an item from its own screen into the bag. */
export function AddToBagItemDetailActionSheetModal({ ref, quantity, shouldShowMiniBag, selectedCondiments }: Props) {
  const { getState } = useStore<RootState>();
  // Later changes of the store or the props don't reach this record. An item of 6 with chosen
  // extras of 1 and 0.5 and a required condiment of 0.25 gets a unitPrice of 7.75, whatever the
  // quantity.
  const [added] = useState(() => {
    const { menuItem } = getState().item;
    // Summed apart from the chosen condiments, so one that stood in both lists would be charged
    // twice.
    const alwaysIn = menuItem?.details?.requiredUnmodifiableCondimentsDetails ?? [];
    return {
      name: menuItem?.displayName ?? '',
      imageUrl: menuItem?.imageUrl,
      unitPrice: (menuItem?.price ?? 0) + sumPrices(selectedCondiments) + sumPrices(alwaysIn),
      quantity,
      condiments: getSelectedCondimentName(selectedCondiments),
    };
  });
  return (
    <AddedToBagSheet ref={ref} added={added} shouldShowMiniBag={shouldShowMiniBag} clear={clearItemDetailsAction} />
  );
}
