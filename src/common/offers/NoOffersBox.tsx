import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { cardRadius, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { WordLink } from '../buttons/WordLink';

type Props = {
  text: string;
  /** Loads the row again after a failure. */
  onRetry?: () => void;
  /** The height of the row that may still come, so that nothing below it moves then. */
  minHeight?: number;
};

/** Takes the place of a row that has nothing to show today. */
export const NoOffersBox = ({ text, onRetry, minHeight }: Props) => (
  <View style={[styles.box, { minHeight }]}>
    <Text style={styles.text}>{text}</Text>
    {onRetry && (
      <WordLink style={styles.retry} onPress={onRetry}>
        TRY AGAIN
      </WordLink>
    )}
  </View>
);

const styles = StyleSheet.create({
  box: {
    justifyContent: 'center',
    marginHorizontal: sideMargin,
    paddingVertical: 16,
    paddingHorizontal: 12,
    borderRadius: cardRadius,
    borderWidth: 2,
    borderColor: colors.separator,
  },
  text: { ...textStyles.small, textAlign: 'center' },
  // As large as a finger needs, in the room that the box has at its edge.
  retry: { alignSelf: 'center', marginBottom: -16 },
});
