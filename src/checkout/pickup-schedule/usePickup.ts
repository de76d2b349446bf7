import { useRef, useState } from 'react';
import { useChange } from '#/common/hooks/useChange';
import { useClock } from '#/common/hooks/useClock';
import { getStoreClock, getZoneName, isDaypartFeatureEnabled, namePickupDay } from '#/foundation/commonUtils';
import { type DeliveryMethods, PaymentType, RuvoAppState } from '#/foundation/constants';
import { type ApiError, getPickupTimeInvalidForDaypartError, pickupTimeInvalidError } from '#/foundation/errors';
import { formatTime } from '#/foundation/formatters';
import { isDelivery } from '#/foundation/isDelivery';
import type { Navigation } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { setOrderCheckoutUserSelectionAction } from '#/state/actions/bag/order';
import {
  clearLoadScheduleAction,
  clearLoadScheduleServerErrorAction,
  loadScheduleAction,
} from '#/state/actions/checkout/pickupSchedule';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import type { TimeError } from './nextStep';
import type { LaterChoice } from './PickupOptionTile';
import {
  adoptPickup,
  findDaypartMiss,
  getPickupTime,
  isAsapOffered,
  isPast,
  nameDays,
  type Pickup,
} from './pickupTimes';

type Trouble = { kind: TimeError; error: ApiError };

const past: Trouble = { kind: 'past', error: pickupTimeInvalidError };

/**
 * Whether the order can be made for a certain time. Both order and store have to allow it; if it is paid at the register, the
 * store alone.
 */
function useTimeOrdering(isPaidInStore: boolean) {
  const order = useAppSelector(state => state.currentOrder.currentOrder);
  const { selectedStore: store, allowedTimeOfDayOrdering } = useAppSelector(state => state.orderingSummary);
  const inStore = store?.isInStoreTimeOfDayOrderingAvailable === true;
  const inApp =
    order.isTimeOfDayOrderingEnable === true &&
    store?.isTimeOfDayOrderingAvailable === true &&
    allowedTimeOfDayOrdering;
  return { inApp, inStore, isAvailable: inApp || (isPaidInStore && inStore) };
}

type Offer = { storeNumber?: string | null; method: DeliveryMethods; isAvailable: boolean };

/** The store's times, asked for again whenever the customer comes back to them. */
function useSchedule(navigation: Navigation, { storeNumber, method, isAvailable }: Offer) {
  const dispatch = useAppDispatch();
  const schedule = useAppSelector(state => state.pickupSchedule);

  function load() {
    if (isAvailable && storeNumber) dispatch(loadScheduleAction(storeNumber, method));
  }
  useNavigationEvent(navigation, 'willFocus', () => {
    dispatch(clearLoadScheduleAction());
    load();
  });
  useNavigationEvent(navigation, 'didBlur', () => dispatch(clearLoadScheduleServerErrorAction()));
  // Times pass while the app is away.
  useChange(
    useAppSelector(state => state.session.ruvoAppState),
    now => now === RuvoAppState.ACTIVE && navigation.isFocused() && load(),
  );
  return { schedule, load };
}

/** The times that the store offers, and the one that the customer has chosen. */
export function usePickup(navigation: Navigation) {
  useClock();
  const dispatch = useAppDispatch();
  const isPaidInStore = navigation.getParam('paymentType') === PaymentType.IN_STORE;
  const timeOrdering = useTimeOrdering(isPaidInStore);
  const order = useAppSelector(state => state.currentOrder.currentOrder);
  const store = useAppSelector(state => state.orderingSummary.selectedStore) ?? order.store;
  const method = useAppSelector(state => state.orderSetup.deliveryMethod);
  const preferences = useAppSelector(state => state.session.preferences);
  const { schedule, load } = useSchedule(navigation, {
    storeNumber: store?.storeNumber,
    method,
    isAvailable: timeOrdering.isAvailable,
  });
  const cached = useAppSelector(state => state.orderCheckoutStorage.orderCheckoutUserSelection.pickup);
  /** Untouched until the first tap; then a time, or none. */
  const [choice, setChoice] = useState<{ pickup?: Pickup }>();
  const [trouble, setTrouble] = useState<Trouble>();
  const laterChoice = useRef<LaterChoice>({ isOpen: false });

  const clock = getStoreClock(store?.timeZone);
  const days = nameDays(schedule, clock);
  const [open, close] = [schedule.openHours, schedule.closeHours].map(time => (time === null ? '' : formatTime(time)));
  const hasAsap = isAsapOffered(
    method,
    { curbsideOpen: store?.curbsideOpen, curbsideClose: store?.curbsideClose },
    { open, close },
    clock,
  );
  const wanted = choice ? choice.pickup : cached;
  const pickup = adoptPickup(wanted, days, hasAsap);
  const isForDelivery = isDelivery({ deliveryMethod: method });

  useNavigationEvent(navigation, 'willFocus', () => setTrouble(undefined));

  function choose(chosen?: Pickup) {
    setChoice({ pickup: chosen });
    // Who looks for another time still has to know what is wrong with the last one.
    if (chosen) setTrouble(isPast(chosen, clock) ? past : undefined);
  }
  /** What an earlier visit has left must not come back. */
  function forget() {
    setChoice({});
    dispatch(setOrderCheckoutUserSelectionAction({ pickup: null }));
  }

  function findTrouble(): Trouble | undefined {
    if (!pickup) return undefined;
    if (isPast(pickup, clock)) return past;
    const missed = isDaypartFeatureEnabled(preferences)
      ? findDaypartMiss(order.menuItems, pickup, store?.timeZone?.timeZoneId)
      : undefined;
    return missed && { kind: 'daypart', error: getPickupTimeInvalidForDaypartError(missed.start, missed.end) };
  }

  return {
    pickup,
    /** From the list of later times, which shows it in a single line. Known also while the times are loaded anew. */
    isFromList: Boolean(wanted?.time) && (laterChoice.current.isOpen || namePickupDay(wanted ?? {}, clock) !== 'Today'),
    time: getPickupTime(pickup, clock),
    isPaidInStore,
    timeOrdering,
    trouble,
    schedule,
    load,
    /** Whether the order can be made then. Time has passed since the choice. */
    check() {
      const found = findTrouble();
      if (!found) return true;
      setTrouble(found);
      if (found.kind === 'daypart') forget();
      load();
      return false;
    },
    tile: {
      days,
      // What doesn't hold any more is no choice: another one can be made at once.
      pickup: trouble ? undefined : pickup,
      onChangeSelectedPickup: choose,
      later: laterChoice,
      /** A later time takes some taps to find, so it is kept for when the customer comes back. */
      onPickLater(later: Pickup) {
        choose(later);
        dispatch(setOrderCheckoutUserSelectionAction({ pickup: later }));
      },
      onEdit() {
        forget();
        laterChoice.current = { isOpen: false };
        load();
      },
      method,
      hasAsap,
      hours: `${open} - ${close}`,
      clock,
      clockName: getZoneName(store?.timeZone),
    },
    /** Customers choose no time of a delivery, so any day will do. */
    hasTimes: (isForDelivery ? (schedule.intervals ?? []) : days).length > 0,
    isDelivery: isForDelivery,
    isTimeAsked: isForDelivery || timeOrdering.isAvailable,
  };
}
