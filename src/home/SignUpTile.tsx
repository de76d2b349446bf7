import { StyleSheet, View } from 'react-native';
import { OutlinedButton } from '#/common/buttons/OutlinedButton';
import { PanelButton } from '#/common/buttons/PanelButton';
import { useNavigationPress } from '#/common/hooks/debounce';
import { Auth0Prompt } from '#/foundation/constants';
import { gap, sideMargin } from '#/foundation/scale';
import type { Navigation } from '#/router/types';
import { auth0UniversalLoginAction } from '#/state/actions/session/login';
import { trackCreateAccountButtonTap, trackSignInButtonTap } from '#/state/analytics/account';
import { segmentSignInorSignUpViewed } from '#/state/analytics/customerDataEvents';
import { SIGN_IN_SIGN_UP_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { FindStoreFooter } from './FindStoreFooter';

/** The way in, on the identity provider's own page. */
export function SignUpTile({ navigation }: { navigation: Navigation }) {
  const dispatch = useAppDispatch();
  const deviceUniqueId = useAppSelector(state => state.deviceSettings.deviceUniqueId) ?? '';
  const openLogIn = useNavigationPress((prompt: Auth0Prompt) =>
    dispatch(auth0UniversalLoginAction(deviceUniqueId, prompt)),
  );

  const signIn = () => {
    trackSignInButtonTap();
    segmentSignInorSignUpViewed(SIGN_IN_SIGN_UP_SCREEN);
    openLogIn(Auth0Prompt.LOGIN);
  };
  const createAccount = () => {
    trackCreateAccountButtonTap();
    segmentSignInorSignUpViewed(SIGN_IN_SIGN_UP_SCREEN);
    openLogIn(Auth0Prompt.SIGNUP);
  };

  return (
    <View style={styles.tile}>
      <PanelButton onPress={signIn} testID="signin_bttn">
        Sign In
      </PanelButton>
      <OutlinedButton onPress={createAccount} testID="create_account_bttn">
        Create Account
      </OutlinedButton>
      <FindStoreFooter navigation={navigation} />
    </View>
  );
}

const styles = StyleSheet.create({ tile: { gap, paddingHorizontal: sideMargin } });
