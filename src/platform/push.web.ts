import { buildSettings } from './buildSettings';
import { createListeners } from './listeners';
import { checkPermission, requestPermission } from './permissions.web';
import { isFramed, onFrameMessage, tellFrame } from './phoneFrame.web';
import type { Note, PushMessage } from './push';
import { takeFromAddress } from './startAddress.web';

const PERIOD_MS = 1000;
const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;
const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

const read = (message: Record<string, unknown>): PushMessage => ({
  messageId: textOf(message.messageId),
  title: textOf(message.title),
  body: textOf(message.body),
  data: isRecord(message.data) ? { ...message.data } : undefined,
});

export const checkPushPermission = async () => (await checkPermission('notifications')) === 'granted';
/** What a browser remembers never moves to another device, so the app's own memory is right. */
export const hasAskedForPush = async () => true;
export const requestPushPermission = async () => (await requestPermission('notifications')) === 'granted';
export const getPushToken = async (): Promise<string | undefined> => 'ruvo-browser-push-token';
export const deletePushToken = async () => {};
export const clearBadge = async () => {};
/** The one token never changes. */
export const onPushToken = (_listener: (token: string) => void) => ({ remove: () => {} });

const arrivals = createListeners<[PushMessage]>();
let isAsking = false;

/** Nobody can call a browser, so it asks for its messages. The phone drawn around the app does that for the app inside. */
function askForMessages() {
  const url = buildSettings.PUSH_MESSAGES_URL;
  if (isAsking || isFramed() || !url) return;
  isAsking = true;
  setInterval(async () => {
    if (document.hidden) return;
    const answer = await fetch(url).catch(() => undefined);
    const messages: unknown = answer?.ok ? await answer.json().catch(() => []) : [];
    if (Array.isArray(messages)) for (const message of messages.filter(isRecord)) arrivals.call(read(message));
  }, PERIOD_MS);
}

onFrameMessage('pushMessage', message => arrivals.call(read(message)));

export function onPushMessage(listener: (message: PushMessage) => void) {
  askForMessages();
  return arrivals.add(listener);
}

export const onPushOpened = (listener: (message: PushMessage) => void) =>
  onFrameMessage('pushOpened', message => listener(read(message)));

/** The phone drawn around the app starts it with the tapped message in its address. */
export async function getInitialPushMessage(): Promise<PushMessage | undefined> {
  const message: unknown = JSON.parse(takeFromAddress('push') ?? 'null');
  return isRecord(message) ? read(message) : undefined;
}
export function setBackgroundPushHandler(_handler: () => void) {}

/** The phone drawn around the app shows it. */
export const showNote = async (note: Note) => tellFrame('note', note);
