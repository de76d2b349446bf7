import { Linking, Platform } from 'react-native';

/** Opens the app's page in the system settings. */
export const openSettings = () => Linking.openSettings();

/** Opens what the system settings have on location: a page of its own on Android, the app's on iOS. */
export const openLocationSettings = () =>
  Platform.OS === 'android' ? Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS') : openSettings();
