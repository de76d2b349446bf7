import { ScrollView, StyleSheet, View } from 'react-native';
import { RecentFavoritesCallOutTileScreen } from '../common/RecentFavoritesCallOutTile';
import { SECTION } from '../foundation/constants';
import { sideMargin } from '../foundation/scale';
import type { ScreenProps } from '../router/types';
import { openRewardsUnavailableModalAction } from '../state/actions/rewards';
import { trackRewardsPointsLinkTapHomeRoot, trackRewardTileComponentTap } from '../state/analytics/rewards';
import { EventHeaderTags, HOME_SCREEN, REWARDS } from '../state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '../state/hooks';
import { getIsRewardsAvailable } from '../state/reducers/rewards';
import { CustomerGreetingTile } from './CustomerGreetingTile';
import { OrderTiles } from './order-tiles/OrderTiles';
import { offersText, PointsCard, pointsText } from './PointsCard';
import { DonationTile } from './tiles/DonationTile';
import { HomeAdBlock } from './tiles/HomeAdBlock';
import { HomeCampaigns } from './tiles/HomeCampaigns';
import { RecentsFavoritesHomeTile } from './tiles/RecentsFavoritesHomeTile';
import { useSavedItemLists } from './tiles/useSavedItemLists';

function Points({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const points = useAppSelector(pointsText);
  const offers = useAppSelector(offersText);
  const isRewardsAvailable = useAppSelector(getIsRewardsAvailable);
  const openRewards = () => {
    trackRewardTileComponentTap({
      app_screen_view: HOME_SCREEN,
      component_type: EventHeaderTags.HOME_TILE,
      component_label: REWARDS,
    });
    trackRewardsPointsLinkTapHomeRoot();
    if (isRewardsAvailable) navigation.navigate({ routeName: 'Rewards' });
    else dispatch(openRewardsUnavailableModalAction());
  };
  return (
    <View style={styles.points}>
      <PointsCard points={points} offers={offers} onPress={openRewards} />
    </View>
  );
}

/** Home for a signed-in customer. */
export function SignedInHome({ navigation }: ScreenProps) {
  const { favorites, recents } = useSavedItemLists();
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <CustomerGreetingTile />
      <OrderTiles navigation={navigation} />
      <DonationTile />
      <HomeCampaigns navigation={navigation} />
      <Points navigation={navigation} />
      <RecentFavoritesCallOutTileScreen />
      <RecentsFavoritesHomeTile title={SECTION.FAVORITES} dataSource={favorites} />
      <RecentsFavoritesHomeTile title={SECTION.RECENTS} dataSource={recents} />
      <HomeAdBlock />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { paddingVertical: sideMargin, gap: sideMargin },
  points: { marginHorizontal: sideMargin },
});
