import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { colors } from '../foundation/colors';
import { font, Weights } from '../foundation/fonts';
import { Text } from '../foundation/Text';
import { FadingView } from './FadingView';
import { LoadingCircle } from './LoadingCircle';

type Props = {
  isLoading: boolean;
  style?: StyleProp<ViewStyle>;
  loadingMessage?: string;
  loadingMessageBelow?: string;
  loadingMessageBelowStyle?: StyleProp<TextStyle>;
};

/** Covers a screen's own area while its data loads. */
export function LoadingIndicator(props: Props) {
  const { isLoading, style, loadingMessage, loadingMessageBelow, loadingMessageBelowStyle } = props;
  return (
    <FadingView isVisible={isLoading} style={[StyleSheet.absoluteFill, styles.ground, style]}>
      {loadingMessage ? <Text style={styles.above}>{loadingMessage}</Text> : null}
      <LoadingCircle />
      {loadingMessageBelow ? <Text style={[styles.below, loadingMessageBelowStyle]}>{loadingMessageBelow}</Text> : null}
    </FadingView>
  );
}

const styles = StyleSheet.create({
  ground: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.concrete },
  above: {
    ...font(Weights.SemiBold),
    fontSize: 22,
    marginBottom: 15,
    marginHorizontal: 24,
    color: colors.heavyMetal,
    textAlign: 'center',
  },
  below: {
    ...font(),
    fontSize: 16,
    lineHeight: 23,
    marginTop: 15,
    marginHorizontal: 24,
    color: colors.heavyMetal,
    textAlign: 'center',
  },
});
