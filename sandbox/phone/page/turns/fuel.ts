/*
 * Lists what can happen at the pump as plain data: each turn pairs a label with a path and a body.
 * Lifting, hanging up and waiting go to `fuel`, while the state of pump 7 and the price limit go
 * to `forecourt`. The last two go to `faults`, and name in their body the payment call to be
 * slowed or to lose its answer.
 */
import type { Turn } from './turn';

const AUTHORIZE = '/paymentgateway/pg/v6/fuel/transactions/payment/authorize';
/**
 * Without an argument `trouble` is undefined, which JSON leaves out: "Pump 7 is free" becomes
 * `{"pump":{"number":"7"}}`.
 */
const pump7 = (trouble?: 'busy' | 'broken') => ({ pump: { number: '7', trouble } });

/** The hands that the phone's owner has at the pump, and what can happen there. */
export const fuelTurns: Turn[] = [
  { label: 'You lift the nozzle: Unleaded', path: 'fuel', body: { step: 'lift', grade: 'Unleaded' } },
  { label: 'You lift the nozzle: Premium', path: 'fuel', body: { step: 'lift', grade: 'Premium' } },
  { label: 'Your tank is full, you hang it up', path: 'fuel', body: { step: 'hangUp' } },
  { label: 'You take two gallons, and hang it up', path: 'fuel', body: { step: 'hangUp', gallons: 2 } },
  { label: 'Three minutes pass, and the pump goes off', path: 'fuel', body: { step: 'wait' } },
  { label: 'Somebody else takes pump 7', path: 'forecourt', body: pump7('busy') },
  { label: 'Pump 7 breaks down', path: 'forecourt', body: pump7('broken') },
  { label: 'Pump 7 is free', path: 'forecourt', body: pump7() },
  { label: 'A fill-up may cost $100 now', path: 'forecourt', body: { maxFillup: 100 } },
  { label: 'The next pump takes its time', path: 'faults', body: { path: AUTHORIZE, delayMs: 8000 } },
  { label: 'Its answer is lost', path: 'faults', body: { path: AUTHORIZE, loseAnswer: true } },
];
