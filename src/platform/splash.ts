import * as SplashScreen from 'expo-splash-screen';

/** Keeps the native splash screen up until `hideSplash`; asked for while the app's script loads. */
export function keepSplash() {
  SplashScreen.preventAutoHideAsync().catch(() => {});
}

export const hideSplash = () => SplashScreen.hide();
