/*
 * Checks what the fuel requests send and how the pump's authorization takes its answer. The tests
 * of paths, bodies and headers go through one helper that signs in, sets up an answer, sends the
 * request and returns what was captured. The last group replaces fetch itself, because it is about
 * the raw text of an answer.
 */
import { lastValueFrom, type Observable } from 'rxjs';
import { expect, it, vi } from 'vitest';
import type { MobilePayResult } from '#/state/actions/fuel/fuel';
import { setUserInfo } from '#/state/services/session/credentials';
import { serve, signIn } from '#/state/store.testing';
import { authorizeFuelPayment, getFuelPaymentMethods, getFuelStores, loadFuelHomeData } from './fuel';

/**
 * The rows of the first table build their requests while the file loads, before anyone is signed
 * in. That works because nothing subscribes to them until lastValueFrom, after the credentials are
 * stored and the answer is set up.
 */
async function send(request: Observable<unknown>) {
  const { credentials } = signIn();
  await setUserInfo(credentials);
  const sent = serve(() => ({ body: { transactionId: '1' } }));
  await lastValueFrom(request);
  // With no request captured the defaults leave an empty path, so a comparison of paths fails
  // instead of the destructuring.
  const [{ url = '', headers = new Headers(), body } = {}] = sent;
  // Cuts off everything before the first /fuel or /application, so the expected paths don't depend
  // on the configured host.
  return { path: url.replace(/^.*?\/(fuel|application)/, '/$1'), headers, body };
}

const here = { latitude: 38.84, longitude: -97.61 };

// An empty limit or store id must vanish from the query, and without a position the radius of 250
// goes too.
it.each([
  ['the stores around a place', getFuelStores(here, '12'), '/fuel/locations?latitude=38.84&longitude=-97.61&limit=12'],
  ['all stores around it', getFuelStores(here, ''), '/fuel/locations?latitude=38.84&longitude=-97.61'],
  ['the tab', loadFuelHomeData(here, '250'), '/fuel/home?latitude=38.84&longitude=-97.61&limit=1&radiusMeters=250'],
  ['the tab of a phone that is nowhere', loadFuelHomeData(undefined, '250'), '/fuel/home'],
  [
    'the ways to pay at a store',
    getFuelPaymentMethods('p97-1'),
    '/application/customer/paymentMethod?paymentPurpose=fuel&p97storeId=p97-1',
  ],
  ['the ways to pay anywhere', getFuelPaymentMethods(''), '/application/customer/paymentMethod?paymentPurpose=fuel'],
])('asks for %s', async (_, request, path) => expect((await send(request)).path).toBe(path));

const order = {
  selectedFuelStore: { storeNumber: '00571', isNewJersey: false },
  isStoreKept: true,
  pumpNumber: '07',
  fuelingDollarAmount: 20,
};
const wallet: MobilePayResult = { transactionIdentifier: 'id', paymentData: 'token', zipCode: '67496' };

// The columns are the kind of payment, the wallet's data, the most the pump gives and the expected
// payment. The order is for 20 dollars throughout: against 75 or an unknown most it is sent as the
// limit, against 20 it is left out.
it.each<[string, number, MobilePayResult | undefined, number | undefined, object]>([
  ['a gift card', 1, undefined, 75, { giftCardId: 31, preAuthLimit: 20 }],
  ['a credit card', 4, undefined, 75, { userPaymentSourceId: 31, preAuthLimit: 20 }],
  ['Apple Pay', 2, wallet, 75, { paymentData: 'token', transactionIdentifier: 'id', preAuthLimit: 20 }],
  ['Google Pay', 3, wallet, 75, { paymentData: 'token', preAuthLimit: 20 }],
  ['a full tank', 1, undefined, 20, { giftCardId: 31 }],
  ['a station whose most nobody knows', 1, undefined, undefined, { giftCardId: 31, preAuthLimit: 20 }],
])('pays the pump by %s', async (_, kind, mobilePayData, maxFillup, payment) => {
  const selectedPaymentMethod = {
    paymentMethodId: kind,
    paymentMethodServerId: 31,
    isSelected: true,
    defaultFlag: false,
  };
  const paid = { mobilePayData, maxFillup };
  const { body, headers } = await send(authorizeFuelPayment({ ...order, selectedPaymentMethod }, paid, here));
  // toEqual treats an undefined key like an absent one, so fields that don't apply to a kind
  // needn't be listed.
  expect(body).toEqual({
    storeNumber: '00571',
    pumpNumber: '07',
    ...(mobilePayData && { walletBillingZipcode: '67496' }),
    payment: { customerPaymentMethodId: kind, ...payment },
    deviceId: '700001',
  });
  expect([headers.get('VRK-latitude'), headers.get('VRK-os')]).toEqual(['38.84', 'Android']);
});

it('sends no place that it doesn’t know', async () => {
  const { headers } = await send(authorizeFuelPayment(order, {}, undefined));
  expect(headers.has('VRK-latitude')).toBe(false);
});

// A record without a transaction id still means that the pump is on; a page of HTML and an empty
// answer each fail with a code of their own.
it.each([
  ['any record', '{}', 'on'],
  ['the log-in page of a network', '<html>Welcome!</html>', 'Error-0'],
  ['nothing', '', 'ME0000'],
])('takes %s for what it is where it comes in answer', async (_, text, outcome) => {
  await setUserInfo(signIn().credentials);
  vi.stubGlobal('fetch', async () => new Response(text));
  const answer = lastValueFrom(authorizeFuelPayment(order, {}, here)).then(() => 'on');
  // Success and failure both end as one string, 'on' or the error's code, so one comparison covers
  // all three rows.
  expect(await answer.catch(({ error }) => error)).toBe(outcome);
});
