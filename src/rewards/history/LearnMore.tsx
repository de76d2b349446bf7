/*
 * Draws a one-sentence link in which the bold red words "Learn more" run on into text from the
 * caller, with one press handler around the whole sentence.
 */
import { Pressable, StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

/**
 * `about` finishes the sentence without a leading space, since one is added here: "about
 * sweepstakes." reads "Learn more about sweepstakes."
 */
type Props = { about: string; onPress: () => void; testID: string };

/** One sentence, and a way on wherever it is touched. */
export const LearnMore = ({ about, onPress, testID }: Props) => (
  <Pressable style={styles.touch} accessibilityRole="link" onPress={onPress} testID={testID}>
    <Text style={textStyles.small}>
      <Text style={styles.link}>Learn more</Text>
      {` ${about}`}
    </Text>
  </Pressable>
);

/**
 * The minimum height keeps the touch area tall enough even when the sentence fills only one small
 * line.
 */
const styles = StyleSheet.create({
  touch: { minHeight: touchSize, justifyContent: 'center' },
  link: { ...font(Weights.Bold), color: colors.red },
});
