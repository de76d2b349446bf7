/*
 * Draws the shared added-to-bag sheet for a combo. Name, picture and price are read from the store
 * once, when the component mounts, and passed down as one fixed record. The sheet does the
 * waiting, the display and the leaving; it gets the combo's own clearing action and analytics
 * callbacks from here.
 */
import { type Ref, useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import type { DialogHandle } from '#/common/modal/dialogLayer';
import { clearComboDetailsAction } from '#/state/actions/bag/itemClearing';
import type { ComboSelection } from '#/state/actions/items/comboRecord';
import {
  trackComboGoToBagEvent,
  trackComboMiniBagView,
  trackOrderMoreEventFromComboFlow,
} from '#/state/analytics/combo';
import type { RootState } from '#/state/storeRef';
import { AddedToBagSheet } from './AddedToBagSheet';

/** A combo costs what its parts cost. */
const sumParts = (selection: ComboSelection) =>
  [...selection.values()]
    .flatMap(({ menuItem, selectedCondiments }) => [menuItem, ...selectedCondiments])
    .reduce((sum, { price }) => sum + (price ?? 0), 0);

type Props = { ref?: Ref<DialogHandle>; shouldShowMiniBag: boolean };

/** Follows a combo from its own screen into the bag. */
export function AddToBagComboItemDetailActionSheetModal({ ref, shouldShowMiniBag }: Props) {
  const { getState } = useStore<RootState>();
  // The initializer runs at mount alone, so the text and price stay put when
  // clearComboDetailsAction is dispatched on the way out. Parts priced 5, null and 1.5 give a
  // unitPrice of 6.5.
  const [added] = useState(() => {
    const { comboMenuItem, comboSelection } = getState().comboDetails;
    return {
      name: comboMenuItem?.displayName ?? '',
      imageUrl: comboMenuItem?.imageUrl,
      unitPrice: sumParts(comboSelection),
      quantity: 1,
      isCombo: true,
    };
  });
  // The record keeps its identity between renders, so a re-render doesn't track the view again.
  useEffect(() => trackComboMiniBagView({ comboName: added.name }), [added]);
  return (
    <AddedToBagSheet
      ref={ref}
      added={added}
      shouldShowMiniBag={shouldShowMiniBag}
      clear={clearComboDetailsAction}
      onGoToBag={trackComboGoToBagEvent}
      onOrderMore={trackOrderMoreEventFromComboFlow}
    />
  );
}
