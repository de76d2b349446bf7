/*
 * Shows an animation with a title and a line of text, and has no button: it calls neither close
 * nor dismiss, so it cannot end itself. The opener's flag for the hardware back goes to
 * useBlockedBack and is false unless given.
 */
import { useBlockedBack } from '../hooks/useBlockedBack';
import { VectorAnimation } from '../pictures/VectorAnimation';
import { DialogBody, DialogText, DialogTitle } from './dialogParts';

type Props = { title?: string; detail?: string; disableAndroidHardwarePress?: boolean };

/** Shown while a payment is under way. Whoever opened it ends it. */
export function LoadingModal({
  title = 'Loading Your Card',
  detail = 'This may take up to one minute to complete.',
  disableAndroidHardwarePress = false,
}: Props) {
  useBlockedBack(disableAndroidHardwarePress);
  return (
    <DialogBody style={{ paddingBottom: 28, gap: 8 }}>
      <VectorAnimation name="loading" size={85} />
      <DialogTitle>{title}</DialogTitle>
      <DialogText style={{ marginTop: 0 }}>{detail}</DialogText>
    </DialogBody>
  );
}
