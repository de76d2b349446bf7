/*
 * Puts a pickup time into words. A string is the time of a placed order and is read on its own
 * clock, while a selection is a choice made at checkout and is read on the store's clock.
 * Whichever path is taken, the text goes through withStoreZone last.
 */
import { getStoreClock, namePickupDay, withStoreZone } from '#/foundation/commonUtils';
import { ASAP } from '#/foundation/constants';
import { readDateOnItsClock } from '#/foundation/dates';
import { getDateTimeWithFormattedTimeZone } from '#/foundation/dateUtils';
import { formatPickupDate } from '#/foundation/formatters';
import { trueNow } from '#/foundation/phoneClock';
import type { PickupSelection } from '#/state/actions/checkout/checkoutChoice';
import type { StoreTimeZone } from '#/state/actions/stores/storeRecord';
import { getAsapText } from '../pickup-schedule/pickupTimes';

type Zone = StoreTimeZone | null | undefined;

function sayPlaced(time: string) {
  const placed = readDateOnItsClock(time);
  // Both days are taken on the clock that came with the time, so the phone's own zone doesn't
  // decide what counts as today.
  const isToday = placed.startOf('day').ms === trueNow(placed.clock).startOf('day').ms;
  return isToday
    ? `Today @ ${getDateTimeWithFormattedTimeZone(time, 'h:mm a')}`
    : getDateTimeWithFormattedTimeZone(time, 'MMMM D, YYYY h:mm A');
}

function sayChosen(pickup: PickupSelection, zone: Zone) {
  const { date, time } = pickup;
  // Half a choice counts as none: a date without a time gives an empty text.
  if (!date || !time) return '';
  const clock = getStoreClock(zone);
  // ASAP is a marker and not a time to show, so it is swapped for its own wording.
  return formatPickupDate(namePickupDay(pickup, clock), clock) + (time === ASAP ? getAsapText(clock) : time);
}

/** When the order is picked up: as a placed order has it, or as the customer has just chosen. Empty when nobody has said. */
export function getPickupText(pickup: string | PickupSelection | null | undefined, zone: Zone): string {
  if (!pickup) return '';
  return withStoreZone(typeof pickup === 'string' ? sayPlaced(pickup) : sayChosen(pickup, zone), zone);
}
