/*
 * Fills its parent with a coloured ground and puts the loading circle in the middle, with optional
 * messages above and below. Two nested fading views follow the same isLoading: the outer one
 * brings the ground without a delay of its own, the inner one holds the sign back by
 * QUICK_ANSWER_MS. An answer within that time shows the ground alone, without a flash of the
 * circle.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { FadingView, QUICK_ANSWER_MS } from '../pictures/FadingView';
import { LoadingCircle } from './LoadingCircle';

type Props = {
  isLoading: boolean;
  style?: StyleProp<ViewStyle>;
  loadingMessage?: string;
  loadingMessageBelow?: string;
  loadingMessageBelowStyle?: StyleProp<TextStyle>;
};

/** Covers a screen's own area while its data loads. What turns on it is seen only if that takes a while. */
export function LoadingIndicator(props: Props) {
  const { isLoading, style, loadingMessage, loadingMessageBelow, loadingMessageBelowStyle } = props;
  // The caller's style comes last and so can override the ground's colour or position. An empty
  // message becomes null, since React Native allows no bare string inside a view.
  return (
    <FadingView isVisible={isLoading} style={[StyleSheet.absoluteFill, styles.ground, style]}>
      <FadingView isVisible={isLoading} delay={QUICK_ANSWER_MS} style={styles.sign}>
        {loadingMessage ? <Text style={styles.above}>{loadingMessage}</Text> : null}
        <LoadingCircle />
        {loadingMessageBelow ? (
          <Text style={[styles.below, loadingMessageBelowStyle]}>{loadingMessageBelow}</Text>
        ) : null}
      </FadingView>
    </FadingView>
  );
}

const styles = StyleSheet.create({
  ground: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.concrete },
  sign: { alignItems: 'center' },
  above: { ...textStyles.title, marginBottom: 16, marginHorizontal: 24, textAlign: 'center' },
  below: { ...textStyles.body, marginTop: 16, marginHorizontal: 24, textAlign: 'center' },
});
