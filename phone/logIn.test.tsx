import { it } from '@jest/globals';
import { Platform } from 'react-native';
import { logInPage } from './outside';
import { openApp, see, tap } from './walk';

/** An iPhone has the page within the app, where nothing but closing it ends the wait. */
const onAndroid = Platform.OS === 'android' ? it : it.skip;

onAndroid('signs in who has fetched the code from the mail app, and finishes on the page then', async () => {
  logInPage.isLeft = true;
  openApp();
  await tap('Sign In');
  // The page counts as closed, and nobody has to wait for it.
  await tap('FIND A STORE');
  logInPage.finish?.();
  await tap('Next');
  await see('HOME');
});
