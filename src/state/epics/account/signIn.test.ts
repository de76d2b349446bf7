import { of } from 'rxjs';
import { expect, it } from 'vitest';
import { RESET } from '#/router/actions';
import { enableMfaAction } from '#/state/actions/account/signIn';
import { reAuthorizeAction } from '#/state/actions/session/session';
import { startStore } from '#/state/store.testing';
import { createEnableMfaEpic } from './signIn';

it('leaves no page of the customer’s when the page for the second factor has closed by itself', () => {
  const mfaEnrollmentLink = 'https://id.example.com/enroll';
  const { dispatch, dispatched } = startStore(createEnableMfaEpic(() => of({ mfaEnrollmentLink, httpStatus: 200 })));
  dispatch(enableMfaAction());
  const [, page] = dispatched.flatMap(action => (action.type === RESET ? action.actions : []));
  expect(page?.params?.closingAction).toEqual(reAuthorizeAction(null));
});
