/*
 * Runs the gift card routes through a sandbox made anew for each test, with a customer signed in.
 * The tests go from linking by PIN and buying to reloading by rule and reading movements. They
 * send requests in the order the app would and read the results back through the routes, so they
 * lean on the balances and card numbers that the sandbox starts with.
 */
import type { FastifyInstance } from 'fastify';
import { beforeEach, describe, expect, it } from 'vitest';
import { createSandbox } from '../../server';
import { signIn } from '../../signIn.testing';

const RULE = '/paymentgateway/pg/v6/customer/giftcard/reload/rule';
/**
 * The second id is the first plus 400,000, as the reload routes expect it.
 */
const fromDad = { giftCardID: 31002, fdcGiftCardID: 431002 };
const rule = { creditCardID: 5000, reloadAmount: '25.00', reloadThreshold: '10.00', autoReload: true };

let app: FastifyInstance;
let ann: Record<string, string>;
beforeEach(async () => {
  app = await createSandbox();
  ann = await signIn(app);
});

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';
const send = async (method: Method, url: string, payload?: object, giftCardID = 31002) => {
  // Routes that take no card id in the body read this header, so the last parameter decides which
  // card they work on.
  const headers = { ...ann, 'VRK-giftCardId': String(giftCardID) };
  const reply = await app.inject({ method, url, payload, headers });
  // The body is spread last, so a status in it replaces the HTTP status. That is why removing a
  // card is expected to give 'archived' and not 200.
  return { status: reply.statusCode, ...reply.json() };
};
const listCards = async () => (await send('GET', '/v6/customer/giftcards?giftCardNumber=true')).giftCards;
const readBalance = async () => (await send('GET', '/v6/customer/giftcard/balance')).balance;
const buy = (reloadAmount: string, creditCardId = 5000) =>
  send('POST', '/v6/customer/giftcard/virtual', { creditCardId, reloadAmount });

describe('a card from a drawer', () => {
  const show = (giftCardNumber: string, pin: string) =>
    send('POST', '/v6/customer/giftcard/balance/pin', { giftCardNumber, pin });
  const link = (giftCardID: number) => send('POST', '/v6/customer/giftcard/link', { alias: '', giftCardID });

  it.each([
    ['with a wrong PIN', '6006491260310108', '20262027', 'GC404'],
    ['that somebody else has', '6006491260310140', '20262026', 'GC409'],
  ])('stays there: one %s', async (_, number, pin, error) => {
    expect(await show(number, pin)).toMatchObject({ status: 409, error });
    // Card 31010 has not been shown to this customer with its right PIN, so linking it by its bare
    // id must fail too.
    expect(await link(31010)).toMatchObject({ status: 409 });
  });

  it('comes into the wallet by its PIN, and goes back with all that is on it', async () => {
    const { giftCardID } = await show('6006491260310108', '20262026');
    await link(giftCardID);
    expect((await listCards()).at(-1)).toMatchObject({ giftCardID, balance: 25, fdcGiftCardID: 431010 });
    expect(await send('DELETE', '/v6/customer/giftcard', undefined, giftCardID)).toMatchObject({ status: 'archived' });
    expect(await show('6006491260310108', '20262026')).toMatchObject({ balance: 25 });
  });
});

it('sells no card beyond the fifth, and none for a sum that isn’t offered or by a card that doesn’t pay', async () => {
  expect(await buy('66.00')).toMatchObject({ error: 'RE400' });
  expect(await buy('20.00', 1)).toMatchObject({ error: 'PG404' });
  // Two cards are there at the start, so three purchases fill the wallet. The two refused before
  // must have left no card behind, or the limit would be reached too soon.
  for (const _ of [3, 4, 5]) expect(await buy('20.00')).toMatchObject({ balance: 20, isVirtual: true });
  expect(await buy('20.00')).toMatchObject({ error: 'GC4091' });
  expect(await listCards()).toHaveLength(5);
});

it('reloads a card once, or from then on by its rule, until that is suspended', async () => {
  await send('POST', RULE, { ...fromDad, reloadRule: { ...rule, autoReload: false } });
  expect(await readBalance()).toBe(32.15);
  expect((await listCards())[1]).toMatchObject({ autoReload: '', reloadRuleID: '' });

  // Having a rule id, even 0, makes this a lasting rule and not a single reload. Nothing is loaded
  // yet, as 32.15 is above the threshold of 10.
  await send('POST', RULE, { ...fromDad, fdcReloadRuleID: 0, reloadRule: rule });
  const [, { reloadRuleID: fdcReloadRuleID }] = await listCards();
  const pay = (cents: number) => send('POST', '/sandbox/gift-cards/pay', { cents });
  // Puts card 31002 first, because the pay control charges the first card in the wallet.
  await send('PUT', '/v6/customer/giftcard/setasprimary');
  await pay(2500);
  // The purchase leaves 7.15, which is below 10, so the rule adds 25 at once.
  expect(await readBalance()).toBe(32.15);

  const suspended = { ...rule, reloadStatus: 'SUSPENDED' };
  await send('PUT', RULE, { ...fromDad, fdcReloadRuleID, reloadRule: suspended });
  await pay(2500);
  expect(await readBalance()).toBe(7.15);
});

it('has every movement on a page, the newest first', async () => {
  const read = (page: number) => send('GET', `/v6/customer/giftcard/transactions?pageNumber=${page}`, undefined, 31001);
  const first = await read(0);
  const pages = [first, ...(await Promise.all([1, 2].map(read)))];
  const amounts = pages.flatMap(({ transactions }) =>
    transactions.map(({ transactionAmount }: { transactionAmount: number }) => transactionAmount),
  );
  expect(first).toMatchObject({ currentPage: 0, totalNumberOfPages: 3 });
  expect(amounts.at(-1)).toBe(50);
  // The sum over all pages must equal the balance, which shows that no movement is lost or
  // repeated between pages. The amounts are fractions of dollars here, hence toBeCloseTo.
  expect(amounts.reduce((sum, amount) => sum + amount, 0)).toBeCloseTo(42.5);
});
