/*
 * Checks that a log-in still counts when the app that began it is gone. One identity provider
 * begins it and gives up; the app that opens later knows the answer only from
 * `Linking.getInitialURL`, as after a fresh start.
 */
import { expect, it, jest } from '@jest/globals';
import { Linking, Platform } from 'react-native';
import { AUTH_ZERO_AUDIENCE, AUTH_ZERO_CLIENT_ID, AUTH0_HOST } from '../src/foundation/config';
import { createIdentityProvider } from '../src/platform/identityProvider';
import { links, logInPage } from './outside';
import { openApp, see, tap } from './walk';

/** An iPhone has the page within the app, and both end together. */
const onAndroid = Platform.OS === 'android' ? it : it.skip;

onAndroid('signs in who finishes on the log-in page after the phone has ended the app', async () => {
  logInPage.isLeft = true;
  const before = createIdentityProvider({ host: AUTH0_HOST, clientId: AUTH_ZERO_CLIENT_ID });
  const page = { audience: AUTH_ZERO_AUDIENCE, connection: '', screenHint: 'login', prompt: 'login' };
  // With `isLeft` set, the played browser answers `dismiss`. The attempt fails, but leaves
  // `logInPage.finish` behind.
  await expect(before.authorize({ ...page, scope: 'openid email profile offline_access' })).rejects.toThrow();
  // Has to listen before `finish` runs, since that sends the address through `links`, and here it
  // becomes the link that starts the app.
  links.add(({ url }) => void jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(url));
  logInPage.finish?.();

  openApp();
  await tap('Next');
  await see('HOME');
});
