import { expect, it } from 'vitest';
import { fillIn, readTexts } from './fillInTexts';

const texts = readTexts([
  "export const GET_STORES = 'GET_STORES';\nexport const LIMIT = 5;\nexport const LINKS = {\n  HOME: 'home',\n};",
  "export const REVIEW = 'REVIEW';\nexport const ADDRESS = HOST;",
  "export const REVIEW = 'Review Order';\nexport const GET_STORES = 'GET_STORES';",
]);

it.each([
  ['a text', 'case r(d[12]).GET_STORES:return t', "case 'GET_STORES':return t"],
  ['a text of a module that is read as a whole', 'on(a(d[0]).GET_STORES)', "on('GET_STORES')"],
  ['nothing for a name that stands for two texts', 'r(d[1]).REVIEW', 'r(d[1]).REVIEW'],
  ['nothing for what is no text', 'r(d[1]).LIMIT+r(d[1]).LINKS.HOME+r(d[2]).ADDRESS', undefined],
  ['nothing for what others export', 'r(d[1]).VERSION', undefined],
])('fills in %s', (_, code, filledIn = code) => expect(fillIn(code, texts)).toBe(filledIn));
