/*
 * Keeps the badges that menu entries can carry, as constants to be shared and not changed in
 * place. Two pairs of hours mean different things: "made" limits when the food is prepared,
 * "shown" when the badge itself appears.
 */
import type { Badge } from './types';

export const isNew: Badge = { kind: 'primary', text: 'NEW', color: 'b3202c' };
export const isFavorite: Badge = { kind: 'primary', text: 'CUSTOMER FAVORITE', color: '1f6f54' };
export const isSeasonal: Badge = { kind: 'primary', text: 'THIS SEASON', color: '8a4b0f' };

export const byBolt: Badge = { kind: 'partner', text: '', color: 'ffffff', picture: 'bolt' };

/** Made in the morning alone. */
export const mornings: Badge = { kind: 'daypart', text: '5 AM – 11 AM', color: '7a5200', made: [5, 11] };
/**
 * Hours are decimal, so 10.5 is the 10:30 of the text; change both together.
 */
export const fromLunch: Badge = { kind: 'daypart', text: 'FROM 10:30 AM', color: '1f5d8c', made: [10.5, 23] };

// These come and go with the hours.
export const wakeUp: Badge = { kind: 'banner', text: 'Good morning', color: 'c77700', shown: [5, 11] };
export const lunchTime: Badge = { kind: 'banner', text: 'Ready for lunch', color: '1f6f54', shown: [11, 15] };
export const lateNight: Badge = { kind: 'banner', text: 'Late-night bite', color: '3d3a7c', shown: [20, 24] };
