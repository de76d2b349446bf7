import { of } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { loadScheduleAction, type PickupScheduleReply } from '#/state/actions/checkout/pickupSchedule';
import { startStore } from '#/state/store.testing';
import { createPickupScheduleEpic } from './pickupSchedule';

beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 6, 1, 12) }));
afterEach(() => void vi.useRealTimers());

function load(reply: PickupScheduleReply, httpStatus = 200) {
  const { dispatch, getState } = startStore(createPickupScheduleEpic(() => of({ ...reply, httpStatus })));
  dispatch(loadScheduleAction('00571', 0));
  return getState().pickupSchedule;
}

const at = (hour: number, minute = 0) => new Date(2026, 6, 1, hour, minute).getTime();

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
