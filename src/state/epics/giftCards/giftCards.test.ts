/*
 * Dispatches wishes to a test store that runs the gift card epics with stubbed services, then
 * checks which actions came out and what state they left. Stubs made with `of` and `throwError`
 * answer at once, so many tests can look right after the dispatch. A Subject holds an answer back
 * until the test lets it go, which is how late replies and overlapping requests are played.
 * Purchases and reloads are waited for with `vi.waitFor`. Much of this guards two rules: lists
 * must not bring back old data, and failures must reach the customer only where they mean
 * something to them.
 */
import { map, NEVER, type Observable, of, Subject, take, throwError } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { RuvoAppState } from '#/foundation/constants';
import { backAction, navigateAction, to } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import { unseen } from '#/state/actions/app/common';
import * as add from '#/state/actions/giftCards/addGiftCard';
import {
  getBalanceDetailsAction,
  getBalanceDetailsSuccessAction,
  parseGiftCards,
  readBalance,
  type SentGiftCard,
} from '#/state/actions/giftCards/giftCard';
import { modifyCardDetailsAction, setPrimaryCardAction } from '#/state/actions/giftCards/giftCardDetail';
import { loadGiftCardsAction, loadGiftCardsSuccessAction } from '#/state/actions/giftCards/giftCardList';
import { loadGiftCardTransaction } from '#/state/actions/giftCards/giftCardTransaction';
import { getReloadAlertAction, loadReloadAlertAction } from '#/state/actions/giftCards/reloadAlert';
import { reloadSuccessModalOpenAction, submitReloadGiftCardAction } from '#/state/actions/giftCards/reloadRule';
import { removeCardsAction } from '#/state/actions/giftCards/removeGiftCard';
import { virtualGiftCardAction } from '#/state/actions/giftCards/virtualGiftCard';
import {
  getCheckoutDetailsAction,
  getCheckoutDetailsSuccessAction,
  parseCheckoutDetails,
  pinCardToFrontAction,
} from '#/state/actions/pay/checkoutDetails';
import { addDefaultPaymentAction } from '#/state/actions/pay/defaultPayment';
import { toMyCards } from '#/state/actions/rewards/ways';
import { appStateUpdateAction } from '#/state/actions/session/session';
import { createGetCheckoutDetailsEpic, createPinnedCardToFrontEpic } from '#/state/epics/pay/checkoutDetails';
import { createAddDefaultPaymentEpic, createEditDefaultPaymentMethodEpic } from '#/state/epics/pay/paymentMethod';
import type { Epic } from '#/state/epics/runner';
import { startStore, startStoreAt } from '#/state/store.testing';
import { createAddCardEpic, createAddGiftCardNavigatorEpic, createLinkedCardEpic } from './addGiftCard';
import {
  CreateLoadReloadAlertValuesEpic,
  createGetBalanceDetailsEpic,
  createGetReloadAlertValuesEpic,
  createGiftCardsEpic,
  createGiftCardTransactionEpic,
  createSetCardNameEpic,
  createSetPrimaryCardEpic,
} from './giftCards';
import { reloadGiftCardRuleEpic } from './reloadRule';
import { createRemoveGiftCardEpic } from './removeGiftCard';
import { createVirtualGiftCardEpic } from './virtualGiftCard';

const ok = { httpStatus: 200 };
/**
 * A request whose end nobody knows: the server may have done what was asked. The refusals further
 * down are a clear no, and the epics are expected to treat the two differently.
 */
const lost = () => throwError(() => ({ error: 'Error-0', description: 'Down', displayType: 'Ignore' }));
const typesOf = (actions: readonly AppAction[]) => actions.map(({ type }) => type);

/**
 * The second card has no alias, so the expected rows below hold `undefined` in its place.
 */
const sent: SentGiftCard[] = [
  { giftCardID: 1, alias: 'Lunch', balance: 12.5, asOfDateTime: '2026-03-05T15:07:00Z' },
  { giftCardID: 2, balance: 3 },
];

/** Both lists of cards hold them. */
function startWithCards(...epics: Parameters<typeof startStore>) {
  const store = startStore(...epics);
  store.dispatch(loadGiftCardsSuccessAction(parseGiftCards(sent)));
  store.dispatch(getCheckoutDetailsSuccessAction(parseCheckoutDetails({ giftCards: sent })));
  // Gives the rows of the card list first and those of checkout second, each row as id, alias and
  // balance. Right after the start both are [1, 'Lunch', 12.5] and [2, undefined, 3]. A list that
  // was never loaded comes out as undefined.
  const read = () => {
    const { giftCards, checkout } = store.getState();
    return [giftCards.giftCards, checkout.details?.giftCards].map(cards =>
      cards?.map(card => [card.giftCardID, card.alias, readBalance(card)]),
    );
  };
  return { ...store, read };
}
/**
 * Matches the pair that `read` returns, where the two lists have to agree.
 */
const both = <Cards>(cards: Cards) => [cards, cards];

it.each<[string, AppAction, Epic]>([
  ['is pinned', pinCardToFrontAction(1, true), createPinnedCardToFrontEpic(() => of(ok))],
  [
    'is given another alert',
    loadReloadAlertAction({ giftCardID: 1, customThreshold: 5 }),
    CreateLoadReloadAlertValuesEpic(() => of(ok)),
  ],
  [
    'is added after they have left its form',
    add.linkGiftCardAction({ giftCardID: 1, alias: '', sortOrder: 1, isFormLeft: true }),
    createLinkedCardEpic(
      () => of(ok),
      () => NEVER,
    ),
  ],
  ['pays from now on', addDefaultPaymentAction(1, 1, true), createAddDefaultPaymentEpic(() => of(ok))],
])('says “try again” to nobody whose card %s, though what follows can’t be loaded', (_, wish, epic) => {
  // The wish itself succeeds in each row, and the loads that follow it fail with an error that
  // asks for a dialog. None may open, since “try again” would make the customer repeat what is
  // already done.
  const down = () => throwError(() => ({ error: 'SE500', displayType: 'Custom Dialog' }));
  const loads = [createGetCheckoutDetailsEpic(down), createEditDefaultPaymentMethodEpic(down)];
  const { dispatch, dispatched, getState } = startStore(epic, ...loads);
  dispatch(wish);
  // Proves that a load was tried and failed. Without this the next line would also pass if nothing
  // had been loaded.
  expect(typesOf(dispatched).join()).toMatch(/GET_\w+_FAILURE/);
  expect(getState().modal.isActive).toBe(false);
});

/**
 * One refusal in two forms: the display type decides whether the epics tell it in a dialog or on
 * the page.
 */
const refusal = { error: 'GC400', messageDescription: 'Gone' };
const refuse = () => throwError(() => ({ ...refusal, displayType: 'Custom Dialog' }));
const refuseInBanner = () => throwError(() => ({ ...refusal, displayType: 'Banner' }));

it.each<[string, AppAction, Epic, string]>([
  [
    'named',
    modifyCardDetailsAction({ giftCardID: 1, alias: 'Dinner' }),
    createSetCardNameEpic(refuse),
    'LOAD_GIFTCARD',
  ],
  ['pinned', pinCardToFrontAction(1, true), createPinnedCardToFrontEpic(refuse), 'GET_CHECKOUT_DETAILS'],
  ['read at checkout', getBalanceDetailsAction(1), createGetBalanceDetailsEpic(refuse), 'GET_PAYMENT_METHOD'],
])('loads the list anew whose card can’t be %s: it may have gone on another phone', (_, wish, epic, list) => {
  const { dispatch, dispatched } = startStore(epic);
  dispatch(wish);
  // Steps over the wish and the one action after it. Exactly two must be left, as toMatchObject
  // compares the length of arrays too: first the dialog with the refusal's own words, then the
  // load of the list, marked as unseen.
  expect(dispatched.slice(2)).toMatchObject([{ modalProps: { description: 'Gone' } }, { type: list, isUnseen: true }]);
});

it.each<[string, AppAction, Epic]>([
  ['named', modifyCardDetailsAction({ giftCardID: 1, alias: 'Dinner' }), createSetCardNameEpic(refuseInBanner)],
  ['put first', setPrimaryCardAction(1), createSetPrimaryCardEpic(refuseInBanner)],
  ['read', getBalanceDetailsAction(1), createGetBalanceDetailsEpic(refuseInBanner)],
])('goes on saying on its page why a card can’t be %s, until the customer has read it and left', (_, wish, epic) => {
  // The store starts on the card's page, where a banner error has its place in
  // `giftCardDetail.error`.
  const { dispatch, dispatched, getState } = startStoreAt({ index: 0, routes: [screen('GiftCardDetail')] }, epic);
  dispatch(wish);
  expect(typesOf(dispatched)).toContain('LOAD_GIFTCARD');
  expect(getState().giftCardDetail.error).toMatchObject({ messageDescription: 'Gone' });
  // They come back to it.
  dispatch(unseen(loadGiftCardsAction()));
  expect(getState().giftCardDetail.error).toMatchObject({ messageDescription: 'Gone' });
  // Going to the background is what clears the error here. The unseen load before it must not, or
  // the reason would vanish as soon as the page refreshed itself.
  dispatch(appStateUpdateAction(RuvoAppState.BACKGROUND));
  expect(getState().giftCardDetail.error).toBeNull();
});

it('tells of a balance that can’t be read only who has asked for it, and never in place of a success', () => {
  const down = { error: 'SE500', displayType: 'Custom Dialog' };
  // Each call has a store of its own. The answer is held back so that the `meanwhile` actions fall
  // between the wish and its failure.
  const isTold = (wish: AppAction, ...meanwhile: AppAction[]) => {
    const answer = new Subject<never>();
    const { dispatch, getState } = startStore(createGetBalanceDetailsEpic(() => answer));
    for (const action of [wish, ...meanwhile]) dispatch(action);
    answer.error(down);
    // Asks for the name of the dialog and not just whether one is open, because in the second case
    // the success dialog is open and has to stay.
    return getState().modal.modalName === 'ERROR_MODAL';
  };
  const read = getBalanceDetailsAction(1);
  expect(isTold(read)).toBe(true);
  expect(isTold(read, reloadSuccessModalOpenAction(null))).toBe(false);
  expect(isTold(unseen(read))).toBe(false);
});

it('keeps a balance that is known, whatever a reply says of another', () => {
  const { dispatch, read } = startWithCards(createSetCardNameEpic(() => of(ok)));
  // A reply without a balance and one with -1 both leave card 1 at 12.5, and so does the new name.
  // For card 2 the text '4.00' is a usable balance and replaces 3 with the number 4.
  dispatch(getBalanceDetailsSuccessAction(1, {}));
  dispatch(getBalanceDetailsSuccessAction(1, { balance: -1 }));
  dispatch(modifyCardDetailsAction({ giftCardID: 1, alias: 'Dinner' }));
  dispatch(getBalanceDetailsSuccessAction(2, { balance: '4.00' }));
  expect(read()).toEqual(
    both([
      [1, 'Dinner', 12.5],
      [2, undefined, 4],
    ]),
  );
});

it.each([
  [
    'is renamed',
    modifyCardDetailsAction({ giftCardID: 1, alias: 'Dinner' }),
    [
      [1, 'Dinner', 12.5],
      [2, undefined, 3],
    ],
  ],
  ['is removed', removeCardsAction(1, 'GiftCardDetail'), [[2, undefined, 3]]],
])('turns nothing back with lists that were asked for before a card %s', (_, change, after) => {
  const [before, since] = [new Subject<typeof sent>(), new Subject<typeof sent>()];
  // Handed out in the order of the requests: the first two loads, one for each list, share
  // `before`, and the two that the change sets off share `since`. Further loads never get an
  // answer.
  const answers = [before, before, since, since];
  const load = () => {
    const answer: Observable<SentGiftCard[]> = answers.shift() ?? NEVER;
    return answer.pipe(
      take(1),
      map(giftCards => ({ ...ok, giftCards })),
    );
  };
  const { dispatch, getState, read } = startWithCards(
    createGiftCardsEpic(load),
    createGetCheckoutDetailsEpic(() => load().pipe(map(parseCheckoutDetails))),
    createSetCardNameEpic(() => of(ok)),
    createRemoveGiftCardEpic(
      () => of(ok),
      () => NEVER,
    ),
  );
  dispatch(loadGiftCardsAction());
  dispatch(getCheckoutDetailsAction());
  dispatch(change);
  const { giftCardDetail, removedCard } = getState();
  // The change has to be finished by now. Otherwise the late lists below would arrive during it,
  // not after it.
  expect([giftCardDetail.isLoading, removedCard.isLoading]).toEqual([false, false]);
  // The old answer still holds card 1 under its old name. Taken at its word, it would undo the
  // renaming or bring the removed card back.
  before.next(sent);
  expect(read()).toEqual(both(after));
  // The new answer must count, though the old one didn't. Card 7 was in neither list before, so it
  // can have come from this reply alone.
  since.next([{ giftCardID: 7, balance: 5 }]);
  expect(read()).toEqual(both([[7, undefined, 5]]));
});

const refused = () => throwError(() => ({ error: 'GC400', description: 'No such card', displayType: 'Custom Dialog' }));

it.each([
  ['was removed', () => of(ok)],
  ['had gone when the network asked a second time', refused],
])('shows the cards that it has when they can’t be loaded anew, and never one that %s', (_, remove) => {
  // In the second row the removal is refused, and the list that is read next holds card 2 alone,
  // which shows that card 1 is gone. The load of all cards is refused in both rows.
  const { dispatch, dispatched, read } = startWithCards(
    createGiftCardsEpic(refused),
    createRemoveGiftCardEpic(remove, () => of({ ...ok, giftCards: [{ giftCardID: 2 }] })),
  );
  dispatch(removeCardsAction(1, 'GiftCardDetail'));
  dispatch(loadGiftCardsAction());
  // Card 2 keeps its balance of 3, though the stubbed list names no more than its id.
  expect(read()).toEqual(both([[2, undefined, 3]]));
  expect(dispatched).toContainEqual({ type: 'BACK', key: 'GiftCardDetail' });
  // The page says it itself.
  expect(typesOf(dispatched)).not.toContain('OPEN_MODAL');
});

it('doesn’t take a card for removed because a list comes without any', () => {
  // The removal's answer is lost, and the list read to settle it has no `giftCards` at all. That
  // proves nothing about card 1, so both cards stay.
  const { dispatch, read } = startWithCards(createRemoveGiftCardEpic(lost, () => of(ok)));
  dispatch(removeCardsAction(1, 'GiftCardDetail'));
  expect(read()[0]).toHaveLength(2);
});

// Even a lost answer has to refresh both lists, since the new value may be at the server already.
it.each([
  ['is saved', () => of(ok)],
  ['may be saved', lost],
])('shows in every list what the customer calls a low balance once it %s', (_, setValue) => {
  const { dispatch, dispatched } = startStore(CreateLoadReloadAlertValuesEpic(setValue));
  dispatch(loadReloadAlertAction({ giftCardID: 1, customThreshold: 20 }));
  expect(typesOf(dispatched)).toEqual(expect.arrayContaining(['GET_CHECKOUT_DETAILS', 'LOAD_GIFTCARD']));
});

it.each([
  ['the choice that was still being saved', 1, 20],
  ['its own choice', 2, 10],
])('shows %s when the alert of card %i is opened', (_, giftCardID, chosen) => {
  // Keeps the save for card 1 open while an alert is being loaded.
  const saved = new Subject<typeof ok>();
  // The server still marks 10 as chosen for whichever card is asked about. Card 1 must show the 20
  // that is on its way, and card 2 the 10, untouched by the other card's save.
  const thresholds = [10, 20].map(value => ({ customizedThresholdValue: value, isSelected: value === 10 }));
  const { dispatch, getState } = startStore(
    createGetReloadAlertValuesEpic(() => of({ ...ok, thresholds })),
    CreateLoadReloadAlertValuesEpic(() => saved),
  );
  dispatch(loadReloadAlertAction({ giftCardID: 1, customThreshold: 20 }));
  dispatch(getReloadAlertAction(giftCardID));
  saved.next(ok);
  const selected = getState().reloadAlert.thresholds?.filter(({ isSelected }) => isSelected);
  expect(selected?.map(({ customizedThresholdValue }) => customizedThresholdValue)).toEqual([chosen]);
});

it.each([
  ['says its number', (currentPage: number) => ({ currentPage })],
  ['doesn’t', () => ({})],
])('shows one page of transactions after the other where each %s', (_, describe) => {
  // The one transaction of each page bears the page's number as its date, so ['0', '1'] shows that
  // the second page was added after the first and didn't replace it.
  const page = (number: number) =>
    of({ ...ok, ...describe(number), totalNumberOfPages: 2, transactions: [{ transactionDate: `${number}` }] });
  const { dispatch, getState } = startStore(createGiftCardTransactionEpic(page));
  for (const number of [0, 1]) dispatch(loadGiftCardTransaction(number, 1));
  const { transactions } = getState().giftCardTransaction;
  expect(transactions.map(({ transactionDate }) => transactionDate)).toEqual(['0', '1']);
});

it.each([
  ['is read', () => of({ ...ok, balance: 25 })],
  ['can’t be read', lost],
])('has bought a card when its balance %s, and pays with it at the pump', async (_, getBalance) => {
  const buy = vi.fn(() => of({ ...ok, giftCardID: 3, balance: 25 }));
  // It is the first one: until now there was no list to be told.
  const { dispatch, dispatched } = startStore(createVirtualGiftCardEpic(buy, getBalance, () => of(ok)));
  const purchase = { autoReload: false, creditCardId: 7, reloadAmount: 25, reloadThreshold: 0 };
  dispatch(virtualGiftCardAction(purchase, 'Fuel'));
  // The purchase doesn't end within the dispatch, so the test waits for the reload of the list
  // before it looks at the rest.
  await vi.waitFor(() => expect(typesOf(dispatched)).toContain('LOAD_GIFTCARD'));
  expect(dispatched).toContainEqual(expect.objectContaining({ modalName: 'SUCCESS_MODAL' }));
  // The 3 is the `giftCardID` in the reply to the purchase. It must arrive here even when the
  // balance can't be read.
  const added = { paymentMethodId: 1, paymentMethodServerId: 3 };
  expect(dispatched).toContainEqual(expect.objectContaining({ recentlyAddedPaymentMethodId: added }));
});

it('reloads a card that has seen no money yet', async () => {
  const update = vi.fn(() => of(ok));
  // The second stub answers with nothing but a status, so it shows no earlier money on the card.
  // The reload must go out all the same, and once.
  const { dispatch, getState } = startStore(reloadGiftCardRuleEpic(update, () => of(ok)));
  const reloadRule = { creditCardID: 7, reloadAmount: '25.00', reloadThreshold: '0.00', autoReload: false };
  dispatch(submitReloadGiftCardAction({ giftCardID: 3, fdcGiftCardID: 403, reloadRule }));
  await vi.waitFor(() => expect(getState().modal.modalName).toBe('SUCCESS_MODAL'));
  expect(update).toHaveBeenCalledOnce();
});

/**
 * Tests further up use this inside their bodies, which run after the whole module has loaded. A
 * table of cases above this line couldn't call it.
 */
const screen = (key: string) => ({ key, routeName: key });

it.each([
  // There an order slip or a reward would come first by now.
  ['My Cards', undefined, toMyCards],
  ['the list of cards', 'ManageCards', backAction('AddGiftCard')],
  ['the pump', 'Fuel', navigateAction(to('FuelRewardsPayment'))],
])('leads back to %s with a card that was bought from there', async (_, from, move) => {
  const { dispatch, dispatched } = startStoreAt(
    { index: 0, routes: [screen('AddVirtualCheckoutGiftCard')] },
    createVirtualGiftCardEpic(
      () => of({ ...ok, giftCardID: 3 }),
      lost,
      () => of({ ...ok, giftCards: [] }),
    ),
  );
  // The state names the same origin in each row. Where the purchase brings a `from` of its own, as
  // with 'ManageCards' and 'Fuel', that one decides the way back.
  dispatch(add.addGiftCardFromAction('MyCardsScreen'));
  dispatch(virtualGiftCardAction({ autoReload: false, creditCardId: 7, reloadAmount: 25, reloadThreshold: 0 }, from));
  await vi.waitFor(() => expect(typesOf(dispatched)).toContain('LOAD_GIFTCARD'));
  // Exactly one move may come out: a second would take the customer past the page they came from.
  expect(dispatched.filter(({ type }) => ['BACK', 'RESET', 'NAVIGATE'].includes(type))).toEqual([move]);
});

it.each([
  ['is still there', ['Tabs', 'AddNewCheckoutGiftCard', 'AddNewGiftCard'], ['BACK', 'BACK']],
  ['has gone elsewhere', ['Tabs', 'PickupSchedule'], []],
])('closes the flow of a linked card for a customer who %s', (_, keys, moves) => {
  // The last key is the screen that the customer sees. In the second row 'AddNewGiftCard' isn't
  // among the routes, so the navigator has nothing to close.
  const place = { index: keys.length - 1, routes: keys.map(screen) };
  const { dispatch, dispatched } = startStoreAt(
    place,
    // The answer is lost, and the card in the wallet.
    createLinkedCardEpic(lost, () => of({ ...ok, giftCards: [{ giftCardID: 31010 }] })),
    createAddGiftCardNavigatorEpic(),
  );
  dispatch(add.linkGiftCardAction({ giftCardID: 31010, alias: '', sortOrder: 1, from: 'PickupSchedule' }));
  expect(typesOf(dispatched)).toContain('LINK_GIFT_CARD_SUCCESS');
  expect(typesOf(dispatched).filter(type => ['BACK', 'RESET', 'NAVIGATE'].includes(type))).toEqual(moves);
});

it('lets the customer type the next card while the last one is being linked', () => {
  const checked = new Subject<typeof ok & { giftCardID: number }>();
  // The link never gets an answer, so the form is seen to be free while that request is still out.
  const { dispatch, dispatched, getState } = startStore(
    createAddCardEpic(() => checked),
    createLinkedCardEpic(() => NEVER, lost),
  );
  dispatch(add.addGiftCardAction({ giftCardNumber: '6006491260310108', pin: '20262026' }));
  // Clears the form before the first card's check has come back. This must not cancel the check:
  // its reply still has to lead to a link.
  dispatch(add.resetGiftStateAction());
  checked.next({ ...ok, giftCardID: 31010 });
  expect(typesOf(dispatched)).toContain('LINK_CARD');
  expect(getState().addNewGiftCard.isLoading).toBe(false);
});
