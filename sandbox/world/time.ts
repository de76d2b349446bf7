/**
 * Reckons moments from the clock at each call, as UTC strings.
 */
const DAY_MS = 24 * 60 * 60 * 1000;

export const inDays = (days: number) => new Date(Date.now() + days * DAY_MS).toISOString();

export function tonight() {
  const end = new Date();
  end.setHours(23, 59, 0, 0);
  return end.toISOString();
}
