import { merge, Subject, takeUntil } from 'rxjs';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { signOutHere } from '#/app-entry-point/startUp';
import { OfflineModeTrigger, PlainLocalStorage } from '#/foundation/constants';
import { setPlainItem } from '#/foundation/localStorage';
import { phone } from '#/platform/phone';
import type { AppAction } from '#/state/actions';
import { closeModalAction } from '#/state/actions/app/modal';
import { setOnlineAction } from '#/state/actions/app/network';
import { loadBagDetailsAction } from '#/state/actions/bag/orderBag';
import { orderProcessingModalOpenAction } from '#/state/actions/bag/orderDialogs';
import { deselectOfferFromBagAction } from '#/state/actions/rewards/orderRewards';
import {
  getRewardsAction,
  offlineRewardsSyncAction,
  rewardInStoreRedemptionAction,
  selectOfferAction,
} from '#/state/actions/rewards/rewards';
import {
  getAppPreferenceSuccessAction,
  initializeAction,
  loadLocallyStoredDataAction,
} from '#/state/actions/session/session';
import { bagEpics } from '#/state/epics/bag';
import { ownLookAgainEpic } from '#/state/epics/lookAgain';
import type { Epic } from '#/state/epics/runner';
import { createInitializerEpic, loadLocallySavedDataEpic } from '#/state/epics/session/appStart';
import { countChosen } from '#/state/reducers/rewards/openSelections';
import { getSpendablePoints } from '#/state/reducers/rewards/spendablePoints';
import { hotel, lost, type Network, never, startSandbox, tooLate } from '#/state/sandbox.testing';
import { initialize, loadLocallyStoredData } from '#/state/services/session/startUp';
import { createRewardsAccount } from '../../../../sandbox/world/rewards';
import { countPoints, earnPoints, spendPoints } from '../../../../sandbox/world/rewards/points';
import { rewardsEpics } from '.';
import { rewardsLaterEpics } from './later';

vi.mock('#/foundation/config', async importOriginal => ({
  ...(await importOriginal<typeof import('#/foundation/config')>()),
  FUEL_BURN_ENABLED: 'true',
}));
const FUEL_OFFERS = { preferenceCategory: 'rewards.fuel.burn.enabled', description: 'true' };

let sandbox: Awaited<ReturnType<typeof startSandbox>>;
const testEnd = new Subject<void>();
beforeEach(async () => {
  sandbox = await startSandbox();
  // It books whatever comes, be it the same once more.
  sandbox.world.isForgetful = true;
  await setPlainItem(PlainLocalStorage.IS_LOGGED_IN_USER, true);
});
afterEach(() => {
  testEnd.next();
  return sandbox.close();
});

const goOnline = (isOnline: boolean) =>
  setOnlineAction(isOnline, isOnline ? OfflineModeTrigger.INAPPLICABLE_APP_ONLINE : OfflineModeTrigger.NETWORK);

const epics: Epic[] = [
  createInitializerEpic(initialize),
  loadLocallySavedDataEpic(loadLocallyStoredData),
  ownLookAgainEpic,
  ...Object.values({ ...bagEpics, ...rewardsEpics, ...rewardsLaterEpics }),
];

/** As on any day: first there is what the phone has kept. */
async function openApp() {
  const closing = new Subject<void>();
  const untilClosed =
    (epic: Epic): Epic =>
    (on, getState) =>
      epic(on, getState).pipe(takeUntil(merge(closing, testEnd)));
  const { dispatch, getState } = await sandbox.openApp(...epics.map(untilClosed));
  dispatch(goOnline(true));
  dispatch(getAppPreferenceSuccessAction({ preferences: [FUEL_OFFERS] }));
  dispatch(loadLocallyStoredDataAction());
  await sandbox.letPass(1);
  dispatch(initializeAction());
  await sandbox.letPass(1);
  return { dispatch, getState, close: () => closing.next() };
}
type App = Awaited<ReturnType<typeof openApp>>;

const idsOf = (offers: readonly { offerId?: unknown }[]) => offers.map(({ offerId }) => offerId);

/** What the customer sees who goes to look. */
async function readScreen({ dispatch, getState }: App) {
  dispatch(getRewardsAction(false, false, false));
  dispatch(loadBagDetailsAction(true));
  await sandbox.letPass(2);
  const { currentOrder, redeemedRewards } = getState();
  return {
    points: getSpendablePoints(getState()),
    active: idsOf(redeemedRewards.activeRedeemedOffers),
    inBag: idsOf(currentOrder.inBagOffers),
  };
}

function readBook() {
  const { points, activations, inBag } = sandbox.world.rewards.get('100021') ?? createRewardsAccount();
  return { points: countPoints(points), active: idsOf(activations), inBag: idsOf(inBag.map(({ offer }) => offer)) };
}

function findOffer({ getState }: App, id: string) {
  const { bonusOffers, rewardStoreOffers } = getState().rewards;
  const offers = [...bonusOffers, ...[...rewardStoreOffers.values()].flatMap(tier => tier ?? [])];
  return offers.find(({ offerId }) => offerId === id) ?? {};
}

const REDEEM = '/v6/customer/rewards/redeem';
const SELECT = '/v6/customerAccount/loyalty/offer/select';
const REPORT = '/v6/customer/offer/activate';

const fuel = '5210';
const [coffee, donut, refill, bagel, cookie] = ['5201', '5202', '4101', '4102', '4106'] as const;
/** These two have no barcode of their own. */
const [hotDog, halfHotDog] = ['5206', '4105'] as const;

const deeds: [string, string, (app: App) => AppAction[]][] = [
  ['an offer for points', REDEEM, app => [rewardInStoreRedemptionAction(findOffer(app, coffee))]],
  ['a bonus offer', REDEEM, app => [rewardInStoreRedemptionAction(findOffer(app, bagel))]],
  ['an offer for the bag', SELECT, app => [selectOfferAction(findOffer(app, donut))]],
  ['an offer for fuel', SELECT, app => [selectOfferAction(findOffer(app, fuel))]],
  ['a bonus offer for the bag', SELECT, app => [selectOfferAction(findOffer(app, cookie))]],
  [
    'the report of what was activated offline',
    REPORT,
    app => [
      goOnline(false),
      rewardInStoreRedemptionAction(findOffer(app, coffee)),
      rewardInStoreRedemptionAction(findOffer(app, refill)),
      goOnline(true),
      offlineRewardsSyncAction(),
    ],
  ],
];

const say = (body: string, status = 200) => new Response(body, { status });
const DOWN = '{"error":"SE500","description":"Down"}';

const mishaps: Record<string, Network> = {
  'goes well': pass => pass(),
  'never arrives': lost,
  'loses its answer': pass => pass().then(lost),
  'breaks off while the gateway is at work': pass => {
    setTimeout(pass, 5000);
    return lost();
  },
  'breaks off, and the gateway needs half a minute': pass => {
    setTimeout(pass, 30_000);
    return lost();
  },
  'is refused': async () => say('{"error":"LOY4042","description":"No"}', 409),
  'meets a broken gateway': async () => say(DOWN, 500),
  'breaks the gateway when it is done': pass => pass().then(() => say(DOWN, 500)),
  'waits too long for what stands before the gateway': async pass => {
    setTimeout(pass, 5000);
    return tooLate();
  },
  'gets the log-in page of a hotel for an answer': async () => hotel(),
  'gets half an answer': async pass => say((await (await pass()).text()).slice(0, -1)),
  'is never answered': never,
  'is done and never answered': pass => pass().then(never),
};

function meetMishap(at: string, mishap: Network) {
  let isOver = false;
  sandbox.setNetwork((pass, request) => {
    if (isOver || request.path !== at) return pass();
    isOver = true;
    return mishap(pass, request);
  });
}

/** Within it the gateway must be done with whatever it was asked, and has been told once more what never reached it. */
const SETTLED = 150;

describe.each(deeds)('%s', (_, path, findActions) => {
  it.each(Object.entries(mishaps))('that %s ends as in the book', async (_name, mishap) => {
    const app = await openApp();
    meetMishap(path, mishap);
    for (const action of findActions(app)) app.dispatch(action);
    await sandbox.letPass(SETTLED);
    expect(app.getState().loading.isActive).toBe(false);
    expect(await readScreen(app)).toEqual(readBook());
  });

  it.each(Object.entries(mishaps))('that %s after the app was closed ends as in the book', async (_name, mishap) => {
    const before = await openApp();
    meetMishap(path, mishap);
    for (const action of findActions(before)) before.dispatch(action);
    await sandbox.letPass(1);
    before.close();
    const app = await openApp();
    await sandbox.letPass(SETTLED);
    expect(await readScreen(app)).toEqual(readBook());
  });

  it.each(['goes well', 'loses its answer', 'never arrives'])('that %s outlives a sign-out', async name => {
    const before = await openApp();
    meetMishap(path, mishaps[name] ?? lost);
    for (const action of findActions(before)) before.dispatch(action);
    await sandbox.letPass(1);
    signOutHere();
    await sandbox.letPass(1);
    before.close();
    const app = await openApp();
    await sandbox.letPass(SETTLED);
    expect(await readScreen(app)).toEqual(readBook());
  });
});

const patientDeeds = deeds.slice(0, 5);

/** What became of it, as the customer sees it. */
function countShown(app: App) {
  const { redeemedRewards, rewards } = app.getState();
  const chosen = [donut, cookie, fuel].map(id => countChosen(rewards, findOffer(app, id)));
  return chosen.reduce((sum, count) => sum + count, redeemedRewards.activeRedeemedOffers.length);
}

/** The same by the book. */
function countPaid() {
  const { activations, inBag, fuelOfferId } = sandbox.world.rewards.get('100021') ?? createRewardsAccount();
  return activations.length + inBag.length + (fuelOfferId ? 1 : 0);
}

describe.each(patientDeeds)('%s that the customer asks for again and again', (_, path, findActions) => {
  it.each([10, 25, 45])('is paid once by a gateway that needs %i seconds after the connection broke', async seconds => {
    const app = await openApp();
    meetMishap(path, pass => {
      setTimeout(pass, seconds * 1000);
      return lost();
    });
    for (const action of findActions(app)) app.dispatch(action);
    for (let waited = 0; waited < 90; waited += 5) {
      await sandbox.letPass(5);
      if (!countShown(app)) for (const action of findActions(app)) app.dispatch(action);
    }
    expect(countPaid()).toBe(1);
    expect(app.getState().loading.isActive).toBe(false);
    expect(await readScreen(app)).toEqual(readBook());
  });

  it.each([
    ['broke down', say(DOWN, 500)],
    ['won’t do it now', say('{"error":"LOY4042","description":"No"}', 409)],
    ['can’t read the wish, and nothing else', say('', 400)],
  ])('is done at once where the gateway has said that it %s', async (_word, answer) => {
    const app = await openApp();
    meetMishap(path, async () => answer.clone());
    for (const _time of [1, 2]) {
      for (const action of findActions(app)) app.dispatch(action);
      await sandbox.letPass(3);
    }
    expect(countPaid()).toBe(1);
  });

  it('is done the second time where the first never arrived', async () => {
    const app = await openApp();
    meetMishap(path, lost);
    for (const action of findActions(app)) app.dispatch(action);
    await sandbox.letPass(5);
    expect(app.getState().loading.isActive).toBe(true);
    await sandbox.letPass(60);
    expect(countPaid()).toBe(0);
    for (const action of findActions(app)) app.dispatch(action);
    await sandbox.letPass(5);
    expect(countPaid()).toBe(1);
  });
});

it('judges no price by answers that leave out the balance, though it was all that there was', async () => {
  const app = await openApp();
  spendPoints(sandbox.world.rewards.get('100021')?.points ?? [], 850);
  await readScreen(app);
  let isTold = false;
  sandbox.setNetwork(async (pass, { path }) => {
    if (path === REDEEM) return lost();
    const answer = await pass();
    if (isTold || path !== '/v6/customer/rewards') return answer;
    const { availablePoints, ...rest } = await answer.json();
    return say(JSON.stringify(rest));
  });
  app.dispatch(rewardInStoreRedemptionAction(findOffer(app, coffee)));
  await sandbox.letPass(SETTLED);
  expect(idsOf(app.getState().redeemedRewards.openRedemptions)).toEqual([coffee]);
  isTold = true;
  expect(await readScreen(app)).toEqual(readBook());
});

it('doesn’t take what another offer has cost for the price of the one that nobody answered', async () => {
  const app = await openApp();
  meetMishap(REDEEM, lost);
  app.dispatch(rewardInStoreRedemptionAction(findOffer(app, coffee)));
  await sandbox.letPass(12);
  app.dispatch(rewardInStoreRedemptionAction(findOffer(app, hotDog)));
  await sandbox.letPass(12);
  expect(await readScreen(app)).toEqual(readBook());
  expect(countPaid()).toBe(1);
});

describe('of two offers for the same points', () => {
  const breakWhenDone: Network = pass => pass().then(() => say(DOWN, 500));

  it('the second waits until it is known what became of the first', async () => {
    const app = await openApp();
    const redeemCoffee = () => {
      meetMishap(REDEEM, breakWhenDone);
      app.dispatch(rewardInStoreRedemptionAction(findOffer(app, coffee)));
    };
    meetMishap(REDEEM, lost);
    app.dispatch(rewardInStoreRedemptionAction(findOffer(app, donut)));
    await sandbox.letPass(12);
    redeemCoffee();
    await sandbox.letPass(12);
    expect(app.getState().modal.modalProps).toMatchObject({ title: 'One Reward at a Time' });
    expect(await readScreen(app)).toEqual(readBook());
    await sandbox.letPass(60);
    redeemCoffee();
    await sandbox.letPass(5);
    expect(readBook()).toMatchObject({ points: 850, active: [coffee] });
    expect(await readScreen(app)).toEqual(readBook());
  });

  it('the second follows at once where the first turns out to be booked', async () => {
    const app = await openApp();
    meetMishap(REDEEM, pass => {
      setTimeout(pass, 15_000);
      return lost();
    });
    app.dispatch(rewardInStoreRedemptionAction(findOffer(app, donut)));
    await sandbox.letPass(12);
    app.dispatch(rewardInStoreRedemptionAction(findOffer(app, coffee)));
    await sandbox.letPass(10);
    expect(readBook()).toMatchObject({ points: 500, active: [donut, coffee] });
    expect(await readScreen(app)).toEqual(readBook());
  });

  it('the second needn’t wait for a balance that no answer tells', async () => {
    const app = await openApp();
    const isFirst = [true];
    sandbox.setNetwork(async (pass, { path }) => {
      if (path === REDEEM && isFirst.pop()) return lost();
      const answer = await pass();
      if (path !== '/v6/customer/rewards') return answer;
      const { availablePoints, ...rest } = await answer.json();
      return say(JSON.stringify(rest));
    });
    app.dispatch(rewardInStoreRedemptionAction(findOffer(app, donut)));
    await sandbox.letPass(70);
    app.dispatch(rewardInStoreRedemptionAction(findOffer(app, coffee)));
    await sandbox.letPass(5);
    expect(readBook()).toMatchObject({ points: 850, active: [coffee] });
    expect(await readScreen(app)).toEqual(readBook());
  });

  it('each that was activated offline is reported by itself once a report has failed', async () => {
    const app = await openApp();
    const answers: Network[] = [async () => say(DOWN, 500), lost, breakWhenDone];
    sandbox.setNetwork((pass, request) => {
      const answer = request.path === REPORT ? answers.shift() : undefined;
      return answer ? answer(pass, request) : pass();
    });
    app.dispatch(goOnline(false));
    for (const id of [coffee, donut]) app.dispatch(rewardInStoreRedemptionAction(findOffer(app, id)));
    app.dispatch(goOnline(true));
    app.dispatch(offlineRewardsSyncAction());
    await sandbox.letPass(2 * SETTLED);
    expect(readBook().active.toSorted()).toEqual([coffee, donut]);
    expect(await readScreen(app)).toMatchObject({ points: 500, active: [coffee, donut] });
  });

  it('one is reported though the gateway breaks down over the other each time', async () => {
    const app = await openApp();
    sandbox.setNetwork(async (pass, { path, body }) =>
      path === REPORT && body.includes(coffee) ? say(DOWN, 500) : pass(),
    );
    app.dispatch(goOnline(false));
    for (const id of [coffee, donut]) app.dispatch(rewardInStoreRedemptionAction(findOffer(app, id)));
    app.dispatch(goOnline(true));
    app.dispatch(offlineRewardsSyncAction());
    await sandbox.letPass(SETTLED);
    expect(readBook()).toMatchObject({ points: 850, active: [donut] });
  });
});

it('shows what is left after an offer was put into the bag, though the new balance is lost', async () => {
  const app = await openApp();
  let isDown = true;
  sandbox.setNetwork((pass, { path }) =>
    path === REDEEM || (isDown && path === '/v6/customer/rewards') ? lost() : pass(),
  );
  app.dispatch(selectOfferAction(findOffer(app, donut)));
  await sandbox.letPass(3);
  expect(getSpendablePoints(app.getState())).toBe(readBook().points);
  for (const offer of app.getState().currentOrder.inBagOffers) app.dispatch(deselectOfferFromBagAction(offer));
  await sandbox.letPass(3);
  expect(getSpendablePoints(app.getState())).toBe(readBook().points);
  app.dispatch(selectOfferAction(findOffer(app, donut)));
  await sandbox.letPass(3);
  app.dispatch(rewardInStoreRedemptionAction(findOffer(app, coffee)));
  isDown = false;
  await sandbox.letPass(SETTLED);
  expect(await readScreen(app)).toEqual(readBook());
});

describe.each([
  'goes well',
  'breaks off while the gateway is at work',
  'breaks off, and the gateway needs half a minute',
  'is done and never answered',
])('the price of a choice that %s isn’t taken for that of a wish', name => {
  it.each([
    ['never arrives', 0],
    ['never arrives', 1],
    ['never arrives', 5],
    ['breaks off, and the gateway needs half a minute', 0],
  ])('that %s (app closed after %i seconds, 0 is never)', async (wish, seconds) => {
    let app = await openApp();
    meetMishap(REDEEM, mishaps[wish] ?? never);
    app.dispatch(rewardInStoreRedemptionAction(findOffer(app, coffee)));
    await sandbox.letPass(12);
    app.dispatch(closeModalAction());
    meetMishap(SELECT, mishaps[name] ?? never);
    app.dispatch(selectOfferAction(findOffer(app, donut)));
    if (seconds > 0) {
      await sandbox.letPass(seconds);
      app.close();
      app = await openApp();
    }
    await sandbox.letPass(SETTLED);
    expect(countPaid()).toBe(wish === 'never arrives' ? 1 : 2);
    expect(await readScreen(app)).toEqual(readBook());
  });
});

it('finds the price of an offer whose answer was lost, though another gives its points back meanwhile', async () => {
  const app = await openApp();
  app.dispatch(selectOfferAction(findOffer(app, donut)));
  await sandbox.letPass(3);
  await readScreen(app);
  meetMishap(REDEEM, pass => {
    setTimeout(pass, 5000);
    return lost();
  });
  app.dispatch(rewardInStoreRedemptionAction(findOffer(app, coffee)));
  for (const offer of app.getState().currentOrder.inBagOffers) app.dispatch(deselectOfferFromBagAction(offer));
  await sandbox.letPass(SETTLED);
  expect(readBook()).toMatchObject({ active: [coffee], inBag: [] });
  expect(await readScreen(app)).toEqual(readBook());
});

it('takes the price off once while nobody hears whether the gateway was told of an offer', async () => {
  const before = await openApp();
  sandbox.setNetwork((pass, { path }) => (path === REPORT ? pass().then(lost) : pass()));
  before.dispatch(goOnline(false));
  before.dispatch(rewardInStoreRedemptionAction(findOffer(before, coffee)));
  before.dispatch(goOnline(true));
  before.dispatch(offlineRewardsSyncAction());
  for (const seconds of [1, 10, 40]) {
    await sandbox.letPass(seconds);
    expect(await readScreen(before)).toEqual(readBook());
  }
  before.close();
  const app = await openApp();
  expect(await readScreen(app)).toEqual(readBook());
  earnPoints(sandbox.world.rewards.get('100021')?.points ?? [], 60);
  sandbox.setNetwork(pass => pass());
  await sandbox.letPass(40);
  expect(await readScreen(app)).toEqual(readBook());
});

it.each([
  ['in its own words', undefined],
  ['without a word', ''],
  ['in the words of a proxy', '{"status":400,"error":"Bad Request"}'],
])('reports the others alone where the gateway refuses one of them %s', async (_, words) => {
  const app = await openApp();
  sandbox.setNetwork(async (pass, { path }) => {
    const answer = await pass();
    return path === REPORT && !answer.ok && words !== undefined ? say(words, 400) : answer;
  });
  app.dispatch(goOnline(false));
  for (const id of [coffee, refill, donut]) app.dispatch(rewardInStoreRedemptionAction(findOffer(app, id)));
  sandbox.world.rewards.get('100021')?.bonusOffers.splice(0);
  app.dispatch(goOnline(true));
  app.dispatch(offlineRewardsSyncAction());
  await sandbox.letPass(SETTLED);
  expect(readBook()).toMatchObject({ points: 500, active: [coffee, donut] });
  expect((await readScreen(app)).points).toBe(500);
});

it.each([
  ['android', 200],
  ['android', 0],
  ['ios', 200],
  ['ios', 0],
] as const)('shows on %s the %i points that are left after the gateway has called them too few', async (os, left) => {
  vi.spyOn(phone, 'os', 'get').mockReturnValue(os);
  const app = await openApp();
  spendPoints(sandbox.world.rewards.get('100021')?.points ?? [], 1200 - left);
  app.dispatch(rewardInStoreRedemptionAction(findOffer(app, coffee)));
  await sandbox.letPass(3);
  expect(app.getState().modal.modalProps).toMatchObject({ title: 'Not Enough Points' });
  expect(getSpendablePoints(app.getState())).toBe(left);
});

it('finds the price of an offer whose answer was lost, though an order has brought points since', async () => {
  const app = await openApp();
  earnPoints(sandbox.world.rewards.get('100021')?.points ?? [], 60);
  meetMishap(REDEEM, pass => pass().then(lost));
  app.dispatch(rewardInStoreRedemptionAction(findOffer(app, coffee)));
  await sandbox.letPass(70);
  expect(countPaid()).toBe(1);
  expect(await readScreen(app)).toEqual(readBook());
});

describe('an offer that the gateway refuses, for it was activated a moment before,', () => {
  const redeem = async (id: string) => {
    const app = await openApp();
    // Enough for one.
    spendPoints(sandbox.world.rewards.get('100021')?.points ?? [], 800);
    await readScreen(app);
    meetMishap(REDEEM, pass => pass().then(pass));
    app.dispatch(rewardInStoreRedemptionAction(findOffer(app, id)));
    await sandbox.letPass(5);
    return app;
  };

  it.each([coffee, refill])('is there on an iPhone, which may have sent the wish twice: %s', async id => {
    vi.spyOn(phone, 'os', 'get').mockReturnValue('ios');
    const app = await redeem(id);
    expect(app.getState().modal.isActive).toBe(false);
    expect(await readScreen(app)).toEqual(readBook());
    expect(countPaid()).toBe(1);
  });

  it.each([
    [coffee, { title: 'Not Enough Points' }, 50],
    [refill, { description: 'This reward is no longer there.' }, 400],
  ])('was used by another phone where this is an Android: %s', async (id, words, points) => {
    const app = await redeem(id);
    expect(app.getState().modal).toMatchObject({ modalName: 'ERROR_MODAL', modalProps: words });
    expect(getSpendablePoints(app.getState())).toBe(points);
    expect(idsOf(app.getState().rewards.bonusOffers)).not.toContain(id);
    await sandbox.letPass(SETTLED);
    expect(await readScreen(app)).toMatchObject({ points, active: [] });
  });
});

it('asks once more for the barcode of a bonus offer that was lost with the answer', async () => {
  sandbox.world.isForgetful = false;
  const app = await openApp();
  meetMishap(REDEEM, pass => pass().then(lost));
  app.dispatch(rewardInStoreRedemptionAction(findOffer(app, halfHotDog)));
  await sandbox.letPass(20);
  const [{ barcode, couponCode } = {}] = sandbox.world.rewards.get('100021')?.activations ?? [];
  expect(couponCode).toBeDefined();
  expect(app.getState().redeemedRewards.activeRedeemedOffers).toMatchObject([{ barcode, couponCode }]);
});

it.each<[string, Network]>([
  ['the gateway has none for', pass => pass().then(() => say('{}'))],
  ['was lost with the answer for', pass => pass().then(lost)],
])('pays once where %s a reward, however often the app starts and others are activated', async (_, mishap) => {
  const first = await openApp();
  meetMishap(REDEEM, mishap);
  first.dispatch(rewardInStoreRedemptionAction(findOffer(first, hotDog)));
  await sandbox.letPass(5);
  first.dispatch(rewardInStoreRedemptionAction(findOffer(first, refill)));
  await sandbox.letPass(5);
  first.close();
  const app = await openApp();
  await sandbox.letPass(20);
  expect(readBook()).toMatchObject({ points: 700, active: [hotDog, refill] });
  expect(await readScreen(app)).toEqual(readBook());
});

it('doesn’t say that nothing was taken for an offer while the list of all comes empty', async () => {
  const app = await openApp();
  const wish = selectOfferAction(findOffer(app, donut));
  sandbox.setNetwork((pass, { path }) => {
    if (path === SELECT) return pass().then(lost);
    return path === '/v6/customer/rewards' ? Promise.resolve(say('{"availablePoints":850}')) : pass();
  });
  app.dispatch(wish);
  await sandbox.letPass(80);
  app.dispatch(wish);
  await sandbox.letPass(20);
  expect(app.getState().modal.modalProps).toMatchObject({ title: 'Is Your Reward Added?' });
  expect(countPaid()).toBe(1);
});

it('doesn’t take a balance that is suddenly 0 for the price of an offer that nobody answered', async () => {
  const app = await openApp();
  meetMishap(REDEEM, lost);
  app.dispatch(rewardInStoreRedemptionAction(findOffer(app, coffee)));
  const points = sandbox.world.rewards.get('100021')?.points ?? [];
  const lots = points.splice(0);
  await sandbox.letPass(20);
  points.push(...lots);
  await sandbox.letPass(SETTLED);
  expect(readBook()).toMatchObject({ points: 1200, active: [] });
  expect(await readScreen(app)).toEqual(readBook());
});

it('takes a report for booked that nobody answered, once other points have come: it may be', async () => {
  const app = await openApp();
  app.dispatch(goOnline(false));
  app.dispatch(rewardInStoreRedemptionAction(findOffer(app, coffee)));
  app.dispatch(goOnline(true));
  meetMishap(REPORT, async pass => {
    await pass();
    earnPoints(sandbox.world.rewards.get('100021')?.points ?? [], 400);
    return lost();
  });
  app.dispatch(offlineRewardsSyncAction());
  await sandbox.letPass(SETTLED);
  expect(readBook().points).toBe(1250);
  expect(await readScreen(app)).toEqual(readBook());
});

it('tells the customer who has gone on that the offer is active after all', async () => {
  const app = await openApp();
  meetMishap(REDEEM, pass => {
    setTimeout(pass, 12_000);
    return lost();
  });
  app.dispatch(rewardInStoreRedemptionAction(findOffer(app, coffee)));
  const seen: unknown[] = [];
  for (const seconds of [10, 10]) {
    await sandbox.letPass(seconds);
    seen.push(app.getState().modal.modalName);
  }
  expect(seen).toEqual(['ERROR_MODAL', 'CONFIRMATION_MODAL']);
});

it('waits with the late word until an order is placed, which nobody may touch meanwhile', async () => {
  const app = await openApp();
  meetMishap(REDEEM, pass => {
    setTimeout(pass, 12_000);
    return lost();
  });
  app.dispatch(rewardInStoreRedemptionAction(findOffer(app, coffee)));
  await sandbox.letPass(10);
  app.dispatch(orderProcessingModalOpenAction(true));
  await sandbox.letPass(20);
  expect(app.getState().modal.modalName).toBe('LOADING_MODAL');
  app.dispatch(closeModalAction());
  expect(app.getState().modal.modalProps).toMatchObject({ title: 'Your Reward Is Active' });
});

it('keeps its word on one offer though another was in doubt since', async () => {
  const app = await openApp();
  meetMishap(REDEEM, pass => {
    setTimeout(pass, 20_000);
    return lost();
  });
  app.dispatch(rewardInStoreRedemptionAction(findOffer(app, coffee)));
  await sandbox.letPass(10);
  app.dispatch(closeModalAction());
  meetMishap(SELECT, pass => pass().then(lost));
  app.dispatch(selectOfferAction(findOffer(app, cookie)));
  await sandbox.letPass(25);
  expect(app.getState().modal.modalProps).toMatchObject({ title: 'Your Reward Is Active' });
});

describe.each([coffee, refill])('%s that is activated again without a network', id => {
  it.each([
    'never arrives',
    'loses its answer',
    'breaks off, and the gateway needs half a minute',
    'is done and never answered',
  ])('counts once though the first wish %s', async name => {
    const app = await openApp();
    meetMishap(REDEEM, mishaps[name] ?? never);
    const wish = rewardInStoreRedemptionAction(findOffer(app, id));
    app.dispatch(wish);
    app.dispatch(goOnline(false));
    await sandbox.letPass(1);
    app.dispatch(wish);
    expect(app.getState().redeemedRewards.activeRedeemedOffers).toHaveLength(1);
    app.dispatch(goOnline(true));
    app.dispatch(offlineRewardsSyncAction());
    await sandbox.letPass(SETTLED);
    expect(await readScreen(app)).toEqual(readBook());
    expect(countPaid()).toBe(1);
  });
});

describe.each(patientDeeds)('%s that was on its way when the app was closed', (_, path, findActions) => {
  const closeMeanwhile = async (seconds: number) => {
    const before = await openApp();
    meetMishap(path, pass => {
      setTimeout(pass, seconds * 1000);
      return never();
    });
    for (const action of findActions(before)) before.dispatch(action);
    await sandbox.letPass(2);
    before.close();
    return openApp();
  };

  it.each([1, 12, 40])('shows by itself once the gateway has needed %i seconds', async seconds => {
    const app = await closeMeanwhile(seconds);
    await sandbox.letPass(70);
    expect(countPaid()).toBe(1);
    expect(countShown(app)).toBe(1);
    expect(app.getState().modal.modalName).toBe('CONFIRMATION_MODAL');
    app.close();
    const next = await openApp();
    await sandbox.letPass(10);
    expect(next.getState().modal.isActive).toBe(false);
  });

  it.each([5, 12, 40])(
    'is paid once by a customer who asks again, by a gateway that needs %i seconds',
    async seconds => {
      const app = await closeMeanwhile(seconds);
      for (let waited = 0; waited < 90; waited += 5) {
        if (!countShown(app)) for (const action of findActions(app)) app.dispatch(action);
        await sandbox.letPass(5);
      }
      expect(countPaid()).toBe(1);
      expect(await readScreen(app)).toEqual(readBook());
    },
  );
});
