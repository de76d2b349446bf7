import { useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { RecentFavoritesCallOutTileScreen } from '#/common/cells/RecentFavoritesCallOutTile';
import { colors } from '#/foundation/colors';
import { SECTION } from '#/foundation/constants';
import { flex1, headerShadow } from '#/foundation/layout';
import { sideMargin } from '#/foundation/scale';
import { hasNativeDriver } from '#/platform/animation';
import type { ScreenProps } from '#/router/types';
import { useAppSelector } from '#/state/hooks';
import { getIsRewardsAvailable } from '#/state/reducers/rewards/rewards';
import { CustomerGreetingTile } from './CustomerGreetingTile';
import { OrdersToCome } from './order-tiles/OrdersToCome';
import { OrderTiles } from './order-tiles/OrderTiles';
import { BonusRewardsHomeTile } from './rewards/BonusRewardsHomeTile';
import { DisableBonusRewardsHomeTile } from './rewards/DisableBonusRewardsHomeTile';
import { DonationTile } from './tiles/DonationTile';
import { HomeAdBlock } from './tiles/HomeAdBlock';
import { HomeCampaigns } from './tiles/HomeCampaigns';
import { RecentsFavoritesHomeTile } from './tiles/RecentsFavoritesHomeTile';
import { useSavedItemLists } from './tiles/useSavedItemLists';

/** Parts the header from what has moved beneath it. */
function HeaderDivider({ offset }: { offset: Animated.Value }) {
  const opacity = offset.interpolate({
    inputRange: [0, 1, 5, 10, 15, 20],
    outputRange: [0, 0.1, 0.2, 0.3, 0.6, 1],
    extrapolate: 'clamp',
  });
  return <Animated.View style={[styles.divider, { opacity }]} pointerEvents="none" />;
}

/** Home for a signed-in customer. */
export function SignedInHome({ navigation }: ScreenProps) {
  const { favorites, recents } = useSavedItemLists();
  const isRewardsAvailable = useAppSelector(getIsRewardsAvailable);
  const offset = useRef(new Animated.Value(0)).current;
  return (
    <View style={flex1}>
      <Animated.ScrollView
        contentContainerStyle={styles.content}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
          useNativeDriver: hasNativeDriver,
        })}
      >
        <CustomerGreetingTile />
        <OrdersToCome />
        <OrderTiles navigation={navigation} />
        <DonationTile />
        <HomeCampaigns navigation={navigation} />
        {isRewardsAvailable ? <BonusRewardsHomeTile navigation={navigation} /> : <DisableBonusRewardsHomeTile />}
        <RecentFavoritesCallOutTileScreen />
        <RecentsFavoritesHomeTile title={SECTION.FAVORITES} dataSource={favorites} />
        <RecentsFavoritesHomeTile title={SECTION.RECENTS} dataSource={recents} />
        <HomeAdBlock />
      </Animated.ScrollView>
      <HeaderDivider offset={offset} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingVertical: sideMargin, gap: sideMargin },
  divider: {
    ...headerShadow,
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    boxShadow: `0 1px 4px ${colors.shadowColor}`,
  },
});
