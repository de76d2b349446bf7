import type { Turn } from './turn';

export const fuelTurns: Turn[] = [];
