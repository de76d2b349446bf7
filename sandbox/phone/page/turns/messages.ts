/*
 * Offers two faults for the pickup call: a 503 status, and an eight-second delay.
 */
import type { Turn } from './turn';

const ARRIVAL = '/v6/orders/*/pickup';

export const messageTurns: Turn[] = [
  { label: 'The store doesn’t hear your car', path: 'faults', body: { path: ARRIVAL, status: 503 } },
  { label: 'It hears late', path: 'faults', body: { path: ARRIVAL, delayMs: 8000 } },
];
