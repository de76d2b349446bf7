/*
 * Checks the epics of the fuel tab together with the state they lead to, in a store whose services
 * are streams that the tests control. `start` wires up the loading of the tab, the choice of a
 * store and the check before the pump. Where a `Subject` plays the service, a test decides when
 * the answer comes and what the customer does before it. Much here is about that order: a late
 * answer mustn't undo a choice made since, nor reach somebody who has left or signed out. The ways
 * to pay have their own small setup, `load`.
 */
import { NEVER, type Observable, of, Subject, throwError } from 'rxjs';
import { describe, expect, it, vi } from 'vitest';
import { ScreenName } from '#/foundation/constants';
import { unseen } from '#/state/actions/app/common';
import { deviceLocationPermissionSuccessAction } from '#/state/actions/app/deviceSettings';
import * as fuel from '#/state/actions/fuel/fuel';
import {
  getFuelPaymentMethodsAction,
  setFuelingDollarAmountAction,
  setFuelPaymentMethodAction,
} from '#/state/actions/fuel/fuelPayment';
import { addInAppCreditCardAction } from '#/state/actions/pay/creditCard';
import { inAppCard } from '#/state/actions/pay/creditCard.testing';
import { deselectOfferSuccessAction } from '#/state/actions/rewards/orderRewards';
import { selectOfferSuccessAction } from '#/state/actions/rewards/redeemedOffer';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { getAppPreferenceSuccessAction } from '#/state/actions/session/session';
import { createAddInAppCreditCardEpic } from '#/state/epics/pay/creditCard';
import type { Reply } from '#/state/services/apiClient';
import type { Position } from '#/state/services/app/location';
import { startStore, startStoreAt } from '#/state/store.testing';
import * as epics from './fuel';
import { createVerifyUserLocationWithStoreEpic } from './verifyStore';

const place = { latitude: 38.84, longitude: -97.61 };
const fix: Position = {
  coords: { ...place, accuracy: 1, altitude: 0, heading: 0, speed: 0, altitudeAccuracy: 0 },
  timestamp: 0,
};
/**
 * `miles` moves the store north of `place`, at about 69 miles to a degree of latitude: 2 miles add
 * 2 / 69, roughly 0.029 degrees, and the measured distance comes out as 2.
 */
const store = (storeNumber: string, miles = 0): fuel.FuelStore => ({
  storeId: `p97-${storeNumber}`,
  storeNumber,
  geoLocation: { ...place, latitude: place.latitude + miles / 69 },
  isNewJersey: false,
});

type Home = Reply<fuel.FuelHomeResponse>;
const near = (storeNumber: string): Observable<Home> => of({ fuelStores: [store(storeNumber)], httpStatus: 200 });

/**
 * Without arguments the phone is found at once and store 1 is the nearest. A test passes a
 * `Subject` to hold an answer back, or an error to lose the phone.
 */
function start({
  home = near('1'),
  position = of(fix),
}: {
  home?: Observable<Home>;
  position?: Observable<Position>;
} = {}) {
  // This first position honours the request to skip and then answers with nothing; the two epics
  // after it get the position regardless.
  const world = startStore(
    epics.createLoadFuelHomeDataEpic(
      isSkipped => (isSkipped ? of(undefined) : position),
      () => home,
    ),
    epics.createSetSelectedFuelStoreEpic(() => position),
    createVerifyUserLocationWithStoreEpic(() => position),
  );
  world.dispatch(deviceLocationPermissionSuccessAction(true, true, 'granted'));
  const getOrder = () => world.getState().fuel.currentFuelOrder;
  return { ...world, getOrder, getStore: () => getOrder()?.selectedFuelStore?.storeNumber };
}

describe('the store', () => {
  it('is the nearest until the customer goes to its pumps or picks another one', () => {
    const home = new Subject<Home>();
    const { dispatch, getStore } = start({ home });
    const answer = (storeNumber: string) => home.next({ fuelStores: [store(storeNumber)], httpStatus: 200 });
    dispatch(fuel.loadFuelHomeDataAction(false, false));
    answer('1');
    dispatch(fuel.loadFuelHomeDataAction(false, false));
    // Going to the pump settles the store. The load before it is still under way, and its answer,
    // store 2, may no longer replace store 1.
    dispatch(fuel.verifyUserLocationWithStoreAction(place, false));
    answer('2');
    expect(getStore()).toBe('1');

    dispatch(fuel.loadFuelHomeDataAction(false, false));
    // The same holds for a store picked by hand during a load: the late answer leaves store 9
    // alone.
    dispatch(fuel.setSelectedFuelStoreAction(store('9')));
    answer('2');
    expect(getStore()).toBe('9');
    // This load begins after the pick, so its answer may replace the store. What counts is whether
    // the choice came before or after the load began.
    dispatch(fuel.loadFuelHomeDataAction(false, false));
    answer('2');
    expect(getStore()).toBe('2');
  });

  it('takes the pump’s number along to no other one', () => {
    const { dispatch, getOrder } = start({ home: near('2') });
    dispatch(fuel.setSelectedFuelStoreAction(store('9')));
    dispatch(fuel.setFuelPumpNumberAction('7'));
    // With `true` as the second argument the chosen store stays, although the answer names store
    // 2, and the pump's number stays with it.
    dispatch(fuel.loadFuelHomeDataAction(false, true));
    expect(getOrder()).toMatchObject({ selectedFuelStore: { storeNumber: '9' }, pumpNumber: '7' });
    // With `false` the store becomes the nearest one, and the number is emptied: pump 7 of store 9
    // says nothing about store 2.
    dispatch(fuel.loadFuelHomeDataAction(false, false));
    expect(getOrder()).toMatchObject({ selectedFuelStore: { storeNumber: '2' }, pumpNumber: '' });
  });

  it('is chosen at once, and its distance comes later', () => {
    const position = new Subject<Position>();
    const { dispatch, getOrder } = start({ position });
    // The distance handed in, 0.1, doesn't survive the choice. The field is undefined until the
    // phone is found and then holds the measured 2 miles.
    dispatch(fuel.setSelectedFuelStoreAction({ ...store('9', 2), distance: 0.1 }));
    // Entered while the phone is still being looked for, so the distance that arrives later must
    // be added without resetting the pump.
    dispatch(fuel.setFuelPumpNumberAction('7'));
    expect(getOrder()).toMatchObject({ selectedFuelStore: { storeNumber: '9', distance: undefined } });
    position.next(fix);
    expect(getOrder()).toMatchObject({ selectedFuelStore: { distance: 2 }, pumpNumber: '7' });
  });
});

it('shows the next customer nothing that the last one has asked for', () => {
  const home = new Subject<Home>();
  const { dispatch, getOrder } = start({ home });
  dispatch(fuel.loadFuelHomeDataAction(false, false));
  // The load is still unanswered here, so its answer falls into the time after the sign-out. The
  // order has to stay undefined.
  dispatch(logoutSuccessAction());
  home.next({ fuelStores: [store('1')], httpStatus: 200 });
  expect(getOrder()).toBeUndefined();
});

// A lost phone costs the customer the position but not the tab: store 1 is shown all the same.
it('shows the tab without a position, and keeps the one that is known', () => {
  const lost = throwError(() => new Error('Location request timed out'));
  const { dispatch, dispatched, getStore } = start({ position: lost });
  dispatch(fuel.loadFuelHomeDataAction(false, false));
  expect(getStore()).toBe('1');
  // Such an action would put an empty position in place of the known one.
  expect(dispatched.map(({ type }) => type)).not.toContain('GET_DEVICE_COORDINATES_SUCCESS');
});

// The last two columns are the store expected at the end and its distance, which is left undefined
// where the case doesn't check it.
it.each([
  ['brings the nearest store', false, '2', undefined],
  ['measures how far the chosen store is', true, '9', 2],
])(
  'shows the tab before a phone is found that takes its time, which then %s',
  async (_, isChosen, number, distance) => {
    vi.useFakeTimers();
    const position = new Subject<Position>();
    // Without a phone the service names no store, with one it names store 2. A store 2 in the
    // state therefore proves a request made with the position.
    const load = vi.fn((phone?: object) => (phone ? near('2') : of({ fuelStores: [], httpStatus: 200 })));
    const { dispatch, getState } = startStore(epics.createLoadFuelHomeDataEpic(() => position, load));
    dispatch(deviceLocationPermissionSuccessAction(true, true, 'granted'));
    dispatch(fuel.loadFuelHomeDataAction(false, false));
    // After a second without a position the tab has stopped waiting: it shows what it has, no
    // longer loads, and goes on searching.
    await vi.advanceTimersByTimeAsync(1000);
    // Restored before the first `expect`, so that a failing one can't leave the tests after it on
    // fake timers.
    vi.useRealTimers();
    expect(getState()).toMatchObject({
      loading: { isActive: false },
      fuel: { currentFuelOrder: {}, isLoading: false, isSearching: true },
    });
    // Picked while the search is still on. The position then brings the distance of store 9, 2
    // miles, and not the nearest store in its place.
    if (isChosen) dispatch(fuel.setSelectedFuelStoreAction(store('9', 2)));
    position.next(fix);
    position.complete();
    const found = getState().fuel.currentFuelOrder?.selectedFuelStore;
    // An undefined distance spreads nothing, so the first case compares the store's number alone.
    expect(found).toMatchObject({ storeNumber: number, ...(distance && { distance }) });
    expect(getState()).toMatchObject({ deviceSettings: { deviceCoordinates: place }, fuel: { isSearching: false } });
  },
);

// Both ways of loading have to pass the same check, so each row brings the action that starts one
// of them.
it.each([
  ['the tab', fuel.loadFuelHomeDataAction(false, false)],
  ['the stores to choose from', fuel.getFuelStoresAction(place)],
])('tells who is still there that %s can’t be loaded, and nobody who has gone on', (_, load) => {
  const fail = (hasLeft: boolean) => {
    // The index says which page is open: 0 is the fuel tab, 1 the home page. The object is changed
    // in place further down, which moves the customer on between the request and its failure.
    const nav = { index: 0, routes: ['FuelLanding', 'HomeRoot'].map(name => ({ routeName: name, key: name })) };
    // Typed `never`, since this answer can do nothing but fail, at the moment the test chooses.
    const answer = new Subject<never>();
    const { dispatch, getState } = startStoreAt(
      nav,
      epics.createLoadFuelHomeDataEpic(
        () => of(undefined),
        () => answer,
      ),
      epics.createGetFuelStoresEpic(
        () => of(undefined),
        () => answer,
      ),
    );
    dispatch(fuel.setSelectedFuelStoreAction(store('1')));
    dispatch(load);
    if (hasLeft) nav.index = 1;
    answer.error({ error: 'SE500', displayType: 'Custom Dialog', description: '' });
    return getState().modal.modalName;
  };
  // The same failure twice: it opens a dialog for the customer who stayed, and no dialog for the
  // one who has gone on.
  expect([false, true].map(fail)).toEqual(['ERROR_MODAL', null]);
});

// The reply has neither stores nor offers. Missing parts have to end as `null` and an empty list,
// not as an error that would close the tab to this customer.
it('opens the tab for a customer who has points and nothing else', () => {
  const { dispatch, getState } = start({ home: of({ availablePoints: 40, httpStatus: 200 }) });
  dispatch(fuel.loadFuelHomeDataAction(false, false));
  expect(getState().fuel).toMatchObject({
    error: null,
    currentFuelOrder: { selectedFuelStore: null },
    fuelRewards: { availablePoints: 40, bonusOffers: [] },
  });
});

it('looks for the nearest store until there is one, also when a reward that was released loads the tab anew', () => {
  const position = new Subject<Position>();
  const { dispatch, getState } = startStore(
    epics.createLoadFuelHomeDataEpic(
      isSkipped => (isSkipped ? of(undefined) : position),
      phone => (phone ? near('2') : of({ httpStatus: 200 })),
    ),
  );
  dispatch(deviceLocationPermissionSuccessAction(true, true, 'granted'));
  dispatch(fuel.loadFuelHomeDataAction(false, false));
  // The second load asks to keep the store, but none has been found yet. It mustn't end the
  // search, or the position that comes next would bring no store.
  dispatch(fuel.loadFuelHomeDataAction(true, true));
  position.next(fix);
  expect(getState().fuel.currentFuelOrder?.selectedFuelStore?.storeNumber).toBe('2');
});

it('knows of a reward that was claimed or released, though the tab can’t be loaded after it', () => {
  const offers = [7, 8].map(offerId => ({ offerId, offerProductCategory: 'Fuel' }));
  const { dispatch, getState } = start({ home: of({ bonusOffers: offers, httpStatus: 200 }) });
  dispatch(fuel.loadFuelHomeDataAction(false, false));
  const getClaimed = () => fuel.findClaimedFuelOffer(getState().fuel.fuelRewards)?.offerId;
  const offer = { offerId: '8', isFuelOffer: true };
  // The action carries the id as the text '8', while the tab's reply has the number 8. The two
  // have to match, or the claim would go unnoticed.
  dispatch(selectOfferSuccessAction(offer));
  expect(getClaimed()).toBe(8);
  dispatch(deselectOfferSuccessAction(offer));
  expect(getClaimed()).toBeUndefined();
});

describe('before the pump', () => {
  // The radius is in metres while the cases below count in miles: 0.3 miles is about 483 m and
  // lies within the 500, 0.4 miles is about 644 m and lies outside.
  const radius = [{ preferenceCategory: 'in.app.fuel.store.search.radius.meters', description: '500' }];
  const lost = throwError(() => new Error('Location request timed out'));
  const [pump, reward, question] = [
    'FuelPumpNumberEntry',
    'FUEL_REWARD_INAPPLICABLE_MODAL',
    'LOCATION_CONFIRMATION_MODAL',
  ];

  // The last column lists what the final actions have to name. In the last row the store is 0
  // miles away, so it is the missing position, not the distance, that brings up the question.
  it.each([
    ['at the store', 0.3, of(fix), false, [pump]],
    ['at the store, with a reward that is forbidden there', 0.3, of(fix), true, [reward]],
    ['too far away', 0.4, of(fix), false, [question, pump]],
    ['nowhere to be found, with such a reward', 0, lost, true, [question, reward]],
  ])('leads on a customer who is %s', (_, miles, position, isForbidden, steps) => {
    const { dispatch, dispatched, getState } = start({ position });
    dispatch(getAppPreferenceSuccessAction({ preferences: radius }));
    const { geoLocation } = store('1', miles);
    dispatch(fuel.verifyUserLocationWithStoreAction(geoLocation, isForbidden));
    // Searched as text, so it makes no difference whether a step is an action of its own or is
    // carried inside a dialog.
    const shown = JSON.stringify(dispatched.slice(-2));
    for (const step of steps) expect(shown).toContain(step);
    // Compared in both directions: a customer at the store must not be asked, and the others must
    // be.
    expect(shown.includes(question)).toBe(steps.includes(question));
    expect(getState().fuel.isVerifying).toBe(false);
  });

  it.each([
    ['is shown another store', fuel.loadFuelHomeDataAction(true, false)],
    ['has signed out', logoutSuccessAction()],
  ])('leads nobody on who %s before the phone is found', (_, action) => {
    const position = new Subject<Position>();
    // The home request stays unanswered, so nothing it would bring can mix with what the position
    // sets off.
    const { dispatch, dispatched, getState } = start({ position, home: NEVER });
    dispatch(fuel.setSelectedFuelStoreAction(store('9')));
    dispatch(fuel.verifyUserLocationWithStoreAction(place, false));
    dispatch(action);
    // Checked before the phone is found: the action itself ends the verifying, which doesn't wait
    // for the position.
    expect(getState().fuel.isVerifying).toBe(false);
    // Empties the list in place, as the store goes on filling this same array. What is checked
    // below then comes from the position alone.
    dispatched.length = 0;
    position.next(fix);
    expect(dispatched.map(({ type }) => type)).not.toContain('NAVIGATE');
    expect(dispatched.map(({ type }) => type)).not.toContain('OPEN_MODAL');
  });
});

describe('the ways to pay', () => {
  // Both cards have the id 5, so `paymentMethodId`, 1 or 4, is what tells them apart.
  const giftCard = { giftCardID: 5, paymentMethodId: 1, balance: 10 };
  const creditCard = { userPaymentSourceId: 5, paymentMethodId: 4 };
  // The given fields come last and replace whole parts of the reply; one given as `undefined`
  // takes that part away.
  const reply = (fields: object = {}) => ({
    paymentMethods: { giftCard: [giftCard], creditCards: [creditCard] },
    paymentMethodGrants: { payByCreditCard: true },
    fuelProperties: { maxFillup: 75, presets: [5, 10, 20, 30, 40, 50] },
    httpStatus: 200,
    ...fields,
  });

  // Chooses a store, then loads its ways to pay. `added` names a card that was just saved and
  // should be chosen.
  function load(fields?: object, added?: Parameters<typeof getFuelPaymentMethodsAction>[1]) {
    const world = startStore(epics.createGetFuelPaymentMethodsEpic(() => of(reply(fields))));
    world.dispatch(fuel.setSelectedFuelStoreAction(store('1')));
    world.dispatch(getFuelPaymentMethodsAction('p97-1', added));
    return { ...world, getFuel: () => world.getState().fuel };
  }

  it('choose the card that was added, and not another kind of card with its id', () => {
    // Looking for the id 5 alone would also fit the gift card, which comes first in the list. The
    // kind has to match too.
    const { getFuel, dispatch } = load({}, { paymentMethodId: 4, paymentMethodServerId: 5 });
    expect(getFuel().currentFuelOrder?.selectedPaymentMethod).toMatchObject({ paymentMethodId: 4 });
    const [gift] = getFuel().paymentMethods;
    if (gift) dispatch(setFuelPaymentMethodAction(gift));
    // Ticks are exclusive: choosing the gift card takes the tick off the credit card.
    expect(getFuel().paymentMethods.map(({ isSelected }) => isSelected)).toEqual([true, false]);
  });

  // No card is marked as the default here. Being the only one is enough.
  it('choose the only one there is, and tick it', () => {
    const { getFuel } = load({ paymentMethods: { creditCards: [creditCard] } });
    expect(getFuel().currentFuelOrder?.selectedPaymentMethod).toMatchObject({ paymentMethodId: 4 });
    expect(getFuel().paymentMethods).toMatchObject([{ isSelected: true }]);
  });

  it('choose none where none is the default, and bring the amount back to the most there is', () => {
    const { getFuel, dispatch } = load();
    // With two cards and no default the choice is left to the customer. The amount starts at the
    // limit, 75.
    expect(getFuel().currentFuelOrder).toMatchObject({ selectedPaymentMethod: undefined, fuelingDollarAmount: 75 });
    dispatch(setFuelingDollarAmountAction(20));
    // An ordinary load brings the amount from 20 back to 75, unlike one marked with
    // `isAmountKept`.
    dispatch(getFuelPaymentMethodsAction('p97-1'));
    expect(getFuel().currentFuelOrder?.fuelingDollarAmount).toBe(75);
  });

  it('are waited for, whatever the tab beneath loads meanwhile', () => {
    const { dispatch, getState } = startStore(epics.createGetFuelPaymentMethodsEpic(() => NEVER));
    dispatch(unseen(fuel.loadFuelHomeDataAction(false, false)));
    dispatch(fuel.setSelectedFuelStoreAction(store('1')));
    dispatch(getFuelPaymentMethodsAction('p97-1'));
    // The tab's answer comes while the payment request is still open. If it ended the loading, the
    // page would stop waiting for cards it doesn't have yet.
    dispatch(fuel.loadFuelHomeDataSuccessAction(fuel.parseFuelHome({}), undefined, true));
    expect(getState().fuel.isLoading).toBe(true);
  });

  it('change nothing but themselves when nobody has asked for them', () => {
    // Two answers are prepared; the third request finds the list empty and is refused. The second
    // one lowers the gift card's balance from 10 to 4.
    const answers = [of(reply()), of(reply({ paymentMethods: { giftCard: [{ ...giftCard, balance: 4 }] } }))];
    const { dispatch, getState } = startStore(
      epics.createGetFuelPaymentMethodsEpic(() => answers.shift() ?? throwError(() => ({ error: 'SE500' }))),
    );
    dispatch(fuel.setSelectedFuelStoreAction(store('1')));
    dispatch(getFuelPaymentMethodsAction('p97-1'));
    dispatch(setFuelingDollarAmountAction(20));
    // The names describe the rounds and aren't used. The first round brings the balance of 4; the
    // second fails and has to leave that balance, the amount of 20 and the empty error as they
    // are.
    for (const _ of ['answered', 'refused']) {
      dispatch(unseen({ ...getFuelPaymentMethodsAction('p97-1'), isAmountKept: true }));
      expect(getState().fuel).toMatchObject({
        isLoading: false,
        error: null,
        paymentMethods: [{ balance: 4 }],
        currentFuelOrder: { fuelingDollarAmount: 20 },
      });
    }
  });

  it('choose the card that was added also when the list of them comes only at the next try', () => {
    const answers = [throwError(() => ({ error: 'SE500' })), of(reply())];
    const world = startStore(epics.createGetFuelPaymentMethodsEpic(() => answers.shift() ?? NEVER));
    world.dispatch(fuel.setSelectedFuelStoreAction(store('1')));
    world.dispatch(getFuelPaymentMethodsAction('p97-1', { paymentMethodId: 4, paymentMethodServerId: 5 }));
    expect(world.getState().fuel.failedRequest).toBe('paymentMethods');
    // Asks without naming the card again. It is chosen all the same, so the wish from the failed
    // request has to outlast the failure.
    world.dispatch(getFuelPaymentMethodsAction('p97-1'));
    expect(world.getState().fuel.currentFuelOrder?.selectedPaymentMethod).toMatchObject({ paymentMethodId: 4 });
  });

  // The last column is the kind expected at the end: 4 for the credit card just saved, 1 for the
  // gift card chosen in the meantime.
  it.each([
    ['the new card', false, 4],
    ['the one that is chosen while a new card is being saved', true, 1],
  ])('keep %s, also when they are loaded once more', (_, choosesOther, paymentMethodId) => {
    // Holds the saving of the card open, so that the customer can choose another one before it is
    // done.
    const saved = new Subject<{ userPaymentSourceId: number; httpStatus: number }>();
    const { dispatch, getState } = startStore(
      epics.createGetFuelPaymentMethodsEpic(() => of(reply())),
      createAddInAppCreditCardEpic(() => saved),
    );
    const getChosen = () => getState().fuel.currentFuelOrder?.selectedPaymentMethod;
    dispatch(fuel.setSelectedFuelStoreAction(store('1')));
    dispatch(getFuelPaymentMethodsAction('p97-1'));
    dispatch(addInAppCreditCardAction(inAppCard, ScreenName.FUEL));
    const [gift] = getState().fuel.paymentMethods;
    if (choosesOther && gift) dispatch(setFuelPaymentMethodAction(gift));
    // The id 5 is that of the credit card in the reply. It becomes the choice unless the customer
    // has chosen since the saving began.
    saved.next({ userPaymentSourceId: 5, httpStatus: 200 });
    expect(getChosen()).toMatchObject({ paymentMethodId });
    // One more load, with no card named, must not turn the choice round, whichever of the two it
    // was.
    dispatch(getFuelPaymentMethodsAction('p97-1'));
    expect(getChosen()).toMatchObject({ paymentMethodId });
  });

  // Missing lists and grants count as no cards and no permission to pay by credit card, not as a
  // failure.
  it('are none where the gateway names none', () => {
    const { getFuel } = load({ paymentMethods: undefined, paymentMethodGrants: undefined });
    expect(getFuel()).toMatchObject({ error: null, paymentMethods: [], payByCreditCard: false });
  });
});
