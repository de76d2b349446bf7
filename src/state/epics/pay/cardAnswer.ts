// What the gateway's answer to a new card says, and how much of it may be told.

import { catchError, type OperatorFunction, pipe, tap } from 'rxjs';
import { isNullOrUndefined } from '#/foundation/commonUtils';
import { type ApiError, dialogError, ErrorMapping, validateErrorWrapper } from '#/foundation/errors';
import { isUndecided } from '#/state/services/api/lostAnswers';

const REFUSED = 'This card can’t be added. Please check your entries, or try another card.';

/**
 * A refusal may repeat what was typed, such as the card's number. Its words would be shown, kept and reported, so they are left
 * out.
 */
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

/** Fails unless the gateway has confirmed the new card. `id` names the field of the answer that the next step needs. */
export const confirmed = <Reply extends object>(id?: keyof Reply): OperatorFunction<Reply, Reply> =>
  pipe(
    tap(reply => {
      if (id && isNullOrUndefined(reply[id])) throw unconfirmedError;
    }),
    catchError(error => {
      throw isUndecided(error) ? unconfirmedError : error;
    }),
  );
