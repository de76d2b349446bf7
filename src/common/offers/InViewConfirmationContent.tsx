/*
 * Draws a question with a No and a Yes side by side, to be answered before an offer is activated.
 * It keeps no state and activates nothing: either answer just calls the host's handler.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { flex1 } from '#/foundation/layout';
import { cardRadius, gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { DialogAnswers, MainAnswer, OtherAnswer } from '../modal/dialogParts';

/**
 * The question stays on screen after an answer until the host stops drawing it.
 */
type Props = { onYesPress: () => void; onNoPress: () => void };

/** Asked in the sheet itself: what is activated runs out. */
export const InViewConfirmationContent = ({ onYesPress, onNoPress }: Props) => (
  <View style={styles.card}>
    <Text style={styles.title} accessibilityRole="header">
      Are you sure?
    </Text>
    <Text style={styles.text}>{'Once activated, this must be \n used in-store.'}</Text>
    <DialogAnswers isRow style={styles.answers}>
      <OtherAnswer style={flex1} onPress={onNoPress} testID="no-bttn">
        No
      </OtherAnswer>
      <MainAnswer style={flex1} onPress={onYesPress} testID="yes-bttn">
        Yes
      </MainAnswer>
    </DialogAnswers>
  </View>
);

/**
 * The card's padding of 20 already keeps the answers off its edges, so their side and bottom
 * margins are set to 0.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: gap,
    marginBottom: 20,
    marginHorizontal: sideMargin,
    padding: 20,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  title: { ...textStyles.title, textAlign: 'center' },
  text: { ...textStyles.body, marginTop: 6, textAlign: 'center' },
  answers: { marginTop: 16, marginBottom: 0, marginHorizontal: 0 },
});
