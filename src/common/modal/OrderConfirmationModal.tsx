import { type Ref, useContext, useEffect, useEffectEvent, useState } from 'react';
import { unseen } from '#/state/actions/app/common';
import type { Deed } from '#/state/actions/app/modal';
import { loadBagDetailsAction } from '#/state/actions/bag/orderBag';
import { errorModalOpenAction } from '#/state/epics/failure';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { ButtonPair } from './ButtonPair';
import type { DialogHandle } from './dialogLayer';
import { DialogBody, DialogText, DialogTitle } from './dialogParts';
import { removeFirstLineAction } from './removeFirstLine';
import { useDialogEnd, useOwnBack } from './useDialogEnd';
import { useDeed, useDialogHandle } from './useDialogHandle';
import { InUseContext } from './useDialogLayer';

/** Leaving the start of an order takes its item out of the bag again. */
export function OrderConfirmationModal({ ref, saveAction }: { ref?: Ref<DialogHandle>; saveAction?: Deed }) {
  const dispatch = useAppDispatch();
  const { currentOrder: order, isLoading, error } = useAppSelector(state => state.currentOrder);
  const [isLeaving, setIsLeaving] = useState(false);
  const isInUse = useContext(InUseContext);
  const { close, dismiss } = useDialogEnd();
  const perform = useDeed();
  useOwnBack(dismiss);
  useDialogHandle(ref, { onClose: () => perform(saveAction) });
  useEffect(() => {
    dispatch(unseen(loadBagDetailsAction(true)));
  }, [dispatch]);

  const remove = useEffectEvent(() => {
    dismiss();
    perform(removeFirstLineAction(order) ?? (error ? errorModalOpenAction({ error }) : undefined));
  });
  // Only the loaded bag tells which line to remove.
  useEffect(() => {
    if (isInUse && isLeaving && !isLoading) remove();
  }, [isInUse, isLeaving, isLoading]);
  return (
    <>
      <DialogBody>
        <DialogTitle>Are you sure you want to leave?</DialogTitle>
        <DialogText>
          If you leave then your item will be removed from your bag and you will return to the home screen.
        </DialogText>
      </DialogBody>
      <ButtonPair
        main={{ text: 'No, Continue Ordering', onPress: close }}
        other={{ text: isLeaving ? 'One Moment…' : 'Yes, Remove from Bag', onPress: () => setIsLeaving(true) }}
      />
    </>
  );
}
