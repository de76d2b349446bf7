/*
 * Puts the account epics before a sandboxed server whose network can be disturbed, and compares
 * what the app shows with what the server holds. Each mishap says what happens to the request and
 * whether the server has carried it out in the end. The account is loaded over a sound network,
 * then the change is sent over the disturbed one, and time is let pass before the two sides are
 * compared.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { linkAssociateAccountAction } from '#/state/actions/account/associates';
import {
  getCustomerAccountAction,
  updateAccountPreferencesAction,
  updateCustomerAccountAction,
  updateEmailAddressAction,
} from '#/state/actions/account/customerAccount';
import { hotel, lost, type Network, never, startSandbox } from '#/state/sandbox.testing';
import { accountEpics } from '.';

let sandbox: Awaited<ReturnType<typeof startSandbox>>;
// A new sandbox for each case, since the changes alter the customers of its world.
beforeEach(async () => {
  sandbox = await startSandbox();
});
afterEach(() => sandbox.close());

/** What happens to the change on its way, and whether the server has made it in the end. */
const mishaps: [string, Network, boolean][] = [
  ['goes well', pass => pass(), true],
  ['finds no way out', lost, false],
  ['loses its answer', pass => pass().then(lost), true],
  ['gets an empty answer', pass => pass().then(() => new Response('{}')), true],
  ['is never answered', pass => pass().then(never), true],
  ['ends at the log-in page of a hotel', async () => hotel(), false],
  ['is refused', async () => new Response('{"error":"SE500"}', { status: 500 }), false],
];

const changes = [
  ['a name', updateCustomerAccountAction({ firstName: 'Anna' })],
  ['a preference', updateAccountPreferencesAction({ enableEmailCommunications: false })],
  ['an email', updateEmailAddressAction('anna@example.com')],
] as const;

/**
 * Three changes times seven mishaps make 21 cases; the joined name reads as the end of the test's
 * title, such as 'a name loses its answer'.
 */
const cases = changes.flatMap(([what, action]) =>
  mishaps.map(([name, network, isMade]) => [`${what} ${name}`, action, network, isMade] as const),
);

it.each(cases)('shows what the server holds after the change of %s', async (_, action, network, isMade) => {
  const { dispatch, getState } = await sandbox.openApp(...Object.values(accountEpics));
  // Only the change itself, a PUT, meets the mishap. Reads pass, so the app is able to ask the
  // server what has become of it.
  sandbox.setNetwork((pass, request) => (request.method === 'PUT' ? network(pass, request) : pass()));
  dispatch(getCustomerAccountAction());
  // The account has to be there before the change, or there would be no old values to fall back
  // to.
  await sandbox.letPass(1);
  dispatch(action);
  // Gives the request that is never answered the time to be given up, along with the reload that
  // follows.
  await sandbox.letPass(70);

  const [ann] = sandbox.world.customers;
  const { customer, modal, loading } = getState();
  // Who has a new address is signed out, and the old one is no longer shown to anybody.
  const isLeaving = modal.modalName === 'SUCCESS_MODAL';
  // Compared with the server's own record and not with the wish, so a change that failed has to
  // show the old value.
  expect([customer.firstName, customer.emailPreference]).toEqual([
    ann?.firstName,
    ann?.preferences.EMAILPREFERENCE === 'yes',
  ]);
  expect(isLeaving || customer.emailAddress === ann?.emailAddress).toBe(true);
  expect([customer.isLoading, loading.isActive]).toEqual([false, false]);
  // A change that wasn't made has to be told in a dialog; one that was made may end with or
  // without one.
  expect(modal.isActive || isMade).toBe(true);
});

it.each(mishaps)(
  'thanks an associate whose form %s if the chain has taken it, and only then',
  async (_, network, isMade) => {
    const { dispatch, dispatched, getState } = await sandbox.openApp(...Object.values(accountEpics));
    // The form goes out as a POST, so here it is the POST that meets the mishap, while the lookup
    // after a lost answer gets through.
    sandbox.setNetwork((pass, request) => (request.method === 'POST' ? network(pass, request) : pass()));
    dispatch(linkAssociateAccountAction('123456', 'Hartley', '1990-05-14'));
    await sandbox.letPass(70);

    expect(sandbox.world.customers[0]?.associateId !== undefined).toBe(isMade);
    const thanks = { routeName: 'EditPersonalInfo', params: { isAssociatedAccountLinked: true } };
    // The whole list of navigations is compared: one thank-you where the link exists, none where
    // it doesn't.
    expect(dispatched.filter(({ type }) => type === 'NAVIGATE')).toMatchObject(isMade ? [thanks] : []);
    expect(getState().modal.isActive).toBe(!isMade);
    expect([getState().associates.isLoading, getState().loading.isActive]).toEqual([false, false]);
  },
);
