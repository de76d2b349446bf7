import type { Turn } from './turn';

export const ageOfferTurns: Turn[] = [];
