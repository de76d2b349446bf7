/** Asked for often, so that what is set off here shows within seconds. */
export const createMaintenance = () => ({ active: false, text: '', checkEveryMs: 5000 });
