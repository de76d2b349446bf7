/*
 * Draws a row of equally wide options that works as a radio group. The caller owns the choice: a
 * press only hands the key to onChoose, and the bar looks different once a new chosenKey comes
 * back.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { pillRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

/**
 * The key has to be unique within the bar, as it serves both as the React key and as the value
 * that is compared with chosenKey.
 */
type Option = { key: number; text: string; note?: string; testID?: string };

type Props = {
  /** What is chosen here, for screen readers. */
  name: string;
  options: readonly Option[];
  /**
   * Left out, or matching no option, it leaves the whole bar unchosen.
   */
  chosenKey?: number;
  onChoose: (key: number) => void;
};

/** A few answers side by side, one of them chosen. */
export const ChoiceBar = ({ name, options, chosenKey, onChoose }: Props) => (
  <View style={styles.bar} accessibilityRole="radiogroup" accessibilityLabel={name}>
    {options.map(({ key, text, note, testID }) => {
      const isChosen = key === chosenKey;
      // Text and note are read out as one label: "15%" with "$3.00" becomes "15%, $3.00", and
      // without a note just "15%".
      return (
        <Pressable
          key={key}
          style={[styles.option, isChosen && styles.chosen]}
          accessibilityRole="radio"
          accessibilityLabel={[text, note].filter(Boolean).join(', ')}
          aria-checked={isChosen}
          onPress={() => onChoose(key)}
          testID={testID}
        >
          <Text style={[styles.text, isChosen && styles.onChosen]}>{text}</Text>
          {note ? <Text style={[styles.note, isChosen && styles.onChosen]}>{note}</Text> : null}
        </Pressable>
      );
    })}
  </View>
);

/**
 * The bar hides its overflow so that the square fill of a chosen option at either end is cut to
 * the rounded corners.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderRadius: pillRadius,
    overflow: 'hidden',
    backgroundColor: colors.grayHighlightColor,
  },
  option: { flex: 1, minHeight: 52, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
  chosen: { backgroundColor: colors.darkGreen },
  text: { ...textStyles.small, ...font(Weights.SemiBold), color: colors.heavyMetal, textAlign: 'center' },
  note: { ...textStyles.caption, textAlign: 'center' },
  onChosen: { color: colors.white },
});
