import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { type ChargeAction, checkChargeAction } from '#/state/actions/giftCards/charge';
import { loadGiftCardsAction } from '#/state/actions/giftCards/giftCardList';
import { submitReloadGiftCardAction, submitReloadRuleAction } from '#/state/actions/giftCards/reloadRule';
import {
  loadingModalOpenAction,
  successModalOpenAction,
  virtualGiftCardAction,
} from '#/state/actions/giftCards/virtualGiftCard';
import { getCheckoutDetailsAction } from '#/state/actions/pay/checkoutDetails';
import { payEpics } from '#/state/epics/pay';
import { hotel, lost, type Network, never, startSandbox, tooLate } from '#/state/sandbox.testing';
import type { RootState } from '#/state/storeRef';
import { giftCardsEpics } from '.';

const epics = Object.values(giftCardsEpics);

// The identity provider renews a session for the app that it knows.
vi.mock('#/foundation/config', async importOriginal => ({
  ...(await importOriginal<typeof import('#/foundation/config')>()),
  AUTH_ZERO_CLIENT_ID: (await import('../../../../settings/sandbox.json')).default.AUTH_ZERO_CLIENT_ID,
}));

let sandbox: Awaited<ReturnType<typeof startSandbox>>;
beforeEach(async () => {
  sandbox = await startSandbox();
});
afterEach(() => sandbox.close());

const ids = { giftCardID: 31002, fdcGiftCardID: 431002 };
const rule = { creditCardID: 5000, reloadAmount: '25.00', reloadThreshold: '10.00', autoReload: true };

/** Each of them takes $25 from the credit card, the rules because there is less on the gift card than they want. */
const charges: [string, ChargeAction][] = [
  [
    'a purchase',
    virtualGiftCardAction({ autoReload: false, creditCardId: 5000, reloadAmount: 25, reloadThreshold: 0 }),
  ],
  ['a reload', submitReloadGiftCardAction({ ...ids, reloadRule: { ...rule, autoReload: false } })],
  ['a new rule', submitReloadRuleAction({ ...ids, fdcReloadRuleID: 0, reloadRule: rule })],
  [
    'a rule that is switched on',
    submitReloadRuleAction({ ...ids, fdcReloadRuleID: 7001, reloadRule: { ...rule, reloadStatus: 'ACTIVE' } }),
  ],
];

const REPEATED = 'breaks off, and is sent again by the browser';

/** What happens to the first request that charges. */
const mishaps: Record<string, Network> = {
  'goes well': pass => pass(),
  'loses its answer': pass => pass().then(lost),
  [REPEATED]: pass => pass().then(pass),
  'gets the log-in page of a hotel for an answer': async pass => {
    await pass();
    return hotel();
  },
  'is never answered': pass => pass().then(never),
  'breaks off while the bank is at work': pass => {
    setTimeout(pass, 20_000);
    return lost();
  },
  'breaks off, and the bank needs more than a minute': pass => {
    setTimeout(pass, 75_000);
    return lost();
  },
  'waits too long for what stands before the bank': async pass => {
    setTimeout(pass, 20_000);
    return tooLate();
  },
  'is turned away with a session that has run out': async () => new Response('{"error":"SE401"}', { status: 401 }),
};

const isCharge = ({ method, path }: { method: string; path: string }) =>
  method !== 'GET' && (path.endsWith('/giftcard/virtual') || path.endsWith('/giftcard/reload/rule'));

/** All that the credit card has paid, by the book of the sandbox. */
const readBook = () =>
  sandbox.world.giftCards.flatMap(({ movements }) =>
    movements.flatMap(({ cents, creditCardId }) => (creditCardId === 5000 ? cents : [])),
  );

function meetMishap(mishap: Network) {
  let isOver = false;
  sandbox.setNetwork((pass, request) => {
    if (isOver || !isCharge(request)) return pass();
    isOver = true;
    return mishap(pass, request);
  });
}

describe.each(charges)('%s', (_, charge) => {
  beforeEach(() => {
    const card = sandbox.world.giftCards.find(({ giftCardID }) => giftCardID === ids.giftCardID);
    const isKnown = 'params' in charge && charge.params.fdcReloadRuleID;
    if (isKnown) {
      card?.rules.push({ id: 7001, creditCardId: 5000, cents: 2500, thresholdCents: 1000, isActive: false });
    }
  });

  /** Whether the screen says that the money is there. */
  const isTold = ({ modal, giftCards }: RootState) =>
    charge.type === 'SUBMIT_RELOAD_RULE'
      ? giftCards.giftCards?.some(card => card.giftCardID === ids.giftCardID && card.autoReload === 'true')
      : modal.modalName === 'SUCCESS_MODAL';

  it.each(Object.keys(mishaps))('that %s is paid once, however often it is pressed', async name => {
    const { dispatch, getState } = await sandbox.openApp(...epics);
    // Only what the network repeats by itself needs a gateway that knows a request by its id.
    sandbox.world.isForgetful = name !== REPEATED;
    meetMishap(mishaps[name] ?? never);
    dispatch(charge);
    dispatch(charge);
    await sandbox.letPass(70);
    if (!isTold(getState())) {
      await sandbox.letPass(10);
      dispatch(charge);
      await sandbox.letPass(10);
    }
    expect([readBook(), isTold(getState())]).toEqual([[2500], true]);
  });

  it('that was paid before the gateway broke down is paid once, though nobody can be asked at first', async () => {
    const { dispatch, getState } = await sandbox.openApp(...epics);
    const breakDown = () => new Response('{"error":"SE500"}', { status: 500 });
    sandbox.setNetwork(async (pass, request) => {
      if (!isCharge(request)) return pass();
      sandbox.setNetwork(async () => breakDown());
      await pass();
      return breakDown();
    });
    dispatch(charge);
    await sandbox.letPass(10);
    sandbox.setNetwork(pass => pass());
    dispatch(charge);
    await sandbox.letPass(10);
    expect([readBook(), isTold(getState())]).toEqual([[2500], true]);
  });

  it('that was paid is paid once, though all lists come empty for some minutes', async () => {
    const { dispatch, getState } = await sandbox.openApp(...epics);
    const isEmpty = ({ method, path }: { method: string; path: string }) =>
      path.endsWith('/giftcards') || (method === 'GET' && path.includes('/giftcard'));
    sandbox.world.isForgetful = true;
    sandbox.setNetwork(async (pass, request) => {
      if (!isCharge(request)) return pass();
      sandbox.setNetwork((passOn, next) => (isEmpty(next) ? Promise.resolve(new Response('{}')) : passOn()));
      return pass().then(lost);
    });
    dispatch(charge);
    await sandbox.letPass(200);
    dispatch(charge);
    await sandbox.letPass(10);
    sandbox.setNetwork(pass => pass());
    if (!isTold(getState())) dispatch(charge);
    await sandbox.letPass(10);
    expect([readBook(), isTold(getState())]).toEqual([[2500], true]);
  });

  it('that is under way when the app is closed is paid once, though the customer asks for it again', async () => {
    const { dispatch: begin } = await sandbox.openApp(...epics);
    meetMishap(pass => {
      setTimeout(pass, 20_000);
      return never();
    });
    begin(charge);
    await sandbox.letPass(5);
    const { dispatch, getState } = await sandbox.openApp(...epics);
    for (const seconds of [20, 10]) {
      dispatch(charge);
      await sandbox.letPass(seconds);
    }
    expect([readBook(), isTold(getState())]).toEqual([[2500], true]);
  });
});

const reload = submitReloadGiftCardAction({ ...ids, reloadRule: { ...rule, autoReload: false } });
const [ERROR, SUCCESS] = ['ERROR_MODAL', 'SUCCESS_MODAL'];

it.each([
  ['a reload', reload],
  ['a new rule', submitReloadRuleAction({ ...ids, fdcReloadRuleID: 0, reloadRule: rule })],
])('%s for a card that was removed on another phone is refused in the gateway’s own words', async (_, charge) => {
  const { dispatch, getState } = await sandbox.openApp(...epics);
  dispatch(loadGiftCardsAction());
  await sandbox.letPass(2);
  const card = sandbox.world.giftCards.find(({ giftCardID }) => giftCardID === ids.giftCardID);
  Object.assign(card ?? {}, { customerId: undefined });
  dispatch(charge);
  await sandbox.letPass(5);
  expect(getState().modal).toMatchObject({
    modalName: ERROR,
    modalProps: { description: 'We can’t find this gift card.' },
  });
  expect(getState().giftCards.giftCards?.map(({ giftCardID }) => giftCardID)).toEqual([31001]);
});

it.each<[string, Network]>([
  ['can’t be sent', lost],
  ['meets the log-in page of a hotel', async () => hotel()],
  ['meets a gateway that gives up', async () => tooLate()],
  ['is refused without a word', async () => new Response('<html>Not Found</html>', { status: 404 })],
])('a reload that %s before it has begun has charged nothing, and says so', async (_, mishap) => {
  const { dispatch, getState } = await sandbox.openApp(...epics);
  sandbox.setNetwork(mishap);
  dispatch(reload);
  await sandbox.letPass(60);
  expect(getState().modal).toMatchObject({ modalName: ERROR, modalProps: { title: 'Nothing Was Charged' } });
});

it.each([
  ['Auto reload', 2500],
  ['Refund', 2500],
  ['Reload', 1500],
] as const)('a reload that never arrived isn’t made by an “%s” of %i cents', async (kind, cents) => {
  const { dispatch, getState } = await sandbox.openApp(...epics);
  meetMishap(() => {
    const card = sandbox.world.giftCards.find(({ giftCardID }) => giftCardID === ids.giftCardID);
    card?.movements.push({ at: new Date().toISOString(), kind, cents });
    return lost();
  });
  dispatch(reload);
  await sandbox.letPass(70);
  expect(getState().modal.modalName).toBe(ERROR);
});

const roadTrips = { giftCardID: 31001, fdcGiftCardID: 431001 };

it.each([
  ['a reload', reload, submitReloadGiftCardAction({ ...roadTrips, reloadRule: { ...rule, autoReload: false } })],
  [
    'a new rule',
    submitReloadRuleAction({ ...ids, fdcReloadRuleID: 0, reloadRule: rule }),
    submitReloadRuleAction({ ...roadTrips, fdcReloadRuleID: 0, reloadRule: rule }),
  ],
])('%s is made and found, though nobody knows what became of another card’s', async (_, wish, ofOther) => {
  const { dispatch, getState } = await sandbox.openApp(...epics);
  meetMishap(lost);
  dispatch(ofOther);
  await sandbox.letPass(70);
  const other = sandbox.world.giftCards.find(({ giftCardID }) => giftCardID === roadTrips.giftCardID);
  other?.rules.push({ id: 7001, creditCardId: 5000, cents: 4000, thresholdCents: 0, isActive: true });
  meetMishap(pass => pass().then(lost));
  dispatch(loadingModalOpenAction(true));
  dispatch(wish);
  await sandbox.letPass(5);
  expect(readBook()).toEqual([2500]);
  expect(getState().modal.modalName).not.toBe(ERROR);
});

it.each([
  ['forward', 5],
  ['back', -5],
])('a lost reload is over after two minutes, though the phone’s clock is set %s', async (_, minutes) => {
  const { dispatch, getState } = await sandbox.openApp(...epics);
  meetMishap(lost);
  dispatch(reload);
  await sandbox.letPass(70);
  vi.setSystemTime(Date.now() + minutes * 60_000);
  dispatch(reload);
  await sandbox.letPass(5);
  expect([getState().modal.modalName, readBook()]).toEqual([ERROR, []]);
  await sandbox.letPass(50);
  dispatch(reload);
  await sandbox.letPass(5);
  expect([getState().modal.modalName, readBook()]).toEqual([SUCCESS, [2500]]);
});

it.each([
  ['40.00', /^Your last reload went through after all/],
  // The customer has what they asked for.
  ['25.00', /^Your card was reloaded/],
])(
  'a lost reload that turns out to be made is told for what it is to who asks for $%s since',
  async (reloadAmount, text) => {
    const { dispatch, getState } = await sandbox.openApp(...epics);
    meetMishap(pass => {
      setTimeout(pass, 75_000);
      return lost();
    });
    dispatch(reload);
    await sandbox.letPass(70);
    const next = submitReloadGiftCardAction({ ...ids, reloadRule: { ...rule, reloadAmount, autoReload: false } });
    dispatch(next);
    await sandbox.letPass(10);
    dispatch(checkChargeAction(next));
    await sandbox.letPass(10);
    expect(getState().modal).toMatchObject({
      modalName: SUCCESS,
      modalProps: { content: expect.stringMatching(text) },
    });
    expect(readBook()).toEqual([2500]);
  },
);

it('a purchase whose answer was lost is found in a list that doesn’t say which cards were bought here', async () => {
  const { dispatch, getState } = await sandbox.openApp(...epics);
  sandbox.setNetwork(async (pass, request) => {
    const answer = await pass();
    if (isCharge(request)) return lost();
    return request.path.endsWith('/giftcards')
      ? new Response((await answer.text()).replaceAll(/"isVirtual":\w+,?/g, ''))
      : answer;
  });
  dispatch(virtualGiftCardAction({ autoReload: false, creditCardId: 5000, reloadAmount: 25, reloadThreshold: 0 }));
  await sandbox.letPass(10);
  expect([getState().modal.modalName, readBook()]).toEqual([SUCCESS, [2500]]);
});

it.each([
  ['the list', loadGiftCardsAction()],
  ['the Scan tab', getCheckoutDetailsAction()],
])(
  'a purchase isn’t begun on a list without the cards that %s has: any would pass for the new one',
  async (_, load) => {
    const { dispatch, getState } = await sandbox.openApp(...epics, payEpics.createGetCheckoutDetailsEpic);
    dispatch(load);
    await sandbox.letPass(2);
    sandbox.setNetwork(pass => {
      sandbox.setNetwork(passOn => passOn());
      return pass().then(() => new Response('{}'));
    });
    const purchase = virtualGiftCardAction({
      autoReload: false,
      creditCardId: 5000,
      reloadAmount: 25,
      reloadThreshold: 0,
    });
    dispatch(purchase);
    await sandbox.letPass(5);
    expect([getState().modal.modalName, readBook()]).toEqual([ERROR, []]);
    dispatch(purchase);
    await sandbox.letPass(5);
    expect([getState().modal.modalName, readBook()]).toEqual([SUCCESS, [2500]]);
  },
);

it.each<[string, ChargeAction, object]>([
  [
    'a purchase',
    virtualGiftCardAction({ autoReload: false, creditCardId: 5000, reloadAmount: 25, reloadThreshold: 0 }),
    {},
  ],
  // Closing the dialog reads the balance.
  ['a reload', reload, { confirmAction: { isUnseen: true } }],
])('%s that was paid says so, though nothing can be loaded after it', async (_, charge, modalProps) => {
  const { dispatch, getState } = await sandbox.openApp(...epics, ...Object.values(payEpics));
  let isPaid = false;
  sandbox.setNetwork(async (pass, request) => {
    if (isPaid) return new Response('{"error":"SE500","displayType":"Custom Dialog"}', { status: 500 });
    isPaid = isCharge(request);
    return pass();
  });
  dispatch(charge);
  await sandbox.letPass(10);
  expect(getState().modal).toMatchObject({ modalName: SUCCESS, modalProps });
  expect(readBook()).toEqual([2500]);
});

it.each([
  ['its own sign of work', loadingModalOpenAction(true), false],
  ['no word of a purchase that nobody has read yet', successModalOpenAction(), true],
])('a rule that is saved takes away %s', async (_, dialog, stays) => {
  const { dispatch, getState } = await sandbox.openApp(...epics);
  dispatch(submitReloadRuleAction({ ...ids, fdcReloadRuleID: 0, reloadRule: rule }));
  dispatch(dialog);
  await sandbox.letPass(5);
  expect(getState().giftCards.giftCards?.some(card => card.autoReload === 'true')).toBe(true);
  expect(getState().modal.isActive).toBe(stays);
});

it('a rule whose first answer was lost is the one that is changed when the customer saves another sum', async () => {
  const { dispatch } = await sandbox.openApp(...epics);
  meetMishap(pass => {
    setTimeout(pass, 75_000);
    return lost();
  });
  for (const reloadAmount of ['25.00', '40.00']) {
    dispatch(submitReloadRuleAction({ ...ids, fdcReloadRuleID: 0, reloadRule: { ...rule, reloadAmount } }));
    await sandbox.letPass(80);
  }
  const card = sandbox.world.giftCards.find(({ giftCardID }) => giftCardID === ids.giftCardID);
  expect(card?.rules).toMatchObject([{ cents: 4000, isActive: true }]);
  expect(readBook()).toEqual([2500]);
});
