/*
 * Shows whether 2-Factor Authentication is on, and offers to turn it on if not. Which of the two
 * faces is drawn depends solely on session.isMfaEnabled in the store; the page keeps no state of
 * its own. Both the check on opening and the button merely dispatch, and the page switches over
 * when that flag turns true.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { PageFace } from '#/common/faces/PageFace';
import { PageFooter } from '#/common/faces/PageFooter';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { colors } from '#/foundation/colors';
import { RUVO_SUPPORT_LINE } from '#/foundation/constants';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { ScreenOptions } from '#/router/types';
import { checkMfaAction, enableMfaAction } from '#/state/actions/account/signIn';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/** Whether a stolen password alone lets anybody in. */
export function VerificationCodeScreen() {
  const dispatch = useAppDispatch();
  const isMfaEnabled = useAppSelector(state => state.session.isMfaEnabled);
  // The customer may have turned the code on since the last token came, here or on another phone.
  useEffect(() => {
    // Asks only while the flag is off. When the flag turns true the effect runs once more and does
    // nothing, so a positive answer doesn't lead to another request.
    if (!isMfaEnabled) dispatch(checkMfaAction());
  }, [dispatch, isMfaEnabled]);

  // This early return has to stay below the hooks, which must run in the same order on each
  // render. The face for an enabled code has no button, just the support number for changing the
  // phone.
  if (isMfaEnabled) {
    return (
      <View style={styles.page}>
        <PageFace
          picture="privacy"
          title="2-Factor Authentication is on"
          text="Thanks for protecting your account information!"
        />
        <Text style={styles.note}>
          2-Factor Authentication is required if you have a major credit card linked to your account. To reset and
          update your phone number please contact the Customer Service number at {RUVO_SUPPORT_LINE}.
        </Text>
      </View>
    );
  }
  return (
    <View style={styles.page}>
      <PageFace
        picture="lock"
        title="Please verify your account for increased security!"
        text="2-Factor Authentication will let you protect your account any time you log in on an unknown device."
      />
      <PageFooter
        main={{
          text: 'Turn On Verification Code',
          // Nothing is set here to show success: until the store's flag changes, the customer
          // keeps seeing this face and its button.
          onPress: () => dispatch(enableMfaAction()),
          testID: 'verification_enable_btn',
        }}
      />
    </View>
  );
}

VerificationCodeScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>2-Factor Authentication</ToolbarTitle>,
  headerLeft: <BackButton />,
} satisfies ScreenOptions;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  note: { ...textStyles.small, padding: sideMargin, textAlign: 'center' },
});
