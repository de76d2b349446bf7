import { randomUUID } from 'node:crypto';
import { runInThisContext } from 'node:vm';
import { afterAll } from '@jest/globals';
import { NativeModules, Platform } from 'react-native';
import './complaints';

NativeModules.ActionSheetManager = { showActionSheetWithOptions: () => {} };

// React draws when it wants to, as on a phone, and not when a test lets it.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });

// React Native's network has a native half; Node's takes the place of both.
const NETWORK = ['AbortController', 'AbortSignal', 'FormData', 'Headers', 'Request', 'Response'];
Object.assign(globalThis, Object.fromEntries(NETWORK.map(name => [name, runInThisContext(name)])));
const send: typeof fetch = runInThisContext('fetch');

/** Each file's phone has a world of its own in the sandbox. */
const world = `ruvo_world=${randomUUID()}`;

/** What breaks off after its headers, or is aborted there, seems whole on Android, and never ends on an iPhone. */
async function readAsPhone({ body }: Response) {
  const decoder = new TextDecoder();
  let text = '';
  try {
    for await (const part of body ?? []) text += decoder.decode(part, { stream: true });
  } catch {
    if (Platform.OS === 'ios') await new Promise(() => {});
  }
  return text;
}

globalThis.fetch = async (address, { cache: _unknown, ...options } = {}) => {
  const headers = new Headers(options.headers);
  headers.set('cookie', world);
  if (options.body) headers.set('content-type', headers.get('content-type') ?? 'application/json');
  const reply = await send(String(address), { ...options, headers });
  const text = () => readAsPhone(reply);
  return Object.assign(reply, { text, json: async () => JSON.parse(await text()) });
};

// After the last test the phone is switched off: whatever turns or waits would disturb the next one.
let isOn = true;
afterAll(() => {
  isOn = false;
});
const whileOn =
  (start: typeof setInterval) =>
  (run: (...args: unknown[]) => void, ms?: number, ...args: unknown[]) => {
    const timer = start(() => (isOn ? run(...args) : clearInterval(timer)), ms);
    return timer.unref();
  };
Object.assign(globalThis, { setTimeout: whileOn(setTimeout), setInterval: whileOn(setInterval) });

// Enough for a busy machine; while all is well nobody waits for it. The library keeps the timers that it meets when it loads.
require('@testing-library/react-native/pure').configure({ asyncUtilTimeout: 45_000 });
