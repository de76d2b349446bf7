import { expect, it } from 'vitest';
import { createSandbox } from '../server';
import { drawPicture } from './draw';
import { pictures } from './table';

it('draws a picture by its name, and refuses any other', async () => {
  const app = await createSandbox();
  const { headers, rawPayload } = await app.inject('/images/burger.png');

  expect(headers['content-type']).toBe('image/png');
  expect(rawPayload.subarray(1, 4).toString()).toBe('PNG');
  expect((await app.inject('/images/unicorn.png')).statusCode).toBe(404);
});

it('can draw every picture in the table', () => {
  for (const name of Object.keys(pictures)) expect(drawPicture(name)).toBeInstanceOf(Buffer);
});
