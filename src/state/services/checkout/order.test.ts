/*
 * Sends the order requests against served replies and looks at what went out. Each test signs in
 * first, then calls serve, which hands back the list of sent requests and answers them as the test
 * says. Most checks read the address, headers and body from that list; the others read what the
 * caller receives.
 */
import { firstValueFrom } from 'rxjs';
import { afterEach, expect, it, vi } from 'vitest';
import { unreadableReply } from '#/foundation/errors';
import type { SubmitOrderPayload } from '#/state/actions/bag/order';
import { parseStore } from '#/state/actions/bag/orderRecord';
import { serve, signIn, tokenFor } from '#/state/store.testing';
import { deleteOrder, getReviewOrderDetails, submitOrder, switchOrderInCart } from './order';

// Puts stubbed globals back, so that one test's stubs don't reach the next.
afterEach(() => void vi.unstubAllGlobals());

/**
 * The ids hold a slash and an ampersand on purpose, to show that they are encoded.
 */
const order: SubmitOrderPayload = {
  orderId: '7/8',
  store: parseStore({ storeNumber: '00&1' }) ?? null,
  deliveryMethod: 0,
  paymentType: 1,
  paymentMethodId: 1,
  markAsDefaultPaymentMethod: false,
};

/**
 * Lays the given fields over the sample order and returns the first request sent.
 */
async function sendOff(payload: Partial<SubmitOrderPayload>) {
  signIn();
  const sent = serve(() => ({ body: { status: 'submitted' } }));
  await firstValueFrom(submitOrder({ ...order, ...payload }));
  return sent[0];
}

const deliveryOptions = {
  isContactlessDelivery: true,
  tip: 3.25,
  deliveryInstructions: 'Ring',
  deliveryMethod: 2,
} as const;

// Each row gives a title, the changed fields, what the body must contain and which names it must
// lack. An unknown place has to arrive as null, not be left out. In the delivery row the chosen
// method 2 replaces the order's 0, and a userPaymentSourceId of 0 is not sent.
it.each<[string, Partial<SubmitOrderPayload>, object, string[]]>([
  ['where nobody knows the phone’s place', {}, { lat: null, lng: null }, ['tip', 'tripOptions', 'roundUpAccepted']],
  ['for a delivery', { deliveryOptions }, { deliveryMethod: 2, tip: 3.25, isContactless: true }, ['deliveryOptions']],
  ['without the donation that was offered', { roundUpAccepted: false }, { roundUpAccepted: false }, []],
  ['paid by a wallet', { transactionIdentifier: null }, { transactionIdentifier: null }, []],
  ['paid by a gift card', { giftCardId: 31002 }, { giftCardId: 31002 }, []],
  ['paid by a credit card', { userPaymentSourceId: 57 }, { userPaymentSourceId: 57 }, []],
  ['without a card', { userPaymentSourceId: 0 }, {}, ['userPaymentSourceId']],
])('sends an order %s', async (_, payload, body, left) => {
  const sent = await sendOff(payload);
  // Unencoded, the slash would add a path segment and the ampersand would end the parameter.
  expect(sent?.url).toMatch(/\/orders\/7%2F8\/submit\?storeNumber=00%261$/);
  expect(sent?.body).toMatchObject(body);
  for (const name of left) expect(sent?.body).not.toHaveProperty(name);
});

it('names the phone’s place to the fraud protection, where it is known', async () => {
  const sent = await sendOff({ lat: 38.8, lng: -97.6 });
  expect([sent?.headers.get('VRK-latitude'), sent?.headers.get('VRK-longitude')]).toEqual(['38.8', '-97.6']);
  expect(sent?.body).toMatchObject({ lat: 38.8, lng: -97.6 });
  // An unknown place sends no header at all, though the body still says null.
  expect((await sendOff({}))?.headers.has('VRK-latitude')).toBe(false);
});

it('asks for the price without a promo code, and encodes every id', async () => {
  signIn();
  const sent = serve(() => ({ body: { orderId: 7 } }));
  await firstValueFrom(getReviewOrderDetails({ orderId: 7, storeNumber: '1', paymentType: 0 }));
  await firstValueFrom(switchOrderInCart({ orderId: '7/8', storeNumber: '0 1' }));
  expect(sent[0]?.body).toEqual({ orderId: 7, paymentType: 0, promoCodes: [] });
  expect(sent[1]?.url).toMatch(/\/orders\/7%2F8\/switchtoincart\?storeNumber=0%201$/);
});

it('renews a session that ran out while the customer paid, and sends the order then', async () => {
  signIn();
  // The first submit finds no more than one request in the list and gets the 401. After the token
  // request the list is longer, so the second submit succeeds.
  const sent = serve(({ url }) => {
    if (url.endsWith('/oauth/token')) return { body: { access_token: tokenFor(60), token_type: 'Bearer' } };
    return sent.length > 1 ? { body: { status: 'submitted' } } : { status: 401, body: { error: 'SE401' } };
  });
  expect(await firstValueFrom(submitOrder(order))).toMatchObject({ status: 'submitted' });
  expect(sent.map(({ url }) => new URL(url).pathname.split('/').at(-1))).toEqual(['submit', 'token', 'submit']);
});

it.each([
  ['an order is cancelled', () => deleteOrder({ orderId: 7 })],
  ['an order is back in the bag', () => switchOrderInCart({ orderId: 7 })],
])('takes from a record, were it empty, that %s, and from nothing else', async (_, send) => {
  signIn();
  // The first reply has no body and must fail as unreadable. The second is left to what serve
  // answers by default and counts as success.
  const answers = [{ body: undefined }, {}];
  serve(() => answers.shift() ?? {});
  await expect(firstValueFrom(send())).rejects.toMatchObject({ error: unreadableReply.error });
  await expect(firstValueFrom(send())).resolves.toEqual({ httpStatus: 200 });
});
