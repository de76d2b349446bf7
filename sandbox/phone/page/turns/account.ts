import type { Turn } from './turn';

export const accountTurns: Turn[] = [];
