import { getBrightness, restoreBrightness, setBrightness } from '#/platform/brightness';
import { DeviceBrightness } from './constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from './crashReport';

let deviceBrightness: number | undefined;

// A screen that stays as bright as it is is no failure worth telling.
const ignore = () => {};

/** What the customer's own brightness is. Where the screen is as bright as can be, a barcode may have left it so. */
export function loadDeviceDefautBrightness() {
  getBrightness().then(brightness => {
    if (brightness < DeviceBrightness.MAX) deviceBrightness = brightness;
    else deviceBrightness ??= brightness;
  }, ignore);
}

function change(set: typeof setBrightness, brightness: number, breadcrumb: string) {
  captureSentryBreadcrumb(breadcrumb, APPLICATION_ACTION);
  set(brightness).catch(ignore);
}

/** How many places show something to scan. */
let bright = 0;

/**
 * Brightens the screen so that a register can read it. Once no place needs that any more, the customer's own brightness is back.
 */
export function keepScreenBright(): () => void {
  bright += 1;
  if (bright === 1) change(setBrightness, DeviceBrightness.MAX, 'async_action_setMaxBrightness');
  return () => {
    bright -= 1;
    if (bright === 0)
      change(restoreBrightness, deviceBrightness ?? DeviceBrightness.DEFAULT, 'async_action_restoreBrightness');
  };
}
