/*
 * Polls for the status of an order that was just sent, while showing a loading page. Two things
 * cause the order to be loaded again: a received push message and a five-second interval. The
 * reply isn't read where it is asked for. It comes back through the store's current order, and
 * once that has the right id and a final status the screen goes home. A timeout runs beside this
 * and opens an error dialog whose button goes back. The end of the visit clears the placed order.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInterval } from '#/common/hooks/useInterval';
import { useStable } from '#/common/hooks/useStable';
import { VectorAnimation } from '#/common/pictures/VectorAnimation';
import { DelayValue, MAX_TIME_TO_WAIT_FOR_ORDER_COMPLETE, OrderStatus } from '#/foundation/constants';
import { ErrorMapping, processOrderError } from '#/foundation/errors';
import { notificationsReceivedEvents } from '#/foundation/pushEvents';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { backAction } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import { useVisit } from '#/router/useVisit';
import { loadCurrentOrderAction } from '#/state/actions/bag/orderBag';
import type { OrderId } from '#/state/actions/bag/orderRecord';
import { goToHomeAction } from '#/state/actions/tracking/curbsideCheckIn';
import { trackExpectedError } from '#/state/analytics/interactions';
import { errorModalOpenAction } from '#/state/epics/failure';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { forgetPlacedOrder } from './closing';

/** Parts of the final states: "completed" stands in that of a paid order and in that of one to be paid at the register. */
const FINAL = [OrderStatus.COMPLETED, OrderStatus.FAILED, OrderStatus.CANCELLED, OrderStatus.DELIVERY_ORDER_DENIED];

/**
 * Looks for a part of the text, so "COMPLETED_AND_PAID" matches by "COMPLETED", while "PROCESSED"
 * matches nothing. A null or undefined status isn't final.
 */
const isFinal = (status: string | null | undefined) => FINAL.some(final => status?.includes(final));

type Wait = { onMessage: () => void; onTimeOut: () => void };

/** The store tells by a message that it has dealt with an order. */
function useOrderWait({ onMessage, onTimeOut }: Wait) {
  // The callbacks passed in are made anew at each render. Used directly as the effect's
  // dependencies, they would clear and restart the timeout whenever the screen renders, and it
  // might not run out.
  const hear = useStable(onMessage);
  const end = useStable(onTimeOut);
  useEffect(() => {
    const timer = setTimeout(end, MAX_TIME_TO_WAIT_FOR_ORDER_COMPLETE);
    const messages = notificationsReceivedEvents.add(hear);
    return () => {
      // Both have to go when the screen does, or the timeout would open its dialog over another
      // page.
      clearTimeout(timer);
      messages.remove();
    };
  }, [hear, end]);
}

/** Holds the customer until the store has taken an order that was just sent. */
export function ProcessOrderScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const orderId = navigation.getParam<OrderId | undefined>('orderId', undefined);
  const storeNumber = navigation.getParam('storeNumber', '');
  const order = useAppSelector(state => state.currentOrder.currentOrder);
  const [isOver, setIsOver] = useState(false);

  const ask = () => {
    // Without an order id nothing is loaded, and the wait can only run to its timeout.
    if (orderId) dispatch(loadCurrentOrderAction({ orderId, storeNumber, isRepeated: true }));
  };
  useOrderWait({
    onMessage: ask,
    onTimeOut() {
      // This changes only the interval's delay. The message listener stays until the screen
      // unmounts, so a late message still asks, and a final status still leads home.
      setIsOver(true);
      dispatch(
        errorModalOpenAction({
          error: processOrderError,
          confirmText: 'OK',
          confirmAction: backAction(navigation.state.key),
        }),
      );
      trackExpectedError({
        error_name: 'CURBSIDE_PROCESS_ORDER_TIMEOUT',
        error_code: ErrorMapping.CURBSIDE_TIMEOUT,
        caught_in: 'ProcessOrderScreen/getDerivedStateFromProps()',
      });
    },
  });
  // Not everybody lets the app send messages.
  useInterval(ask, isOver ? 0 : DelayValue.FIVE_SECONDS);

  // The ids are compared as text, so 7 and "7" are the same order. Without this check, the final
  // status of an earlier order left in the store would end the wait at once.
  const isTaken = String(order.orderId) === String(orderId) && isFinal(order.orderStatus);
  useEffect(() => {
    if (isTaken) dispatch(goToHomeAction());
  }, [dispatch, isTaken]);
  // However the customer leaves, the order is on its way and the next one starts afresh.
  useVisit(navigation, { end: () => forgetPlacedOrder().forEach(dispatch) });

  return (
    <View style={styles.page} accessibilityRole="progressbar" accessibilityLabel="We are processing your order.">
      <VectorAnimation name="loading" size={120} />
      <Text style={styles.title} accessibilityRole="header" aria-level={1}>
        We are processing your order.
      </Text>
      <Text style={textStyles.body}>Please wait…</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap, padding: 32 },
  title: { ...textStyles.title, textAlign: 'center' },
});
