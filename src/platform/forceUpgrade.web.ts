import { buildSettings } from './buildSettings';
import { openLink } from './links';

/** A browser has no app store; the chain's web site tells where to get the app. */
export const navigateToTheAppStorePage = () => openLink(`${buildSettings.WEB_SITE_URL}/get-the-app`);
