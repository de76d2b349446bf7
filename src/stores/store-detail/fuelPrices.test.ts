import { expect, it } from 'vitest';
import { CHIPS } from './fuelPrices';

/** As the web's rules for contrast have it. */
function luminance(color: string) {
  const [red = 0, green = 0, blue = 0] = (color.match(/[\da-f]{2}/gi) ?? [])
    .map(part => Number.parseInt(part, 16) / 255)
    .map(part => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4));
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

function contrast(one: string, other: string) {
  const [lighter = 0, darker = 0] = [luminance(one), luminance(other)].sort((a, b) => b - a);
  return (lighter + 0.05) / (darker + 0.05);
}

it.each(CHIPS)('writes prices that can be read: $text on $upper and $lower', ({ text, upper, lower }) => {
  for (const ground of [upper, lower]) expect(contrast(text, ground)).toBeGreaterThan(4.5);
});
