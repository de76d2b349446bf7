/*
 * Builds the actions that fetch a gift card's reload alert thresholds and save the customer's
 * choice, and parses the thresholds as they were sent. `parseThresholds` returns the list that the
 * success action of the fetch takes. The request to save and its success both carry the card's id
 * and the threshold, so a handler of the success needn't remember the request.
 */
import type { ApiError } from '#/foundation/errors';
import { entriesOf, type Parsed, readNumber, type Sent, type SentNumber } from '#/foundation/sent';

export const GET_RELOAD_ALERT = 'GET_RELOAD_ALERT';
export const GET_RELOAD_ALERT_SUCCESS = 'GET_RELOAD_ALERT_SUCCESS';
export const GET_RELOAD_ALERT_FAILURE = 'GET_RELOAD_ALERT_FAILURE';
/** Saves the choice. */
export const LOAD_RELOAD_ALERT = 'LOAD_RELOAD_ALERT';
export const LOAD_RELOAD_ALERT_SUCCESS = 'LOAD_RELOAD_ALERT_SUCCESS';

type Threshold = {
  customizedThresholdName: string;
  /** In dollars. */
  customizedThresholdValue: number;
  isSelected: boolean;
};

type SentThreshold = Sent<Omit<Threshold, 'customizedThresholdValue'> & { customizedThresholdValue: SentNumber }>;

export type ThresholdsReply = Sent<{ thresholds: readonly (SentThreshold | null)[] }>;
export type ReloadAlertThreshold = Readonly<Threshold>;
export type AlertChoice = { readonly giftCardID: number; readonly customThreshold: number };

export const parseThresholds = ({ thresholds }: ThresholdsReply): Parsed<ReloadAlertThreshold>[] =>
  entriesOf(thresholds).flatMap(({ customizedThresholdName, customizedThresholdValue, isSelected }) => {
    const value = readNumber(customizedThresholdValue);
    // The empty array adds nothing to the flattened list, so an entry without a readable value is
    // dropped and the others stay in order.
    if (value === undefined) return [];
    // Without a name, a value of 25 is called `$25`; an empty name is kept, since `??` replaces
    // only null and undefined.
    return {
      customizedThresholdName: customizedThresholdName ?? `$${value}`,
      customizedThresholdValue: value,
      isSelected: isSelected === true,
    };
  });

export const getReloadAlertAction = (giftCardID: number) => ({ type: GET_RELOAD_ALERT, giftCardID }) as const;
export const getReloadAlertSuccessAction = (thresholds: readonly ReloadAlertThreshold[]) =>
  ({ type: GET_RELOAD_ALERT_SUCCESS, thresholds }) as const;
export const getReloadAlertFailureAction = (error: ApiError) => ({ type: GET_RELOAD_ALERT_FAILURE, error }) as const;
/**
 * The spread follows `type`, so an object with a `type` of its own would replace this one.
 */
export const loadReloadAlertAction = (choice: AlertChoice) => ({ type: LOAD_RELOAD_ALERT, ...choice }) as const;
export const loadReloadAlertSuccessAction = ({ giftCardID, customThreshold }: AlertChoice) =>
  ({ type: LOAD_RELOAD_ALERT_SUCCESS, giftCardID, customThreshold }) as const;
