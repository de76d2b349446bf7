// What a phone hears from outside: a test sets it off, and the played packages tell the app.
import { type EmitterSubscription, Linking } from 'react-native';
import { createListeners } from '../src/platform/listeners';

export const arrivals = createListeners<[object]>();

type Message = { title: string; body: string; data: Record<string, string> };

/** The chain sends a message to whoever uses the app. */
export const sendMessage = ({ data, ...content }: Message) =>
  arrivals.call({
    request: { identifier: content.title, content, trigger: { type: 'push', payload: data, remoteMessage: { data } } },
  });

type Region = { identifier?: string; latitude: number; longitude: number };
type Task = (event: { data: object }) => Promise<void>;

/** What the phone runs for the app, by name, and where it does. */
export const tasks = new Map<string, Task>();
export const fences = new Map<string, readonly Region[]>();

/**
 * What the customer lets the app know of where the phone is, whether more once Android asks for the exact location, and whether the
 * phone's own switch lets anybody.
 */
export const leave = { isGiven: true, isRough: false, staysRough: true, isForAnyTime: true, isOn: true };
/** Where the phone is, for whoever watches it. */
export const places = createListeners<[{ coords: object; timestamp: number }]>();

/** Which other apps the app has opened. */
export const openApps: string[] = [];

/** Links that lead into the app while it runs. */
export const links = createListeners<[{ url: string }]>();
Linking.addEventListener = (_, listener) => links.add(listener) as EmitterSubscription;

/** What the app has run in web pages. */
export const pageScripts: string[] = [];

/** The log-in page. Who leaves it for another app comes back to this one, and finishes later. */
export const logInPage: { isLeft: boolean; finish?: () => void } = { isLeft: false };

/** What stands on an iPhone's lock screen, by its activity. */
export const lockScreen = new Map<string, string>();

const ENTER = 1;

/** The car comes into every fence that is set. */
export async function driveToStore() {
  for (const [name, regions] of fences) {
    for (const region of regions) await tasks.get(name)?.({ data: { eventType: ENTER, region } });
  }
}
