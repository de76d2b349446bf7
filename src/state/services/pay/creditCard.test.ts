/*
 * Checks the headers and bodies that leave the phone when a customer adds a card, asks for the
 * ways to pay or saves a default. A customer is signed in before a test, since the calls need
 * credentials. `sentBy` then serves a reply, subscribes to the call and returns the requests that
 * `serve` has caught.
 */
import { firstValueFrom } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { inAppCard } from '#/state/actions/pay/creditCard.testing';
import { setPaymentTokenAction } from '#/state/actions/session/session';
import { setUserInfo } from '#/state/services/session/credentials';
import { serve, signIn } from '#/state/store.testing';
import { addInAppCreditCard } from './creditCard';
import { addDefaultPayment, getPaymentMethod } from './paymentMethod';

beforeEach(async () => setUserInfo(signIn().credentials));
afterEach(() => vi.unstubAllGlobals());

// Latitude 0 is a real place and must go out as '0', so a check for truthiness would lose it.
// Without a token or a place the headers are absent, not empty.
it.each([
  [
    'with a passcode answered, and the phone’s place',
    'passcode',
    { lat: 0, lng: -97.6 },
    ['Bearer passcode', '0', '-97.6'],
  ],
  ['without either', undefined, {}, [null, null, null]],
])('sends a card %s', async (_, token, place, expected) => {
  const { dispatch, credentials } = signIn();
  // The token must be in the store before `sentBy` subscribes, for that is when the call reads it.
  dispatch(setPaymentTokenAction(token));
  const [request] = await sentBy(() => addInAppCreditCard({ ...inAppCard, ...place }));
  const headers = ['payment-authorization', 'vrk-latitude', 'vrk-longitude'].map(name => request?.headers.get(name));
  expect(headers).toEqual(expected);
  expect(request?.headers.get('vrk-os')).toBe('Android');
  // The place travels in headers alone, so it is taken out of what the body should be.
  const { lat, lng, ...body } = inAppCard;
  expect(request?.body).toEqual({ ...body, deviceId: credentials.deviceId });
});

async function sentBy(
  ask: () => ReturnType<typeof addInAppCreditCard | typeof addDefaultPayment | typeof getPaymentMethod>,
) {
  const sent = serve(() => ({ body: { paymentMethods: {} } }));
  await firstValueFrom<unknown>(ask());
  return sent;
}

// An empty store number counts as none, and '00571' keeps its zeros because it stays text.
it.each([
  [undefined, null],
  ['', null],
  ['00571', '00571'],
])('asks for the ways to pay at store %j', async (storeNumber, header) => {
  const [request] = await sentBy(() => getPaymentMethod(storeNumber));
  expect(request?.headers.get('vrk-storenumber')).toBe(header);
});

// A `null` gift card is sent as `null`, while arguments left out don't appear in the body at all.
it.each<[Parameters<typeof addDefaultPayment>, object]>([
  [[4, null, 57], { paymentMethodId: 4, giftCardId: null, userPaymentSourceId: 57 }],
  [[], {}],
])('saves %j as the default', async (choice, body) => {
  const [request] = await sentBy(() => addDefaultPayment(...choice));
  expect(request?.body).toEqual({ ...body, customerId: '100021', deviceId: '700001' });
});
