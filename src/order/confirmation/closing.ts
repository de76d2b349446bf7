import { useCallback, useEffect, useRef } from 'react';
import { useScreenBack } from '#/common/hooks/useScreenBack';
import { useStable } from '#/common/hooks/useStable';
import { DeliveryMethods, MAX_TIME_TO_WAIT_FOR_ORDER_COMPLETE } from '#/foundation/constants';
import type { Navigation } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import type { AppAction } from '#/state/actions';
import { clearCheckoutCachedDataAction } from '#/state/actions/bag/order';
import { clearCurrentOrderAction } from '#/state/actions/bag/orderBag';
import {
  confirmOrderSetupAction,
  OrderSetupEdit,
  setTemporaryOrderSetupConfigurationsAction,
} from '#/state/actions/bag/orderSetup';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { clearOrderingSummaryAction } from '#/state/actions/tracking/orderingSummary';

/** The placed order is Home's from now on, and the next one starts from the beginning. */
export const forgetPlacedOrder = (): AppAction[] => [
  setTemporaryOrderSetupConfigurationsAction(DeliveryMethods.UNDEFINED, undefined, OrderSetupEdit.RESET_NAVIGATE),
  confirmOrderSetupAction(DeliveryMethods.UNDEFINED),
  clearCurrentOrderAction(),
  clearOrderingSummaryAction(),
  clearCheckoutCachedDataAction(),
  loadCustomerHomeAction(),
];

/** A confirmation closes by its buttons, by the back button, and by itself after a while. */
export function useClosing(navigation: Navigation, onClose: () => void) {
  const close = useStable(onClose);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stop = useCallback(() => clearTimeout(timer.current), []);
  useNavigationEvent(navigation, 'didFocus', () => {
    stop();
    timer.current = setTimeout(close, MAX_TIME_TO_WAIT_FOR_ORDER_COMPLETE);
  });
  // Whoever has gone on to another page isn't called away from it.
  useNavigationEvent(navigation, 'didBlur', stop);
  useEffect(() => stop, [stop]);
  useScreenBack(navigation, close);
  return close;
}
