import { Linking } from 'react-native';

/** The link that started the app stays its first link for the life of the process. */
let isFirstTaken = false;

/** Links that lead into the app, beginning with the one that started it. */
export function onOpenedLink(listener: (url: string) => void) {
  if (!isFirstTaken) {
    isFirstTaken = true;
    Linking.getInitialURL().then(
      url => url && listener(url),
      () => {},
    );
  }
  return Linking.addEventListener('url', ({ url }) => listener(url));
}
