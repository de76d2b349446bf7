/*
 * Proves barcodes readable by a round trip: each is drawn, turned into pixels and decoded by a
 * barcode reader, which must return the text.
 */
import { Resvg } from '@resvg/resvg-js';
import { render } from '@testing-library/react';
import { BinaryBitmap, HybridBinarizer, MultiFormatReader, RGBLuminanceSource } from '@zxing/library';
import { expect, it } from 'vitest';
import { Barcode } from './barcode';

/** Looks at the drawn view with a scanner's eye. */
function scan(text: string, width: number) {
  const { container } = render(<Barcode text={text} width={width} height={60} />);
  const svg = new XMLSerializer().serializeToString(container.querySelector('svg') ?? container);
  // The drawing has no ground of its own, hence the white. Doubling the size gives each bar more
  // pixels.
  const image = new Resvg(svg, { background: '#fff', fitTo: { mode: 'zoom', value: 2 } }).render();
  // Keeps the first of every pixel's four bytes, its red, which serves as grey in a black and
  // white picture.
  const grey = Uint8ClampedArray.from(image.pixels.filter((_, place) => place % 4 === 0));
  const picture = new BinaryBitmap(new HybridBinarizer(new RGBLuminanceSource(grey, image.width, image.height)));
  return new MultiFormatReader().decode(picture).getText();
}

/**
 * The characters from 32, the space, to 126, the tilde.
 */
const signs = Array.from({ length: 95 }, (_, place) => String.fromCharCode(32 + place)).join('');
/**
 * From "00" to "99", 200 digits in one text.
 */
const pairs = Array.from({ length: 100 }, (_, place) => String(place).padStart(2, '0')).join('');

it.each([
  ['a rewards card', '6014072100021', 240],
  ['a gift card', '6014072000000100021', 240],
  ['an order', 'RVX-2048-77', 240],
  ['digits among letters', 'a12345b6789', 240],
  ['two digits', '12', 240],
  ['every sign there is', signs, 1200],
  ['every pair of digits', pairs, 1200],
])('draws %s so that a scanner reads it', (_, text, width) => {
  expect(scan(text, width)).toBe(text);
});

// Text that can't be encoded must give an empty path and not an exception.
it.each(['', 'Café'])('draws no bars for "%s", which has none', text => {
  const { container } = render(<Barcode text={text} width={240} height={60} />);
  expect(container.querySelector('path')?.getAttribute('d')).toBe('');
});
