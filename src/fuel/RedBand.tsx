/*
 * Draws a red band with a cross and a title, for pages that have no header of their own. While its
 * page is in focus it also takes over the phone's status bar.
 */
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { IconButton } from '#/common/buttons/IconButton';
import { colors } from '#/foundation/colors';
import { textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { setStatusBar } from '#/platform/statusBar';
import type { Navigation } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';

type Props = { navigation: Navigation; title: string; onClose: () => void };

/** The head of a page without a header, up to the phone's upper edge. */
export function RedBand({ navigation, title, onClose }: Props) {
  // Light signs on a transparent ground, as the red of the band lies behind them.
  useNavigationEvent(navigation, 'didFocus', () =>
    setStatusBar({ content: 'light-content', background: colors.transparent }),
  );
  // The status bar belongs to the whole app, so it is given back as the page begins to leave;
  // otherwise the light signs would remain on the next one.
  useNavigationEvent(navigation, 'willBlur', () => setStatusBar({ content: 'dark-content' }));
  // The inset at the top is padding inside the band: the red reaches the edge, while the cross and
  // the title stay below the status bar.
  return (
    <SafeAreaView style={styles.band} edges={['top']}>
      <IconButton
        source="close"
        color={colors.white}
        pressedColor={colors.azalea}
        accessibilityLabel="Close"
        testID="close_button"
        onPress={onClose}
        style={styles.close}
      />
      <Text style={styles.title} accessibilityRole="header">
        {title}
      </Text>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  band: { paddingBottom: 24, backgroundColor: colors.red },
  close: { alignSelf: 'flex-end', width: touchSize, height: touchSize, marginRight: 8 },
  title: { ...textStyles.title, fontSize: 26, lineHeight: 32, color: colors.white, textAlign: 'center' },
});
