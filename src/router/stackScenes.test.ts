import { expect, it } from 'vitest';
import { nextScenes, type StackScene } from './stackScenes';
import type { NavigationState } from './types';

const stackOf = (keys: string): NavigationState => ({
  index: keys.split(' ').length - 1,
  routes: keys.split(' ').map(key => ({ key, routeName: key })),
});

/** From the lowest up; the shown one with a star, leaving ones in brackets. */
const draw = (scenes: readonly StackScene[]) =>
  scenes.map(({ id, isActive, isClosing }) => (isActive ? `${id}*` : isClosing ? `(${id})` : id)).join(' ');

// Each change comes before the movement of the one before it has ended.
it.each([
  ['a new screen above', ['Tabs', 'Tabs Bag'], 'Tabs Bag*'],
  ['a closed screen until it has left', ['Tabs Bag', 'Tabs'], 'Tabs* (Bag)'],
  ['two that leave one after the other', ['Tabs Bag Web', 'Tabs Bag', 'Tabs'], 'Tabs* (Bag) (Web)'],
  ['no covered screen that was dropped', ['Tabs Bag Web', 'Tabs'], 'Tabs* (Web)'],
  ['a new screen in place of one that is leaving', ['Tabs Bag', 'Tabs', 'Tabs Web'], 'Tabs Web*'],
  ['a reopened screen as a new one', ['Tabs Bag', 'Tabs', 'Tabs Bag'], "Tabs Bag'*"],
  [
    'the old screen below the new one, before what comes between',
    ['Tabs Bag', 'Tabs Menu Orders'],
    'Tabs Menu (Bag) Orders*',
  ],
  [
    'the old screen on through a change that moves nothing',
    ['Tabs Bag', 'Tabs Menu Orders', 'Tabs Menu Orders'],
    'Tabs Menu (Bag) Orders*',
  ],
])('draws %s', (_, changes, expected) => {
  const scenes = changes.reduce<StackScene[]>((drawn, keys) => nextScenes(drawn, stackOf(keys), ''), []);
  expect(draw(scenes)).toBe(expected);
});
