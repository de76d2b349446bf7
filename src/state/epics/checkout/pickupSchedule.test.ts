/*
 * Checks how the schedule epic and its reducer turn a reply into opening hours and times, and what
 * a customer hears when there are none or the load fails. The replies arrive synchronously, so the
 * state is read right after the dispatch.
 */
import { of, Subject } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { loadScheduleAction, type PickupScheduleReply } from '#/state/actions/checkout/pickupSchedule';
import { startStore, startStoreAt } from '#/state/store.testing';
import { createPickupScheduleEpic } from './pickupSchedule';

// Opening hours carry no date and are placed on the current day, so the clock is fixed at noon on
// 1 July 2026; month 6 is July. The at helper builds its timestamps on the same day.
beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 6, 1, 12) }));
afterEach(() => void vi.useRealTimers());

function load(reply: PickupScheduleReply, httpStatus = 200) {
  const { dispatch, getState } = startStore(createPickupScheduleEpic(() => of({ ...reply, httpStatus })));
  dispatch(loadScheduleAction('00571', 0));
  return getState().pickupSchedule;
}

const at = (hour: number, minute = 0) => new Date(2026, 6, 1, hour, minute).getTime();

// Entries that are null or have no time are dropped: of three times only '1:00 PM' stays. Without
// hours, the day runs from 00:00 to 23:59.
it.each<[string, PickupScheduleReply, object]>([
  [
    'days and hours',
    {
      intervals: [{ date: 'Today', times: [{ time: '1:00 PM' }, null, {}] }, null],
      deliveryMethod: { openHours: '06:00:00', closeHours: '22:00:00' },
    },
    { intervals: [{ date: 'Today', times: ['1:00 PM'] }], openHours: at(6), closeHours: at(22) },
  ],
  ['no hours', { intervals: [], deliveryMethod: { openHours: '' } }, { openHours: at(0), closeHours: at(23, 59) }],
])('reads a schedule with %s', (_, reply, schedule) =>
  expect(load(reply)).toMatchObject({ ...schedule, isLoading: false, error: null }),
);

it('tells of a store that has no times at all', () =>
  expect(load({}, 204)).toMatchObject({
    isLoading: false,
    error: { messageDescription: expect.stringContaining('no available times') },
  }));

it('tells who is still there that the times can’t be loaded, and nobody who has gone on', () => {
  const fail = (hasLeft: boolean) => {
    const nav = { index: 0, routes: ['PickupSchedule', 'Tabs'].map(name => ({ routeName: name, key: name })) };
    const answer = new Subject<never>();
    const { dispatch, getState } = startStoreAt(
      nav,
      createPickupScheduleEpic(() => answer),
    );
    dispatch(loadScheduleAction('00571', 0));
    // Changes the route in place while the request is open, so Tabs is now the current page.
    if (hasLeft) nav.index = 1;
    answer.error({ error: 'SE500', displayType: 'Custom Dialog', description: '' });
    return getState().modal.modalName;
  };
  expect([false, true].map(fail)).toEqual(['ERROR_MODAL', null]);
});
