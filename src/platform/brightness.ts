import { getBrightnessAsync, setBrightnessAsync } from 'expo-brightness';

/** The brightness of the app's own window, from 0 to 1. */
export const getBrightness = (): Promise<number> => getBrightnessAsync();
export const setBrightness = (brightness: number): Promise<void> => setBrightnessAsync(brightness);
