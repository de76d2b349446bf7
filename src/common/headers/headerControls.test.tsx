/*
 * Checks the back, close and pop buttons by what a press sets off, and in which order. The
 * callbacks and the mocked analytics write their words into one shared list, and a test compares
 * the whole of it, so a step that is extra, missing or out of turn fails.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps, ReactNode } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { noAction } from '#/state/actions/app/common';
import { UnconnectedBackButton } from '../buttons/BackButton';
import { CloseBackButton } from '../buttons/CloseButton';
import { UnconnectedPopButton } from '../buttons/PopButton';

/** What a press did, in its order. */
const done = vi.hoisted((): string[] => []);
const does = (step: string) => () => void done.push(step);
/**
 * The answer tells the button whether the web view had a page to turn back to. With true the press
 * ends there, with false it goes on to `back`.
 */
const turnsPage = (hasPage: boolean) => () => {
  done.push('page');
  return hasPage;
};

/**
 * Hoisted like the list, because Vitest moves `vi.mock` above the imports and its factory needs
 * `record` there.
 */
const record = vi.hoisted(() => (screenName: string) => void done.push(`tap on ${screenName}`));
vi.mock('#/state/analytics/interactions', () => ({ trackBackButtonPress: record, trackCloseButtonPress: record }));

beforeEach(() => {
  // Emptied in place, since the recording functions hold on to this very array.
  done.length = 0;
});

function press(control: ReactNode) {
  vi.useFakeTimers();
  render(control);
  fireEvent.click(screen.getByRole('button'));
  // Runs out whatever the button has put off, so that the list is complete when the test reads it.
  act(() => vi.runAllTimers());
  vi.useRealTimers();
}

// The cases also show what must not happen: an own `onPress` replaces both `before` and `back`,
// and where `before` is given the web view isn't asked at all.
it.each<[string[], Partial<ComponentProps<typeof UnconnectedBackButton>>]>([
  [['back'], {}],
  [['tap on bag', 'back'], { appScreenName: 'bag' }],
  [['tap on bag', 'own'], { appScreenName: 'bag', onPress: does('own'), extendBackButtonPress: does('before') }],
  [['before', 'back'], { extendBackButtonPress: does('before'), webViewNavigateBack: turnsPage(true) }],
  [['page'], { webViewNavigateBack: turnsPage(true) }],
  [['page', 'back'], { webViewNavigateBack: turnsPage(false) }],
])('goes back by %j', (steps, props) => {
  press(<UnconnectedBackButton goBack={does('back')} {...props} />);
  expect(done).toEqual(steps);
});

// The confirmation wins over the button's own press: the last case gives both, and only `ask`
// follows the tap.
it.each<[string[], Partial<ComponentProps<typeof CloseBackButton>>]>([
  [['back'], {}],
  [['own'], { onPress: does('own') }],
  [['tap on bag', 'ask'], { appScreenName: 'bag', onPress: does('own'), confirmationModal: noAction() }],
])('closes by %j', (steps, props) => {
  press(<CloseBackButton goBack={does('back')} openConfirmationModal={does('ask')} {...props} />);
  expect(done).toEqual(steps);
});

it('goes back in a stack only while there is a step to go', () => {
  const draw = (isVisible: boolean) => <UnconnectedPopButton isVisible={isVisible} goBack={does('back')} />;
  const { rerender } = render(draw(false));
  // The button is found by its label even while it is invisible, but a click must do nothing then.
  fireEvent.click(screen.getByLabelText('Back'));
  expect(done).toEqual([]);
  rerender(draw(true));
  fireEvent.click(screen.getByLabelText('Back'));
  expect(done).toEqual(['back']);
});
