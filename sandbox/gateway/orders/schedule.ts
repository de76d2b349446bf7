/*
 * Offers the pickup times of a store for today and tomorrow. The store's hours become minutes
 * since midnight, are cut into steps of a quarter of an hour, and turn back into clock text at the
 * very end.
 */
import type { FastifyInstance } from 'fastify';
import { header } from '../../headers';
import { requireCustomer } from '../guards';
import { describePickups } from '../storeRecords';
import { findOrderStore } from './prices';

const STEP_MINUTES = 15;
/** The kitchen's head start. */
const READY_MINUTES = 20;
const DAY_MINUTES = 24 * 60;

/**
 * "10:30" becomes 630. A part that is missing counts as 0.
 */
const minutesOf = (time: string) => {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return hours * 60 + minutes;
};

/** 13:05 is "1:05 pm". */
const toClock = (minutes: number) => {
  const hour = Math.floor(minutes / 60);
  return `${hour % 12 || 12}:${String(minutes % 60).padStart(2, '0')} ${hour < 12 ? 'am' : 'pm'}`;
};

/**
 * Both ends can be offered. From 613 to 660 the first step is 615, and the count of 4 gives 10:15,
 * 10:30, 10:45 and 11:00 am. When the first step lies past the end, the count is 0.
 */
const timesBetween = (from: number, to: number) => {
  const first = Math.ceil(from / STEP_MINUTES) * STEP_MINUTES;
  const count = Math.max(0, Math.floor((to - first) / STEP_MINUTES) + 1);
  // The remainder turns 1440 into 0, which reads as 12:00 am.
  return Array.from({ length: count }, (_, index) => ({ time: toClock((first + index * STEP_MINUTES) % DAY_MINUTES) }));
};

export function scheduleRoutes(app: FastifyInstance) {
  app.get<{ Params: { storeNumber: string } }>(
    '/v6/location/:storeNumber/ordering/schedule',
    async (request, reply) => {
      await requireCustomer(request);
      // Without the header the method is 0.
      const method = Number(header(request, 'VRK-deliveryMethod') ?? 0);
      const store = findOrderStore(request.params);
      const hours = store && describePickups(store).find(({ deliveryMethodCode }) => deliveryMethodCode === method);
      if (!hours || request.world.orderBook.trouble === 'noTimes') return reply.code(204).send();

      const [open, close] = [minutesOf(hours.openHours), minutesOf(hours.closeHours)];
      const now = new Date();
      const soonest = now.getHours() * 60 + now.getMinutes() + READY_MINUTES;
      const days = [
        { date: 'Today', times: timesBetween(Math.max(open, soonest), close) },
        { date: 'Tomorrow', times: timesBetween(open, close) },
      ];
      // A day without times is dropped, so late in the evening only Tomorrow is left.
      return { intervals: days.filter(({ times }) => times.length > 0), deliveryMethod: hours };
    },
  );
}
