import { BackHandler } from 'react-native';

/** Hears the hardware back button, the newest listener first; one that answers true ends the press. */
export function onHardwareBack(listener: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return { remove: () => subscription.remove() };
}
