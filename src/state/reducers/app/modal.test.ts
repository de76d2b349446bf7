import { expect, it } from 'vitest';
import { navigateAction, to } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import {
  closeModalAction,
  dismissModalAction,
  OpenActionSheetModalAction,
  type OpenModalAction,
  openModalAction,
} from '#/state/actions/app/modal';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { errorModalOpenAction } from '#/state/epics/failure';
import { actionSheetModalReducer } from './actionSheetModal';
import { modalReducer } from './modal';

const lost = navigateAction(to('Offline'));
const back = navigateAction(to('App'));
const trouble = errorModalOpenAction({ error: { error: 'OE021' } });
const ended = errorModalOpenAction({ error: {}, isForOffline: true });

it.each([
  ['waits for the page that it is about', [lost, trouble], false],
  ['is shown with that page', [lost, trouble, back], true],
  ['is read to the end, though the network went meanwhile', [trouble, lost, back], true],
  ['comes but once', [trouble, lost, back, closeModalAction(), lost, back], false],
  ['says at once what is about the offline pages', [lost, ended], true],
  ['is nothing to the next customer', [lost, trouble, logoutSuccessAction(), back], false],
] as const)('a dialog on what went wrong %s', (_, actions, isActive) => {
  const { isActive: isShown } = actions.reduce(modalReducer, modalReducer(undefined, closeModalAction()));
  expect(isShown).toBe(isActive);
});

it.each([
  ['a page beneath', openModalAction('CVV_MODAL'), false],
  ['an offline page', openModalAction('CONFIRMATION_MODAL', { title: 'Activate for In-Store Use?' }), true],
])('shows a dialog over the offline pages only if it is about %s', (_, opening, isActive) => {
  expect([lost, opening].reduce(modalReducer, undefined)?.isActive).toBe(isActive);
});

const question = openModalAction('CONFIRMATION_MODAL', { title: 'Tobacco Bonus Offers' });
const sheet = OpenActionSheetModalAction('PROMO_CODE_ACTION_SHEET_MODAL', {
  onApplyPromoButtonPress: () => {},
  onErrorSeen: () => {},
});

it.each([
  ['question', [question, lost].reduce(modalReducer, undefined)],
  ['sheet', [sheet, lost].reduce(actionSheetModalReducer, undefined)],
])('takes no answer from a lost network to an open %s', (_, state) =>
  expect(state).toMatchObject({ isActive: false, wasAnswered: false }),
);

const reloaded = openModalAction('SUCCESS_MODAL', { content: 'Your card was reloaded.' });
const refunded = openModalAction('CONFIRMATION_MODAL', { title: 'Refund Complete', isConfirmationModal: false });
const laterTrouble = errorModalOpenAction({ error: { error: 'SE500' } });
const paying = openModalAction('LOADING_MODAL');

// Each row: what comes, and what the customer reads, one after the other.
it.each<[string, AppAction[], OpenModalAction[]]>([
  ['a failure that comes before a success is read', [reloaded, trouble], [reloaded, trouble]],
  ['a failure that comes before a notice is read', [refunded, trouble], [refunded, trouble]],
  ['a question that comes before a notice is read', [refunded, question], [refunded, question]],
  [
    'a notice that the network took away, whatever was asked without it',
    [refunded, lost, question, closeModalAction(), back],
    [refunded],
  ],
  ['the last of several failures', [reloaded, trouble, laterTrouble, laterTrouble], [reloaded, laterTrouble]],
  ['one success after the other', [reloaded, refunded, trouble], [reloaded, refunded, trouble]],
  ['the same success once', [reloaded, reloaded], [reloaded]],
  ['a success after what covers it while the app is at work', [reloaded, paying], [paying, reloaded]],
  ['the newest word on a wish that has failed', [trouble, reloaded], [reloaded]],
  ['a failure in place of a question', [question, trouble], [trouble]],
  [
    'a success that the network took away, before what failed without it',
    [reloaded, lost, trouble, back],
    [reloaded, trouble],
  ],
  ['nothing of the last customer', [reloaded, trouble, logoutSuccessAction()], []],
])('shows %s', (_, actions, expected) => {
  let state = actions.reduce(modalReducer, modalReducer(undefined, closeModalAction()));
  const read: unknown[] = [];
  for (; state.isActive; state = modalReducer(state, closeModalAction())) read.push(state.modalProps);
  expect(read).toEqual(expected.map(({ modalProps = null }) => modalProps));
});

it('keeps what waits from the offline pages, whatever is closed there', () => {
  const state = [reloaded, trouble, lost, dismissModalAction(), question, closeModalAction()].reduce(
    modalReducer,
    undefined,
  );
  expect(state?.isActive).toBe(false);
  expect(state && modalReducer(state, back).modalName).toBe('SUCCESS_MODAL');
});
