import type { ScreenName } from '#/foundation/constants';
import { type Destination, navigateAction, to } from '#/router/actions';
import { openModalAction } from '#/state/actions/app/modal';
import { isMfaEnabled } from '#/state/actions/pay/creditCard';
import { getKnownEmailAddress } from '#/state/services/pay/passcode';
import { willExpireInNext5Min } from '#/state/services/session/tokens';
import { getDispatch, getStoreState } from '#/state/storeRef';

/** The form for a saved card, or for one that pays orders and fuel; `from` is where the customer set out to add it. */
export const cardForm = (isInApp = false, from?: ScreenName): Destination => {
  const routeName = isInApp ? 'AddInAppCreditCard' : 'AddCreditCard';
  return to(routeName, { slideUp: true, from });
};

/** A new card asks for a second proof of who the customer is: two factors at the log-in, or a passcode just now. */
const isPasscodeNeeded = (): boolean => !isMfaEnabled() && willExpireInNext5Min(getStoreState()?.session.paymentToken);

export function showAddCreditCardConfirmationModal(isInApp = false, from?: ScreenName) {
  const emailAddress = getKnownEmailAddress() || 'your email address';
  const passcode = to('OtpVerification', { isInApp, from });
  getDispatch()(
    openModalAction(
      'CONFIRMATION_MODAL',
      {
        title: 'Adding your first credit card? Secure your account first.',
        content: `By continuing, we'll send a code to ${emailAddress}. Enter it on the next screen to add your card.`,
        showImage: 'IMAGE_FIRST_CREDIT_CARD',
        dismissText: 'Cancel',
        closeText: 'Continue',
        action: navigateAction(passcode),
      },
      { hasBlurredBackground: false },
    ),
  );
}

/** Leads to the form, past the passcode where it is needed. Tells whether the form has opened. */
export function openCardForm(isInApp: boolean, from?: ScreenName): boolean {
  if (isPasscodeNeeded()) {
    showAddCreditCardConfirmationModal(isInApp, from);
    return false;
  }
  getDispatch()(navigateAction(cardForm(isInApp, from)));
  return true;
}
