import { catchError, map, type Observable, throwError } from 'rxjs';
import { entriesOf } from '#/foundation/sent';
import { readCardId } from '#/state/actions/pay/cardId';
import type { getGiftCards } from '#/state/services/giftCards/giftCards';
import type { RootState } from '#/state/storeRef';

type Wish = { giftCardID: number; isToBeHeld: boolean };

/** Whether the app knows of other cards, from either list. */
const hasOthers = ({ giftCards, checkout }: RootState, { giftCardID }: Wish) =>
  [...(giftCards.giftCards ?? []), ...(checkout.details?.giftCards ?? [])].some(card => card.giftCardID !== giftCardID);

/**
 * Only the wallet tells whether a card was added or removed: the answer can be lost, and a request that the network sent twice is
 * refused the second time. An empty wallet proves nothing while the app knows of other cards. Fails with `error` unless the
 * wallet is as wished.
 */
export const checkWallet = (
  getCards: typeof getGiftCards,
  wish: Wish,
  error: unknown,
  state: RootState,
): Observable<void> =>
  getCards().pipe(
    catchError(() => throwError(() => error)),
    map(({ giftCards }) => {
      const held = entriesOf(giftCards).map(card => readCardId(card.giftCardID));
      const isTold = held.length > 0 || !hasOthers(state, wish);
      if (!isTold || held.includes(wish.giftCardID) !== wish.isToBeHeld) throw error;
    }),
  );
