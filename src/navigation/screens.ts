export { WebViewAgeVerifyScreen } from '../common/WebViewAgeVerifyScreen';
export { WebViewScreen } from '../common/WebViewScreen';
export { WebViewSweepstakesScreen } from '../common/WebViewSweepstakesScreen';
export { ForcedUpgradeScreen } from '../forced-upgrade/ForcedUpgradeScreen';
export { ApplicationMenuScreen } from './menu/ApplicationMenu';
export { SpotlightScreen } from './spotlight/SpotlightScreen';
