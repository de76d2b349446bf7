import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useChange } from '#/common/hooks/useChange';
import { useReturn } from '#/common/hooks/useReturn';
import { getStoreClock, removeLeadingZeros } from '#/foundation/commonUtils';
import { DelayValue, OrderStatus } from '#/foundation/constants';
import { isDelivery } from '#/foundation/isDelivery';
import { getDaypartErrorTimeFrame, validDaypartItemsForIAD } from '#/foundation/orderItemHelpers';
import type { Navigation } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { useVisit } from '#/router/useVisit';
import { showLoadingAction, unseen } from '#/state/actions/app/common';
import {
  clearCurrentOrderAction,
  clearDaypartErrorAction,
  invalidDaypartItemsInBagAction,
  loadBagDetailsAction,
} from '#/state/actions/bag/orderBag';
import {
  setMenuItemForEditAction,
  setMenuItemRecommendationIdAction,
  shouldShowMiniBagModalAction,
} from '#/state/actions/items/itemDetails';
import { loadMenuAction } from '#/state/actions/menu/menu';
import { loadOrderingSummaryAction } from '#/state/actions/tracking/orderingSummary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';
import { getStoreNumber, hasDaypartError } from './bagState';
import { useCartViews } from './useCartViews';

/** Whether the known order is this bag. For another store or another way to get it, the bag has other prices. */
function isBagKnown({ currentOrder, orderSetup }: RootState) {
  const order = currentOrder.currentOrder;
  const { storeNumber } = orderSetup.orderSelectedStore ?? {};
  return (
    order.orderStatus === OrderStatus.INCART &&
    isDelivery(order) === isDelivery(orderSetup) &&
    (!storeNumber || removeLeadingZeros(getStoreNumber({ currentOrder })) === removeLeadingZeros(storeNumber))
  );
}

/** Asks for the bag whenever it comes into view, or the app does. */
function useFreshBag(navigation: Navigation, goOn: () => void) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const isSignedIn = useAppSelector(state => state.session.authorized);
  const [isOnDisplay, setIsOnDisplay] = useState(false);
  const [isAskedFor, setIsAskedFor] = useState(false);
  const [isCheckOutWanted, setIsCheckOutWanted] = useState(false);
  const { isLoading, error } = useAppSelector(state => state.currentOrder);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const load = () => {
    setIsAskedFor(true);
    dispatch(loadOrderingSummaryAction());
    dispatch(unseen(loadBagDetailsAction(true)));
  };
  useNavigationEvent(navigation, 'didFocus', () => {
    setIsOnDisplay(true);
    // What is known of the bag stays in view until it has come anew.
    if (!isBagKnown(getState())) dispatch(clearCurrentOrderAction());
    timer.current = setTimeout(load, DelayValue.FRACTION_SECOND);
  });
  useNavigationEvent(navigation, 'didBlur', () => {
    clearTimeout(timer.current);
    setIsOnDisplay(false);
    setIsAskedFor(false);
    setIsCheckOutWanted(false);
  });
  useReturn(() => {
    if (isSignedIn && isOnDisplay) load();
  });

  // What is in view may be out of date until then.
  const onFresh = useEffectEvent(goOn);
  const isFresh = isAskedFor && !isLoading;
  useEffect(() => {
    if (!isCheckOutWanted || !isFresh) return;
    setIsCheckOutWanted(false);
    if (!error) onFresh();
  }, [isCheckOutWanted, isFresh, error]);
  // Whoever reads that something went wrong isn't led on meanwhile with a bag that they didn't want so.
  useChange(error, failure => {
    if (failure) setIsCheckOutWanted(false);
  });
  const checkOut = () => {
    setIsCheckOutWanted(true);
    if (isLoading) dispatch(showLoadingAction());
  };
  return { load, isAskedFor, checkOut };
}

/** Some food is made at certain hours alone, and a driver doesn't wait for them. */
function useDaypartCheck() {
  const dispatch = useAppDispatch();
  const isForDelivery = useAppSelector(state => isDelivery(state.orderSetup));
  const lines = useAppSelector(state => state.currentOrder.currentOrder.menuItems);
  const clock = useAppSelector(state => getStoreClock(state.currentOrder.currentOrder.store?.timeZone));
  // Any other failure takes its place in the store.
  const isTold = useAppSelector(state => hasDaypartError(state.currentOrder.error));
  useEffect(() => {
    if (!isForDelivery) return;
    const isValid = validDaypartItemsForIAD(lines, clock);
    if (isValid !== isTold) return;
    dispatch(
      isValid ? clearDaypartErrorAction() : invalidDaypartItemsInBagAction(getDaypartErrorTimeFrame(lines, clock)),
    );
  }, [dispatch, isForDelivery, lines, clock, isTold]);
}

/**
 * What the bag does as long as it is open. Returns the way to ask for it again, whether it has been asked for since the
 * customer came (before that, a bag without lines is not an empty one), and the way to checkout with what it holds now.
 */
export function useBag(navigation: Navigation, goOn: () => void) {
  const dispatch = useAppDispatch();
  const isEmpty = useAppSelector(state => state.currentOrder.currentOrder.totalItemCount === 0);
  const needsMenu = useAppSelector(
    ({ menu, orderSetup }) => !menu.categories && Boolean(orderSetup.orderSelectedStore?.storeNumber),
  );
  useDaypartCheck();
  useCartViews();

  useVisit(navigation, {
    begin: () => dispatch(setMenuItemForEditAction()),
    end() {
      dispatch(shouldShowMiniBagModalAction(true));
      dispatch(setMenuItemRecommendationIdAction(''));
    },
  });
  useChange(isEmpty, now => {
    if (!now && needsMenu) dispatch(loadMenuAction(true));
  });
  return useFreshBag(navigation, goOn);
}
