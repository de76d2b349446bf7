/*
 * Shows the three steps of a curbside pickup as a card: go to the store, park, and report the spot
 * number. CurbsideNextSteps supplies the icons and wording, and Step lays each one out. The spaces
 * and line breaks between phrases are part of the words themselves, as Step joins them without
 * adding any.
 */
import { StyleSheet, View } from 'react-native';
import type { IconName } from '#/common/pictures/Icon';
import { IconDisc } from '#/common/pictures/IconDisc';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { cardRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

/** Words in a list of their own stand out. */
type Words = string | readonly [string];
/**
 * The order of words is the order on screen, with plain and marked parts mixed freely.
 */
type StepProps = { icon: IconName; words: readonly Words[]; note?: string; isLast?: boolean };

/**
 * Marked parts use their text as React key, so two marked parts of one step must differ. The note
 * is left out when there is none.
 */
const Step = ({ icon, words, note, isLast = false }: StepProps) => (
  <View style={[styles.step, isLast && styles.last]}>
    <IconDisc name={icon} size={64} />
    <Text style={styles.text}>
      {words.map(part =>
        typeof part === 'string' ? (
          part
        ) : (
          <Text key={part[0]} style={styles.marked}>
            {part[0]}
          </Text>
        ),
      )}
    </Text>
    {note && <Text style={styles.note}>{note}</Text>}
  </View>
);

/** How an order comes to the car. */
export const CurbsideNextSteps = () => (
  <View style={styles.steps}>
    <Step icon="car" words={[['Grab your phone '], 'and head to your\nselected Ruvo store!']} />
    <Step
      icon="pin"
      words={['Park in ', ['any numbered spot'], ' or\n', [' available fuel pump'], '.']}
      note="Some numbers may be painted on the cement."
    />
    <Step
      icon="bag"
      words={['Open the Ruvo app, ', ['tap on I’m Here'], ',\nand enter your spot number.']}
      note="We’ll be right out with your order!"
      isLast
    />
  </View>
);

/**
 * In Step's style list, last comes after step, so its zero width overrides the dividing line and
 * the card ends without one.
 */
const styles = StyleSheet.create({
  steps: { paddingHorizontal: 20, borderRadius: cardRadius, backgroundColor: colors.white },
  step: {
    alignItems: 'center',
    gap: 8,
    paddingVertical: 20,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  last: { borderBottomWidth: 0 },
  text: { ...textStyles.body, textAlign: 'center' },
  marked: { ...textStyles.body, ...font(Weights.Bold), color: colors.red },
  note: { ...textStyles.small, textAlign: 'center' },
});
