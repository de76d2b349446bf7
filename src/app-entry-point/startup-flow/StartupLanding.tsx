import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Icon } from '../../common/Icon';
import { PanelButton } from '../../common/PanelButton';
import { useBlockedBack } from '../../common/useBlockedBack';
import { colors } from '../../foundation/colors';
import { font, Weights } from '../../foundation/fonts';
import { scaledSize } from '../../foundation/layout';
import { Text } from '../../foundation/Text';
import { forceAppStartupAction } from '../../state/actions/session';
import { useAppDispatch } from '../../state/hooks';

/** For a phone that did not let the app run in time. */
export function StartupLandingScreen() {
  const dispatch = useAppDispatch();
  useBlockedBack();
  return (
    <SafeAreaView style={styles.screen}>
      <View style={styles.column}>
        <Icon name="coffee" size={scaledSize(72)} color={colors.red} strokeWidth={1.25} />
        <Text style={styles.title} accessibilityRole="header">
          Looks like we’re having trouble loading the app...
        </Text>
        <Text style={styles.text}>Make sure your connection looks good and try again.</Text>
        <PanelButton
          style={styles.button}
          contentStyle={styles.label}
          onPress={() => dispatch(forceAppStartupAction(true))}
          testID="reload_startup_btn"
        >
          Try Again
        </PanelButton>
      </View>
    </SafeAreaView>
  );
}
StartupLandingScreen.navigationOptions = { header: null };

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  column: { alignItems: 'center', paddingTop: 67 },
  title: {
    ...font(Weights.SemiBold),
    marginTop: 54,
    marginHorizontal: 44,
    fontSize: scaledSize(22),
    lineHeight: scaledSize(25),
    color: colors.brightRed,
    textAlign: 'center',
  },
  text: {
    ...font(),
    marginTop: 20,
    marginHorizontal: 29,
    fontSize: scaledSize(16),
    lineHeight: scaledSize(24),
    color: colors.heavyMetal,
    textAlign: 'center',
  },
  button: { width: scaledSize(215), height: 44, marginTop: 28 },
  label: { fontSize: scaledSize(17), lineHeight: scaledSize(20) },
});
