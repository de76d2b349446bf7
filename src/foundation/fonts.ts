/*
 * Gives text its typeface, weight and slant in the form each platform needs. Weights and Styles
 * are both values and types of the same name, so callers can pass only what the font table knows.
 */
import type { TextStyle } from 'react-native';
import { phone } from '#/platform/phone';
import { PlatFormType } from './constants';

export const Weights = { Regular: '400', Medium: '500', SemiBold: '600', Bold: '700' } as const;
export type Weights = (typeof Weights)[keyof typeof Weights];

export const Styles = { Regular: 'Regular', Italic: 'Italic' } as const;
export type Styles = (typeof Styles)[keyof typeof Styles];

const androidNames = {
  [Weights.Regular]: 'Ruvo-Asap-Regular',
  [Weights.Medium]: 'Ruvo-Asap-Medium',
  [Weights.SemiBold]: 'Ruvo-Asap-SemiBold',
  [Weights.Bold]: 'Ruvo-Asap-Bold',
} as const;

/** The app's typeface as text properties. Android has a file for each weight and slant, iOS one family. */
export function font(weight: Weights = Weights.Regular, style: Styles = Styles.Regular): TextStyle {
  const isItalic = style === Styles.Italic;
  if (phone.os === PlatFormType.ANDROID) {
    // The weight is part of the name here, so no fontWeight is set: bold and italic gives
    // "Ruvo-Asap-BoldItalic".
    return { fontFamily: isItalic ? `${androidNames[weight]}Italic` : androidNames[weight] };
  }
  return { fontFamily: 'Ruvo Asap', fontWeight: weight, fontStyle: isItalic ? 'italic' : 'normal' };
}
