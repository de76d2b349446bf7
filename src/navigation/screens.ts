export { WebViewAgeVerifyScreen } from '#/common/web/WebViewAgeVerifyScreen';
export { WebViewScreen } from '#/common/web/WebViewScreen';
export { WebViewSweepstakesScreen } from '#/common/web/WebViewSweepstakesScreen';
export { ForcedUpgradeScreen } from '#/forced-upgrade/ForcedUpgradeScreen';
export { ApplicationMenuScreen } from './menu/ApplicationMenu';
export { SpotlightScreen } from './spotlight/SpotlightScreen';
