import { expect, it } from 'vitest';
import { createDialogLayer, type LayerState } from './dialogLayer';

const closed: LayerState = { isActive: false, wasDismissed: false, name: null, props: null, config: null };
const dismissed = { ...closed, wasDismissed: true };
const open = (name: string, props: LayerState['props'] = null): LayerState => ({
  ...closed,
  isActive: true,
  name,
  props,
});

/** A stage that writes down what is played on it. The dialog sinks until `go` is called. */
function play() {
  const log: string[] = [];
  let shownName: string | null | undefined;
  let hasGone = () => {};
  const layer = createDialogLayer({
    show: shown => {
      shownName = shown?.name;
      log.push(`shows ${shownName ?? 'nothing'}`);
    },
    rise: () => log.push('rises'),
    sink: tell => {
      hasGone = tell;
    },
    getHandle: () => {
      const name = shownName;
      return {
        onClose: () => {
          log.push(`${name} closed`);
          if (name === 'asks again') layer.follow(open('second question'));
        },
        onDismiss: () => log.push(`${name} dismissed`),
      };
    },
  });
  const follow = (...states: LayerState[]) => states.forEach(layer.follow);
  return { log, follow, go: () => hasGone() };
}

it.each([
  ['closed', closed, 'question closed'],
  ['dismissed', dismissed, 'question dismissed'],
])('runs one handler, once, after a %s dialog has gone', (_, end, said) => {
  const { log, follow, go } = play();
  follow(open('question'), end);
  expect(log).toEqual(['shows question', 'rises']);
  go();
  go();
  expect(log).toEqual(['shows question', 'rises', said, 'shows nothing']);
});

it('shows what was opened while the last one left, after that one has had its say', () => {
  const { log, follow, go } = play();
  follow(open('first'), closed, open('second'));
  go();
  expect(log).toEqual(['shows first', 'rises', 'first closed', 'shows second', 'rises']);
});

it('shows what a handler opens', () => {
  const { log, follow, go } = play();
  follow(open('asks again'), closed);
  go();
  expect(log.slice(-3)).toEqual(['asks again closed', 'shows second question', 'rises']);
});

it('replaces in place without a handler, and not at all for equal properties', () => {
  const { log, follow } = play();
  const action = () => {};
  follow(open('loading'), open('done', { action, items: [1] }), open('done', { action, items: [1] }));
  expect(log).toEqual(['shows loading', 'rises', 'shows done']);
});
