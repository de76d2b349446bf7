import { captureException } from '#/foundation/crashReport';

/** A forced sign-out leaves a report that begins with "logout-". */
export const reportSignOut = (reason: string, caughtIn: string) =>
  captureException(new Error(`logout-epic-${reason}`), { extra: { caughtIn } });
