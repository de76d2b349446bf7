import type { Turn } from './turn';

export const giftCardTurns: Turn[] = [];
