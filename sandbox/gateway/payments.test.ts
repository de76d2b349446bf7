/*
 * Drives the sandbox's payment gateway through its routes with Fastify's inject, and calls
 * charging, refunding and the slip search directly on a world made in the test. Before each test a
 * new sandbox is made and a customer signs in, whose headers go along with what send asks. Adding
 * a card takes two steps in order: a passcode is read from the sandbox mail and exchanged for a
 * token, then the card goes out with its number encrypted under the gateway's public key.
 */
import { constants, publicEncrypt } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { beforeEach, describe, expect, it } from 'vitest';
import settings from '../../settings/sandbox.json';
import { signToken } from '../identity/jwt';
import { createSandbox } from '../server';
import { signIn } from '../signIn.testing';
import { createWorld, type World } from '../world';
import type { Order } from '../world/orderRecord';
import { createOrder } from '../world/orders';
import { findPurse, paymentKinds } from '../world/purses';
import { chargePayment, refundPayment } from './charges';
import { balanceOf, listGiftCards } from './giftCards/accounts';
import { findSlips } from './payments';

type Headers = Record<string, string>;

const GATEWAY = '/paymentgateway/pg/v6/customer/payment';
const VISA = '4111111111111111';

let app: FastifyInstance;
let ann: Headers;
beforeEach(async () => {
  app = await createSandbox();
  ann = await signIn(app);
});

const send = async (method: 'GET' | 'POST' | 'PUT', url: string, payload?: object, headers: Headers = {}) => {
  // Headers given by a test come last and win over those of the log-in. The body is spread after
  // the HTTP status, so a field named status in an answer would replace it.
  const reply = await app.inject({ method, url, payload, headers: { ...ann, ...headers } });
  return { status: reply.statusCode, ...reply.json() };
};

/** What the app has once the customer has typed the code from the letter. */
async function answerPasscode(): Promise<Headers> {
  const client_id = settings.AUTH_ZERO_OTP_CLIENT_ID;
  await send('POST', '/passwordless/start', { client_id, email: 'ann@example.com' });
  // The code is the first six characters of the subject of the first mail in the list.
  const [{ subject }] = (await app.inject('/sandbox/mail')).json();
  const { access_token } = await send('POST', '/oauth/token', {
    grant_type: 'http://auth0.com/oauth/grant-type/passwordless/otp',
    client_id,
    username: 'ann@example.com',
    otp: subject.slice(0, 6),
    scope: 'payments',
    audience: 'http://localhost/mobile-backend',
  });
  return { 'payment-authorization': `Bearer ${access_token}` };
}

/**
 * Has to mirror decrypt in paymentKey.ts: the key comes as base64 around PEM text, and padding and
 * hash must be the same on both sides. Base64 can hold +, / and =, so the result is URI-encoded,
 * which decrypt undoes first.
 */
function encrypt(number: string, base64Key: string) {
  const key = {
    key: Buffer.from(base64Key, 'base64').toString(),
    padding: constants.RSA_PKCS1_OAEP_PADDING,
    oaepHash: 'sha1',
  };
  return encodeURIComponent(publicEncrypt(key, Buffer.from(number)).toString('base64'));
}

/**
 * The number goes out as ciphertext, with its first six and last four digits in the clear: 411111
 * and 1111 for VISA. The fields are spread last, so a test can spoil one property of an otherwise
 * good card.
 */
async function provision(number: string, proof: Headers, fields: object = {}) {
  const { publicKey } = await send('GET', `${GATEWAY}/provision/creditcard/supportedandkey`);
  const card = {
    userPaymentSourceId: null,
    firstSixDigits: number.slice(0, 6),
    lastFourDigits: number.slice(-4),
    zipCode: '67496',
    expiration: { month: '07', year: '39' },
    cvv: '123',
    ecd: encrypt(number, publicKey),
    termsAccepted: true,
    ...fields,
  };
  return send('POST', `${GATEWAY}/provision/creditcard`, card, proof);
}

const listMethods = async () => (await send('GET', '/v6/application/customer/paymentMethod')).paymentMethods;

describe('a card for orders and fuel', () => {
  it('is one of the ways to pay once it is added, until it is removed', async () => {
    const { userPaymentSourceId } = await provision(VISA, await answerPasscode());
    const [card] = (await listMethods()).creditCards;
    expect(card).toMatchObject({ userPaymentSourceId, description: 'Visa...1111', cardType: 'Visa' });
    // toEqual minds the order of an array, so this also fixes the order of the keys in the answer.
    // The wallet is googlePay since the device of this log-in isn't listed as iOS.
    expect(Object.keys(await listMethods())).toEqual(['giftCard', 'creditCards', 'googlePay']);

    const choice = { paymentMethodId: paymentKinds.creditCard, userPaymentSourceId };
    await send('POST', '/v6/application/customer/defaultPayment', choice);
    expect((await listMethods()).creditCards).toMatchObject([{ defaultFlag: true }]);
    await send('POST', `${GATEWAY}/provision/creditcard/remove`, { userPaymentSourceId });
    expect((await listMethods()).creditCards).toEqual([]);
  });

  // A row holds a title, a number, the fields that override the good card, and the expected code.
  // In the first, the number ends in 1111 while 1112 is claimed.
  it.each([
    ['whose number is not the encrypted one', VISA, { lastFourDigits: '1112' }, 'PG4000'],
    ['encrypted for somebody else', VISA, { ecd: 'bm90aGluZw%3D%3D' }, 'PG4000'],
    ['of a brand that nobody takes', '3530111333300000', {}, 'PG415'],
    ['that its bank declines', '4000000000000002', {}, 'PG403'],
    ['without the customer’s agreement', VISA, { termsAccepted: false }, 'PG4001'],
  ])('is refused: one %s', async (_, number, fields, error) => {
    expect(await provision(number, await answerPasscode(), fields)).toMatchObject({ status: 409, error });
    expect((await listMethods()).creditCards).toEqual([]);
  });

  it('stays with the orders that it has paid, and with no other', async () => {
    const { userPaymentSourceId } = await provision(VISA, await answerPasscode());
    const pay = async (payment: object) => {
      const order = { storeNumber: '01204', deliveryMethod: 0 };
      const menuItems = [{ menuItemUUID: 'trail-mix', menuItemQuantity: 1 }];
      const { orderId } = await send('POST', '/v6/orders/bag', { ...order, menuItems });
      await send('POST', `/paymentgateway/pg/v6/orders/${orderId}/submit`, { ...order, ...payment });
      return orderId;
    };
    const byCard = await pay({ paymentMethodId: paymentKinds.creditCard, userPaymentSourceId });
    // The credit card's id is sent as a gift card id here, so looking up a card by number alone,
    // without the kind, would give this order card details.
    const byGift = await pay({ paymentMethodId: paymentKinds.giftCard, giftCardId: userPaymentSourceId });
    expect((await send('GET', `/v6/orders/${byGift}`)).paymentDetails).toBeUndefined();
    // The card is removed before the order is read, so its details have to outlast the purse's
    // list of cards. The expiry is written year first: month 07 and year 39 give 39/07.
    await send('POST', `${GATEWAY}/provision/creditcard/remove`, { userPaymentSourceId });
    const paymentDetails = { ccType: 'Visa', ccLastFourDigits: '1111', ccExpiry: '39/07' };
    expect(await send('GET', `/v6/orders/${byCard}`)).toMatchObject({ paymentDetails });
  });

  it('is added once, however often it is sent', async () => {
    // One proof serves both requests, so the second is turned down for the card itself and not for
    // the passcode.
    const proof = await answerPasscode();
    await provision(VISA, proof);
    expect(await provision(VISA, proof)).toMatchObject({ status: 409, error: 'PG4090' });
  });

  it('is nobody’s where the chain has switched them off', async () => {
    await send('POST', '/sandbox/preferences', { 'in.app.payment.creditcard.enabled': 'off' });
    expect(await send('GET', `${GATEWAY}/provision/creditcard`)).toMatchObject({ error: 'COF001' });
  });
});

// The proofs are functions because the table is built before beforeEach has run, when ann has no
// value yet.
it.each([
  ['no token', async () => ({})],
  ['the token of the log-in', async () => ({ 'payment-authorization': String(ann.authorization) })],
  ['somebody else’s', async () => proofFor('auth0|5f0a2', 300)],
  ['one that has run out', async () => proofFor('auth0|5f0a1', -1)],
])('asks for a passcode before a card is added: %s will not do', async (_, createProof) => {
  const creditCard = { description: '', number: VISA, expiration: { month: '07', year: '2039' } };
  const proof: Headers = await createProof();
  const card = { customerID: '100021', creditCard };
  expect(await send('POST', `${GATEWAY}/creditcard`, card, proof)).toMatchObject({ status: 403, error: 'PG4030' });
  expect(await provision(VISA, proof)).toMatchObject({ status: 403 });
});

/**
 * The lifetime counts from the signing, so -1 seconds gives a token that has already run out.
 */
async function proofFor(sub: string, seconds: number): Promise<Headers> {
  return { 'payment-authorization': `Bearer ${await signToken({ sub, aud: '/mobile-backend' }, seconds)}` };
}

it('keeps saved cards, and never their numbers', async () => {
  const creditCard = { description: 'Travel', number: VISA, expiration: { month: '07', year: '2039' } };
  const proof = await answerPasscode();
  const { creditCards } = await send('POST', `${GATEWAY}/creditcard`, { customerID: '100021', creditCard }, proof);
  const { id } = creditCards.at(-1);
  // The empty description must replace the old one and not be taken for a missing field.
  await send('PUT', `${GATEWAY}/creditcard`, { id, description: '', expiration: { month: '01', year: '2040' } });
  const listed = await send('GET', `${GATEWAY}/creditcards`);
  expect(listed.creditCards.at(-1)).toMatchObject({ description: '', lastFour: '1111', expiration: { month: '01' } });
  // The last four digits, 1111, may be shown. 41111 is how the number begins, so it would turn up
  // if the number were listed in full.
  expect(JSON.stringify(listed)).not.toContain('41111');
  await send('POST', `${GATEWAY}/creditcard/remove`, { creditCardID: id });
  expect(await send('GET', `${GATEWAY}/creditcards`)).toMatchObject({
    creditCards: [{ lastFour: '4242' }],
    addCreditCard: true,
  });
});

it('pins one gift card before the others', async () => {
  const pin = (id: number, isPinnedToFront: boolean) =>
    send('PUT', `/v6/customer/giftcard/${id}/pinnedToFront`, { isPinnedToFront });
  const pinned = async () =>
    (await send('GET', '/v6/application/checkout/home')).giftCards.map(
      ({ isPinned }: { isPinned: boolean }) => isPinned,
    );
  // Pinning 31002 has to release 31001: the flags go from true, false to false, true. Taking the
  // pin from 31002 then leaves none.
  await pin(31001, true);
  await pin(31002, true);
  expect(await pinned()).toEqual([false, true]);
  await pin(31002, false);
  expect(await pinned()).toEqual([false, false]);
});

it('has a slip for an order from the time on at which it is picked up', () => {
  const placing = {
    paymentMethodId: 1,
    paid: 5,
    tip: 0,
    donation: 0,
    placedAt: new Date().toISOString(),
    isAsap: true,
    tripOptions: [],
    instructions: '',
    isContactless: false,
  };
  // Uses world, which is declared further down; that works because the first call comes after it.
  // Negative minutes put the pickup in the past.
  const order = (minutes: number, fields: Partial<Order> = {}): Order => ({
    ...createOrder(world.orderBook, { customerId: '100021', storeNumber: '00571', deliveryMethod: 0 }),
    state: 'SUBMITTED',
    placing: { ...placing, isAsap: false, pickupDateTime: new Date(Date.now() + minutes * 60_000).toISOString() },
    ...fields,
  });
  const world = createWorld();
  // Ten minutes past is ready, 200 minutes past is beyond the two hours of a slip, ten minutes
  // ahead is pending, and the cancelled order is left out although its time would fit.
  world.orderBook.orders = [order(-10), order(-200), order(10), order(-10, { state: 'CANCELLED' })];
  const [ready, , waiting] = world.orderBook.orders;
  expect(findSlips(world, '100021')).toEqual({ ready: [ready], pending: [waiting] });
});

it('knows from the phone’s wallet that it holds the rewards card', async () => {
  const inWallet = async () => (await send('GET', '/v6/wallet/pass/google/rewardscard')).inWallet;
  expect(await inWallet()).toBe(false);
  const { jwt } = await send('POST', '/v6/wallet/pass/google/rewardscard');
  await send('POST', '/sandbox/google-wallet', { jwt });
  expect(await inWallet()).toBe(true);
});

describe('a payment', () => {
  const customer = '100021';
  const gift = { paymentMethodId: paymentKinds.giftCard, giftCardId: 31001 };
  const wallet = { paymentMethodId: paymentKinds.googlePay, paymentData: 'sandbox-wallet-1' };
  const balanceIn = (world: World) => listGiftCards(world, customer).map(balanceOf)[0];

  it('is taken once, and given back once', () => {
    const world = createWorld();
    const purchase = { reference: '900', amount: 12.35, payment: gift };
    // toBe compares identity, so the second charge with the same reference must return the very
    // same record. 42.5 less 12.35 leaves 30.15, which shows that the money went once.
    expect(chargePayment(world, customer, purchase)).toBe(chargePayment(world, customer, purchase));
    expect(balanceIn(world)).toBe(30.15);
    expect(refundPayment(world, customer, '900')).toMatchObject({ cents: 1235, isRefunded: true });
    expect([refundPayment(world, customer, '900'), balanceIn(world)]).toEqual([undefined, 42.5]);
  });

  // 42.51 is one cent more than the gift card holds. Rows without an amount charge 5.
  it.each([
    ['more than the gift card has', { ...gift, amount: 42.51 }, 'PG402'],
    ['an unknown card', { paymentMethodId: paymentKinds.creditCard, userPaymentSourceId: 1 }, 'PG404'],
    ['an expired card', { paymentMethodId: paymentKinds.creditCard, userPaymentSourceId: 7 }, 'PG410'],
    ['a card that the bank declines', { paymentMethodId: paymentKinds.creditCard, userPaymentSourceId: 8 }, 'PG403'],
    ['a wallet that has not been asked', { ...wallet, paymentData: undefined }, 'PG401'],
    ['a wallet’s word that has paid already', { ...wallet, paymentData: { data: 'sandbox-wallet-0' } }, 'PG401'],
    ['nothing', { paymentMethodId: 0 }, 'PG400'],
  ])(
    'is refused, and nothing taken, with %s',
    (_, { amount = 5, ...payment }: { amount?: number; paymentMethodId: number }, code) => {
      const world = createWorld();
      const purse = findPurse(world, customer);
      // The bank would decline both cards, but 7 has also expired. Its PG410 shows that the expiry
      // is looked at before the bank's answer; 8 is still valid and gets PG403.
      const card = { brand: 'Visa', lastFour: '0341', expiryMonth: 1, expiryYear: 2020, isDeclined: true };
      purse.inAppCards = [
        { ...card, id: 7 },
        { ...card, id: 8, expiryYear: 2090 },
      ];
      purse.spentTokens = ['sandbox-wallet-0'];
      expect(() => chargePayment(world, customer, { reference: '900', amount, payment })).toThrow(
        expect.objectContaining({ code }),
      );
      // A refusal must leave no trace: no charge recorded, and the balance as it was.
      expect([purse.charges, balanceIn(world)]).toEqual([[], 42.5]);
    },
  );
});
