import { getBrightness, setBrightness } from '#/platform/brightness';
import { DEVICE_MODEL } from './config';
import { DeviceBrightness } from './constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from './crashReport';

let deviceBrightness: number = DeviceBrightness.DEFAULT;

// A screen that stays as bright as it is is no failure worth telling.
const ignore = () => {};

export function loadDeviceDefautBrightness() {
  getBrightness().then(brightness => {
    deviceBrightness = brightness;
  }, ignore);
}

/** While a scan code is shown, so that the register can read it. */
export function setMaxDeviceBrightness() {
  captureSentryBreadcrumb('async_action_setMaxBrightness', APPLICATION_ACTION);
  setBrightness(DeviceBrightness.MAX).catch(ignore);
}

export function restoreDeviceBrightness() {
  captureSentryBreadcrumb('async_action_restoreBrightness', APPLICATION_ACTION);
  setBrightness(deviceBrightness).catch(ignore);
}

export const iPhone10Device = () => DEVICE_MODEL === 'iPhone X';
