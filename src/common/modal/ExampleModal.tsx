/*
 * Shows the usual make-up of a dialog: a body with logo, title and text, then a pair of buttons
 * wired to close and dismiss. It registers no handlers, so neither answer does more here than end
 * the dialog.
 */
import { Logo } from '../pictures/Logo';
import { ButtonPair } from './ButtonPair';
import { DialogBody, DialogText, DialogTitle } from './dialogParts';
import { useDialogEnd } from './useDialogEnd';

/** A sample of what a dialog is. */
export function ExampleModal() {
  const { close, dismiss } = useDialogEnd();
  return (
    <>
      <DialogBody>
        <Logo height={40} />
        <DialogTitle style={{ marginTop: 12 }}>This is an example!</DialogTitle>
        <DialogText>Here is some very nice content for this lovely modal.</DialogText>
      </DialogBody>
      <ButtonPair isRow main={{ text: 'OK', onPress: close }} other={{ text: 'Cancel', onPress: dismiss }} />
    </>
  );
}
