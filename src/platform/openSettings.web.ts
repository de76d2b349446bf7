import { showAlert } from './alert';
import { lastingStore } from './browserStorage';
import { tellFrame } from './phoneFrame.web';
import { PERMISSIONS_KEY } from './playedPhone.web';

type Answer = 'granted' | 'blocked';

/** As if the settings were another app's, which the app hears of as of what the frame writes. */
function setLocation(location: Answer, backgroundLocation: Answer) {
  const permissions = JSON.parse(lastingStore.getItem(PERMISSIONS_KEY) ?? '{}');
  lastingStore.setItem(PERMISSIONS_KEY, JSON.stringify({ ...permissions, location, backgroundLocation }));
  window.dispatchEvent(new StorageEvent('storage', { key: PERMISSIONS_KEY }));
}

/** The switches of the phone that a browser plays stand beside its frame. Without a frame a dialog has them. */
export async function openSettings() {
  if (window.parent !== window) return tellFrame('openSettings');
  showAlert('Settings for Ruvo', 'May Ruvo use your location?', [
    { text: 'Never', style: 'cancel', onPress: () => setLocation('blocked', 'blocked') },
    { text: 'While using the app', onPress: () => setLocation('granted', 'blocked') },
    { text: 'All the time', onPress: () => setLocation('granted', 'granted') },
  ]);
}

export const openLocationSettings = openSettings;
