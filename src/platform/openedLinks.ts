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
/** The last link of which the phone has told the running app. */
let told: string | undefined;

/**
 * Called when the app is drawn, which Android may do again over a living process: what opened it then has a link of its own, of
 * which that process may have been told, too. An iPhone names the first one for ever. Ends with the returned function.
 */
export function hearLinks() {
  const isFirstTime = !hearing;
  hearing ??= Linking.addEventListener('url', ({ url }) => {
    told = url;
    hear(url);
  });
  if (isFirstTime || phone.os === 'android') {
    Linking.getInitialURL().then(
      url => url && url !== told && hear(url),
      () => {},
    );
  }
  return () => {
    told = undefined;
  };
}

/** Links that lead into the app, beginning with the last one that nobody has followed. */
export function onOpenedLink(listener: LinkListener) {
  const subscription = followers.add(listener);
  const waiting = missed;
  missed = undefined;
  if (waiting) listener(waiting);
  return subscription;
}
