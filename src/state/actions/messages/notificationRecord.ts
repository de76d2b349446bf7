/*
 * Turns a push message into one record of texts. `normalizeRemoteMessage` first flattens the data
 * fields to strings, then picks title, body and message id from several places and parses nested
 * JSON back out of that text. JSON that can't be read or written leaves a breadcrumb and counts as
 * missing.
 */
import { API_CALL_CATEGORY, captureSentryBreadcrumb } from '#/foundation/crashReport';
import type { Parsed } from '#/foundation/sent';
import type { PushMessage } from '#/platform/push';

type Fields = Readonly<Record<string, unknown>>;

/** A push message as the app reads it, wherever it came from. */
export type NormalizedNotification = {
  title?: string;
  body?: string;
  /** A `NotificationsType`, or one that the server has learned since. */
  contentIDType?: string;
  /** What the type is about: an order, a receipt, … */
  pushPayloadDetails?: Fields;
  /** All fields that came along, as text. */
  payload: Readonly<Record<string, string | undefined>>;
};

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

const leaveMark = (message: string) => captureSentryBreadcrumb(message, API_CALL_CATEGORY);

/** Reads JSON that may be none. */
export function safeJsonParse(value: unknown): Fields | undefined {
  if (isRecord(value)) return value;
  if (typeof value !== 'string' || !value) return undefined;
  try {
    const parsed: unknown = JSON.parse(value);
    // Valid JSON such as `5` ends as undefined without a breadcrumb; only broken syntax leaves
    // one.
    return isRecord(parsed) ? parsed : undefined;
  } catch {
    leaveMark('notification-payload-json-parse-error');
    return undefined;
  }
}

function toText(value: unknown) {
  if (typeof value === 'string') return value;
  if (value === null || value === undefined || String(value) === '') return undefined;
  try {
    // Throws for cyclic objects and BigInts, which then drop out alone while the other fields
    // stay.
    return JSON.stringify(value);
  } catch {
    leaveMark('notification-payload-data-normalize-error');
    return undefined;
  }
}

const normalizeNotificationData = (data: Fields = {}) =>
  Object.fromEntries(
    Object.entries(data).flatMap(([name, value]) => {
      const text = toText(value);
      return text === undefined ? [] : [[name, text]];
    }),
  );

/**
 * An empty string counts as found and hides the later sources.
 */
const firstText = (...values: unknown[]) => values.find(value => typeof value === 'string');

export function normalizeRemoteMessage(message: PushMessage): Parsed<NormalizedNotification> {
  const data = normalizeNotificationData(message.data);
  // `aps` is text by now, whatever it was before. An alert that is a plain sentence is no JSON and
  // yields neither title nor body.
  const alert = safeJsonParse(safeJsonParse(data.aps)?.alert);
  const title = firstText(message.title, data.title, alert?.title);
  const body = firstText(message.body, data.body, alert?.body);
  // `||` lets an empty id fall through to the data, unlike an empty title or body.
  const messageId =
    message.messageId ||
    firstText(data['google.message_id'], data['google.messageId'], data['gcm.message_id'], data.messageId);
  // The chosen values follow the spread in `payload` and replace the raw ones: 'Shown' wins over a
  // data title 'Hidden'.
  return {
    title,
    body,
    contentIDType: data.contentIDType,
    pushPayloadDetails: safeJsonParse(data.pushPayloadDetails),
    payload: { ...data, title, body, messageId },
  };
}
