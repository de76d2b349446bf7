import type { Ref } from 'react';
import { MODAL_DISPLAY_MODE } from '#/foundation/constants';
import { backAction } from '#/router/actions';
import type { Deed } from '#/state/actions/app/modal';
import { useAppDispatch } from '#/state/hooks';
import { ButtonPair } from './ButtonPair';
import type { DialogHandle } from './dialogLayer';
import { DialogBody, DialogText, DialogTitle } from './dialogParts';
import { useDialogEnd, useOwnBack } from './useDialogEnd';
import { useDeed, useDialogHandle } from './useDialogHandle';

type Props = {
  ref?: Ref<DialogHandle>;
  title?: string;
  content?: string;
  saveAction?: Deed;
  dismissAction?: Deed;
  displayMode?: string;
};

/** Asks whether changes are to be kept when a screen is left. Without them the screen goes. */
export function SaveWarningModal({ ref, title, content, saveAction, dismissAction, displayMode }: Props) {
  const dispatch = useAppDispatch();
  const { close, dismiss } = useDialogEnd();
  const perform = useDeed();
  useOwnBack(dismiss);
  useDialogHandle(ref, {
    onClose: () => perform(saveAction),
    onDismiss: () => {
      perform(dismissAction);
      dispatch(backAction());
    },
  });
  return (
    <>
      <DialogBody>
        <DialogTitle>{title}</DialogTitle>
        <DialogText>{content}</DialogText>
      </DialogBody>
      <ButtonPair
        isRow={displayMode === MODAL_DISPLAY_MODE.HORIZONTAL}
        main={{ text: 'Yes', onPress: close }}
        other={{ text: 'No', onPress: dismiss }}
      />
    </>
  );
}
