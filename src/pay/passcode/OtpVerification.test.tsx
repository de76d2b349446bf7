/*
 * Draws the whole screen over a signed-in test store with fetch replaced, and checks which address
 * the code is sent to. Each test passes the account's answer to open, which collects the addresses
 * of the letters asked for. The last test looks only at the size of the letters in the field.
 */
import { act, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { setUserInfo } from '#/state/services/session/credentials';
import { signIn } from '#/state/store.testing';
import { OtpVerificationScreen } from './OtpVerification';

// Gives the real fetch back, so one test's answers don't reach the next.
afterEach(() => vi.unstubAllGlobals());

/** The account answers with `account`, and every letter is noted. */
async function open(account: Response) {
  const { credentials, ...store } = signIn();
  // The credentials must be in place before the screen is drawn, since it asks the account at
  // once.
  await setUserInfo(credentials);
  const addresses: string[] = [];
  vi.stubGlobal('fetch', async (url: string, { body }: { body?: string }) => {
    // A body can be read only once, so each request gets its own clone.
    if (!url.endsWith('/passwordless/start')) return account.clone();
    addresses.push(JSON.parse(body ?? '').email);
    return new Response('{}');
  });
  drawScreen(store, <OtpVerificationScreen navigation={createTestNavigation().navigation} />);
  return { ...store, addresses };
}

it('asks the account for the address that Home hasn’t told', async () => {
  const { addresses } = await open(new Response('{"customerId":"1","emailAddress":"ann@example.com"}'));
  await vi.waitFor(() => expect(addresses).toEqual(['ann@example.com']));
  expect(screen.getByText('ann@example.com')).toBeTruthy();
});

it('sends no code to nobody, and sends it anew to the address that has become known since', async () => {
  const { addresses, dispatch, getState } = await open(new Response('{}'));
  const getDialog = () => getState().modal.modalProps;
  await vi.waitFor(() => expect(getDialog()).toMatchObject({ closeText: 'Resend Code' }));
  expect(addresses).toEqual([]);

  // Kept from before the address is known, so pressing it proves that the address is looked up at
  // the press and not remembered from when the dialog opened.
  const dialog = getDialog();
  await act(async () => dispatch(loadCustomerHomeSuccessAction({ emailAddress: 'ann@example.com' })));
  await act(async () => {
    if (dialog && 'action' in dialog && typeof dialog.action === 'function') dialog.action();
  });
  await vi.waitFor(() => expect(addresses).toEqual(['ann@example.com']));
});

it('has letters in the field for the code that an iPhone’s browser doesn’t zoom in on', async () => {
  await open(new Response('{}'));
  // Safari on an iPhone zooms in on a focused field whose letters are smaller than 16 pixels.
  expect(Number.parseFloat(getComputedStyle(screen.getByTestId('otp_field')).fontSize)).toBeGreaterThanOrEqual(16);
});
