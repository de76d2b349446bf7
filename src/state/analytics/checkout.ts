/*
 * Builds the recorders for the checkout flow: begin checkout, payment, order review, promo codes,
 * tips and the charity round-up. Each one is made once, at load, by event, tap or view, from fixed
 * fields or from a function that turns the call's arguments into fields. These functions use only
 * their arguments and constants, so the caller must pass what an event should tell. Fields that
 * several events share stand in small constants that are spread into each.
 */
import { INVALID_TIP } from '#/foundation/constants';
import { event, tap, view } from './event';
import { ADD_PROMO_CODE, EventHeaderTags, REVIEW_ORDER, REVIEW_ORDER_SCREEN } from './vocabulary';

type Order = {
  store_number: string;
  fulfillment_method: string;
  currency: string;
  value: number;
  reward_offer: string;
  coupon: string;
  /** So spelt by the service. */
  parent_caterogy: string;
};

/**
 * An empty text for price or quantity means that the value is absent, which keeps 0 free to mean a
 * real zero.
 */
type Line = {
  index: number;
  item_id: string;
  item_name: string;
  item_category: string;
  badge_type: string;
  badge_text: string;
  price: number | '';
  quantity: number | '';
};

/** The service takes the lines as a record, by their places in the bag. */
const withLines = (order: Order, lines?: readonly Line[]) => ({ ...order, menu_items: { ...lines } });

/**
 * Two lines give menu_items the keys 0 and 1. Without lines the spread of undefined adds nothing,
 * and menu_items is an empty record.
 */
export const trackBeginCheckout = event('begin_checkout', withLines);
/**
 * The two extra fields need no handling of their own, because withLines copies the whole order.
 */
export const trackAddPaymentInfo = event(
  'add_payment_info',
  (order: Order & { pickup_option: string; payment_type: number }, lines?: readonly Line[]) => withLines(order, lines),
);

// Review order

export const trackEditOrder = event(
  EventHeaderTags.COMPONENT_TAP,
  (button: { app_screen_view: string; component_label: 'place order' | 'cancel' | 'edit order' }) => ({
    ...button,
    component_type: EventHeaderTags.BUTTON,
  }),
);
export const trackReviewOrderIssue = event(
  'review_order_issues',
  (issue: { app_screen_view: string; review_issue?: string; review_issue_type?: string }) => issue,
);
export const trackPaymentIssueModalPopup = view(EventHeaderTags.ALERT, 'payment issue');

// Promo codes

const promoModal = { modal_name: ADD_PROMO_CODE };

export const trackPromocodeView = view(EventHeaderTags.MODAL, ADD_PROMO_CODE, promoModal);
export const trackAddPromoCode = tap(EventHeaderTags.BUTTON, 'apply promo code', (code: string) => ({
  ...promoModal,
  component_value: code,
}));
export const trackInvalidPromoCode = view(EventHeaderTags.ERROR, 'promo code invalid', {
  ...promoModal,
  error_name: 'promo code invalid',
});
export const trackTryAgainPromoCode = tap(EventHeaderTags.BUTTON, 'try again', promoModal);

// Tips

export const trackTipPress = tap('option', 'tip', (tip: string) => ({
  app_screen_view: REVIEW_ORDER_SCREEN,
  component_container_type: EventHeaderTags.LIST_OPTION,
  component_container_label: 'tip',
  component_value: tip,
}));
/**
 * The label is a text only for the INVALID_TIP marker. Any other percentage goes out as the number
 * itself, so 15 is told as 15.
 */
export const trackTipOptionButtonPress = event(EventHeaderTags.COMPONENT_TAP, (percentage: number) => ({
  component_type: EventHeaderTags.BUTTON,
  component_label: percentage === INVALID_TIP ? 'Custom' : percentage,
  firebaseScreen: REVIEW_ORDER,
}));

/**
 * Both events below keep the modal as component_type, even the submit tap, which is told apart by
 * its label.
 */
const customTip = { component_type: EventHeaderTags.MODAL, custom_screen_name: 'enter custom tip modal' };

export const trackCustomTipModalViewed = event(EventHeaderTags.COMPONENT_VIEW, customTip);
export const trackCustomTipSubmitted = event(EventHeaderTags.COMPONENT_TAP, {
  ...customTip,
  component_label: 'submit',
});

// The charity round-up

const roundUpScreen = { firebaseScreen: 'review your order' };

export const trackFoundationRoundUpNoThanksTapReviewOrder = tap(EventHeaderTags.BUTTON, 'no thanks', roundUpScreen);
export const trackFoundationRoundUpYesTapReviewOrder = tap(EventHeaderTags.BUTTON, 'yes round up', roundUpScreen);
/**
 * The two buttons above have a fixed screen, but the toggle takes its screen from the caller.
 */
export const trackDonateYourChangeToggle = tap(
  EventHeaderTags.TOGGLE,
  'donate your change',
  (isOn: boolean, screen: string) => ({ toggle_state: isOn, firebaseScreen: screen }),
);
