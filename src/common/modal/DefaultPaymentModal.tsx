/*
 * Asks a yes-or-no question and runs one of two deeds handed over by the opener: Yes goes through
 * close to saveAction, No through dismiss to dismissAction. The view is tracked on mount, and a
 * tap before the dialog ends. useOwnBack gets the bare dismiss, so that way out records no 'NO'
 * tap.
 */
import { type Ref, useEffect } from 'react';
import { PaymentType, PaymentTypeText } from '#/foundation/constants';
import type { Deed } from '#/state/actions/app/modal';
import { trackPopUpModal } from '#/state/analytics/interactions';
import { DEFAULT_PAYMENT_METHOD, REVIEW_ORDER, REVIEW_ORDER_SCREEN } from '#/state/analytics/vocabulary';
import { ButtonPair } from './ButtonPair';
import type { DialogHandle } from './dialogLayer';
import { DialogBody, DialogText, DialogTitle } from './dialogParts';
import { useDialogEnd, useOwnBack } from './useDialogEnd';
import { useDeed, useDialogHandle } from './useDialogHandle';

/**
 * Each text has to fit into "Would you like … to be your default payment?", which is why those
 * written here bring their own "a" or "this". A type without an entry reads "this payment method".
 */
const paymentTexts: Readonly<Record<number, string>> = {
  [PaymentType.APPLE_PAY]: PaymentTypeText.APPLE_PAY,
  [PaymentType.GOOGLE_PAY]: 'a Google Pay',
  [PaymentType.GIFT_CARD]: 'this gift card',
  [PaymentType.INAPP_CREDIT_CARD]: 'this credit card',
};

const track = (action: 'tap' | 'view', tap_text: string) =>
  trackPopUpModal({
    action,
    pop_up_modal_name: DEFAULT_PAYMENT_METHOD,
    tap_text,
    tap_destination: REVIEW_ORDER_SCREEN,
    app_screen_view: REVIEW_ORDER_SCREEN,
  });

type Props = { ref?: Ref<DialogHandle>; paymentType?: number; saveAction?: Deed; dismissAction?: Deed };

/** Offers to keep the payment method that was just used. */
export function DefaultPaymentModal({ ref, paymentType = -1, saveAction, dismissAction }: Props) {
  const { close, dismiss } = useDialogEnd();
  const perform = useDeed();
  useOwnBack(dismiss);
  useDialogHandle(ref, { onClose: () => perform(saveAction), onDismiss: () => perform(dismissAction) });
  useEffect(() => track('view', REVIEW_ORDER), []);

  // Returns a handler and does nothing yet: answer('YES', close) is called while rendering, and
  // both the tracking and the close wait for the press.
  const answer = (text: 'YES' | 'NO', end: () => void) => () => {
    track('tap', text);
    end();
  };
  const method = paymentTexts[paymentType] ?? 'this payment method';
  return (
    <>
      <DialogBody>
        <DialogTitle>Default Payment Method</DialogTitle>
        <DialogText>
          Would you like {method} to be your default payment? You can change this at any time in your Profile.
        </DialogText>
      </DialogBody>
      <ButtonPair
        isRow
        main={{ text: 'Yes', onPress: answer('YES', close) }}
        other={{ text: 'No', onPress: answer('NO', dismiss) }}
      />
    </>
  );
}
