/*
 * Builds the request for the texts of the screens and its two outcomes; the success carries the
 * reply unparsed.
 */
import type { ApiError } from '#/foundation/errors';

export const GET_SCREEN_MESSAGES = 'GET_SCREEN_MESSAGES';
export const GET_SCREEN_MESSAGES_SUCCESS = 'GET_SCREEN_MESSAGES_SUCCESS';
export const GET_SCREEN_MESSAGES_FAILURE = 'GET_SCREEN_MESSAGES_FAILURE';

/** Short texts for one screen, each under the name of its place there. */
export type AppMessages = {
  placement?: string;
  /**
   * A list of pairs and not a record, so nothing rules out that a key occurs twice.
   */
  content?: readonly { key: string; value: string }[];
};

export const getScreenMessagesAction = () => ({ type: GET_SCREEN_MESSAGES }) as const;
export const getScreenMessagesSuccessAction = (response: AppMessages) =>
  ({ type: GET_SCREEN_MESSAGES_SUCCESS, response }) as const;
export const getScreenMessagesFailureAction = (error: ApiError) =>
  ({ type: GET_SCREEN_MESSAGES_FAILURE, error }) as const;
