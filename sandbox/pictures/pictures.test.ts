/*
 * Tests the pictures both through the server, by status and content type, and by calling the
 * drawing functions directly, which covers the whole table without a request for each name.
 */
import { expect, it } from 'vitest';
import { createSandbox } from '../server';
import { drawDish, drawPicture } from './draw';
import { pictures } from './table';

it('draws a picture by its name, and refuses any other', async () => {
  const app = await createSandbox();
  const { headers, rawPayload } = await app.inject('/images/burger.png');

  expect(headers['content-type']).toBe('image/png');
  // A PNG begins with one byte that isn't text, and then the letters "PNG".
  expect(rawPayload.subarray(1, 4).toString()).toBe('PNG');
  expect((await app.inject('/images/unicorn.png')).statusCode).toBe(404);
});

it('can draw every picture in the table, large and small', { timeout: 240_000 }, () => {
  const names = [...pictures.keys()];
  for (const [index, name] of names.entries()) {
    expect(drawPicture(name)).toBeInstanceOf(Buffer);
    // Pairs each picture with the one before it; for the first, `at(-1)` takes the last.
    expect(drawDish(`mint.${name}.${names.at(index - 1)}`)).toBeInstanceOf(Buffer);
  }
});

it('draws a dish with what makes it special, a partner’s mark, and posters by their name', async () => {
  const app = await createSandbox();
  const statusOf = async (path: string) => (await app.inject(path)).statusCode;
  const paths = [
    '/images/dishes/mint.sandwich.bacon.png?w=352',
    '/images/marks/bolt.png',
    '/images/posters/lunch.png',
    '/v1/static/hamburger_default',
    '/v1/static/next_step_gorvane_text',
    '/images/dishes/mint.sandwich.unicorn.png',
    '/images/dishes/sandwich.png',
    '/images/posters/unicorn.png',
  ];
  // The three refusals are an unknown companion, a dish without a ground, and an unknown poster.
  expect(await Promise.all(paths.map(statusOf))).toEqual([200, 200, 200, 200, 200, 404, 404, 404]);
});
