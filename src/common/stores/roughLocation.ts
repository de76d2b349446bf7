import { showAlert } from '#/platform/alert';
import { openSettings } from '#/platform/openSettings';

/** For who allows the location, but not the exact one: they would look for the fault elsewhere. */
export const explainRoughLocation = () =>
  showAlert(
    'Location Access',
    'Your exact location is off for Ruvo. Please turn on “Precise Location” in your settings.',
    [
      { text: 'Cancel', style: 'cancel' },
      { text: 'OK', onPress: openSettings },
    ],
  );
