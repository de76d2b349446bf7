import type { Turn } from './turn';

export const messageTurns: Turn[] = [];
