import { beforeEach, describe, expect, it } from 'vitest';
import { updateDistilApiTokenSuccessAction } from '#/state/actions/app/botDefence';
import { auth0UniversalLoginSuccessAction, loginSuccessAction } from '#/state/actions/session/login';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import {
  appStateUpdateAction,
  getAnonymousUserTokenSuccessAction,
  getAppPreferenceSuccessAction,
  initializeSuccessAction,
  setRewardsCircuitBreakerAction,
  setSelectedDeepLinkMenuCampaignAction,
  updateDeviceUniqueIdAction,
} from '#/state/actions/session/session';
import { createToken, startStore } from '#/state/store.testing';
import { initialState } from './session';

let store: ReturnType<typeof startStore>;
beforeEach(() => {
  store = startStore();
});
const session = () => store.getState().session;

describe('a sign-out', () => {
  it('forgets the customer and keeps what belongs to the phone', () => {
    const preferences = [{ preferenceCategory: 'forced.update.enabled', description: 'true' }];
    const guest = { access_token: 'guest', token_type: 'Bearer' };
    store.dispatch(updateDeviceUniqueIdAction('phone-1'));
    store.dispatch(updateDistilApiTokenSuccessAction('defence'));
    store.dispatch(getAppPreferenceSuccessAction({ preferences }));
    store.dispatch(loginSuccessAction({ customerId: '1', deviceId: '2' }));
    store.dispatch(initializeSuccessAction({ authorized: false }));
    store.dispatch(getAnonymousUserTokenSuccessAction(guest));
    store.dispatch(setRewardsCircuitBreakerAction('OPEN'));
    store.dispatch(appStateUpdateAction('background'));
    expect(session()).toMatchObject({ authorized: true, authStatus: 'LoggedIn', isRewardsAvailable: false });

    store.dispatch(logoutSuccessAction());
    expect(session()).toEqual({
      ...initialState,
      distilApiToken: 'defence',
      anonymousUserToken: guest,
      preferences,
      ruvoAppState: 'active',
    });
    expect(store.getState().deviceSettings.deviceUniqueId).toBe('phone-1');
  });
});

it('makes one record of what the identity provider and the gateway bring', () => {
  const accessToken = createToken({ 'http://claims.ruvo.example/mfaStatus': true });
  const tokens = { accessToken, refreshToken: 'r', tokenType: 'Bearer' };
  store.dispatch(auth0UniversalLoginSuccessAction({ ...tokens, idToken: 'i' }));
  store.dispatch(loginSuccessAction({ customerId: '1', deviceId: '2' }));
  expect(session()).toMatchObject({ credentials: { ...tokens, customerId: '1', deviceId: '2' }, isMfaEnabled: true });
});

it('fills in the reload limits that the server leaves out', () => {
  store.dispatch(getAppPreferenceSuccessAction({ autoReloadProperties: { loadAmountMax: 80, thresholdMin: 0 } }));
  expect(session().autoReloadProperties).toEqual({
    loadAmountMax: 80,
    loadAmountMin: 15,
    thresholdMin: 10,
    thresholdMax: 99,
  });
});

it('reads a switch that isn’t written as a text', () => {
  store.dispatch(getAppPreferenceSuccessAction(JSON.parse('{"enableHomeCarouselAutoScroll":true}')));
  expect(session().enableHomeCarouselAutoScroll).toBe('true');
});

it.each([
  ['MenuItem', 'menuitem'],
  ['productGroup', 'unknown'],
  [undefined, 'unknown'],
])('reads the campaign type %s as %s', (campaignType, read) => {
  store.dispatch(setSelectedDeepLinkMenuCampaignAction({ campaignType, campaignName: 'Bagels' }));
  expect(session().selectedDeepLinkMenuCampaign).toEqual({ campaignType: read, campaignName: 'Bagels' });
});
