import { StyleSheet, View } from 'react-native';
import { TextButtonWithIcon } from '#/common/buttons/TextButtonWithIcon';
import { OUTSIDE_PLATFORM, VERIFICATION_SERVICE } from '#/common/offers/ToolTipInfoView';
import { IconDisc } from '#/common/pictures/IconDisc';
import { colors } from '#/foundation/colors';
import { VERIFY_MY_AGE_LINK_TEXT } from '#/foundation/constants';
import { font, Styles } from '#/foundation/fonts';
import { flex1 } from '#/foundation/layout';
import { cardRadius, gap, sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

export const UNLOCK_TEXT = 'Unlock more age restricted offers when you verify your age.*';

type Props = {
  /** What the chain gives for the proof. */
  reward?: string;
  onVerify: () => void;
};

/** For whom the chain has taken at their word: a proof of age opens the rest. */
export const UnlockMore = ({ reward, onVerify }: Props) => (
  <View style={styles.section}>
    <View style={styles.card}>
      <IconDisc name="age" />
      <View style={flex1}>
        <Text style={textStyles.heading}>{reward ? 'Unlock More & Get a Bonus Offer' : 'Unlock More'}</Text>
        <Text style={textStyles.small}>{reward || UNLOCK_TEXT}</Text>
        <TextButtonWithIcon source="next" style={styles.link} contentStyle={textStyles.heading} onPress={onVerify}>
          {VERIFY_MY_AGE_LINK_TEXT}
        </TextButtonWithIcon>
      </View>
    </View>
    <Text style={styles.legal}>{reward ? OUTSIDE_PLATFORM : VERIFICATION_SERVICE}</Text>
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 8, marginHorizontal: sideMargin },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    padding: 16,
    paddingBottom: 4,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  link: { height: touchSize },
  legal: { ...textStyles.caption, ...font(undefined, Styles.Italic), textAlign: 'center' },
});
