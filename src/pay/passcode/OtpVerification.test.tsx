import { act } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { startStore } from '#/state/store.testing';
import { OtpVerificationScreen } from './OtpVerification';

afterEach(() => vi.unstubAllGlobals());

it('sends a code anew to the address that has become known since', async () => {
  const addresses: string[] = [];
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
    const { email } = JSON.parse(body);
    addresses.push(email);
    return new Response('{}', { status: email ? 200 : 400 });
  });
  const store = startStore();
  drawScreen(store, <OtpVerificationScreen navigation={createTestNavigation().navigation} />);
  const getDialog = () => store.getState().modal.modalProps;
  await vi.waitFor(() => expect(getDialog()).toMatchObject({ closeText: 'Resend Code' }));

  const dialog = getDialog();
  await act(async () => store.dispatch(loadCustomerHomeSuccessAction({ emailAddress: 'ann@example.com' })));
  await act(async () => {
    if (dialog && 'action' in dialog && typeof dialog.action === 'function') dialog.action();
  });
  expect(addresses).toEqual(['', 'ann@example.com']);
});
