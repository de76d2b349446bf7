/*
 * Plays a wallet whose passes are a plain array: the mocks look IDs up there and generatePass adds
 * to it, so the button sees its own result when it asks again. The tests follow a card into the
 * wallet and out of it, then cover spent credentials and phones that can't take passes.
 */
import { act, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { beforeEach, expect, it, vi } from 'vitest';
import { RuvoAppState } from '#/foundation/constants';
import { phone } from '#/platform/phone';
import { wallets } from '#/platform/wallets';
import { setUserInfo } from '#/state/services/session/credentials';
import { createCredentials, signIn, tokenFor } from '#/state/store.testing';
import { UnconnectedAppleWalletButton } from './AppleWalletButton';

const wallet = wallets.appleWallet;
const { ACTIVE, BACKGROUND } = RuvoAppState;
const card = { cardID: '60140', isRewardCard: 'YES', customerRewardCardId: 'R1' } as const;

let passes: string[];
beforeEach(() => {
  passes = [];
  vi.spyOn(phone, 'os', 'get').mockReturnValue('ios');
  vi.spyOn(wallet, 'canAddPasses').mockResolvedValue(true);
  // Reads the variable when called, so a test can replace the array to take a pass away.
  vi.spyOn(wallet, 'hasPassInWallet').mockImplementation(async id => passes.includes(id));
  vi.spyOn(wallet, 'generatePass').mockImplementation(async ({ id }) => void passes.push(id));
});

/**
 * A negative number of minutes makes a token that has already run out.
 */
async function draw(minutes = 60) {
  const credentials = createCredentials({ accessToken: tokenFor(minutes) });
  signIn(credentials);
  await setUserInfo(credentials);
  return render(<UnconnectedAppleWalletButton {...card} ruvoAppState={ACTIVE} />);
}

it('adds a card once, shows that it is there, and notices when it is gone', async () => {
  const { rerender } = await draw();
  await userEvent.dblClick(await screen.findByText('Add to Apple Wallet'));
  await screen.findByText('VIEW IN WALLET');
  expect(vi.mocked(wallet.generatePass).mock.calls).toMatchObject([
    [{ id: 'R1', customerId: '100021', authorization: expect.stringMatching(/^Bearer \S+$/), isRewardCard: 'YES' }],
  ]);

  passes = [];
  // The button looks again on the step from BACKGROUND to ACTIVE, so both renders are needed.
  rerender(<UnconnectedAppleWalletButton {...card} ruvoAppState={BACKGROUND} />);
  rerender(<UnconnectedAppleWalletButton {...card} ruvoAppState={ACTIVE} />);
  await screen.findByText('Add to Apple Wallet');
});

it('asks for nothing once the credentials have run out', async () => {
  await draw(-1);
  await userEvent.click(await screen.findByText('Add to Apple Wallet'));
  // Once on mount and once after the attempt. Waiting for the second call makes sure that the
  // attempt is over before generatePass is judged.
  await waitFor(() => expect(wallet.hasPassInWallet).toHaveBeenCalledTimes(2));
  expect(wallet.generatePass).not.toHaveBeenCalled();
});

it.each([
  ['Android', () => vi.spyOn(phone, 'os', 'get').mockReturnValue('android')],
  ['an iPhone without a wallet', () => vi.mocked(wallet.canAddPasses).mockResolvedValue(false)],
])('draws nothing on %s', async (_, play) => {
  // Has to run before the drawing, as the wallet is asked on mount.
  play();
  const { container } = await draw();
  // Lets pending promises settle; before that the button is empty on any phone.
  await act(async () => {});
  expect(container.textContent).toBe('');
});
