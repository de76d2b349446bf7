// A browser has no say over the screen; the value is kept as a phone would.
let current = 0.5;

export const getBrightness = async () => current;

export async function setBrightness(brightness: number) {
  current = brightness;
}

export const restoreBrightness = setBrightness;
