import { readdirSync, readFileSync } from 'node:fs';
import { expect, it } from 'vitest';

const files = readdirSync(import.meta.dirname);
const pairs = files
  .filter(file => /\.web\.tsx?$/.test(file))
  .map(browser => [browser, files.find(file => file.replace(/\.tsx?$/, '') === browser.replace(/\.web\.tsx?$/, ''))])
  .filter((pair): pair is [string, string] => pair[1] !== undefined);

const exportsOf = (file: string) =>
  Array.from(
    readFileSync(`${import.meta.dirname}/${file}`, 'utf8').matchAll(
      /^export (?:async )?(?:const|function|class) (\w+)/gm,
    ),
    ([, name]) => name,
  );

it.each(pairs)('%s offers all that %s does', (browser, phone) => {
  expect(exportsOf(browser)).toEqual(expect.arrayContaining(exportsOf(phone)));
  // The bundler looks for all forms of ".ts" before any of ".tsx", and would find the phone's file first.
  expect(browser.replace('.web', '')).toBe(phone);
});
