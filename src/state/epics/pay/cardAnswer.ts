// What the gateway's answer to a new card says, and how much of it may be told.

import { catchError, type OperatorFunction, pipe, tap } from 'rxjs';
import { isNullOrUndefined } from '#/foundation/commonUtils';
import { type ApiError, dialogError, ErrorMapping, validateErrorWrapper } from '#/foundation/errors';
import { isUndecided } from '#/state/services/api/lostAnswers';

const REFUSED = 'This card can’t be added. Please check your entries, or try another card.';

/** A refusal may repeat what was typed. Then it goes on without its words: they are shown, kept and reported. */
export function withoutCardData(error: unknown, secrets: readonly string[]): ApiError {
  const { error: code, title, description, messageDescription, displayType } = validateErrorWrapper(error);
  const words = [code, title, description, messageDescription].join('\n');
  const told = [words, words.replace(/(?<=\d)[ -](?=\d)/g, '')];
  const isRepeated = secrets.some(secret => secret && told.some(text => text.split(/[^\w%]+/).includes(secret)));
  return isRepeated
    ? { error: ErrorMapping.UNKNOWN_ERROR, description: REFUSED, messageDescription: REFUSED, displayType }
    : { error: code, title, description, messageDescription, displayType };
}

export const unconfirmedError = dialogError(
  'Card Not Confirmed',
  'We don’t know whether your card was saved. Please look at your cards before you add it again.',
  ErrorMapping.NO_ERROR_RESPONSE,
);

/** Nothing is added until the gateway has said so. `id` is what the next step needs of the new card. */
export const confirmed = <Reply extends object>(id?: keyof Reply): OperatorFunction<Reply, Reply> =>
  pipe(
    tap(reply => {
      if (id && isNullOrUndefined(reply[id])) throw unconfirmedError;
    }),
    catchError(error => {
      throw isUndecided(error) ? unconfirmedError : error;
    }),
  );
