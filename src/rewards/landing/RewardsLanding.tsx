/*
 * Chooses between the offline page, a notice that rewards are switched off, and the points header
 * above two tabs. The network is looked at before the availability, so the offline page wins where
 * both are missing. The chosen tab lives in this screen's state, is handed to TabbedPages and
 * comes back through onChoose.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageFace } from '#/common/faces/PageFace';
import { TabbedPages } from '#/common/headers/TabbedPages';
import { REWARDS_DISABLED_ERROR, REWARDS_DISABLED_ERROR_TITLE, RewardTabSubScreens } from '#/foundation/constants';
import type { ScreenProps } from '#/router/types';
import { useAppSelector, useIsOnline } from '#/state/hooks';
import { RewardsExtrasAndBonusOffersScreen } from '../extras/ExtrasAndBonusOffers';
import { RewardStoreScreen } from '../store/RewardStore';
import { OfflineRewards } from './OfflineRewards';
import { PointsHeader } from './PointsHeader';
import { useRewardsUpkeep } from './useRewardsUpkeep';

/**
 * The pages below carry no ids, so their order has to agree with these numbers.
 */
const { BONUS_EXTRAS_OFFERS, REWARD_STORE_OFFERS } = RewardTabSubScreens;

/** What the customer's points are, and what they and membership bring. */
export function RewardsLandingScreen({ navigation }: ScreenProps) {
  const isOnline = useIsOnline();
  const isRewardsAvailable = useAppSelector(state => state.session.isRewardsAvailable);
  // A customer who was led here for offers at a certain price finds the rewards store open.
  const isForStore = Boolean(navigation.getParam('selectedRewardStoreOffersCategory'));
  // The param counts for the first draw only: afterwards the customer's own choice of tab stands,
  // even if the param changes.
  const [shown, setShown] = useState<number>(isForStore ? REWARD_STORE_OFFERS : BONUS_EXTRAS_OFFERS);
  // Hooks must run in the same order on every draw, so this stays above the early returns.
  useRewardsUpkeep(navigation);

  if (!isOnline) return <OfflineRewards navigation={navigation} />;
  if (!isRewardsAvailable) {
    return <PageFace picture="rewards" title={REWARDS_DISABLED_ERROR_TITLE} text={REWARDS_DISABLED_ERROR} />;
  }
  return (
    <View style={styles.screen}>
      <PointsHeader hasDetails />
      <TabbedPages
        pages={[
          {
            label: 'Extras & Bonus Offers',
            content: <RewardsExtrasAndBonusOffersScreen navigation={navigation} />,
          },
          { label: 'Rewards Store', content: <RewardStoreScreen navigation={navigation} /> },
        ]}
        shown={shown}
        onChoose={setShown}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
