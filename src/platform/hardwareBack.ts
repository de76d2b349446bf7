import { BackHandler } from 'react-native';

/** Hears the hardware back button, the newest listener first; one that answers true ends the press. */
export function onHardwareBack(listener: () => boolean) {
  // Wrapped, since React Native keeps one function only once, and the first registration that ends would end them all.
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => listener());
  return { remove: () => subscription.remove() };
}
