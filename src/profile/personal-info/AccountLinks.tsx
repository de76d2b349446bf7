/*
 * Lists the ways from the personal form to the email, the password and the associate programme.
 * Each handler reports the tap and then dispatches an action; the component does no navigating of
 * its own. Whether a social account is linked decides between editing the email and being told to
 * unlink first, and a preference decides whether the associates link appears.
 */
import { StyleSheet, View } from 'react-native';
import { MenuLink } from '#/common/buttons/MenuLink';
import { useOnce } from '#/common/hooks/useOnce';
import { editEmailWarningModal } from '#/common/modal/sharedConfirmationModals';
import { colors } from '#/foundation/colors';
import { isAssociateLinkingEnabled } from '#/foundation/commonUtils';
import { textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { dismissKeyboard } from '#/platform/keyboard';
import type { ScreenProps } from '#/router/types';
import { getAssociateStatusAction } from '#/state/actions/account/associates';
import { updatePasswordAction } from '#/state/actions/account/signIn';
import { openModalAction } from '#/state/actions/app/modal';
import { verifyAuth0UserAccountAction } from '#/state/actions/session/login';
import {
  trackEditEmailModalView,
  trackEditEmailPress,
  trackEditPasswordPress,
  trackTapOnRuvoAssociates,
  trackUnlinkSocialPress,
} from '#/state/analytics/account';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/**
 * Nothing in it depends on the customer, so it is built once when the module loads. The inner
 * action is only created here and handed to the dialog as data; loading the module dispatches
 * nothing.
 */
const unlinkModal = openModalAction(
  'CONFIRMATION_MODAL',
  {
    title: 'How to Unlink',
    content:
      'Before we unlink your account, we need you to successfully sign in with your email and password. If you need to reset your password please tap the “Forgot password” link.',
    action: verifyAuth0UserAccountAction(),
  },
  { hasBlurredBackground: true },
);

/** The ways to what can't be changed on the form itself. */
export function AccountLinks({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  // One social enrollment is enough to lock the email: with an empty list "Edit Email" works, with
  // one entry it is disabled and the unlink sentence appears.
  const isLinked = useAppSelector(state => state.customer.socialEnrollments.length > 0);
  const hasAssociates = useAppSelector(state => isAssociateLinkingEnabled(state.session.preferences));

  // Asks for the associate status first and does not choose a screen itself, so a tap and a deep
  // link take the same path.
  const openAssociates = () => {
    trackTapOnRuvoAssociates();
    dispatch(getAssociateStatusAction());
  };
  // Somebody who came by a deep link is treated as if they had tapped the link, tap event
  // included. It runs once, since the parameter stays on the route and a redraw would otherwise
  // ask again.
  useOnce(() => navigation.getParam('navigateFrom') === 'deepLink' && openAssociates());

  const editEmail = () => {
    // Repeats the link's disabled state, so that the handler itself never opens the email dialog
    // for a linked account.
    if (isLinked) return;
    dismissKeyboard();
    trackEditEmailPress();
    trackEditEmailModalView();
    dispatch(editEmailWarningModal);
  };
  const editPassword = () => {
    dismissKeyboard();
    trackEditPasswordPress();
    dispatch(updatePasswordAction());
  };
  const unlink = () => {
    dismissKeyboard();
    trackUnlinkSocialPress();
    dispatch(unlinkModal);
  };

  return (
    <View style={styles.links}>
      <MenuLink title="Edit Email" onPress={editEmail} disabled={isLinked} testID="edit_email_bttn" />
      {isLinked && (
        <Text
          style={styles.unlink}
          accessibilityRole="button"
          onPress={unlink}
          testID="feedback_order_help_confirmation_button"
        >
          To Edit Email you must first <Text style={styles.word}>unlink</Text> your account from Apple, Google, or
          Facebook.
        </Text>
      )}
      <MenuLink title="Edit Password" onPress={editPassword} testID="edit_password_bttn" />
      {hasAssociates && (
        <MenuLink title="Ruvo Associates" onPress={openAssociates} testID="edit_personal_info_add_associates_bttn" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  links: { marginTop: 20, borderTopWidth: 1, borderTopColor: colors.separator },
  unlink: { ...textStyles.small, minHeight: touchSize, paddingVertical: 10 },
  word: { color: colors.red, textDecorationLine: 'underline' },
});
