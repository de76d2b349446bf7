// The wallets that belong to a phone. Each needs an account with its maker; until somebody fills them in, a phone answers
// that it has none.

type Amount = { currency: string; value: string };
type ApplePayLine = { label: string; amount: Amount; type?: 'pending' };
export type ApplePayOrderDetail = { id?: string; displayItems: ApplePayLine[]; total: ApplePayLine };

export type ApplePayment = {
  paymentData: unknown;
  transactionIdentifier: string;
  /** Of the billing address. */
  zipCode?: string;
};

export type GooglePayEnvironment = 'PRODUCTION' | 'TEST';

export type GooglePayRequest = {
  cardPaymentMethodMap: { gateway: { name: string }; cardNetworks: readonly string[] };
  transaction: { totalPriceStatus: string; totalPrice?: string };
  merchantName: string;
};

/** What is asked of the gateway for a pass, and in whose name. */
export type ApplePassRequest = {
  id: string;
  customerId: string;
  authorization: string;
  apiBase: string;
  /** "YES" for the rewards card, nothing for a gift card. */
  isRewardCard?: string;
  latitude: string | null;
  longitude: string | null;
};

export type Wallets = {
  /** iOS. */
  applePay: {
    /** Known from the start. */
    canMakePayments: boolean;
    canMakePayment: () => Promise<boolean>;
    isCardConfigured: () => Promise<boolean>;
    /** Opens the wallet where cards are added. */
    setupApplePay: () => void;
    processPaymentWithOrder: (
      detail: ApplePayOrderDetail,
      cardNetworks: readonly string[],
      merchantId: string,
    ) => Promise<ApplePayment>;
    SUCCESS: number;
    FAILURE: number;
    /** Tells the open sheet how the payment went. */
    setPaymentStatus: (status: number) => void;
  };
  /** Android. */
  googlePay: {
    isGooglePaySetup: (environment: GooglePayEnvironment, cardNetworks: readonly string[]) => Promise<boolean>;
    /** The JSON text of the payment data. Fails with the code "PAYMENT_CANCELLED" when the customer closes the sheet. */
    requestPayment: (environment: GooglePayEnvironment, request: GooglePayRequest) => Promise<string>;
  };
  /** Passes on iOS. */
  appleWallet: {
    canAddPasses: () => Promise<boolean>;
    hasPassInWallet: (id: string, isRewardCard?: string) => Promise<boolean>;
    generatePass: (request: ApplePassRequest) => Promise<void>;
    viewCardInWallet: (id: string, isRewardCard?: string) => void;
  };
  /** Passes on Android. */
  googleWallet: {
    getPayApiAvailabilityStatus: () => Promise<boolean>;
    /** Hands over a signed pass, and fails when the wallet doesn't take it. */
    addWalletPassJWT: (jwt: string) => Promise<void>;
  };
};

const no = async () => false;
const refuse = async () => {
  throw new Error('This phone has no wallet');
};

export const wallets: Wallets = {
  applePay: {
    canMakePayments: false,
    canMakePayment: no,
    isCardConfigured: no,
    setupApplePay() {},
    processPaymentWithOrder: refuse,
    SUCCESS: 0,
    FAILURE: 1,
    setPaymentStatus() {},
  },
  googlePay: { isGooglePaySetup: no, requestPayment: refuse },
  appleWallet: { canAddPasses: no, hasPassInWallet: no, generatePass: refuse, viewCardInWallet() {} },
  googleWallet: { getPayApiAvailabilityStatus: no, addWalletPassJWT: refuse },
};
