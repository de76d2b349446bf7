import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { PageFace } from '#/common/faces/PageFace';
import { useBlockedBack } from '#/common/hooks/useBlockedBack';
import { colors } from '#/foundation/colors';
import { forceAppStartupAction } from '#/state/actions/session/session';
import { useAppDispatch } from '#/state/hooks';

/** For a phone that did not let the app run in time. */
export function StartupLandingScreen() {
  const dispatch = useAppDispatch();
  useBlockedBack();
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
      />
    </SafeAreaView>
  );
}
StartupLandingScreen.navigationOptions = { header: null };

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.white } });
