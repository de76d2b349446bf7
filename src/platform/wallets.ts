/** Whether the phone's own wallet can pay. Both wallets need an account with their makers. */
export type Wallets = {
  /** iOS. */
  applePay: {
    canMakePayment: () => Promise<boolean>;
    isCardConfigured: () => Promise<boolean>;
  };
  /** Android. */
  googlePay: {
    isGooglePaySetup: (environment: GooglePayEnvironment, cardNetworks: readonly string[]) => Promise<boolean>;
  };
};

export type GooglePayEnvironment = 'PRODUCTION' | 'TEST';

const no = async () => false;

export const wallets: Wallets = {
  applePay: { canMakePayment: no, isCardConfigured: no },
  googlePay: { isGooglePaySetup: no },
};
