import { expect, it } from 'vitest';
import { navigateAction, to } from '#/router/actions';
import { closeModalAction, OpenActionSheetModalAction, openModalAction } from '#/state/actions/app/modal';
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
