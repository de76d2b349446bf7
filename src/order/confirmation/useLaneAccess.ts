import { explainRoughLocation } from '#/common/stores/roughLocation';
import { LOCATION_PERMISSION_REQUESTED } from '#/foundation/constants';
import { showAlert } from '#/platform/alert';
import { openSettings } from '#/platform/openSettings';
import { checkPermission, isLocationRough } from '#/platform/permissions';
import { phone } from '#/platform/phone';
import type { Navigation } from '#/router/types';
import { trackEnableLocationServicesTap } from '#/state/analytics/pickup';
import { GeofenceManager } from '#/state/services/messages/geofenceManager';
import { askForAlways } from '#/state/services/messages/permissions';
import { useAlwaysLocated } from './useAlwaysLocated';

const explain = () =>
  new Promise<void>(resolve => showAlert('', LOCATION_PERMISSION_REQUESTED, [{ text: 'OK', onPress: resolve }]));

/** Whether the lane sees this customer come, and what lets it. */
export function useLaneAccess(navigation: Navigation) {
  const { isLocated, look } = useAlwaysLocated(navigation);

  async function enable() {
    // An iPhone says it in its own question.
    if (phone.os === 'android') await explain();
    trackEnableLocationServicesTap();
    // An iPhone also asks once whether what is allowed while the app is in use may be so always. Android has it in its settings.
    const isNew = (await checkPermission('location')) === 'denied';
    if (isNew || phone.os === 'ios') await askForAlways();
    if (await isLocationRough()) return explainRoughLocation();
    if (!isNew && (await checkPermission('backgroundLocation')) !== 'granted') return openSettings();
    look();
    await GeofenceManager.init();
  }

  return { isLocated, enable };
}
