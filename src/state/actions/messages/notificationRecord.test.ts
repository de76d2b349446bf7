/*
 * Checks which source `normalizeRemoteMessage` prefers for each field and which values survive as
 * text.
 */
import { expect, it } from 'vitest';
import { normalizeRemoteMessage } from './notificationRecord';

it('reads a message whatever form its fields have', () => {
  const aps = { alert: { title: 'From Apple', body: 'Apple’s body' } };
  // Only the alert has a title, while the data's body beats the alert's. `String([])` is empty, so
  // `tags` drops out, but the empty string stays.
  const data = { aps, badge: 3, tags: [], empty: '', body: 'Data’s body', 'google.message_id': 'g1' };
  expect(normalizeRemoteMessage({ data })).toMatchObject({
    title: 'From Apple',
    body: 'Data’s body',
    payload: { badge: '3', empty: '', messageId: 'g1', aps: JSON.stringify(aps) },
  });
  expect(normalizeRemoteMessage({ data }).payload).not.toHaveProperty('tags');
  expect(normalizeRemoteMessage({ title: 'Shown', messageId: 'm1', data: { title: 'Hidden' } })).toMatchObject({
    title: 'Shown',
    payload: { messageId: 'm1' },
  });
});

it('keeps the text of details that nobody can read', () => {
  const message = normalizeRemoteMessage({ data: { pushPayloadDetails: '{"orderId":' } });
  // The JSON is cut off, so parsing fails, yet the payload holds the text from before parsing.
  expect(message.pushPayloadDetails).toBeUndefined();
  expect(message.payload.pushPayloadDetails).toBe('{"orderId":');
});
