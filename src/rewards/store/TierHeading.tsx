import { StyleSheet, View } from 'react-native';
import { SheetCurve } from '#/common/actionSheet/SheetCurve';
import { isEvenNumber } from '#/common/offers/tileRules';
import { Icon } from '#/common/pictures/Icon';
import { Squiggle } from '#/common/pictures/Squiggle';
import { colors } from '#/foundation/colors';
import { getFormattedPoints } from '#/foundation/commonUtils';
import { font, Weights } from '#/foundation/fonts';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { RewardStoreSection } from '#/state/reducers/rewards/rewardStore';
import { TIER_HEIGHT } from './storeRows';

/** Prices lie on grounds of their own, in turn. */
export const getTierGround = ({ sectionIndex }: RewardStoreSection) =>
  isEvenNumber(sectionIndex) ? colors.concrete : colors.lightBlue;

/** Names a price, and says how much it buys. */
export function TierHeading({ section }: { section: RewardStoreSection }) {
  const { title, data, rewardAvailability } = section;
  const gray = !rewardAvailability && styles.locked;
  return (
    <View style={styles.heading}>
      {!isEvenNumber(section.sectionIndex) && (
        <View style={styles.curve}>
          <SheetCurve color={colors.lightBlue} height={CURVE} />
        </View>
      )}
      <View style={[styles.line, { backgroundColor: getTierGround(section) }]}>
        {!rewardAvailability && <Icon name="lock" size={18} color={colors.boulder} />}
        <Text style={[styles.price, gray]} accessibilityRole="header">
          {`${getFormattedPoints(title)} PTS`}
        </Text>
        {rewardAvailability && <Squiggle color={isEvenNumber(section.sectionIndex) ? colors.red : colors.white} />}
        <Text style={[styles.count, gray]}>{`(${data?.length ?? 0} ITEMS)`}</Text>
      </View>
    </View>
  );
}

const CURVE = 14;

const styles = StyleSheet.create({
  heading: { height: TIER_HEIGHT, justifyContent: 'flex-end' },
  curve: { position: 'absolute', top: 0, left: 0, right: 0 },
  line: {
    height: TIER_HEIGHT - CURVE,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: sideMargin,
  },
  price: { ...textStyles.title, ...font(Weights.Bold) },
  count: { ...textStyles.caption, ...font(Weights.Bold), marginLeft: 'auto', color: colors.charcoal },
  locked: { color: colors.boulder },
});
