/*
 * Lists what can happen to gift cards: paying, locking, and lost answers. The two lock turns send
 * opposite values to one path, so either can follow the other.
 */
import type { Turn } from './turn';

/**
 * Goes into the body of a fault, not into a turn's own `path`.
 */
const BUY = '/v6/customer/giftcard/virtual';
const RELOAD = '/paymentgateway/pg/v6/customer/giftcard/reload/rule';

export const giftCardTurns: Turn[] = [
  { label: 'Look into your drawer', path: 'drawer', isPage: true },
  { label: 'Pay $12 with your first card', path: 'gift-cards/pay', body: { cents: 1200 } },
  { label: 'Your first card is locked', path: 'gift-cards/lock', body: { isLocked: true } },
  { label: 'It is unlocked again', path: 'gift-cards/lock', body: { isLocked: false } },
  { label: 'The answer to the next purchase is lost', path: 'faults', body: { path: BUY, loseAnswer: true } },
  { label: 'The answer to the next reload is lost', path: 'faults', body: { path: RELOAD, loseAnswer: true } },
];
