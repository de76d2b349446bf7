/*
 * Reports how customers choose, set up and change their ways to pay, including credit cards, gift
 * cards and phone wallets. The payment choice events can also describe the bag: its lines go
 * through parseCartItems, and the result is merged into the event's fields. Several event names
 * have more than one tracker, and action then tells a start from a completion. Narrow literal
 * types keep callers to the screens and words that belong to an event.
 */
import { trackEvent } from './analytics';
import { type ComponentFields, event, type Id, tap } from './event';
import { parseCartItems } from './purchase';
import {
  type ADD_GIFT_CARD_SCREEN,
  type CHECKOUT_PAYMENT_OPTIONS_SCREEN,
  type EDIT_DEFAULT_PAYMENT_SCREEN,
  EventHeaderTags,
  HOME_SCREEN,
  PAYMENT_METHOD,
  type PICKUP_SCHEDULE_SCREEN,
  type VIRTUAL_GIFTCARD_SCREEN,
} from './vocabulary';

type Screen = { app_screen_view: string };
/**
 * Taken from the parameter of parseCartItems, so the type follows when that function changes.
 */
type BagLines = Parameters<typeof parseCartItems>[0];

// How a customer pays

type GiftCardSetup = {
  app_screen_view: typeof ADD_GIFT_CARD_SCREEN | typeof PICKUP_SCHEDULE_SCREEN;
  action: 'start' | 'complete';
  payment_method_setup: 'gift card';
  /** The customer already has gift cards. */
  gift_card_setup: boolean;
};

export const trackUserPaymentSetupAction = event('payment_method_setup', (setup: GiftCardSetup) => setup);
/**
 * Sends the same event name as the tracker above, with everything fixed except the customer id.
 */
export const trackUserPaymentCardAddedSuccess = event('payment_method_setup', (customerId?: Id) => ({
  customerId,
  action: 'complete',
  payment_method_setup: 'gift card',
  gift_card_setup: 'true',
  app_screen_view: PAYMENT_METHOD,
}));

/**
 * The two fields are left out and added again with looser types: any screen is accepted, and
 * gift_card_setup may be missing.
 */
type GiftCardAdded = Omit<GiftCardSetup, 'app_screen_view' | 'gift_card_setup'> &
  Screen & { gift_card_setup?: boolean };
type PaymentChoice = Screen & {
  payment_location: 'in app' | 'in store';
  action: 'complete';
  store_details: string;
  discount_total?: number;
  fee_total?: number;
  promo_code: string;
};

/**
 * The types do not tie the name to the fields. Callers must pair GiftCardAdded with
 * 'payment_method_setup' and PaymentChoice with 'how_to_pay' themselves.
 */
export function trackUserPaymentMethodActivity(
  name: 'payment_method_setup' | 'how_to_pay',
  fields: GiftCardAdded | PaymentChoice,
  lines?: BagLines,
) {
  // The bag's fields are spread last, so they win over a field of the same name. Without lines,
  // parseCartItems is called with undefined.
  trackEvent(name, { ...fields, ...parseCartItems(lines) });
}

/**
 * The opening half of 'how_to_pay': the options were shown, with action 'start'. A choice made is
 * reported through PaymentChoice with action 'complete'.
 */
type PaymentChoiceShown = {
  action: 'start';
  app_screen_view: typeof CHECKOUT_PAYMENT_OPTIONS_SCREEN;
  store_details: string;
};

export const trackHowToPayActivity = event('how_to_pay', (shown: PaymentChoiceShown, lines?: BagLines) => ({
  ...shown,
  ...parseCartItems(lines),
}));

type DefaultPayment = {
  action: 'save default payment method';
  /** Empty when the customer wants none; any other choice is told as a gift card. */
  payment_method: '' | 'gift card';
  app_screen_view: typeof EDIT_DEFAULT_PAYMENT_SCREEN;
};
/**
 * The answer is a text, so callers must convert a boolean before they pass it.
 */
type GooglePayAnswer = {
  function_check: 'canMakeGooglePayments';
  googlepay_enabled: 'true' | 'false';
  order_id?: string;
};

export const trackEditDefaultPaymentMethod = event('edit_payment_preferences', (payment: DefaultPayment) => payment);
export const trackGooglePayAvailableResult = event(EventHeaderTags.TECHNICAL, (answer: GooglePayAnswer) => answer);

// Credit cards

type ListRow = Screen & {
  component_container_label: string;
  component_container_label_2?: string;
  component_label: string;
};

/**
 * The reverse of what tap offers: the label is fixed and the caller gives the component type,
 * since the entry can be more than one kind of component.
 */
export const trackAddCreditCard = event(EventHeaderTags.COMPONENT_TAP, (card: Screen & { component_type: string }) => ({
  ...card,
  component_label: 'add a credit card',
}));
export const trackSaveCreditCard = tap(EventHeaderTags.BUTTON, 'save', (screen: Screen) => screen);
export const trackInAppAddCreditCardError = event(
  EventHeaderTags.COMPONENT_TAP,
  (error: Screen & { component_label?: string }) => ({ ...error, component_type: EventHeaderTags.ERROR_MESSAGE }),
);
/**
 * Container and component type follow the spread, so a row supplies just its labels and screen.
 * The container label names the row, and component_label the link in it.
 */
export const trackLinkListOption = event(EventHeaderTags.COMPONENT_TAP, (row: ListRow) => ({
  ...row,
  component_container_type: EventHeaderTags.LIST_OPTION,
  component_type: EventHeaderTags.LINK,
}));
/**
 * Differs from a link row in its component type and in component_value, which must be 'on' or
 * 'off' and is passed through by the spread.
 */
export const trackToggleListOption = event(
  EventHeaderTags.COMPONENT_TAP,
  (row: ListRow & { component_value: 'on' | 'off' }) => ({
    ...row,
    component_container_type: EventHeaderTags.LIST_OPTION,
    component_type: EventHeaderTags.TOGGLE,
  }),
);

// Gift cards

type GiftCardCancel =
  | { app_screen_view: typeof VIRTUAL_GIFTCARD_SCREEN | typeof PAYMENT_METHOD; cancel_from: 'back_button' }
  | { app_screen_view: typeof VIRTUAL_GIFTCARD_SCREEN; error: 'invalid_amount' };
/**
 * The field repeats the event's own name as both key and value, so the type allows a single text
 * for it.
 */
type GiftCardReload = {
  checkout_reload_giftcard: 'checkout_reload_giftcard';
  app_screen_view: typeof PICKUP_SCHEDULE_SCREEN;
};

export const trackAddGiftCard = event(EventHeaderTags.COMPONENT_TAP, (button: ComponentFields) => button);
/**
 * A cancel carries either cancel_from or error. The type allows 'invalid_amount' with the virtual
 * gift card screen alone, while the back button may come from either screen.
 */
export const trackAddGiftCardCancel = event('pay_add_gift_card', (cancel: GiftCardCancel) => cancel);
export const trackReloadGiftCard = event('checkout_reload_giftcard', (reload: GiftCardReload) => reload);
export const trackGiftCardPress = tap(EventHeaderTags.TILE, 'gift card', { app_screen_view: HOME_SCREEN });

// Phone wallets

export const trackAddToAppleWalletButtonPress = tap(EventHeaderTags.BUTTON, 'add to apple wallet');
/**
 * As with the other wallet buttons, no screen is sent; the label alone tells which wallet and
 * which action was meant.
 */
export const trackViewInAppleWalletButtonPress = tap(EventHeaderTags.BUTTON, 'view in apple wallet');
export const trackWhenUserTapOnAddToGoogleWallet = tap(EventHeaderTags.BUTTON, 'add to google wallet');
export const trackWhenUserTapOnViewInGoogleWallet = tap(EventHeaderTags.BUTTON, 'view in google wallet');
