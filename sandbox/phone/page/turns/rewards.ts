/*
 * Scans a reward or the rewards card at the register, and switches the rewards off and on by
 * opposite bodies.
 */
import type { Turn } from './turn';

export const rewardTurns: Turn[] = [
  { label: 'The cashier scans your reward', path: 'register', body: { scan: 'reward' } },
  { label: 'You buy a coffee with your rewards card', path: 'register', body: { scan: 'card' } },
  { label: 'The rewards are out of order', path: 'loyalty', body: { down: true } },
  { label: 'The rewards are back', path: 'loyalty', body: { down: false } },
];
