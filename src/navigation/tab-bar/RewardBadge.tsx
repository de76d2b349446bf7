import type { StyleProp, TextStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import { Counter } from '#/common/buttons/Counter';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { pillRadius, textStyles } from '#/foundation/scale';
import { getAvailableBonusOffersCount, getIsRewardsAvailable } from '#/state/reducers/rewards/rewards';
import type { RootState } from '#/state/storeRef';

const mapState = (state: Pick<RootState, 'network' | 'rewards' | 'session'>) => ({
  isRewardsAvailable: getIsRewardsAvailable(state),
  count: getAvailableBonusOffersCount(true, state),
});

type Props = ReturnType<typeof mapState> & { size?: number; textStyle?: StyleProp<TextStyle> };

/** How many offers wait for the customer, or that the programme is out of order. */
export function UnconnectedRewardBadge({ isRewardsAvailable, count, size = 16, textStyle }: Props) {
  if (isRewardsAvailable && count <= 0) return null;
  return (
    <View style={styles.ring}>
      {isRewardsAvailable ? (
        <Counter count={count} size={size} color={colors.blizzardBlue} textStyle={[styles.count, textStyle]} />
      ) : (
        <Icon name="info" size={size} color={colors.boulder} />
      )}
    </View>
  );
}

export const ConnectedRewardBadge = connect(mapState)(UnconnectedRewardBadge);

const RING = 18;

const styles = StyleSheet.create({
  ring: {
    position: 'absolute',
    // A long number grows away from the icon.
    right: 15,
    bottom: 13,
    minWidth: RING,
    height: RING,
    paddingHorizontal: 1,
    borderRadius: pillRadius,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  count: { ...textStyles.caption, color: colors.black },
});
