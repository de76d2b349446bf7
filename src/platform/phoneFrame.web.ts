// The phone drawn around the app on a laptop. It sends what a browser lacks: the hardware back button, leaving the app, …
import { createListeners } from './listeners';

export type FrameMessage = { type: string; [detail: string]: unknown };

const messages = createListeners<[FrameMessage]>();

export const isFramed = () => window.parent !== window;

const isFrameMessage = (data: unknown): data is FrameMessage & { source: string } =>
  typeof data === 'object' &&
  data !== null &&
  'source' in data &&
  data.source === 'ruvo-phone' &&
  'type' in data &&
  typeof data.type === 'string';

// Only the page that holds the app may move it: a page elsewhere that embeds or opens it is not heard.
const isFromFrame = ({ source, origin }: MessageEvent) =>
  isFramed() && source === window.parent && origin === window.location.origin;

window.addEventListener('message', event => {
  if (isFromFrame(event) && isFrameMessage(event.data)) messages.call(event.data);
});

/** Hears the frame's messages of one type. */
export const onFrameMessage = (type: string, listener: (message: FrameMessage) => void) =>
  messages.add(message => {
    if (message.type === type) listener(message);
  });

/** Tells the frame something; without a frame nobody hears it. */
export function tellFrame(type: string, detail: object = {}) {
  if (!isFramed()) return;
  window.parent.postMessage({ ...detail, source: 'ruvo-app', type }, window.location.origin);
}
