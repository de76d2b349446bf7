import { expect, it } from 'vitest';
import { createDialogLayer, type LayerState } from './dialogLayer';

const signedOut: LayerState = {
  isActive: false,
  wasAnswered: false,
  wasDismissed: false,
  isOffline: false,
  name: null,
  props: null,
  config: null,
};
const closed = { ...signedOut, wasAnswered: true };
const dismissed = { ...closed, wasDismissed: true };
const open = (name: string, props: LayerState['props'] = null): LayerState => ({
  ...signedOut,
  isActive: true,
  name,
  props,
});

/** A stage that writes down what is played on it. */
function play() {
  const log: string[] = [];
  let name: string | null | undefined;
  const layer = createDialogLayer({
    draw: ({ shown, isLeaving }) => {
      name = shown?.name;
      log.push(`${name ?? 'nothing'}${isLeaving ? ' leaves' : ''}`);
    },
    getHandle: () => ({
      onClose: () => {
        log.push(`${name} was closed`);
        if (name === 'one that asks again') layer.follow(open('second question'));
        if (name === 'one that fails') throw new Error('failed');
      },
      onDismiss: () => log.push(`${name} was dismissed`),
    }),
  });
  return { log, follow: (...states: LayerState[]) => states.forEach(layer.follow), hasGone: layer.hasGone };
}

it.each([
  ['closed', closed, ['question was closed']],
  ['dismissed', dismissed, ['question was dismissed']],
  ['taken away by a sign-out', signedOut, []],
])('runs what belongs to a dialog that was %s, once, after it has gone', (_, end, said) => {
  const { log, follow, hasGone } = play();
  follow(open('question'), end);
  expect(log).toEqual(['question', 'question leaves']);
  hasGone();
  hasGone();
  expect(log.slice(2)).toEqual([...said, 'nothing']);
});

it('shows what was opened while the last one left, after that one has had its say', () => {
  const { log, follow, hasGone } = play();
  follow(open('first'), closed, open('second'), dismissed, open('third'));
  hasGone();
  expect(log.slice(2)).toEqual(['first was closed', 'third']);
});

it('lets a dialog leave and have its say, though the next one is open already', () => {
  const { log, follow, hasGone } = play();
  const next = { ...open('next'), wasAnswered: true };
  follow(open('first'), next, next);
  hasGone();
  follow(next);
  expect(log).toEqual(['first', 'first leaves', 'first was closed', 'next']);
});

it('shows what a handler opens', () => {
  const { log, follow, hasGone } = play();
  follow(open('one that asks again'), closed);
  hasGone();
  expect(log.slice(2)).toEqual(['one that asks again was closed', 'second question']);
});

it('goes on after a handler that fails', () => {
  const { log, follow, hasGone } = play();
  follow(open('one that fails'), closed);
  expect(hasGone).toThrow('failed');
  follow(open('next'));
  expect(log.at(-1)).toBe('next');
});

it('replaces in place without a handler, and not at all for equal properties', () => {
  const { log, follow } = play();
  const action = () => {};
  follow(open('loading'), open('done', { action, items: [1] }), open('done', { action, items: [1] }));
  expect(log).toEqual(['loading', 'done']);
});
