/*
 * Checks which actions the common failure handler makes of an error. The failure action is part of
 * each result; whether a dialog opens, a modal is dismissed or nothing more happens depends on the
 * error's display type, its code and the options. The options tell that somebody waits for the
 * answer, that the page has a place for a banner, or what to load when the outcome is unknown.
 */
import { beforeEach, expect, it } from 'vitest';
import { auth0LoginError, unreadableReply } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { checkAppMaintenanceStatusFailureAction } from '#/state/actions/app/appMaintenance';
import { openModalAction } from '#/state/actions/app/modal';
import { checkAuthStatusAction } from '#/state/actions/session/authStatus';
import { CONNECTIVITY_TEXT } from '#/state/services/api/failures';
import { startStore } from '#/state/store.testing';
import { epicFailureActionErrorHandler, errorModalOpenAction } from './failure';

/**
 * Any creator of a failure action would do here; the handler just calls it with the error.
 */
const failure = checkAppMaintenanceStatusFailureAction;

// The handler is given no store, yet its answer depends on the modal that is open, so each test
// begins with a fresh one.
beforeEach(() => void startStore());

/**
 * Collects what the handler emits. This works without waiting because the handler emits while it
 * is being subscribed to.
 */
function answerTo(error: unknown, confirmText?: string) {
  const actions: AppAction[] = [];
  epicFailureActionErrorHandler(error, failure, { confirmText }).subscribe(action => actions.push(action));
  return actions;
}

const refused = { error: 'SE1', title: 'Closed', messageDescription: 'Come back later', description: 'why' } as const;

it('shows a dialog after the failure is known', () => {
  const error = { ...refused, displayType: 'Custom Dialog' } as const;
  expect(answerTo(error, 'Select a Store')).toEqual([
    failure(error),
    {
      type: 'OPEN_MODAL',
      modalName: 'ERROR_MODAL',
      modalProps: { title: 'Closed', description: 'Come back later', errorCode: 'SE1', confirmText: 'Select a Store' },
      modalConfig: { hasDismissButton: false },
    },
  ]);
});

// The dismissal precedes the failure here, while a dialog follows it. It is sent even though no
// modal was opened in this test.
it('clears the way for a banner first', () => {
  const error = { ...refused, displayType: 'Banner' } as const;
  expect(answerTo(error)).toEqual([{ type: 'DISMISS_MODAL' }, failure(error)]);
});

// The banner needs a free screen, but a question mustn't vanish unanswered: the loading modal is
// dismissed and the confirmation stays.
it.each([
  ['takes away a sign of work', 'LOADING_MODAL', ['DISMISS_MODAL', failure(refused).type]],
  ['answers no question that the customer reads', 'CONFIRMATION_MODAL', [failure(refused).type]],
] as const)('%s for a banner', (_, modalName, expected) => {
  startStore().dispatch(openModalAction(modalName));
  expect(answerTo({ ...refused, displayType: 'Banner' }).map(({ type }) => type)).toEqual(expected);
});

// Nobody is said to be waiting here, so the failure action alone is enough. With isAwaited the
// takeover and the record without a display type open a dialog, as a later test shows.
it.each([
  ['a takeover', { ...refused, displayType: 'Takeover' }],
  ['what is to be ignored', { ...refused, displayType: 'Ignore' }],
  ['a described record that names no way', refused],
] as const)('leaves %s to the screen', (_, error) => expect(answerTo(error)).toEqual([failure(error)]));

// Index 1 is the dialog, after the failure at index 0. Errors that lack a text or even a code
// still get a title, a description and a code: undefined becomes 'Unknown error' with ME0000.
it.each([
  ['nothing at all', undefined, 'Unknown error', 'ME0000'],
  ['a bare code', { error: 'SE1' }, 'Unknown error', 'SE1'],
  [
    'a record without a customer text',
    auth0LoginError,
    /^We're sorry, but there is an application error/,
    'LOG_IN_ERROR',
  ],
])('finds words for %s', (_, error, description, errorCode) => {
  expect(answerTo(error)[1]).toMatchObject({
    modalProps: { title: 'Something Went Wrong', description: expect.stringMatching(description), errorCode },
  });
});

// Ignore is respected if it comes with the server's own code, such as SE1, but not with Error-503
// for a lost connection: who waits would otherwise see nothing happen.
it.each([
  ['a lost connection', { ...refused, error: 'Error-503', displayType: 'Ignore' }, true],
  ['a failure that names no way', refused, true],
  ['an answer that nobody can read', unreadableReply, true],
  ['a takeover, which no page has', { ...refused, displayType: 'Takeover' }, true],
  ['what the server itself wants to be ignored', { ...refused, displayType: 'Ignore' }, false],
] as const)('tells who waits for a wish of %s: %s', (_, error, isTold) => {
  const actions: AppAction[] = [];
  epicFailureActionErrorHandler(error, failure, { isAwaited: true }).subscribe(action => actions.push(action));
  expect(actions.some(({ type }) => type === 'OPEN_MODAL')).toBe(isTold);
});

// The same banner error in both rows. Without hasBanner a dialog has to say it; with it the modal
// is dismissed, so that the page can.
it.each([
  ['in a dialog, where no page says it', {}, 'OPEN_MODAL'],
  ['on the page that has a place for it', { hasBanner: true }, 'DISMISS_MODAL'],
] as const)('tells who waits what the server meant for a banner %s', (_, options, told) => {
  const actions: AppAction[] = [];
  const error = { ...refused, displayType: 'Banner' };
  epicFailureActionErrorHandler(error, failure, { isAwaited: true, ...options }).subscribe(one => actions.push(one));
  expect(actions.map(({ type }) => type)).toContain(told);
});

// If no readable answer came, the wish may have been carried out, and doing it again could do it
// twice. The dialog then says 'No Answer' and the look action is dispatched to find out. A refusal
// is a certain outcome, so it keeps its own title and nothing is loaded.
it.each([
  ['the connection broke off', { error: 'Error-0' }, true],
  ['the answer was empty', unreadableReply, true],
  ['a gateway on the way gave up', { error: 'Error-504' }, true],
  ['the server refused it', { ...refused, displayType: 'Custom Dialog' }, false],
] as const)('never says to try again what may be done, but looks: %s', (_, error, isOpen) => {
  const actions: AppAction[] = [];
  const look = checkAuthStatusAction();
  epicFailureActionErrorHandler(error, failure, { isAwaited: true, look }).subscribe(action => actions.push(action));
  expect(actions[1]).toMatchObject({ modalProps: { title: isOpen ? 'No Answer' : 'Closed' } });
  expect(actions.some(({ type }) => type === look.type)).toBe(isOpen);
});

// The error's own texts, 'odd' in both places, are replaced by words that fit the code. Error-0
// points to the customer's connection, while Error-503 and ME0000 say that it isn't to blame.
it.each([
  ['Error-0', 'No Answer', 'check your connection'],
  ['Error-503', 'Something Went Wrong', 'not your connection'],
  ['ME0000', 'Something Went Wrong', 'not your connection'],
])('says whose fault it is that was to pass in silence: %s', (error, title, words) => {
  const actions: AppAction[] = [];
  const silent = { error, displayType: 'Ignore', description: 'odd', messageDescription: 'odd' } as const;
  epicFailureActionErrorHandler(silent, failure, { isAwaited: true }).subscribe(action => actions.push(action));
  expect(actions[1]).toMatchObject({ modalProps: { title, description: expect.stringContaining(words) } });
});

// The text about the connection comes with Error-400, a status that only a server can have sent,
// so the handler has to put other words in its place.
it('blames no connection for a server that has answered', () => {
  const error = { error: 'Error-400', displayType: 'Custom Dialog', messageDescription: CONNECTIVITY_TEXT } as const;
  expect(answerTo(error)[1]).toMatchObject({
    modalProps: { title: 'Something Went Wrong', description: expect.stringContaining('not your connection') },
  });
});

// Calls the creator of the dialog directly, without the handler. The code is left undefined
// although the error has one, SE1.
it('keeps the code to itself when asked to', () =>
  expect(errorModalOpenAction({ error: refused, shouldShowErrorCode: false }).modalProps).toMatchObject({
    errorCode: undefined,
  }));
