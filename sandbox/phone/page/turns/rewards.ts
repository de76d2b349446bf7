import type { Turn } from './turn';

export const rewardTurns: Turn[] = [];
