import { phone } from '#/platform/phone';
import { ANDROID_API_LEVEL_15, PlatFormType, SAMSUNG_BRAND } from '../constants';

const GALAXY_NAMES = ['s24', 's25'];
const GALAXY_MODELS = ['sm-s921', 'sm-s926', 'sm-s928', 'sm-s931', 'sm-s936', 'sm-s938'];

const containsOneOf = (text: string, parts: readonly string[]) => parts.some(part => text.includes(part));

export const isIosDevice = phone.os === PlatFormType.IOS;

/** Whether a scroll view must itself keep clear of the keyboard: newer Samsung phones leave it to the app. */
export const shouldEnableOnAndroid = (): boolean =>
  phone.os === PlatFormType.ANDROID &&
  phone.apiLevel >= ANDROID_API_LEVEL_15 &&
  phone.brand.toLowerCase().includes(SAMSUNG_BRAND);

/** These phones draw the app's text a little taller. */
export function isSamsungS24(): boolean {
  if (phone.os !== PlatFormType.ANDROID) return false;
  const model = phone.model.toLowerCase();
  return (
    containsOneOf(phone.deviceId.toLowerCase(), GALAXY_NAMES) ||
    containsOneOf(model, [...GALAXY_NAMES, ...GALAXY_MODELS])
  );
}
