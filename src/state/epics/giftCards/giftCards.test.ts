import { of, throwError } from 'rxjs';
import { expect, it, vi } from 'vitest';
import type { AppAction } from '#/state/actions';
import * as add from '#/state/actions/giftCards/addGiftCard';
import { getBalanceDetailsSuccessAction, parseGiftCards, readBalance } from '#/state/actions/giftCards/giftCard';
import { modifyCardDetailsAction } from '#/state/actions/giftCards/giftCardDetail';
import { loadGiftCardsAction, loadGiftCardsSuccessAction } from '#/state/actions/giftCards/giftCardList';
import { removeCardsAction } from '#/state/actions/giftCards/removeGiftCard';
import { virtualGiftCardAction } from '#/state/actions/giftCards/virtualGiftCard';
import { getCheckoutDetailsSuccessAction, parseCheckoutDetails } from '#/state/actions/pay/checkoutDetails';
import { startStore, startStoreAt } from '#/state/store.testing';
import { createAddGiftCardNavigatorEpic, createLinkedCardEpic } from './addGiftCard';
import { createGiftCardsEpic, createSetCardNameEpic } from './giftCards';
import { createRemoveGiftCardEpic } from './removeGiftCard';
import { createVirtualGiftCardEpic } from './virtualGiftCard';

const ok = { httpStatus: 200 };
const lost = () => throwError(() => ({ error: 'Error-0', description: 'Down', displayType: 'Ignore' }));
const typesOf = (actions: readonly AppAction[]) => actions.map(({ type }) => type);

const sent = [
  { giftCardID: 1, alias: 'Lunch', balance: 12.5, asOfDateTime: '2026-03-05T15:07:00Z' },
  { giftCardID: 2, balance: 3 },
];

/** Both lists of cards hold them. */
function startWithCards(...epics: Parameters<typeof startStore>) {
  const store = startStore(...epics);
  store.dispatch(loadGiftCardsSuccessAction(parseGiftCards(sent)));
  store.dispatch(getCheckoutDetailsSuccessAction(parseCheckoutDetails({ giftCards: sent })));
  const read = () => {
    const { giftCards, checkout } = store.getState();
    return [giftCards.giftCards, checkout.details?.giftCards].map(cards =>
      cards?.map(card => [card.giftCardID, card.alias, readBalance(card)]),
    );
  };
  return { ...store, read };
}
const both = <Cards>(cards: Cards) => [cards, cards];

it('keeps a balance that is known, whatever a reply says of another', () => {
  const { dispatch, read } = startWithCards(createSetCardNameEpic(() => of(ok)));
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

const refused = () => throwError(() => ({ error: 'GC400', description: 'No such card', displayType: 'Custom Dialog' }));

it.each([
  ['was removed', () => of(ok)],
  ['had gone when the network asked a second time', refused],
])('shows the cards that it has when they can’t be loaded anew, and never one that %s', (_, remove) => {
  const { dispatch, dispatched, read } = startWithCards(
    createGiftCardsEpic(refused),
    createRemoveGiftCardEpic(remove, () => of({ ...ok, giftCards: [{ giftCardID: 2 }] })),
  );
  dispatch(removeCardsAction(1, 'GiftCardDetail'));
  dispatch(loadGiftCardsAction());
  expect(read()).toEqual(both([[2, undefined, 3]]));
  expect(dispatched).toContainEqual({ type: 'BACK', key: 'GiftCardDetail' });
  // The page says it itself.
  expect(typesOf(dispatched)).not.toContain('OPEN_MODAL');
});

it.each([
  ['is read', () => of({ ...ok, balance: 25 })],
  ['can’t be read', lost],
])('has bought a card when its balance %s', async (_, getBalance) => {
  const buy = vi.fn(() => of({ ...ok, giftCardID: 3, balance: 25 }));
  const getCards = () => of({ ...ok, giftCards: [] });
  const { dispatch, dispatched } = startStore(createVirtualGiftCardEpic(buy, getBalance, getCards));
  dispatch(virtualGiftCardAction({ autoReload: false, creditCardId: 7, reloadAmount: 25, reloadThreshold: 0 }));
  await vi.waitFor(() => expect(typesOf(dispatched)).toContain('LOAD_GIFTCARD'));
  expect(dispatched).toContainEqual(expect.objectContaining({ modalName: 'SUCCESS_MODAL' }));
});

const screen = (key: string) => ({ key, routeName: key });

it.each([
  ['is still there', ['Tabs', 'AddNewCheckoutGiftCard', 'AddNewGiftCard'], ['BACK', 'BACK']],
  ['has gone elsewhere', ['Tabs', 'PickupSchedule'], []],
])('closes the flow of a linked card for a customer who %s', (_, keys, moves) => {
  const place = { index: keys.length - 1, routes: keys.map(screen) };
  const { dispatch, dispatched } = startStoreAt(
    place,
    // The answer is lost, and the card in the wallet.
    createLinkedCardEpic(lost, () => of({ ...ok, giftCards: [{ giftCardID: 31010 }] })),
    createAddGiftCardNavigatorEpic(),
  );
  dispatch(add.addGiftCardFromAction('PickupSchedule'));
  dispatch(add.linkGiftCardAction({ giftCardID: 31010, alias: '', sortOrder: 1 }));
  expect(typesOf(dispatched)).toContain('LINK_GIFT_CARD_SUCCESS');
  expect(typesOf(dispatched).filter(type => ['BACK', 'RESET', 'NAVIGATE'].includes(type))).toEqual(moves);
});
