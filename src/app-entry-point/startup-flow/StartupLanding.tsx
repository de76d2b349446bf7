import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { PageFace } from '#/common/faces/PageFace';
import { useBlockedBack } from '#/common/hooks/useBlockedBack';
import { colors } from '#/foundation/colors';
import { Auth0Prompt } from '#/foundation/constants';
import type { ScreenProps } from '#/router/types';
import { auth0UniversalLoginAction } from '#/state/actions/session/login';
import { forceAppStartupAction } from '#/state/actions/session/session';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { signOutHere } from '../startUp';

/** For a phone that did not let the app run in time, and for a session that couldn't be renewed: signing in starts another. */
export function StartupLandingScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const deviceUniqueId = useAppSelector(state => state.deviceSettings.deviceUniqueId);
  const hasFailedRenewal = navigation.getParent()?.getParam('hasFailedRenewal', false);
  useBlockedBack();

  const signIn = () => {
    signOutHere();
    dispatch(auth0UniversalLoginAction(deviceUniqueId, Auth0Prompt.LOGIN));
  };
  return (
    <SafeAreaView style={styles.screen}>
      <PageFace
        picture="coffee"
        title="Looks like we’re having trouble loading the app..."
        text="Make sure your connection looks good and try again."
        button={{
          text: 'Try Again',
          onPress: () => dispatch(forceAppStartupAction(true)),
          testID: 'reload_startup_btn',
        }}
        other={hasFailedRenewal ? { text: 'Sign In', onPress: signIn, testID: 'signin_bttn' } : undefined}
      />
    </SafeAreaView>
  );
}
StartupLandingScreen.navigationOptions = { header: null };

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.white } });
