import { type FrameMessage, onFrameMessage } from './phoneFrame.web';
import type { PushMessage } from './push';

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

const read = ({ messageId, title, body, data }: FrameMessage): PushMessage => ({
  messageId: textOf(messageId),
  title: textOf(title),
  body: textOf(body),
  data: typeof data === 'object' && data !== null ? { ...data } : undefined,
});

export const requestPushPermission = async () => true;
export const getPushToken = async (): Promise<string | undefined> => 'ruvo-browser-push-token';
export const deletePushToken = async () => {};
/** The one token never changes. */
export const onPushToken = (_listener: (token: string) => void) => ({ remove: () => {} });

export const onPushMessage = (listener: (message: PushMessage) => void) =>
  onFrameMessage('pushMessage', message => listener(read(message)));

export const onPushOpened = (listener: (message: PushMessage) => void) =>
  onFrameMessage('pushOpened', message => listener(read(message)));

/** A page is never started by a message. */
export const getInitialPushMessage = async (): Promise<PushMessage | undefined> => undefined;
export function setBackgroundPushHandler(_handler: () => void) {}
