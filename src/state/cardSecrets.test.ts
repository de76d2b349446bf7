/*
 * Sends cards through the store with the root epics running, lets the server fail or echo in many
 * ways, and then searches everything the app has left behind for the card's secrets. Crash
 * reports, collected events and console output gather in the shared `recorded` list, to which the
 * tests add the state and both browser storages after each answer. At the end the list is turned
 * into one string, and no secret may occur in it. A shared `outcome` index selects the server's
 * next answer, so the attempts have to run one after another.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { provisionCard } from '#/pay/credit-card/provisionCard';
import { reportCrash } from '#/platform/crashReporter';
import { startCustomerData } from '#/platform/customerData';
import type { AppAction } from './actions';
import { addGiftCardAction } from './actions/giftCards/addGiftCard';
import { addCreditCardAction, getSupportedInAppCreditCardsAction } from './actions/pay/creditCard';
import { typedCard } from './actions/pay/creditCard.testing';
import { setPaymentTokenAction } from './actions/session/session';
import { rootEpics } from './epics/rootEpic';
import { recordConsole, recorded } from './recorded.testing';
import { setUserInfo } from './services/session/credentials';
import { serve, signIn, tokenFor } from './store.testing';

// Vitest lifts these mocks above the imports, which is why the helper is imported inside the
// factory. The module's own exports are passed to `recordCalls` rather than replaced by stubs.
vi.mock('#/platform/crashReporter', async original =>
  (await import('./recorded.testing')).recordCalls(await original()),
);
vi.mock('#/platform/eventCollector', () => ({ collectEvent: (...event: unknown[]) => recorded.push(event) }));

afterEach(() => vi.unstubAllGlobals());

const NUMBER = '378282246310005';
const form = { ...typedCard, cardNumber: NUMBER, cvv: '9137', cardType: 'AmeX' };

const refusal = { error: 'PG400', displayType: 'Custom Dialog' };

/** All that can become of a new card, the worst first; a gateway that repeats what it was sent among it. */
const outcomes = (body: unknown): (() => { status?: number; body?: unknown })[] => [
  () => {
    // The request's body ends up in the error's message, so a handler that logs or stores the
    // message would leak the card.
    throw new TypeError(`Failed to send ${JSON.stringify(body)}`);
  },
  () => ({ status: 500 }),
  () => ({ status: 401, body: { ...refusal, description: JSON.stringify(body) } }),
  () => ({ status: 403, body: { ...refusal, description: 'Locked', sent: body } }),
  () => ({ status: 404, body: { ...refusal, description: `No card 3782-822463-10005 (9137)` } }),
  () => ({ status: 409, body: { ...refusal, description: `Security code 9137 is wrong` } }),
  () => ({ status: 400, body: { error: JSON.stringify(body) } }),
  () => ({ body: {} }),
  () => ({ body: { sent: body, userPaymentSourceId: 1, creditCards: [{ id: 1, status: 'ACTIVE', number: NUMBER }] } }),
];

/**
 * Makes a fresh RSA key for the in-app way, as a PEM text that is encoded in Base64 once more. The
 * private half is dropped, since nothing here decrypts.
 */
async function createKey() {
  const { generateKeyPairSync } = await import('node:crypto');
  const { publicKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
  return btoa(publicKey.export({ type: 'spki', format: 'pem' }).toString());
}

it('leaves no trace of a card, whatever breaks on its way', async () => {
  recordConsole();
  const key = await createKey();
  let outcome = 0;
  // Only the posting of a new card gets the outcome under test, built from the body of the newest
  // request; other calls fail with 500.
  const sent = serve(({ url, method }) => {
    const isNewCard = method === 'POST' && url.endsWith('/creditcard');
    return isNewCard ? (outcomes(sent.at(-1)?.body)[outcome]?.() ?? {}) : { status: 500 };
  });
  startCustomerData('');
  const { dispatch, dispatched, getState, credentials } = signIn({}, ...rootEpics);
  await setUserInfo(credentials);
  // The token is a secret as well: its middle part is searched for at the end.
  const paymentToken = tokenFor(10, { jti: 'the-passcode-was-right' });
  dispatch(setPaymentTokenAction(paymentToken));

  // The session keeps the payment token by design, so it is blanked here; elsewhere in the state
  // it would still be found.
  const keepTraces = () => {
    const { session, ...state } = getState();
    recorded.push(state, { ...session, paymentToken: '' }, { ...localStorage }, { ...sessionStorage });
  };
  const circumstances = { phonePlace: null, termsAccepted: true };
  // Counts the finished attempts before dispatching and waits for one more, whether success or
  // failure, so that `outcome` doesn't move on while a request is open.
  const add = async (action: AppAction) => {
    const isEnd = ({ type }: AppAction) => /^ADD_(INAPP_)?CREDIT_CARD_(SUCCESS|FAILURE)$/.test(type);
    const ended = dispatched.filter(isEnd).length;
    dispatch(action);
    await vi.waitFor(() => expect(dispatched.filter(isEnd)).toHaveLength(ended + 1));
    // What one answer leaves behind, the next may clear.
    keepTraces();
  };
  // There are nine outcomes and two ways to add a card, hence 18 card requests.
  const count = outcomes({}).length;
  for (outcome = 0; outcome < count; outcome += 1) {
    await add(addCreditCardAction(form));
    await add(provisionCard({ ...form }, { ...circumstances, publicKey: key }));
  }
  // With this key the in-app way has to give up before sending: the count below stays at 18, and
  // the unusable key must show up in the record.
  dispatch(provisionCard(form, { ...circumstances, publicKey: 'bm8ga2V5' }));
  dispatch(getSupportedInAppCreditCardsAction());
  reportCrash(new Error('the end'));

  const cards = sent.filter(({ url }) => url.endsWith('/creditcard'));
  expect(cards).toHaveLength(2 * count);
  keepTraces();
  // Joins digits that a single space or hyphen separates, so that 3782-822463-10005 is found as
  // 378282246310005.
  const everything = JSON.stringify(recorded).replace(/(?<=\d)[ -](?=\d)/g, '');
  // Proves that the recording worked; an empty record would pass the search for secrets too.
  for (const trace of ['pay_add_credit_card', 'card-encryption-key-unusable', 'the end']) {
    expect(everything).toContain(trace);
  }

  // Cuts the 15 digits into nine overlapping runs of seven, from 3782822 to 6310005. A longer
  // piece of the number contains one of them, while six digits or fewer, such as the last four,
  // may remain.
  const digits = Array.from({ length: NUMBER.length - 6 }, (_, place) => NUMBER.slice(place, place + 7));
  // Bodies without `ecd` turn into the text 'undefined' and drop out, which leaves one encrypted
  // card for each outcome.
  const encrypted = cards.map(({ body }) => String(Object(body).ecd)).filter(text => text !== 'undefined');
  expect(encrypted).toHaveLength(count);
  const secrets = [...digits, ...encrypted, paymentToken.split('.')[1] ?? ''];
  expect(secrets.filter(secret => everything.includes(secret))).toEqual([]);
  // The word boundaries keep a longer number that happens to contain these four digits from
  // failing the test.
  expect(everything).not.toMatch(/\b9137\b/);
});

it('leaves no trace of the number and the PIN of a gift card either', async () => {
  recordConsole();
  // The list is shared by the tests of this module, so what the card test left is cleared first.
  recorded.length = 0;
  const card = { giftCardNumber: '6006491260310108', pin: '20262031' };
  const refusals = (body: unknown): { status?: number; body?: unknown }[] => [
    { status: 500 },
    { status: 409, body: { ...refusal, description: `No card 6006 4912 6031 0108 with 20262031` } },
    { status: 400, body: { error: JSON.stringify(body) } },
    { body: { sent: body, giftCardID: 31010, pin: card.pin } },
  ];
  let outcome = 0;
  const sent = serve(({ url }) =>
    url.endsWith('/pin') ? (refusals(sent.at(-1)?.body)[outcome] ?? {}) : { status: 500 },
  );
  const { dispatch, dispatched, getState, credentials } = signIn({}, ...rootEpics);
  await setUserInfo(credentials);
  for (outcome = 0; outcome < refusals({}).length; outcome += 1) {
    dispatch(addGiftCardAction(card));
    const isEnd = ({ type }: AppAction) => /^ADD_GIFT_CARD_(SUCCESS|FAIL)$/.test(type);
    await vi.waitFor(() => expect(dispatched.filter(isEnd)).toHaveLength(outcome + 1));
    recorded.push(getState(), { ...localStorage }, { ...sessionStorage });
  }
  // Makes sure that the number and the PIN really went out four times; otherwise their absence
  // below would prove nothing.
  expect(sent.filter(({ url }) => url.endsWith('/pin')).map(({ body }) => body)).toMatchObject(
    refusals({}).map(() => card),
  );
  const everything = JSON.stringify(recorded).replace(/(?<=\d)[ -](?=\d)/g, '');
  expect([card.giftCardNumber, card.pin].filter(secret => everything.includes(secret))).toEqual([]);
});
