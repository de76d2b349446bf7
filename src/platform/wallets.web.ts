// Plays the wallets of a phone. Payments and passes are the sandbox's own, and good nowhere else.
import { lastingStore } from './browserStorage';
import { askWallet } from './walletSheet.web';
import type { ApplePassRequest, ApplePayOrderDetail, GooglePayRequest, Wallets } from './wallets';

const yes = async () => true;

const ZIP_CODE = '67496';
const createToken = () => `sandbox-wallet-${crypto.randomUUID()}`;
const toDollars = ({ value }: { value: string }) => `$${Number(value).toFixed(2)}`;

/** A phone's wallets fail with a code, which tells a customer who closed the sheet from a card that was refused. */
const failure = (code: string, message: string) => Object.assign(new Error(message), { code });

async function pay(sheet: Parameters<typeof askWallet>[0]) {
  const answered = await askWallet(sheet);
  if (answered === 'Cancel') throw failure('PAYMENT_CANCELLED', 'The customer closed the sheet.');
  if (answered === 'Fail') throw failure('PAYMENT_FAILED', 'Your bank declined this card.');
  return createToken();
}

async function payWithApple({ displayItems, total }: ApplePayOrderDetail) {
  const lines = displayItems.map(({ label, amount }) => ({ label, value: toDollars(amount) }));
  const data = await pay({ wallet: 'Apple Pay', lines, total: { label: total.label, value: toDollars(total.amount) } });
  return { paymentData: { data }, transactionIdentifier: crypto.randomUUID(), zipCode: ZIP_CODE };
}

async function payWithGoogle({ merchantName, transaction: { totalPrice: value } }: GooglePayRequest) {
  const total = value === undefined ? undefined : { label: merchantName, value: toDollars({ value }) };
  const token = await pay({ wallet: 'Google Pay', lines: [], total });
  return JSON.stringify({ tokenizationData: { token }, info: { billingAddress: { postalCode: ZIP_CODE } } });
}

// What an iPhone keeps in its wallet outlives the app.

const PASSES = 'phone-wallet-passes';
const readPasses = (): string[] => JSON.parse(lastingStore.getItem(PASSES) ?? '[]');

async function addApplePass({ id, apiBase, authorization, isRewardCard }: ApplePassRequest) {
  const reply = await fetch(`${apiBase}/wallet/pass/apple/${isRewardCard ? 'rewardscard' : 'giftcard'}/${id}`, {
    method: 'POST',
    headers: { authorization },
  });
  if (!reply.ok) throw new Error(`The gateway made no pass: ${reply.status}`);
  lastingStore.setItem(PASSES, JSON.stringify([...readPasses(), id]));
}

async function addGooglePass(jwt: string) {
  const reply = await fetch('/sandbox/google-wallet', {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ jwt }),
  });
  if (!reply.ok) throw new Error('The wallet doesn’t take this pass');
}

export const wallets: Wallets = {
  applePay: {
    canMakePayments: true,
    canMakePayment: yes,
    isCardConfigured: yes,
    setupApplePay() {},
    processPaymentWithOrder: payWithApple,
    SUCCESS: 0,
    FAILURE: 1,
    // The sheet has closed by itself.
    setPaymentStatus() {},
  },
  googlePay: { isGooglePaySetup: yes, requestPayment: (_, request) => payWithGoogle(request) },
  appleWallet: {
    canAddPasses: yes,
    hasPassInWallet: async id => readPasses().includes(id),
    generatePass: addApplePass,
    viewCardInWallet() {},
  },
  googleWallet: { getPayApiAvailabilityStatus: yes, addWalletPassJWT: addGooglePass },
};
