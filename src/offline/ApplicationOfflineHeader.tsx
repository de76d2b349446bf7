import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { PanelButton } from '#/common/buttons/PanelButton';
import { useNavigationPress } from '#/common/hooks/debounce';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { scaledSize } from '#/foundation/layout';
import { textStyles } from '#/foundation/scale';
import { OfflineBanner } from './OfflineBanner';

type Props = { onTryAgainPress: () => void; backgroundColor?: string; style?: StyleProp<ViewStyle> };

export function ApplicationOfflineHeader({ onTryAgainPress, ...look }: Props) {
  const tryAgain = useNavigationPress(onTryAgainPress);
  return (
    <OfflineBanner
      {...look}
      text="Oops, no internet. Check your connection to load the full app."
      icon={<Icon name="offline" color={colors.white} size={scaledSize(32)} />}
    >
      <PanelButton
        style={styles.button}
        containerStyle={styles.content}
        contentStyle={styles.text}
        color={colors.white}
        pressedColor={colors.whiteTwo}
        onPress={tryAgain}
      >
        Try Again
      </PanelButton>
    </OfflineBanner>
  );
}

const styles = StyleSheet.create({
  button: { width: 107, height: 44 },
  content: { marginHorizontal: 0 },
  text: { ...textStyles.heading, color: colors.boulder },
});
