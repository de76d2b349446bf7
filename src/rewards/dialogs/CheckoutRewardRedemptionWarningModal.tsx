/*
 * Asks a customer who chose to pay in store whether to go on and lose discounts and applied
 * rewards, or to pay now after all. The buttons merely end the dialog, by close or by dismiss, and
 * the handlers registered through useDialogHandle turn that ending into continueAction or
 * payNowAction.
 */
import type { Ref } from 'react';
import { ButtonPair } from '#/common/modal/ButtonPair';
import type { DialogHandle } from '#/common/modal/dialogLayer';
import { DialogBody, DialogText, DialogTitle } from '#/common/modal/dialogParts';
import { useDialogEnd } from '#/common/modal/useDialogEnd';
import { useDialogHandle } from '#/common/modal/useDialogHandle';

type Props = { ref?: Ref<DialogHandle>; continueAction: () => void; payNowAction: () => void };

/** Rewards only count when the order is paid in the app. */
export function CheckoutRewardRedemptionWarningModal({ ref, continueAction, payNowAction }: Props) {
  const { close, dismiss } = useDialogEnd();
  // Dismissing is a real choice here, not a neutral cancel: ending the dialog that way takes the
  // Pay Now path.
  useDialogHandle(ref, { onClose: continueAction, onDismiss: payNowAction });
  return (
    <>
      <DialogBody>
        <DialogTitle>Are you sure you want to pay in store?</DialogTitle>
        <DialogText>
          Discounts and applied rewards will be removed. Remember to scan rewards at the register.
        </DialogText>
        <DialogText>
          Don't worry - points will be returned to your account and eligible discounts applied at the register.
        </DialogText>
      </DialogBody>
      <ButtonPair isRow main={{ text: 'Continue', onPress: close }} other={{ text: 'Pay Now', onPress: dismiss }} />
    </>
  );
}
