import { act, fireEvent, screen } from '@testing-library/react';
import { Subject } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { OfflineModeTrigger } from '#/foundation/constants';
import { ErrorDisplayType } from '#/foundation/errors';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import type { AppAction } from '#/state/actions';
import { updateAccountPreferencesSuccessAction } from '#/state/actions/account/customerAccount';
import { setOnlineAction } from '#/state/actions/app/network';
import { loadCustomerHomeFailureAction, loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { getRewardsAction, getRewardsFailureAction, getRewardsSuccessAction } from '#/state/actions/rewards/rewards';
import { setRewardsCircuitBreakerAction } from '#/state/actions/session/session';
import { createUpdateAccountPreferencesEpic } from '#/state/epics/account/customerAccount';
import type { Epic } from '#/state/epics/runner';
import { startStore } from '#/state/store.testing';
import { SignedInHome } from './SignedInHome';

function openHome(before: AppAction[] = [], ...epics: Epic[]) {
  const store = startStore(...epics);
  for (const action of before) store.dispatch(action);
  const { navigation, actions } = createTestNavigation();
  drawScreen(store, <SignedInHome navigation={navigation} />);
  return { store, actions };
}

const ask = getRewardsAction(false, false, true);
const answer = (availablePoints: number) => getRewardsSuccessAction({ availablePoints }, [], [], false, true);

it.each<[string, AppAction[], string]>([
  ['they are told', [ask, answer(1285)], '1,285'],
  ['there are none', [ask, answer(0)], '0'],
  ['they are still asked for', [ask], '–'],
  ['they can’t be told', [ask, getRewardsFailureAction()], '–'],
  ['they are asked for again', [answer(1285), ask], '1,285'],
  ['there are none, and they are asked for again', [answer(0), ask], '0'],
])('shows the points when %s', (_, actions, text) => {
  openHome(actions);
  expect(screen.getByRole('button', { name: /Your points/ }).textContent).toContain(`Your points${text}PTS`);
});

it.each([
  ['a bonus offer', [{ offerId: 'a', userOfferId: 'a' }], '1 offer waits for you'],
  ['none, though there are extras', [], 'See what your points can do'],
])('counts the offers as the heading below does: %s', (_, bonusOffers, text) => {
  const extras = [{ campaignId: 'coffee-club' }];
  openHome([
    setOnlineAction(true, OfflineModeTrigger.NETWORK),
    getRewardsSuccessAction({ availablePoints: 5, bonusOffers, extras }, [], [], false, true),
  ]);
  expect(screen.queryByText(text)).not.toBeNull();
});

it.each([
  ['after a sign-in', [], 1],
  ['and knows them from before', [loadCustomerHomeSuccessAction({ orders: [] })], 0],
  ['and was told of none before', [loadCustomerHomeSuccessAction({})], 0],
])('says that the orders can’t be loaded %s', (_, before, loads) => {
  const { store } = openHome([...before, loadCustomerHomeFailureAction({ error: 'SE500' })]);
  const again = screen.queryByRole('button', { name: 'Try Again' });
  if (again) fireEvent.click(again);
  expect(store.dispatched.filter(({ type }) => type === 'LOAD_CUSTOMER_HOME')).toHaveLength(loads);
});

it('says so when the rewards are out of order, and stays', () => {
  const { store, actions } = openHome([setRewardsCircuitBreakerAction('open')]);
  press(/temporarily unavailable/);
  expect(store.getState().modal.isActive).toBe(true);
  expect(actions).toEqual([]);
});

it('keeps the donation card until the answer is saved, and the saved answer when it isn’t', async () => {
  let save = new Subject<{ httpStatus: number }>();
  const epic = createUpdateAccountPreferencesEpic(() => save);
  const { store } = openHome([loadCustomerHomeSuccessAction({ donationPrompt: { showPrompt: true } })], epic);
  const isOn = () => screen.getByRole<HTMLInputElement>('switch').checked;
  const fail = () => act(async () => save.error({ error: 'Error-0', displayType: ErrorDisplayType.IGNORE }));

  fireEvent.click(screen.getByRole('switch'));
  expect(isOn()).toBe(true);
  await fail();
  expect(isOn()).toBe(false);
  expect(store.getState().modal.isActive).toBe(true);

  save = new Subject();
  press('Close');
  await fail();
  expect(isOn()).toBe(false);

  save = new Subject();
  press('Close');
  expect(screen.queryByRole('switch')).not.toBeNull();
  await act(async () => save.next({ httpStatus: 200 }));
  expect(screen.queryByRole('switch')).toBeNull();
});

it('saves the last word on donations, also when it comes while the first is being saved', async () => {
  const answers = [new Subject<{ httpStatus: number }>(), new Subject<{ httpStatus: number }>()];
  const save = vi.fn(() => answers[save.mock.calls.length - 1] ?? expect.unreachable());
  const home = loadCustomerHomeSuccessAction({ donationPrompt: { showPrompt: true } });
  openHome([home], createUpdateAccountPreferencesEpic(save));
  const donation = screen.getByRole<HTMLInputElement>('switch');
  fireEvent.click(donation);
  fireEvent.click(donation);
  for (const answer of answers) {
    expect(donation.checked).toBe(false);
    await act(async () => {
      answer.next({ httpStatus: 200 });
      answer.complete();
    });
  }
  expect(donation.checked).toBe(false);
  const entry = { preferenceCategory: 'ROUNDUPPREFERENCE', description: 'inactive' };
  expect(save).toHaveBeenLastCalledWith({ preferences: [entry] });
});

it('closes the donation card without taking back a yes', () => {
  const { store } = openHome([loadCustomerHomeSuccessAction({ donationPrompt: { showPrompt: true } })]);
  fireEvent.click(screen.getByRole('switch'));
  act(() => void store.dispatch(updateAccountPreferencesSuccessAction({ enableDonationRoundup: true })));
  press('Close');
  expect(store.dispatched.at(-1)).toMatchObject({ update: { enableDonationRoundup: true } });
});

it('counts the points up once, from half, and from then on says them at once', async () => {
  vi.useFakeTimers({ toFake: ['requestAnimationFrame', 'cancelAnimationFrame', 'performance'] });
  const { store } = openHome();
  const dispatch = (action: AppAction) => act(async () => void store.dispatch(action));
  const seePoints = () => screen.getByRole('button', { name: /Your points/ }).textContent;
  await dispatch(ask);
  await dispatch(answer(1000));
  expect(seePoints()).toContain('500PTS');
  await act(async () => vi.advanceTimersByTime(2000));
  expect(seePoints()).toContain('1,000PTS');
  await dispatch(ask);
  await dispatch(answer(1200));
  expect(seePoints()).toContain('1,200PTS');
  vi.useRealTimers();
});
