import { expect, it } from 'vitest';
import { setPaymentTokenAction } from '#/state/actions/session/session';
import { signIn, tokenFor } from '#/state/store.testing';
import { openCardForm } from './firstCreditCard';

const MFA = { 'http://claims.ruvo.example/mfaStatus': true };
const passcode = { modalName: 'CONFIRMATION_MODAL', modalProps: { action: { routeName: 'OtpVerification' } } };

it.each([
  ['nothing', {}, undefined, passcode],
  ['a passcode that is about to run out', {}, tokenFor(4), passcode],
  ['a passcode', {}, tokenFor(6), { routeName: 'AddInAppCreditCard' }],
  ['two factors', MFA, undefined, { routeName: 'AddInAppCreditCard' }],
])('leads whoever has proved it by %s to the form, and remembers where from', (_, claims, token, expected) => {
  const { dispatch, dispatched } = signIn({ accessToken: tokenFor(60, claims) });
  dispatch(setPaymentTokenAction(token));
  expect(openCardForm(true, 'Fuel')).toBe(expected !== passcode);
  expect(dispatched.at(-1)).toMatchObject(expected);
  expect(JSON.stringify(dispatched.at(-1))).toContain('"from":"Fuel"');
});
