import { randomUUID } from 'node:crypto';
import type { NotificationsType } from '../../src/foundation/constants';

/** A message on its way to the customer's phone. */
export type Push = {
  messageId: string;
  title?: string;
  body?: string;
  data: Record<string, unknown>;
};

export const createPushes = (): Push[] => [];

type Text = Pick<Push, 'title' | 'body'>;

/** Tells the customer something, as the chain does when an order moves. The phone fetches it within a second. */
export function sendPush(
  { pushes }: { pushes: Push[] },
  contentIDType: NotificationsType,
  { title, body }: Text,
  details?: object,
) {
  const pushPayloadDetails = details && JSON.stringify(details);
  pushes.push({ messageId: randomUUID(), title, body, data: { contentIDType, pushPayloadDetails } });
}
