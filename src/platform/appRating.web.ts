import { showAlert } from './alert';

/** As a phone asks by itself. It doesn't tell either what the customer answered. */
export async function askForRating() {
  showAlert('Enjoying Ruvo?', 'Tap a star to rate it on the App Store.', [{ text: '★★★★★' }, { text: 'Not Now' }]);
}
