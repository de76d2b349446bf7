import { buildSettings } from './buildSettings';
import type { Wallets } from './wallets';

const answer = async () => buildSettings.PHONE_WALLET === 'TRUE';

export const wallets: Wallets = {
  applePay: { canMakePayment: answer, isCardConfigured: answer },
  googlePay: { isGooglePaySetup: answer },
};
