import { catchError, map, type Observable, of } from 'rxjs';
import { requireEntries } from '#/foundation/sent';
import { readCardId } from '#/state/actions/pay/cardId';
import type { getGiftCards } from '#/state/services/giftCards/giftCards';

type Wish = { giftCardID: number; isToBeHeld: boolean };

/**
 * Only the wallet tells whether a card came or went: the answer can be lost, and what the network has sent twice is refused the
 * second time. Fails with `error` where it isn't as wished, or can't be asked.
 */
export const checkWallet = (
  getCards: typeof getGiftCards,
  { giftCardID, isToBeHeld }: Wish,
  error: unknown,
): Observable<void> =>
  getCards().pipe(
    map(({ giftCards }) => requireEntries(giftCards).some(card => readCardId(card.giftCardID) === giftCardID)),
    catchError(() => of(!isToBeHeld)),
    map(isHeld => {
      if (isHeld !== isToBeHeld) throw error;
    }),
  );
