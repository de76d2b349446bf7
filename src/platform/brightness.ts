import { getBrightnessAsync, restoreSystemBrightnessAsync, setBrightnessAsync } from 'expo-brightness';
import { phone } from './phone';

/** The brightness of the app's own window, from 0 to 1. */
export const getBrightness = (): Promise<number> => getBrightnessAsync();
export const setBrightness = (brightness: number): Promise<void> => setBrightnessAsync(brightness);

/** Gives it back to its owner. Android goes on by itself then, as the light around it changes; an iPhone is told what it was. */
export const restoreBrightness = (before: number): Promise<void> =>
  phone.os === 'android' ? restoreSystemBrightnessAsync() : setBrightnessAsync(before);
