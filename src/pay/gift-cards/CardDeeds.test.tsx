/*
 * Plays through renaming one card several times while the server still owes its answers, with the
 * real epic, store and component around a hand-fed request.
 */
import { act } from '@testing-library/react';
import { NEVER, Subject } from 'rxjs';
import { expect, it } from 'vitest';
import { unreadableReply } from '#/foundation/errors';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { parseGiftCards } from '#/state/actions/giftCards/giftCard';
import { createSetCardNameEpic } from '#/state/epics/giftCards/giftCards';
import { startStore } from '#/state/store.testing';
import { CardDeeds } from './CardDeeds';

it('changes a name back that is still on its way, and names nothing twice', () => {
  // One subject for each rename that should reach the server. Neither emits until the test says
  // so, which keeps both renames open at once.
  const answers = [new Subject<{ httpStatus: number }>(), new Subject<{ httpStatus: number }>()];
  // A copy to take from, because the answers themselves are needed again further down. A request
  // beyond the second would get NEVER and stay open.
  const left = [...answers];
  const store = startStore(createSetCardNameEpic(() => left.shift() ?? NEVER));
  const [card] = parseGiftCards([{ giftCardID: 1, alias: 'Lunch' }]);
  if (card) drawScreen(store, <CardDeeds card={card} navigation={createTestNavigation().navigation} />);
  /** Returns the name that the field begins with. */
  const rename = (name: string) => {
    // The press must come first: it fills the modal's props in the store, from which the title and
    // the confirm callback are then read.
    press('Edit Card Nickname');
    const { title, confirmAction }: { title?: string; confirmAction?: unknown } = {
      ...store.getState().modal.modalProps,
    };
    if (typeof confirmAction === 'function') act(() => void confirmAction(name));
    return title;
  };
  // flatMap drops the empty array given for other actions, so just the names sent for saving are
  // left, in order.
  const readNames = () => store.dispatched.flatMap(action => (action.type === 'SET_CARD_NAME' ? action.alias : []));

  // Each title is the name before that rename. The first turns Lunch into Dinner, the second finds
  // Dinner already there and sends nothing, and the third goes from Dinner back to Lunch.
  expect(['Dinner', 'Dinner', 'Lunch'].map(rename)).toEqual(['Lunch', 'Dinner', 'Dinner']);
  expect(readNames()).toEqual(['Dinner', 'Lunch']);
  // Both requests fail, and the card is to go by its first name, Lunch, again.
  act(() => {
    for (const answer of answers) answer.error(unreadableReply);
  });
  // Asking for Lunch now is no change, so the list of sent names stays at two.
  rename('Lunch');
  expect(readNames()).toEqual(['Dinner', 'Lunch']);
});
