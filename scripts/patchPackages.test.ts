import { expect, it } from 'vitest';
import { patch } from './patchPackages.cjs';

const change = (source: string) => patch(source, 'wheel.reload()', 'if (isNew) wheel.reload()');

it('changes a package once, however often it runs', () => {
  const patched = change('turn { wheel.reload() }');
  expect(patched).toBe('turn { if (isNew) wheel.reload() }');
  expect(change(patched)).toBe(patched);
});

it.each([
  ['has gone', 'turn { }'],
  ['stands there twice', 'wheel.reload() wheel.reload()'],
])('tells when what it changes %s', (_, source) => {
  expect(() => change(source)).toThrow('wheel.reload()');
});
