/*
 * Reads the phone's position once and sorts its failures: a refusal by the customer ends in
 * undefined, and anything else is passed on. findPhonePlace builds on this for callers that want
 * coordinates or nothing, and hands the remaining failures to handleLocationError.
 */
import { catchError, defer, firstValueFrom, map, type Observable, of } from 'rxjs';
import { isRecord } from '#/foundation/commonUtils';
import { APPLICATION_ACTION, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { checkPermission } from '#/platform/permissions';
import type { PhonePosition } from '#/platform/phonePosition';
import { getPhonePosition } from '#/platform/position';

/**
 * Fills missing measurements with 0, so a 0 for heading or altitude may also mean that it wasn't
 * known. A timestamp in text becomes milliseconds.
 */
const toPosition = ({ coords, timestamp }: PhonePosition) => ({
  coords: {
    latitude: coords.latitude,
    longitude: coords.longitude,
    accuracy: coords.accuracy ?? 0,
    altitude: coords.altitude ?? 0,
    heading: coords.heading ?? 0,
    speed: coords.speed ?? 0,
    altitudeAccuracy: coords.altitudeAccuracy ?? 0,
  },
  timestamp: typeof timestamp === 'number' ? timestamp : Date.parse(timestamp),
});

export type Position = ReturnType<typeof toPosition>;

/**
 * Looked for inside a lower-cased text, so entries have to be in lower case.
 */
const REFUSALS = ['permission denied', 'location permission', 'not authorized', 'denied'];

const messageOf = (failure: unknown): string | undefined =>
  isRecord(failure) && failure.message ? String(failure.message) : undefined;

/**
 * Takes the message, or else the failure itself as text: the bare word 'denied' counts, and null
 * becomes an empty text that matches nothing.
 */
function isRefusal(failure: unknown) {
  const text = (messageOf(failure) ?? String(failure ?? '')).toLowerCase();
  return REFUSALS.some(refusal => text.includes(refusal));
}

/** One fresh fix. It gives nothing when it is skipped or when the customer doesn't share the location. */
export function getCurrentPosition(isSkipped = false): Observable<Position | undefined> {
  if (isSkipped) return of(undefined);
  return defer(getPhonePosition).pipe(
    map(toPosition),
    catchError(failure => {
      // Throwing here hands the same failure on to the subscriber.
      if (!isRefusal(failure)) throw failure;
      const reason = messageOf(failure) ?? 'permission denied';
      captureSentryBreadcrumb(`getCurrentPosition skipped - ${reason}`, APPLICATION_ACTION);
      return of(undefined);
    }),
  );
}

export function handleLocationError(error: unknown, caughtIn: string) {
  if (error instanceof Error) {
    captureException(error, { extra: { caughtIn, stackTrace: error.stack ?? 'not available' } });
    return;
  }
  captureSentryBreadcrumb(`getCurrentPosition() - ${messageOf(error) ?? 'no message'}`, APPLICATION_ACTION);
}

/** Where the phone is, as far as it may say so. Nobody is asked for it here. */
export async function findPhonePlace(caughtIn: string) {
  try {
    // Checked first, so that no position is read without a grant.
    if ((await checkPermission('location')) !== 'granted') return undefined;
    return (await firstValueFrom(getCurrentPosition()))?.coords;
  } catch (failure) {
    handleLocationError(failure, caughtIn);
    return undefined;
  }
}
