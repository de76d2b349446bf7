import type { LiveActivities } from './orderActivities';

/** Android has none. */
export const liveActivities: LiveActivities | undefined = undefined;
