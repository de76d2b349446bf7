/*
 * Congratulates a customer whose age has been verified and offers the way to Rewards. Both buttons
 * report their own text to analytics before they end the dialog. "Go to Rewards" ends it by
 * dismiss, whereas "Dismiss" and the device's Back end it by close; the move to the Rewards tab
 * hangs on the dismiss handler.
 */
import { type Ref, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { ButtonPair } from '#/common/modal/ButtonPair';
import type { DialogHandle } from '#/common/modal/dialogLayer';
import { DialogBody, DialogText, DialogTitle } from '#/common/modal/dialogParts';
import { useDialogEnd, useOwnBack } from '#/common/modal/useDialogEnd';
import { useDialogHandle } from '#/common/modal/useDialogHandle';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { resetTabBarAndNavigateToTabScreen } from '#/foundation/commonUtils';
import { TabRouteName } from '#/foundation/constants';
import {
  trackWhenUserTapAgeVerificationModal,
  trackWhenUserViewAgeVerificationModal,
} from '#/state/analytics/ageVerification';
import { useAppDispatch } from '#/state/hooks';

/** Good news for a grown-up, with the way to what it opens. */
export function AgeVerifiedModal({ ref }: { ref?: Ref<DialogHandle> }) {
  const dispatch = useAppDispatch();
  const { close, dismiss } = useDialogEnd();
  useOwnBack(close);
  // The empty dependency list ties the view event to the dialog's mounting, so redraws do not
  // count as new views.
  useEffect(() => trackWhenUserViewAgeVerificationModal(), []);
  useDialogHandle(ref, {
    onDismiss: () => dispatch(resetTabBarAndNavigateToTabScreen(TabRouteName.REWARD, { instant: true })),
  });
  // Builds the properties of one button. The text shown is also the name in the event, so
  // rewording a button changes what analytics receives.
  const answer = (buttonName: string, end: () => void) => ({
    text: buttonName,
    onPress: () => {
      trackWhenUserTapAgeVerificationModal({ buttonName });
      end();
    },
  });
  return (
    <>
      <DialogBody>
        <Icon name="age" size={62} color={colors.Mantis} strokeWidth={1.5} />
        <DialogTitle style={styles.title}>You’re Age Verified!</DialogTitle>
        <DialogText>Want to check out Tobacco Bonus Offers?</DialogText>
      </DialogBody>
      <ButtonPair main={answer('Go to Rewards', dismiss)} other={answer('Dismiss', close)} />
    </>
  );
}

const styles = StyleSheet.create({ title: { marginTop: 12 } });
