import { phone } from '#/platform/phone';
import { PlatFormType } from './app';

export const COMMON_UPPER_HEADER_HEIGHT = phone.os === PlatFormType.IOS ? 58 : 69;

/** Stands in for a window whose size the phone doesn't report. */
export const DefaultDeviceDimensions = { width: 375, height: 812 } as const;
export const SMALLER_DEVICE_HEIGHT = 600;
export const SMALLER_DEVICE_WIDTH = 400;

export const EXTRA_SCROLL_HEIGHT = 50;
export const DEFAULT_MODAL_BORDER_RADIUS = 10;

export const DeviceBrightness = { MAX: 1, DEFAULT: 0.5 } as const;
