/**
 * Names for ways to pay, each set in the form that one use needs: numbers for choices, texts for
 * display, for analytics and for the groups of an answer. One method thus has several spellings; a
 * gift card is 1, 'Gift Card', 'gift card' or 'giftCard'. Pick the set by where the value goes, as
 * a text from the wrong one matches nothing.
 */
export const PaymentType = {
  INVALID: -1,
  IN_STORE: 0,
  GIFT_CARD: 1,
  APPLE_PAY: 2,
  GOOGLE_PAY: 3,
  INAPP_CREDIT_CARD: 4,
} as const;
/**
 * IN_STORE is 0 and falsy, while INVALID is -1 and truthy, so compare with the constants instead
 * of testing for truth.
 */
export type PaymentType = (typeof PaymentType)[keyof typeof PaymentType];

/**
 * These numbers overlap with `PaymentType`: 0 is PAY_NOW here but IN_STORE there. The compiler
 * sees plain literals and lets one pass for the other.
 */
export const CheckoutPaymentOption = { UNDEFINED: -1, PAY_NOW: 0, PAY_AT_STORE: 1 } as const;
export type CheckoutPaymentOption = (typeof CheckoutPaymentOption)[keyof typeof CheckoutPaymentOption];

/** How the pay-at-pump flow numbers payment methods. */
export const PaymentMethodsType = { GIFT_CARD: 1, APPLE_PAY: 2, GOOGLE_PAY: 3, CREDIT_CARD: 4 } as const;
/**
 * The four numbers agree with `PaymentType`, where 4 is called INAPP_CREDIT_CARD; keep them in
 * step if values move between the two.
 */
export type PaymentMethodsType = (typeof PaymentMethodsType)[keyof typeof PaymentMethodsType];

export const PaymentTypeText = {
  IN_STORE: 'in store',
  GIFT_CARD: 'Gift Card',
  APPLE_PAY: 'Apple Pay',
  CREDIT_CARD: 'Credit Card',
  GOOGLE_PAY: 'Google Pay',
  SETUP_APPLE_PAY: 'Set up Apple Pay',
} as const;
/**
 * Includes 'Set up Apple Pay', which is an offer to set up a method and has no counterpart among
 * the numbered types.
 */
export type PaymentTypeText = (typeof PaymentTypeText)[keyof typeof PaymentTypeText];

/** What analytics call the payment types. */
export const PaymentTypeTextForSegmentTag = {
  IN_STORE: 'in store',
  GIFT_CARD: 'gift card',
  APPLE_PAY: 'apple pay',
  CREDIT_CARD: 'credit card',
  GOOGLE_PAY: 'google pay',
} as const;
export type PaymentTypeTextForSegmentTag =
  (typeof PaymentTypeTextForSegmentTag)[keyof typeof PaymentTypeTextForSegmentTag];

/** The groups of the payment-methods answer. */
export const PaymentTypeTextValue = {
  GIFT_CARD: 'giftCard',
  APPLE_PAY: 'applePay',
  GOOGLE_PAY: 'googlePay',
  CREDIT_CARD: 'creditCards',
} as const;
/**
 * The credit card group is plural, 'creditCards', while the others are singular.
 */
export type PaymentTypeTextValue = (typeof PaymentTypeTextValue)[keyof typeof PaymentTypeTextValue];

/**
 * The spelling belongs to Google Pay's own interface, so it can't be changed here.
 */
export const GooglePayTotalPriceStatus = { FINAL: 'FINAL', NOT_CURRENTLY_KNOWN: 'NOT_CURRENTLY_KNOWN' } as const;
export type GooglePayTotalPriceStatus = (typeof GooglePayTotalPriceStatus)[keyof typeof GooglePayTotalPriceStatus];

/**
 * The ISO 4217 code, not a symbol to show before an amount.
 */
export const currency = 'USD';

/** Where adding a card started, so that it can return there. */
export const ScreenName = {
  FUEL: 'Fuel',
  CHECKOUT: 'Checkout',
  PROFILE: 'Profile',
  PAYMENT_METHOD: 'PaymentMethod',
} as const;
export type ScreenName = (typeof ScreenName)[keyof typeof ScreenName];

export const AddPhysicalGiftCardFlow = {
  PICKUP_SCHEDULE: 'PickupSchedule',
  FUEL_PAYMENT: 'FuelPayment',
  MY_CARDS_SCREEN: 'MyCardsScreen',
  EDIT_DEFAULT_PAYMENT_SCREEN: 'EditDefaultPaymentScreen',
} as const;
export type AddPhysicalGiftCardFlow = (typeof AddPhysicalGiftCardFlow)[keyof typeof AddPhysicalGiftCardFlow];
