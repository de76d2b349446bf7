import { expect, it } from 'vitest';
import { findFaults } from './findFaults';
import { openApp } from './openApp';

it.each(['android', 'ios'] as const)('lets everybody use every widget on %s', async os => {
  const { page } = await openApp({ os, path: '?gallery' });
  await page.getByText('Buttons', { exact: true }).waitFor();
  expect(await findFaults(page)).toEqual([]);
});

/** How wide the slides of the gallery are. */
const SLIDE = 180;

it('moves a carousel with the mouse, slide by slide', async () => {
  const { page } = await openApp({ path: '?gallery' });
  const carousel = page.getByTestId('carousel');
  await carousel.hover();
  const { x, y, width, height } = (await carousel.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  const swipe = async (distance: number) => {
    await page.mouse.move(x + width / 2, y + height / 2);
    await page.mouse.down();
    await page.mouse.move(x + width / 2 + distance, y + height / 2, { steps: 8 });
    await page.mouse.up();
  };
  const expectSlide = (index: number) =>
    expect.poll(() => carousel.evaluate(({ scrollLeft }) => scrollLeft)).toBe(index * SLIDE);

  await swipe(-120);
  await expectSlide(1);
  await swipe(130);
  await expectSlide(0);
});
