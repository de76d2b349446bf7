import { catchError, map, of } from 'rxjs';
import { type getCurrentPosition, handleLocationError } from '#/state/services/app/location';

/** Where the phone is, for what can do without knowing. */
export const findPhone = (getPosition: typeof getCurrentPosition, isSkipped: boolean, caughtIn: string) =>
  getPosition(isSkipped).pipe(
    map(position => position?.coords),
    catchError(error => {
      handleLocationError(error, caughtIn);
      return of(undefined);
    }),
  );
