import { LOCATION_PERMISSION_REQUESTED } from '#/foundation/constants';
import { showAlert } from '#/platform/alert';
import { openSettings } from '#/platform/openSettings';
import { phone } from '#/platform/phone';
import type { Navigation } from '#/router/types';
import { trackEnableLocationServicesTap } from '#/state/analytics/pickup';
import { GeofenceManager } from '#/state/services/messages/geofenceManager';
import { askForAlways, canAskForAlways } from '#/state/services/messages/permissions';
import { useAlwaysLocated } from './useAlwaysLocated';

const WHERE_TO_ALLOW =
  phone.os === 'ios'
    ? 'Open the settings, and under “Location” choose “Always”.'
    : 'Open the settings, and under “Permissions” and “Location” choose “Allow all the time”.';

const explain = (message: string) =>
  new Promise<void>(resolve => showAlert('', message, [{ text: 'OK', onPress: resolve }]));

/** Whether the lane sees this customer come, and what lets it. */
export function useLaneAccess(navigation: Navigation) {
  const { isLocated, look } = useAlwaysLocated(navigation);

  async function enable() {
    trackEnableLocationServicesTap();
    if (!(await canAskForAlways())) {
      await explain(`${LOCATION_PERMISSION_REQUESTED} ${WHERE_TO_ALLOW}`);
      return openSettings();
    }
    // An iPhone says it in its own question.
    if (phone.os !== 'ios') await explain(LOCATION_PERMISSION_REQUESTED);
    await askForAlways();
    look();
    await GeofenceManager.init();
  }

  return { isLocated, enable };
}
