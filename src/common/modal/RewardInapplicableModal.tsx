import type { Ref } from 'react';
import { backToBag } from '#/state/actions/bag/ways';
import { useAppDispatch } from '#/state/hooks';
import { ButtonPair } from './ButtonPair';
import type { DialogHandle } from './dialogLayer';
import { DialogBody, DialogText, DialogTitle } from './dialogParts';
import { useDialogEnd, useOwnBack } from './useDialogEnd';
import { useDialogHandle } from './useDialogHandle';

type Props = { ref?: Ref<DialogHandle>; dismissAction?: () => void };

/** Nothing in the bag earns the reward. */
export function RewardInapplicableModal({ ref, dismissAction }: Props) {
  const dispatch = useAppDispatch();
  const { close, dismiss } = useDialogEnd();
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
