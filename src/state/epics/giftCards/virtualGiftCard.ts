/*
 * Buys a virtual gift card and brings the customer back to where they wanted it. onCharge hands
 * over a purchase with a settle function, and toPurchase tells settle what it costs, how to send
 * it and how to list the cards held. Out comes a card, or only its trace, and its balance is read
 * if it can be. The actions that follow announce the card, leave the buying page if it is still
 * open, and renew the checkout, Home and the card list. A failure goes to failCharge.
 */
import { catchError, concat, map, mergeMap, of, timeout } from 'rxjs';
import { AddPhysicalGiftCardFlow, ApiTimeout, ScreenName } from '#/foundation/constants';
import { unreadableReply } from '#/foundation/errors';
import { toCents } from '#/foundation/formatters';
import { entriesOf } from '#/foundation/sent';
import { backAction, navigateAction, to } from '#/router/actions';
import { isRouteOpen } from '#/router/routeRecords';
import type { AppAction } from '#/state/actions';
import type { SentGiftCard } from '#/state/actions/giftCards/giftCard';
import { loadGiftCardsAction } from '#/state/actions/giftCards/giftCardList';
import {
  POST_VIRTUAL_GIFT_CARD,
  type Purchase,
  successModalOpenAction,
  virtualGiftCardFailureAction,
  virtualGiftCardSuccessAction,
} from '#/state/actions/giftCards/virtualGiftCard';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { readCardId } from '#/state/actions/pay/cardId';
import { getCheckoutDetailsAction } from '#/state/actions/pay/checkoutDetails';
import { toMyCards } from '#/state/actions/rewards/ways';
import { awaitGiftCard } from '#/state/epics/pay/payWays';
import type { Epic } from '#/state/epics/runner';
import type * as charges from '#/state/services/giftCards/charges';
import type * as services from '#/state/services/giftCards/giftCards';
import type { RootState } from '#/state/storeRef';
import type { Trace } from './chargeOutcome';
import { failCharge, onCharge } from './charging';

type GetGiftCards = typeof services.getGiftCards;

/**
 * A card that the customer had already wasn't bought here, so its trace counts no cents. It still shows that the list isn't empty
 * by mistake.
 */
const toTrace = ({ giftCardID, isVirtual }: SentGiftCard): Trace => ({
  id: String(giftCardID),
  cents: isVirtual === false ? 0 : undefined,
});

/**
 * isTraced is true only if the state holds at least one card. The checkout's list is looked at
 * only when the first is null or undefined.
 */
const toPurchase = (
  buy: typeof charges.virtualGiftCard,
  getGiftCards: GetGiftCards,
  purchase: Purchase,
  { giftCards, checkout }: RootState,
) => ({
  name: 'purchase',
  cents: toCents(purchase.reloadAmount),
  // The Scan tab has a list of its own.
  isTraced: Boolean((giftCards.giftCards ?? checkout.details?.giftCards)?.length),
  // A card with id 7 and isVirtual false becomes { id: '7', cents: 0 }. With isVirtual true or
  // missing, its cents stay undefined.
  listTraces: () => getGiftCards().pipe(map(({ giftCards }) => entriesOf(giftCards).map(toTrace))),
  send: () =>
    buy(purchase).pipe(
      map(card => {
        // A reply without a readable card id counts as a failure, since neither the balance nor
        // the checkout could find the card by it.
        if (readCardId(card.giftCardID) === undefined) throw unreadableReply;
        return card;
      }),
    ),
});

/** Where the purchase began. My Cards may lie behind an order slip or a reward by now. */
function toOrigin(from: string, { addNewGiftCard }: RootState): AppAction {
  // Checkout and fuel are decided by `from` alone, before giftCardAddedFrom is looked at, so
  // whatever that holds can't lead them elsewhere.
  if (from === ScreenName.CHECKOUT) return navigateAction(to('PickupSchedule'));
  if (from === ScreenName.FUEL) return navigateAction(to('FuelRewardsPayment'));
  const isFromMyCards = addNewGiftCard.giftCardAddedFrom === AddPhysicalGiftCardFlow.MY_CARDS_SCREEN;
  // With giftCardAddedFrom at MY_CARDS_SCREEN, a `from` of 'ManageCards' still gets backAction;
  // any other that comes this far gets toMyCards.
  return isFromMyCards && from !== 'ManageCards' ? toMyCards : backAction('AddGiftCard');
}

export const createVirtualGiftCardEpic =
  (
    buy: typeof charges.virtualGiftCard,
    getBalance: typeof services.getBalanceDetails,
    getGiftCards: typeof services.getGiftCards,
  ): Epic =>
  (on, getState) => {
    /** The card is bought, whatever can be read of its balance. */
    const readBought = (card: SentGiftCard) =>
      getBalance(readCardId(card.giftCardID) ?? 0).pipe(
        timeout(ApiTimeout.FIVE_SECONDS),
        map(({ balance, asOfDateTime }) => (typeof balance === 'number' ? { ...card, balance, asOfDateTime } : card)),
        catchError(() => of(card)),
      );

    // After a failure, concat holds back the reload of the card list until failCharge has emitted
    // all its actions.
    return onCharge(on, getState, POST_VIRTUAL_GIFT_CARD, (purchase, settle) => {
      // Called before the purchase is sent. The function it returns is called later, once the id
      // of the bought card is known.
      const reloadWays = awaitGiftCard(getState, purchase.from);
      // Without a reply the trace stands in for the card, and the balance is read by that id. A
      // late, failed or non-numeric balance leaves the card as it was, so reading it can't turn a
      // purchase into a failure. getState() is called anew after that, because the customer may
      // have moved on while the answers were under way.
      return settle(toPurchase(buy, getGiftCards, purchase, getState())).pipe(
        mergeMap(({ reply, trace, isEarlier }) =>
          readBought(reply ?? { giftCardID: trace }).pipe(map(card => ({ card, isEarlier }))),
        ),
        mergeMap(({ card, isEarlier }) => [
          virtualGiftCardSuccessAction(card),
          // Who has gone elsewhere by now stays there.
          ...(isRouteOpen(getState().nav, 'AddVirtualCheckoutGiftCard') ? [toOrigin(purchase.from, getState())] : []),
          getCheckoutDetailsAction({ isToldOnPage: true }),
          reloadWays(readCardId(card.giftCardID)),
          loadCustomerHomeAction(),
          successModalOpenAction(isEarlier),
          loadGiftCardsAction(),
        ]),
        catchError(failure =>
          concat(failCharge(failure, purchase, virtualGiftCardFailureAction), of(loadGiftCardsAction())),
        ),
      );
    });
  };
