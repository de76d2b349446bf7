/*
 * Edits a gift card's name as a draft held here. Save calls close, and the onClose handler passes
 * the draft to confirmAction; Cancel calls dismiss, for which nothing is registered, so the draft
 * is dropped.
 */
import { type Ref, useState } from 'react';
import { MODAL_DISPLAY_MODE } from '#/foundation/constants';
import { ButtonPair } from './ButtonPair';
import type { DialogHandle } from './dialogLayer';
import { DialogBody, DialogTitle } from './dialogParts';
import { NameField } from './NameField';
import { useDialogEnd } from './useDialogEnd';
import { useDialogHandle } from './useDialogHandle';

type Props = {
  ref?: Ref<DialogHandle>;
  /** The name as it is, which is not the heading. */
  title?: string;
  confirmAction?: (name: string) => void;
  displayMode?: string;
};

/** Gives a gift card a name of the customer's own. */
export function EditNameModal({ ref, title = '', confirmAction, displayMode }: Props) {
  // title is read on the first render only, so a later change of the prop does not overwrite what
  // is being typed.
  const [name, setName] = useState(title);
  const { close, dismiss } = useDialogEnd();
  // The name goes out just as it stands in the field, also when it is empty.
  useDialogHandle(ref, { onClose: () => confirmAction?.(name) });
  return (
    <>
      <DialogBody>
        <DialogTitle>Edit Card Nickname</DialogTitle>
        <NameField label="Card nickname" value={name} onChange={setName} />
      </DialogBody>
      <ButtonPair
        isRow={displayMode === MODAL_DISPLAY_MODE.HORIZONTAL}
        main={{ text: 'Save', onPress: close }}
        other={{ text: 'Cancel', onPress: dismiss }}
      />
    </>
  );
}
