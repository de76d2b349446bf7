/*
 * A plain list of turns that WhatIf draws as buttons and posts to /sandbox/ plus their path, in
 * the order in which they stand here. Turns with the same path differ in their body, and several
 * come with a counterpart: { trouble: 'closed' } goes to orders, and { trouble: 'none' } goes
 * there to take it back. The kitchen's last turn sends both menu and soldOut, since the turns
 * before it send one or the other. A new turn needs a label that no other in this list has,
 * because the label is its key.
 */
import type { Turn } from './turn';

/**
 * Not an address that this page posts to, but the one that a fault is meant for: the turns below
 * send it to /sandbox/faults inside the body, along with what should happen there, such as a
 * status of 409 or a delay of 8,000 ms. The star stands for the last part.
 */
const SUBMIT = '/paymentgateway/pg/v6/orders/*';

/** What a chain, or a second phone, can do to the app. Some of it shows when the app starts the next time. */
export const chainTurns: Turn[] = [
  {
    label: 'The chain closes for maintenance',
    path: 'maintenance',
    body: { active: true, text: 'We’re baking something new. Back in a minute!' },
  },
  { label: 'The chain is open again', path: 'maintenance', body: { active: false } },
  { label: 'A message at the next start', path: 'spotlight', body: {} },
  { label: 'Home asks to round up', path: 'questions', body: { donation: true } },
  { label: 'Home asks how it was', path: 'questions', body: { survey: 'home-visit' } },
  { label: 'Signed in on another phone', path: 'other-device' },
  { label: 'This version is too old', path: 'upgrade', body: { verdict: 'FORCE' } },
  { label: 'This version will do', path: 'upgrade', body: { verdict: 'OK' } },
  { label: 'No store has a menu', path: 'kitchen', body: { menu: 'none' } },
  { label: 'Half of the menu is missing', path: 'kitchen', body: { menu: 'half' } },
  { label: 'Clubs, coffee and fries are sold out', path: 'kitchen', body: { soldOut: ['club', 'coffee', 'fries'] } },
  { label: 'The kitchen is itself again', path: 'kitchen', body: { menu: 'whole', soldOut: [] } },
  { label: 'The last thing in your bag is gone', path: 'bag', body: { mishap: 'lineGone' } },
  { label: 'It lacks an ingredient', path: 'bag', body: { mishap: 'ingredientGone' } },
  { label: 'It needs another choice', path: 'bag', body: { mishap: 'needsChoice' } },
  { label: 'The store closes before you order', path: 'orders', body: { trouble: 'closed' } },
  { label: 'The drivers go home', path: 'orders', body: { trouble: 'driversGone' } },
  { label: 'Your order costs more by now', path: 'orders', body: { trouble: 'cityFee' } },
  { label: 'The store is slow when you arrive', path: 'orders', body: { trouble: 'slowStore' } },
  { label: 'Nobody answers when you arrive', path: 'orders', body: { trouble: 'noAnswer' } },
  { label: 'The register is down when you arrive', path: 'orders', body: { trouble: 'registerDown' } },
  { label: 'Something is sold out when you arrive', path: 'orders', body: { trouble: 'soldOut' } },
  { label: 'The store takes orders as ever', path: 'orders', body: { trouble: 'none' } },
  {
    label: 'Your bank declines the next order',
    path: 'faults',
    body: {
      path: SUBMIT,
      status: 409,
      body: { error: 'PG403', title: 'Payment Not Accepted', description: 'Your bank declined this card.' },
    },
  },
  { label: 'The next order takes its time', path: 'faults', body: { path: SUBMIT, delayMs: 8000 } },
  { label: 'The answer to the next order is lost', path: 'faults', body: { path: SUBMIT, loseAnswer: true } },
  { label: 'What comes twice is done twice', path: 'forgetful', body: { active: true } },
  { label: 'What comes twice is done once', path: 'forgetful', body: { active: false } },
];
