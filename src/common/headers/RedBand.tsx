/*
 * Draws a red head with a title and a close button, and makes the status bar's content light while
 * its page is in front. The band calls the hook by itself; a page with a head of its own can use
 * the hook alone. Both follow the events of the navigation object they are given, so it has to be
 * that of the page they stand on.
 */
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { colors } from '#/foundation/colors';
import { textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { setStatusBar } from '#/platform/statusBar';
import type { Navigation } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { IconButton } from '../buttons/IconButton';
import { Logo } from '../pictures/Logo';

type Props = { navigation: Navigation; title: string; hasLogo?: boolean; onClose: () => void };

/** The phone's clock can be read on red, as long as the page is in front. */
export function useLightClock(navigation: Navigation) {
  useNavigationEvent(navigation, 'didFocus', () =>
    setStatusBar({ content: 'light-content', background: colors.transparent }),
  );
  // Set back as soon as the page begins to leave. Without this the light clock would stay for the
  // page that follows.
  useNavigationEvent(navigation, 'willBlur', () => setStatusBar({ content: 'dark-content' }));
}

/** The head of a page without a header, up to the phone's upper edge. */
export function RedBand({ navigation, title, hasLogo = false, onClose }: Props) {
  useLightClock(navigation);
  // The inset of the upper edge is added to the band's own padding, so the red reaches behind the
  // clock: an inset of 47 puts the head at 47 + 8 = 55.
  return (
    <SafeAreaView style={styles.band} edges={['top']}>
      <View style={styles.head}>
        {hasLogo && <Logo color={colors.white} height={26} />}
        <IconButton
          source="close"
          color={colors.white}
          pressedColor={colors.azalea}
          accessibilityLabel="Close"
          testID="close_button"
          onPress={onClose}
          style={styles.close}
        />
      </View>
      <Text style={styles.title} accessibilityRole="header" aria-level={1}>
        {title}
      </Text>
    </SafeAreaView>
  );
}

/**
 * The close button is out of the flow, so the logo is centred in the whole width, and `head` needs
 * its fixed height to keep room for the button when there is no logo.
 */
const styles = StyleSheet.create({
  band: { paddingTop: 8, paddingBottom: 20, backgroundColor: colors.red },
  head: { height: touchSize, alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', right: 8, width: touchSize, height: touchSize },
  title: { ...textStyles.title, fontSize: 26, lineHeight: 32, color: colors.white, textAlign: 'center' },
});
