import { catchError, map, type Observable, throwError } from 'rxjs';
import { entriesOf } from '#/foundation/sent';
import { readCardId } from '#/state/actions/pay/cardId';
import type { getGiftCards } from '#/state/services/giftCards/giftCards';
import type { RootState } from '#/state/storeRef';

type Wish = { giftCardID: number; isToBeHeld: boolean };

/** Both lists of cards tell what the customer has. */
const hasOthers = ({ giftCards, checkout }: RootState, { giftCardID }: Wish) =>
  [...(giftCards.giftCards ?? []), ...(checkout.details?.giftCards ?? [])].some(card => card.giftCardID !== giftCardID);

/**
 * Only the wallet tells whether a card came or went: the answer can be lost, and what the network has sent twice is refused the
 * second time. Where all the others are gone as well, it tells nothing. Fails with `error` where it isn't as wished, or can't be
 * asked.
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
