import type { Ref } from 'react';
import { SecureLocalStorage } from '#/foundation/constants';
import { getSensitiveItem } from '#/foundation/localStorage';
import { analyticSuccessAction, type Deed } from '#/state/actions/app/modal';
import { trackUserPaymentCardAddedSuccess } from '#/state/analytics/payment';
import { useAppDispatch } from '#/state/hooks';
import { VectorAnimation } from '../pictures/VectorAnimation';
import { ButtonPair } from './ButtonPair';
import type { DialogHandle } from './dialogLayer';
import { DialogBody, DialogText, DialogTitle } from './dialogParts';
import { useDialogEnd, useOwnBack } from './useDialogEnd';
import { useDeed, useDialogHandle } from './useDialogHandle';

type Props = {
  ref?: Ref<DialogHandle>;
  /** Openers name one, but a success has one heading. */
  title?: string;
  content?: string;
  confirmAction?: Deed;
  isAddGiftCard?: boolean;
};

async function noteAddedCard() {
  const credentials = await getSensitiveItem(SecureLocalStorage.CREDENTIALS);
  trackUserPaymentCardAddedSuccess(credentials?.customerId);
}

export function SuccessModal({ ref, content = '', confirmAction, isAddGiftCard = false }: Props) {
  const dispatch = useAppDispatch();
  const { close } = useDialogEnd();
  const perform = useDeed();
  useDialogHandle(ref, {
    onClose: () => {
      if (!isAddGiftCard) return;
      dispatch(analyticSuccessAction());
      noteAddedCard().catch(() => {});
    },
  });

  const confirm = () => {
    perform(confirmAction);
    close();
  };
  useOwnBack(confirm);

  return (
    <>
      <DialogBody>
        <VectorAnimation name="checkMark" size={64} />
        <DialogTitle style={{ marginTop: 12 }}>Success!</DialogTitle>
        <DialogText>{content}</DialogText>
      </DialogBody>
      <ButtonPair main={{ text: 'OK', onPress: confirm, testID: 'ok_bttn' }} />
    </>
  );
}
