/*
 * Asks the gateway for the messages of the START_ORDER placement, naming the app version and the
 * phone's system in headers; failures are left to the caller.
 */
import { API_HOST_MG, APP_VERSION } from '#/foundation/config';
import { ScreenMessages } from '#/foundation/constants';
import { phone } from '#/platform/phone';
import type { AppMessages } from '#/state/actions/app/screenMessages';
import { getWithAuthorization } from '#/state/services/apiClient';

export const getScreenMessages = () =>
  getWithAuthorization<AppMessages>({
    url: `${API_HOST_MG}/application/appMessage`,
    headers: {
      'VRK-ruvoAppVersion': APP_VERSION,
      'VRK-placement': ScreenMessages.START_ORDER,
      'VRK-OS': phone.os,
    },
  });
