import { Linking } from 'react-native';

/** `hasStartedApp`: whether this is the link that did. */
export type LinkListener = (url: string, hasStartedApp: boolean) => void;

/** The link that started the app stays its first link for the life of the process. */
let isFirstTaken = false;

/** Links that lead into the app, beginning with the one that started it. */
export function onOpenedLink(listener: LinkListener) {
  if (!isFirstTaken) {
    isFirstTaken = true;
    Linking.getInitialURL().then(
      url => url && listener(url, true),
      () => {},
    );
  }
  return Linking.addEventListener('url', ({ url }) => listener(url, false));
}
