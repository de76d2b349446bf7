import { act, fireEvent, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { getCustomerAccountSuccessAction } from '#/state/actions/account/customerAccount';
import { loadRedeemedOffersAction, type RedeemedOffer } from '#/state/actions/rewards/rewards';
import { setTobaccoLoyaltyFoundationAction } from '#/state/actions/tobacco/foundation';
import { getTobaccoRewardsSuccessAction, parseTobaccoRewards } from '#/state/actions/tobacco/tobacco';
import { startStore } from '#/state/store.testing';
import { TobaccoRewardsStoreScreen } from './TobaccoRewardsStore';

const storeNumber = '01204';
const offer = { offerId: 'tin', title: '$2 off a tin', offerOwner: 'RUVO', eaivRequired: true };
const plain = { ...offer, offerId: 'pack', title: '$1 off two packs', offerOwner: 'MFG_ALTRIA', eaivRequired: false };
const proof = { verificationType: 'TOBACCO_AGE', verificationStatus: 'VERIFIED' };

const birthday = { birthDay: 14, birthMonth: 'May', birthYear: 1990 };

type Setting = { isOpen?: boolean; isAccountRead?: boolean; method?: string; active?: RedeemedOffer[] };

function open({ isOpen = true, isAccountRead = true, method = 'SELF', active = [] }: Setting = {}) {
  const store = startStore();
  const setup = { tobaccoOffersAvailable: isOpen, locatedStoreNumber: storeNumber };
  store.dispatch(setTobaccoLoyaltyFoundationAction(setup));
  const reply = { tobaccoOffers: [offer, plain], grandfatheredCallToVerify: method === 'SELF' };
  store.dispatch(getTobaccoRewardsSuccessAction(storeNumber, parseTobaccoRewards(reply)));
  const verifications = [{ ...proof, verificationMethod: method }];
  if (isAccountRead) store.dispatch(getCustomerAccountSuccessAction({ ...birthday, verifications }));
  store.dispatch(loadRedeemedOffersAction(active));
  const { navigation, tell } = createTestNavigation();
  drawScreen(store, <TobaccoRewardsStoreScreen navigation={navigation} />);
  const loads = () => store.dispatched.filter(({ type }) => type === 'GET_TOBACCO_REWARDS').length;
  act(() => tell('didFocus'));
  const loadsAtOpening = loads();
  store.dispatched.length = 0;
  return { ...store, tell, loads, loadsAtOpening };
}

it('shows nothing to whom the programme isn’t open, whatever led here', () => {
  open({ isOpen: false });
  expect(screen.queryByText(plain.title)).toBeNull();
  expect(screen.queryByText('These offers aren’t open to you')).not.toBeNull();
});

const activated = (minutes: number) => ({
  ...plain,
  redemptionTime: '2026-07-01T10:00:00-04:00',
  redemptionExpirationTime: new Date(Date.now() + minutes * 60_000).toISOString(),
});

it('calls each offer a bonus, also those that a proof of age would open', () => {
  open();
  expect(screen.getAllByRole('button', { name: /BONUS/ })).toHaveLength(2);
});

it.each([
  ['an offer for everybody', plain.title, {}, { actionSheetModalProps: { offer: { offerId: 'pack' }, storeNumber } }],
  ['one that asks for a proof', offer.title, {}, { type: 'GET_VERIFY_AGE_URL', birthdate: '1990-05-14' }],
  [
    'no more than that while the account can’t be read',
    offer.title,
    { isAccountRead: false },
    { type: 'GET_VERIFY_AGE_URL' },
  ],
  [
    'the same, once the age is proved',
    offer.title,
    { method: 'VERATAD' },
    { actionSheetModalProps: { offer: { offerId: 'tin' } } },
  ],
  [
    'one that a register can scan',
    plain.title,
    { active: [activated(5)] },
    { actionSheetModalProps: { offer: { redemptionTime: expect.any(String) } } },
  ],
])('opens %s', async (_, title, setting, expected) => {
  const { dispatched } = open(setting);
  fireEvent.click(screen.getByText(title));
  expect(dispatched).toMatchObject([expected]);
});

it('lets an offer be activated again whose time has run out', async () => {
  const { dispatch } = open({ active: [activated(5)] });
  expect(screen.queryByText('READY TO SCAN')).not.toBeNull();
  await act(async () => void dispatch(loadRedeemedOffersAction([activated(0)])));
  expect(screen.queryByText('READY TO SCAN')).toBeNull();
});

it('asks for the offers once at its opening, and again at each return', () => {
  const { tell, loads, loadsAtOpening } = open();
  expect(loadsAtOpening).toBe(1);
  act(() => tell('didBlur'));
  act(() => tell('didFocus'));
  expect(loads()).toBe(1);
});
