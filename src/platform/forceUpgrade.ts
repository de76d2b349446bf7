import { buildSettings } from './buildSettings';
import { openLink } from './links';
import { phone } from './phone';

/** Opens the app's own page in the phone's app store. */
export const navigateToTheAppStorePage = () =>
  openLink(
    phone.os === 'ios'
      ? `itms-apps://apps.apple.com/app/id${buildSettings.APP_STORE_ID}`
      : `market://details?id=${phone.bundleId}`,
  );
