import { expect, it } from 'vitest';
import { fillIn, readTexts } from './fillInTexts';

const exporter =
  "__d(function(g,r,i,a,m,e,d){\"use strict\";const t='GET_STORES',n=5,o='LATER';e.GET_STORES=t,e.LIMIT=n,e.LATER=o,e.get=t=>({type:t})},12,[]);";
const texts = readTexts(exporter);

it('knows the texts that a module exports', () => {
  expect([...texts]).toEqual([
    ['GET_STORES', "'GET_STORES'"],
    ['LATER', "'LATER'"],
  ]);
});

it.each([
  ['a text', 'case r(d[1]).GET_STORES:', "case 'GET_STORES':"],
  ['a text of a module that is read as a whole', 'on(a(d[1]).GET_STORES)', "on('GET_STORES')"],
  ['nothing for what is no text', 'r(d[1]).LIMIT', undefined],
  ['nothing for another module’s export of that name', 'r(d[0]).GET_STORES', undefined],
])('fills in %s', (_, code, filledIn = code) => {
  const write = (body: string) => `__d(function(g,r,i,a,m,e,d){${body}},7,[3,12]);`;
  expect(fillIn(write(code), id => (id === 12 ? texts : undefined))).toBe(write(filledIn));
});
