import type { Turn } from './turn';

const step = (label: string, name: string): Turn => ({ label, path: 'orders/life', body: { step: name } });

/** An order moves by itself; these hurry it, or stop it. */
export const orderTurns: Turn[] = [
  step('The store makes it', 'accept'),
  step('A driver comes for it', 'ready'),
  step('You have it', 'deliver'),
  step('The store turns it down', 'deny'),
  step('No driver comes', 'noDriver'),
  step('The store cancels it', 'cancel'),
  { label: 'Your call for help is answered', path: 'orders/help', body: {} },
];
