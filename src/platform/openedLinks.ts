import { type EmitterSubscription, Linking } from 'react-native';
import { awaitedLinks } from './awaitedLinks';
import { createListeners } from './listeners';
import { phone } from './phone';

export type LinkListener = (url: string) => void;

const followers = createListeners<[url: string]>();
let missed: string | undefined;

function hear(url: string) {
  if (awaitedLinks.call(url).some(Boolean)) return;
  if (!followers.call(url).length) missed = url;
}

let hearing: EmitterSubscription | undefined;

/**
 * Called when the app is drawn, which Android may do again over a living process: what opened it then has a link of its own. An
 * iPhone tells the first one for ever.
 */
export function hearLinks() {
  const isFirstTime = !hearing;
  hearing ??= Linking.addEventListener('url', ({ url }) => hear(url));
  if (!isFirstTime && phone.os === 'ios') return;
  Linking.getInitialURL().then(
    url => url && hear(url),
    () => {},
  );
}

/** Links that lead into the app, beginning with the last one that nobody has followed. */
export function onOpenedLink(listener: LinkListener) {
  const subscription = followers.add(listener);
  const waiting = missed;
  missed = undefined;
  if (waiting) listener(waiting);
  return subscription;
}
