// A wall time is what a clock shows, in milliseconds as if that clock stood at UTC. An instant is the same everywhere.

/** The phone's clock when none is named, else that of a time zone ("America/Chicago") or one at fixed minutes from UTC. */
export type Clock = string | number | null | undefined;

export const UTC = 0;

const MINUTE = 60_000;

/** Making a formatter costs far more than using it. */
const formatters = new Map<string, Intl.DateTimeFormat | undefined>();

function makeFormatter(zone: string) {
  try {
    return new Intl.DateTimeFormat('en-US', {
      timeZone: zone,
      hour12: false,
      year: 'numeric',
      month: 'numeric',
      day: 'numeric',
      hour: 'numeric',
      minute: 'numeric',
      second: 'numeric',
    });
  } catch {
    // A zone that the phone doesn't know: its own clock has to do.
    return undefined;
  }
}

function getFormatter(zone: string) {
  if (!formatters.has(zone)) formatters.set(zone, makeFormatter(zone));
  return formatters.get(zone);
}

const readPhoneZone = () => new Intl.DateTimeFormat().resolvedOptions().timeZone;

const firstZone = readPhoneZone();
/** Where the phone has come since the app was started. Its engine counts on by the zone that it began in. */
let newZone: string | undefined;

/** To be called whenever the customer comes back to the app: the phone may have travelled. */
export function followPhoneZone() {
  const zone = readPhoneZone();
  if (newZone || zone !== firstZone) newZone = zone;
}

const engineOffset = (instant: number) => -new Date(instant).getTimezoneOffset();

function zoneOffset(instant: number, zone: string) {
  const formatter = getFormatter(zone);
  if (!formatter || Number.isNaN(instant)) return engineOffset(instant);
  const shown: Partial<Record<Intl.DateTimeFormatPartTypes, number>> = {};
  for (const { type, value } of formatter.formatToParts(instant)) shown[type] = Number(value);
  const { year = 0, month = 1, day = 1, hour = 0, minute = 0, second = 0 } = shown;
  // Some phones write midnight as 24.
  const wall = Date.UTC(year, month - 1, day, hour % 24, minute, second);
  return Math.round((wall - instant) / MINUTE);
}

/** Minutes that the clock is ahead of UTC. */
export function offsetAt(instant: number, clock: Clock): number {
  if (typeof clock === 'number') return clock;
  const zone = clock || newZone;
  return zone ? zoneOffset(instant, zone) : engineOffset(instant);
}

export const wallTimeAt = (instant: number, clock: Clock): number => instant + offsetAt(instant, clock) * MINUTE;

/** When the clock shows the wall time. An hour that it skips in spring counts on from before the change. */
export function instantAt(wall: number, clock: Clock): number {
  const guess = wall - offsetAt(wall, clock) * MINUTE;
  const offset = offsetAt(guess, clock);
  const instant = wall - offset * MINUTE;
  const offsetThen = offsetAt(instant, clock);
  return offsetThen === offset ? instant : wall - Math.min(offset, offsetThen) * MINUTE;
}

/** What people call the phone's zone at the instant, such as "EDT". */
export const phoneZoneAbbreviation = (instant: number): string | undefined =>
  new Intl.DateTimeFormat('en-US', { timeZoneName: 'short' })
    .formatToParts(instant)
    .find(({ type }) => type === 'timeZoneName')?.value;
