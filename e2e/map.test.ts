/*
 * Checks the gallery's map by what can be seen of it: a drag must move the streets and the pins,
 * and a tap on a pin must enlarge its picture. Both tests start from openMap, whose placeOfPin
 * measures anew at each call.
 */
import { expect, it } from 'vitest';
import { openApp } from './openApp';

/** The gallery's map of four stores. */
async function openMap() {
  const { page } = await openApp({ path: '?gallery' });
  const map = page.getByRole('application', { name: 'Map' }).first();
  await map.scrollIntoViewIfNeeded();
  const pin = map.getByRole('button', { name: 'RUVO #571' });
  const placeOfPin = async () => (await pin.boundingBox()) ?? { x: 0, y: 0 };
  return { page, map, pin, placeOfPin };
}

it('moves streets and stores with the finger', async () => {
  const { page, map, placeOfPin } = await openMap();
  const before = await placeOfPin();
  const streets = await map.locator('canvas').screenshot();
  const { x, y, width, height } = (await map.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  // Starts 20 px above the lower edge and ends 60 px above it, 60 px further right. The pin must
  // have moved by the same [60, -40].
  await page.mouse.move(x + width / 2, y + height - 20);
  await page.mouse.down();
  await page.mouse.move(x + width / 2 + 60, y + height - 60, { steps: 5 });
  // Held still before it is let go, so that it doesn't glide.
  await page.waitForTimeout(150);
  await page.mouse.up();

  const after = await placeOfPin();
  expect([after.x - before.x, after.y - before.y].map(Math.round)).toEqual([60, -40]);
  // Compares the pictures of the canvas, since pins could move without the streets.
  expect((await map.locator('canvas').screenshot()).equals(streets)).toBe(false);
});

it('chooses a store by its pin', async () => {
  const { pin } = await openMap();
  const measurePicture = async () => (await pin.locator('img').boundingBox())?.height;
  const height = (await measurePicture()) ?? 0;
  await pin.tap();
  await expect.poll(measurePicture).toBeGreaterThan(height);
});
