import { randomUUID } from 'node:crypto';
import type { NotificationsType } from '../../src/foundation/constants';
import type { createSessions } from './sessions';

/** A message on its way to the customer's phone. */
export type Push = {
  messageId: string;
  title?: string;
  body?: string;
  data: Record<string, unknown>;
};

export const createPushes = (): Push[] => [];

type Text = Pick<Push, 'title' | 'body'>;

/**
 * Tells the customer something, as the chain does when an order moves. The phone fetches it within a second. Whoever has
 * signed out hears nothing: the phone may be somebody else's now.
 */
export function sendPush(
  { pushes, sessions }: { pushes: Push[]; sessions: ReturnType<typeof createSessions> },
  customerId: string,
  contentIDType: NotificationsType,
  { title, body }: Text,
  details?: object,
) {
  if (![...sessions.values()].some(session => session.customerId === customerId)) return;
  const pushPayloadDetails = details && JSON.stringify(details);
  pushes.push({ messageId: randomUUID(), title, body, data: { contentIDType, pushPayloadDetails } });
}
