/*
 * Tells the customer that the reward was not applied and offers two ways on. Dismiss returns to
 * the bag by dispatching backToBag, while close goes on to checkout without the reward.
 */
import type { Ref } from 'react';
import { ButtonPair } from '#/common/modal/ButtonPair';
import type { DialogHandle } from '#/common/modal/dialogLayer';
import { DialogBody, DialogText, DialogTitle } from '#/common/modal/dialogParts';
import { useDialogEnd, useOwnBack } from '#/common/modal/useDialogEnd';
import { useDialogHandle } from '#/common/modal/useDialogHandle';
import { backToBag } from '#/state/actions/bag/ways';
import { useAppDispatch } from '#/state/hooks';

/**
 * In spite of its name, dismissAction is the handler for close; it may be left out.
 */
type Props = { ref?: Ref<DialogHandle>; dismissAction?: () => void };

/** Nothing in the bag earns the reward. */
export function RewardInapplicableModal({ ref, dismissAction }: Props) {
  const dispatch = useAppDispatch();
  const { close, dismiss } = useDialogEnd();
  // Going back counts as close, so it takes the "Checkout without Reward" path and not the one to
  // the bag.
  useOwnBack(close);
  useDialogHandle(ref, {
    onClose: dismissAction,
    onDismiss: () => dispatch(backToBag),
  });
  return (
    <>
      <DialogBody>
        <DialogTitle>Reward Not Applied</DialogTitle>
        <DialogText>Make sure you add a qualifying item to your bag.</DialogText>
      </DialogBody>
      <ButtonPair
        main={{ text: 'Back to Bag', onPress: dismiss }}
        other={{ text: 'Checkout without Reward', onPress: close }}
      />
    </>
  );
}
