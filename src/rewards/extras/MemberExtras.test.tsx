/*
 * Checks the member extras section against a real store: how much of a long list is drawn, how
 * repeated taps on punch cards are handled and what an empty answer says. Most tests put extras
 * into the store with a success action, draw the section and then look at the screen or at the
 * dispatched actions.
 */
import { fireEvent, screen } from '@testing-library/react';
import { of } from 'rxjs';
import { expect, it, onTestFinished, vi } from 'vitest';
import { RewardExtrasType } from '#/foundation/constants';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { getRewardsAction, getRewardsSuccessAction } from '#/state/actions/rewards/rewards';
import { createGetRewardsEpic } from '#/state/epics/rewards/rewards';
import { startStore } from '#/state/store.testing';
import { MemberExtras } from './MemberExtras';

it('draws of hundreds of extras no more than can be seen soon', () => {
  const store = startStore();
  const extras = Array.from({ length: 500 }, (_, index) => ({ campaignId: index, header: `Extra ${index}` }));
  // The extras have only a header, so they are drawn as ordinary tiles and not as punch cards.
  store.dispatch(getRewardsSuccessAction({ availablePoints: 5, extras }, [], [], false, true));
  drawScreen(store, <MemberExtras />);
  const drawn = screen.getAllByText(/^Extra \d+$/);
  expect(drawn[0]?.textContent).toBe('Extra 0');
  expect(drawn.length).toBeLessThan(20);
  expect(screen.queryByText('(500 ITEMS)')).not.toBeNull();
});

it('opens a punch card again that was just closed, however often it is tapped', () => {
  // Opening a card compares readings of performance.now, so the clock has to be faked for the
  // pauses below to count.
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const store = startStore();
  const extras = [
    { campaignId: 1, extrasDisplayName: 'Coffee club', extrasType: RewardExtrasType.PUNCHCARD, totalPunchesCount: 6 },
  ];
  store.dispatch(getRewardsSuccessAction({ availablePoints: 5, extras }, [], [], false, true));
  drawScreen(store, <MemberExtras />);
  // Each pause is added to the one before: the taps fall at 0, 500, 1000, 1500 and 2000 ms. The
  // first opens the card, the next two are ignored, the one at 1500 opens it again and the last
  // comes only 500 ms after that.
  const openings = [0, 500, 500, 500, 500].map(pause => {
    vi.advanceTimersByTime(pause);
    fireEvent.click(screen.getByText('Coffee club'));
    return store.dispatched.filter(({ type }) => type === 'OPEN_ACTION_SHEET_MODAL').length;
  });
  expect(openings).toEqual([1, 1, 1, 2, 2]);
});

it('activates one punch card right after another, and none twice', () => {
  const store = startStore();
  const extras = ['Coffee', 'Donut'].map(extrasDisplayName => ({
    campaignId: extrasDisplayName,
    extrasDisplayName,
    extrasType: RewardExtrasType.PUNCHCARD,
    optinRequired: true,
  }));
  store.dispatch(getRewardsSuccessAction({ availablePoints: 5, extras }, [], [], false, true));
  drawScreen(store, <MemberExtras />);
  // The second tap on Coffee comes within the hold of its own tile, while Donut has a hold of its
  // own and goes through at once.
  for (const name of ['Coffee', 'Coffee', 'Donut']) press(`Activate ${name}`);
  const activated = store.dispatched.filter(({ type }) => type === 'ACTIVATE_PUNCH_CARD');
  expect(activated).toMatchObject([{ campaignId: 'Coffee' }, { campaignId: 'Donut' }]);
});

it('says that there are none where the gateway leaves them out', () => {
  // The answer has no extras field at all, yet must count as a known empty list and not as a
  // failure to load.
  const answer = { httpStatus: 200, availablePoints: 5 };
  const store = startStore(
    createGetRewardsEpic(
      () => of(undefined),
      () => of(answer),
    ),
  );
  store.dispatch(getRewardsAction(false, false, true));
  drawScreen(store, <MemberExtras />);
  expect(screen.queryByText('No extras at this time. Check back soon!')).not.toBeNull();
});
