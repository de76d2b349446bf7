import { type Ref, useState } from 'react';
import { colors } from '../../foundation/colors';
import { MODAL_DISPLAY_MODE } from '../../foundation/constants';
import type { ModalProps } from '../../state/actions/modal';
import { useAppSelector } from '../../state/hooks';
import { Icon } from '../Icon';
import { ButtonPair } from './ButtonPair';
import type { DialogHandle } from './dialogLayer';
import { DialogBody, DialogText, DialogTitle } from './dialogParts';
import { useDialogEnd } from './useDialogEnd';
import { useDialogHandle } from './useDialogHandle';

const textOf = (value: unknown) => (typeof value === 'string' ? value : '');

/** Asks before a favourite is taken away. Its texts are the store's, so they go as soon as it is answered. */
export function FavoriteModal({ ref, displayMode }: { ref?: Ref<DialogHandle>; displayMode?: string }) {
  const opened: ModalProps = useAppSelector(state => state.modal.modalProps) ?? {};
  const [onClose] = useState(() => opened.onClose);
  const { close, dismiss } = useDialogEnd();
  useDialogHandle(ref, {
    onClose: () => {
      if (typeof onClose === 'function') onClose();
    },
  });
  return (
    <DialogBody>
      {opened.isFavoriteIcon === true && <Icon name="heart" size={40} color={colors.red} isFilled />}
      <DialogTitle style={{ marginTop: 8 }}>{textOf(opened.title)}</DialogTitle>
      {textOf(opened.content) ? <DialogText>{textOf(opened.content)}</DialogText> : null}
      <ButtonPair
        isRow={displayMode === MODAL_DISPLAY_MODE.HORIZONTAL}
        main={{ text: 'Yes', onPress: close }}
        other={{ text: 'No', onPress: dismiss }}
      />
    </DialogBody>
  );
}
