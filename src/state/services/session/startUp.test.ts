import { firstValueFrom } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { PlainLocalStorage } from '#/foundation/constants';
import { unreadableReply } from '#/foundation/errors';
import { setDataLocallyEncrypted, setPlainItem } from '#/foundation/localStorage';
import { plainStorage } from '#/platform/plainStorage';
import { serve, signIn } from '#/state/store.testing';
import { getAppPreference, loadLocallyStoredData } from './startUp';

beforeEach(() => localStorage.clear());

it('still finds the active rewards where another kept text is half', async () => {
  await setPlainItem(PlainLocalStorage.IS_LOGGED_IN_USER, true);
  await setDataLocallyEncrypted(PlainLocalStorage.REDEEMED_OFFERS, '[{"offerId":"7"}]');
  await plainStorage.setItem(PlainLocalStorage.LOCAL_PREFERENCES, '[{"preferenceCat');
  expect(await firstValueFrom(loadLocallyStoredData())).toMatchObject({
    userLoggedIn: true,
    redeemedOffers: [{ offerId: '7' }],
    preferences: undefined,
  });
});

it('switches nothing off because of an answer without a word', async () => {
  signIn();
  serve(() => ({ body: {} }));
  await expect(firstValueFrom(getAppPreference(true))).rejects.toMatchObject({ error: unreadableReply.error });
  vi.unstubAllGlobals();
});
