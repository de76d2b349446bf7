import { StyleSheet } from 'react-native';
import { getBarsHeight } from '#/platform/bars';
import { phone } from '#/platform/phone';
import { getWindowSize, useWindowSize } from '#/platform/windowSize';
import { colors } from './colors';
import { DefaultDeviceDimensions, PlatFormType } from './constants';

const isIos = phone.os === PlatFormType.IOS;

type Side = 'width' | 'height';

/** The first valid reading of each side stays for the life of the process. */
const windowSize: Partial<Record<Side, number>> = {};

function getWindowSide(side: Side) {
  const known = windowSize[side];
  if (known) return known;
  const read = getWindowSize()[side];
  if (!Number.isFinite(read) || read <= 0) return DefaultDeviceDimensions[side];
  windowSize[side] = read;
  return read;
}

export const getDeviceWidth = () => getWindowSide('width');
export const getDeviceHeight = () => getWindowSide('height');

/**
 * For barcodes. `getDeviceWidth` keeps the width that the app started with, at which a phone that was folded since would cut them
 * off.
 */
export const useDeviceWidth = () => useWindowSize().width || DefaultDeviceDimensions.width;

/** What the phone's own bars leave of the window. */
export const getRoomHeight = () => getDeviceHeight() - getBarsHeight();

/** Where pictures make room for what has to be in sight. */
export const isLowPhone = () => getRoomHeight() < 640;
export const getAspectRatio = () => getDeviceWidth() / getDeviceHeight();

/** A size of the 375 points wide design, for this window: smaller on narrow ones, larger on wide ones only when asked. */
export function scaledSize(size: number, allowGrow = false, width = getDeviceWidth()) {
  const scaled = Math.round((size * width) / DefaultDeviceDimensions.width);
  return allowGrow ? scaled : Math.min(size, scaled);
}

export const headerShadow = { borderBottomWidth: 1, borderBottomColor: colors.separator } as const;

export const footerShadow = isIos
  ? ({
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.shadowColor,
      borderRadius: 0,
      shadowColor: colors.shadowColor,
      shadowOpacity: 1,
      shadowRadius: 3,
      shadowOffset: { height: -3, width: 0 },
    } as const)
  : ({ borderTopWidth: 0.8, borderTopColor: colors.shadowColor, borderRadius: 0, elevation: 8 } as const);

export const flex1 = { flex: 1 } as const;
export const toolTipWidth = { width: 274 } as const;

/** Draws a map marker above the others. */
export const specialMarker = { zIndex: 1 } as const;
