/*
 * Lists above the bag what keeps it from being ordered as it is. An error about dayparts gets its
 * own banner first, and the other troubles are worked out from the order and the quantity limit.
 * With neither, nothing is drawn.
 */
import { StyleSheet, View } from 'react-native';
import { ErrorBanner } from '#/common/faces/ErrorBanner';
import { TroubleBanners } from '#/common/faces/TroubleBanners';
import { countItems } from '#/foundation/bagChecks';
import { getOrderLimitQuantity } from '#/foundation/commonUtils';
import { getErrorMessage } from '#/foundation/errorMessages';
import { sideMargin } from '#/foundation/scale';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import { useAppSelector } from '#/state/hooks';
import { hasDaypartError } from './bagState';

/** What the customer has to know before checking out, in the order in which it matters. */
function listBagTroubles({ menuItems, hasMissingIngredients, tax }: OrderRecord, limit: number): string[] {
  // A limit of 0, or one that isn't a number, switches the check off. With a limit of 10, ten
  // items pass and eleven are too many.
  const isFull = limit > 0 && countItems(menuItems) > limit;
  // Several troubles can show together. A tax of 0 is a known tax; only null and undefined bring
  // the last message.
  return [
    ...(isFull ? [`Max quantity for the bag has been reached. Please choose ${limit} or less items.`] : []),
    ...(menuItems.some(({ isAvailable }) => !isAvailable) ? [getErrorMessage('itemNotAvailable')] : []),
    ...(hasMissingIngredients ? [getErrorMessage('ingredientsNotAvailable')] : []),
    ...(tax === null || tax === undefined ? [getErrorMessage('taxNotAvailable')] : []),
  ];
}

export function BagErrorHeaders({ order }: { order: OrderRecord }) {
  const error = useAppSelector(state => state.currentOrder.error);
  const limit = useAppSelector(state => Number(getOrderLimitQuantity(state.session.preferences)));
  const troubles = listBagTroubles(order, limit);
  // Other errors in the store get no banner from here.
  const isDaypartTold = hasDaypartError(error);
  // Returns before the container, whose negative margins and gap are meant for banners.
  if (!isDaypartTold && troubles.length === 0) return null;
  return (
    <View style={styles.banners}>
      {isDaypartTold && <ErrorBanner error={error} />}
      <TroubleBanners troubles={troubles} />
    </View>
  );
}

// From edge to edge, as banners are on every page.
const styles = StyleSheet.create({ banners: { gap: 1, marginHorizontal: -sideMargin } });
