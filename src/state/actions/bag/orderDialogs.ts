/*
 * Builds the actions that open the dialogs and sheets around an order: cancelling or editing a
 * placed one, waiting for payment, a failed submission, and the bag's fees and tips. The functions
 * dispatch nothing themselves; they return what openModalAction or OpenActionSheetModalAction
 * makes of the given props. For a failed submission the gateway's code decides the title, the text
 * and the button label, and the payment type matters only for codes that are not listed in
 * OrderErrors.
 */
import { MODAL_DISPLAY_MODE, PaymentType } from '#/foundation/constants';
import { getErrorMessage } from '#/foundation/errorMessages';
import { type ApiError, unknownError } from '#/foundation/errors';
import { OpenActionSheetModalAction, openModalAction, type Sheets } from '#/state/actions/app/modal';
import { deleteOrderAction, type OrderErrorCallback, type PlacedOrderRequest, switchOrderInCartAction } from './order';
import type { OrderRecord } from './orderRecord';

/** What the gateway calls the failures of an order. */
export const OrderErrors = {
  INVALID_DATE: 'OE021',
  INVALID_TIME: 'OE022',
  RESTRICTED_MENU_ITEMS_INAPP_CC: 'OE025',
  RESTRICTED_USER_INAPP_CC: 'OE026',
  RESTRICTED_CATEGORIES_INAPP_CC: 'OE027',
  RESTRICTED_USER_SECURITY_INAPP_CC: 'OE028',
  EXCEED_THRESHOLD_AMOUNT_INAPP_CC: 'OE029',
  EXCEED_THRESHOLD_DAY_TRANSACTIONS_INAPP_CC: 'OE030',
  EXCEED_THRESHOLD_WEEK_TRANSACTIONS_INAPP_CC: 'OE031',
  ORDER_SUBMISSION_FAILED_CC_PAYMENT_NOT_ALLOWED: 'OE032',
  DELIVERY_UNAVAILABLE_AREA: 'IAD4002',
  DELIVERY_PARTNER_ERROR: 'IAD5001',
  INVALID_PROMO_CODE: 'DIS4040',
  UNUSED_PROMO_CODE: 'DIS5000',
  EXPIRED_PROMO_CODE: 'DIS5001',
  ALREADY_USED_PROMO_CODE: 'DIS5002',
  PROMO_CODE_ERROR: 'DIS5003',
  CONFLICTING_PROMO_CODE: 'DIS5004',
  ITEM_NOT_AVAILABLE: 'VE317',
} as const;
/**
 * The union of the code strings themselves, such as 'OE022', so it grows with each entry added to
 * the object above.
 */
export type OrderErrors = (typeof OrderErrors)[keyof typeof OrderErrors];

/**
 * Typed as unknown so that includes accepts whatever the gateway sent. A missing error is looked
 * up as undefined, which is not in the list, and so counts as no promo code error.
 */
const PROMO_CODE_ERRORS: readonly unknown[] = [
  OrderErrors.INVALID_PROMO_CODE,
  OrderErrors.UNUSED_PROMO_CODE,
  OrderErrors.EXPIRED_PROMO_CODE,
  OrderErrors.ALREADY_USED_PROMO_CODE,
  OrderErrors.PROMO_CODE_ERROR,
  OrderErrors.CONFLICTING_PROMO_CODE,
];

/** Told beside the code's field, and not in a dialog. */
export const isPromoCodeError = (error?: ApiError | null) => PROMO_CODE_ERRORS.includes(error?.error);

// A placed order

export const cancelOrderModalOpenAction = (order: PlacedOrderRequest) =>
  openModalAction('CONFIRMATION_MODAL', {
    title: 'Cancel Order',
    content: 'Are you sure?',
    closeText: 'Yes',
    dismissText: 'Cancel',
    action: deleteOrderAction(order),
  });

/**
 * The order is only switched into the bag on 'Continue', because that is what replaces the items
 * the text warns about.
 */
export const editOrderModalOpenAction = (order: PlacedOrderRequest) =>
  openModalAction('CONFIRMATION_MODAL', {
    title: 'Editing Your Order',
    content: 'If you edit this order, you will lose the items already in your bag. Would you like to continue?',
    closeText: 'Continue',
    dismissText: 'Cancel',
    action: switchOrderInCartAction(order),
  });

/** The way out, also by the back button, leaves the order placed. */
export const editOrderWarningModalAction = (order: PlacedOrderRequest) =>
  openModalAction('CONFIRMATION_MODAL', {
    title: 'Editing Your Order?',
    content: "If you edit and don't submit your\norder, then it will be canceled.",
    displayMode: MODAL_DISPLAY_MODE.VERTICAL,
    closeText: 'Continue Editing My Order',
    dismissText: 'Keep My Initial Order',
    action: switchOrderInCartAction(order),
  });

// The order on its way

export const orderProcessingModalOpenAction = (disableAndroidHardwarePress?: boolean) =>
  openModalAction('LOADING_MODAL', {
    title: 'Your Order is Processing',
    detail: 'Please wait while we process\nyour payment...',
    disableAndroidHardwarePress,
  });

/**
 * Taken from OrderErrors, so a code added there is at once shown with the gateway's own title and
 * description instead of the general ones.
 */
const CODES: readonly unknown[] = Object.values(OrderErrors);
/**
 * The whole string must match: 'OE022' is known, 'SQL: order 7' is not.
 */
const isKnown = ({ error }: ApiError) => CODES.includes(error);

/**
 * For an unlisted code the gateway's title is never shown; it only has to be there for the store's
 * wording. 'SQL' with a title gives 'Unsuccessful Order' in the store and 'Payment Error' for
 * other payment types.
 */
function getErrorModalTitle(record: ApiError, paymentType: PaymentType) {
  if (isKnown(record)) return record.title;
  return record.title && paymentType === PaymentType.IN_STORE ? 'Unsuccessful Order' : 'Payment Error';
}

function getErrorModalDescription(record: ApiError, paymentType: PaymentType) {
  // Has to come before the check for known codes. OE032 is one of them, and would otherwise show
  // the gateway's text instead of the security message.
  if (record.error === OrderErrors.ORDER_SUBMISSION_FAILED_CC_PAYMENT_NOT_ALLOWED)
    return getErrorMessage('transactionSecurityError');
  // With || an empty messageDescription gives way to description; ?? would leave the dialog blank.
  if (isKnown(record)) return record.messageDescription || record.description;
  // Holds a string or a boolean and is only tested for truth. An unlisted error without a
  // description gets the in-app text even when paid in the store.
  const isInStore = record.description && paymentType === PaymentType.IN_STORE;
  return getErrorMessage(isInStore ? 'inStorePaymentError' : 'inAppPaymentError');
}

/**
 * Only the exceptions are listed. Any other code, OE022 for one, and a missing error get 'View
 * Order'.
 */
const CONFIRM_TEXTS: Readonly<Record<string, string>> = {
  [OrderErrors.INVALID_DATE]: 'OK',
  [OrderErrors.DELIVERY_PARTNER_ERROR]: 'OK',
  [OrderErrors.ITEM_NOT_AVAILABLE]: 'OK',
  [OrderErrors.DELIVERY_UNAVAILABLE_AREA]: 'Restart Order',
};

/**
 * The callback is handed the error and returns what the confirm button is to do; without it
 * confirmAction is undefined.
 */
type FailedSubmission = {
  paymentType: PaymentType;
  error?: ApiError | null;
  callback?: OrderErrorCallback;
  disableAndroidHardwarePress?: boolean;
};

export function errorSubmitModalOpenAction({
  paymentType,
  error,
  callback,
  disableAndroidHardwarePress,
}: FailedSubmission) {
  // Null and undefined both become unknownError, so the title, the description and the callback
  // have a record to read.
  const record = error ?? unknownError;
  // The label and errorCode read the error as it was given, so with none the code stays undefined
  // rather than that of unknownError. The callback runs here, while the action is built, and its
  // result is what the button gets.
  return openModalAction(
    'ERROR_MODAL',
    {
      title: getErrorModalTitle(record, paymentType),
      description: getErrorModalDescription(record, paymentType),
      confirmText: CONFIRM_TEXTS[error?.error ?? ''] ?? 'View Order',
      confirmAction: callback?.(record),
      errorCode: error?.error,
      disableAndroidHardwarePress,
    },
    { hasDismissButton: false },
  );
}

// The bag

/** The first item is in the bag: where is it to come from? */
export const getAddedToBagModal = () => openModalAction('ADDED_TO_BAG_MODAL', null, { closeWithBackButton: true });

/**
 * Only what the fee dialog needs, so a caller can pass a whole OrderRecord or just these five
 * fields.
 */
type Fees = Pick<OrderRecord, 'tax' | 'deliveryFee' | 'orderCharge' | 'deliveryFeeTitle' | 'deliveryFeeDescription'>;

export const openOrderBagFeeModalAction = (order: Fees) =>
  openModalAction('ORDER_BAG_FEE_MODAL', { params: order }, { hasDismissButton: false });

export const rewardInapplicableModalOpenAction = (dismissAction: () => void) =>
  openModalAction('REWARD_INAPPLICABLE_MODAL', { dismissAction }, { hasBlurredBackground: true });

/**
 * Shared by the two sheets below, so that an item and a combo wait in the same way; a change here
 * reaches both.
 */
const waiting = { hasBlurredBackground: false };

/** Follow what is being added into the bag. Open them before it is on its way. */
export const addToBagItemDetailActionSheetModalAction = (sheet: Sheets['ADD_TO_BAG_ITEM_DETAIL_ACTION_SHEET_MODAL']) =>
  OpenActionSheetModalAction('ADD_TO_BAG_ITEM_DETAIL_ACTION_SHEET_MODAL', sheet, waiting);
/**
 * The payload type is looked up under the same key as the sheet's name, so the two must be changed
 * together.
 */
export const addToBagComboItemDetailActionSheetModalAction = (
  sheet: Sheets['ADD_TO_BAG_COMBO_ITEM_DETAIL_ACTION_SHEET_MODAL'],
) => OpenActionSheetModalAction('ADD_TO_BAG_COMBO_ITEM_DETAIL_ACTION_SHEET_MODAL', sheet, waiting);

/** For a tip of the customer's own. */
export const customTipActionSheetModal = (sheet: Sheets['CUSTOM_TIP_ACTION_SHEET_MODAL']) =>
  OpenActionSheetModalAction('CUSTOM_TIP_ACTION_SHEET_MODAL', sheet, {
    hasBlurredBackground: false,
    closeWithModalTouch: true,
  });
