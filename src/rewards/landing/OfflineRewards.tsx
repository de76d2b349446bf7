/*
 * Draws the rewards landing from what is already in the state: the points header, a strip of
 * reward categories, a button to the whole store and the bonus offers. No request is made in this
 * component. The categories are worked out from the stored offers, their images and the points
 * that can be spent. Every way into the store reports to analytics first and then goes through one
 * helper, which passes on the chosen category.
 */
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { PanelButton } from '#/common/buttons/PanelButton';
import { PageArea } from '#/common/faces/PageArea';
import { RewardScreenBonusOffersTile } from '#/common/offers/BonusOffersStrip';
import { hasRestrictedOffers } from '#/common/offers/restrictedOffers';
import { colors } from '#/foundation/colors';
import { FUEL_REWARD_RESTRICTIONS_MESSAGE } from '#/foundation/constants';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import {
  trackViewRewardsStoreButtonTapRewardsLanding,
  trackWhenUserTapOnRewardsPtsButton,
  trackWhenUserTapOnRewardsViewAllButton,
} from '#/state/analytics/rewards';
import { AVAILABLE, UNAVAILABLE } from '#/state/analytics/vocabulary';
import { useAppSelector } from '#/state/hooks';
import { getRewardStoreOffersCatagories, type RewardStoreCategorySummary } from '#/state/reducers/rewards/rewardStore';
import { getSpendablePoints } from '#/state/reducers/rewards/spendablePoints';
import { PointsHeader } from './PointsHeader';
import { RewardScreenCategoryTile } from './RewardScreenCategoryTile';
import { useRewardsFace } from './useRewardsFace';

/** What the phone remembers of the rewards, as far as a register takes it without asking. */
export function OfflineRewards({ navigation }: ScreenProps) {
  const { rewardStoreOffers, rewardsCategoryImages } = useAppSelector(state => state.rewards);
  const points = useAppSelector(getSpendablePoints);
  // Decides whether the message about restrictions is added at the bottom, under the bonus offers.
  const hasRestrictions = useAppSelector(hasRestrictedOffers);
  // Worked out again on each render, so the strip follows changes to the offers, the images or the
  // points.
  const categories = getRewardStoreOffersCatagories(rewardStoreOffers, rewardsCategoryImages, points, false);

  // The one place that navigates to the store. The parameter name is part of the route, so both
  // callers depend on it.
  const openStore = (selectedRewardStoreOffersCategory: string) =>
    navigation.navigate(to('RewardStore', { selectedRewardStoreOffersCategory }));
  // Sends the category name and whether a reward is available in it, then opens the store at that
  // same category.
  const openCategory = ({ categoryName, rewardAvailability }: RewardStoreCategorySummary) => {
    trackWhenUserTapOnRewardsPtsButton({
      label: categoryName,
      value: rewardAvailability ? AVAILABLE : UNAVAILABLE,
    });
    openStore(categoryName);
  };
  // Reports two separate events for one tap before it opens the store with "all" as the category.
  const openAll = () => {
    trackViewRewardsStoreButtonTapRewardsLanding();
    trackWhenUserTapOnRewardsViewAllButton();
    openStore('all');
  };

  // The points header stands outside `PageArea`, so the face from `useRewardsFace` concerns only
  // the part below it. That hook is called inside the JSX, which works because it runs on every
  // render; it must not move behind a condition. The strip can sit inside the scroll view because
  // it scrolls sideways and the page scrolls up and down. Its keys are the category names, so
  // these have to be unique.
  return (
    <View style={styles.page}>
      <PointsHeader />
      <PageArea {...useRewardsFace()}>
        <ScrollView contentContainerStyle={styles.content}>
          <FlatList
            horizontal
            data={categories}
            keyExtractor={({ categoryName }) => categoryName}
            renderItem={({ item }) => <RewardScreenCategoryTile category={item} onPress={openCategory} />}
            contentContainerStyle={styles.categories}
            showsHorizontalScrollIndicator={false}
          />
          <PanelButton style={styles.all} onPress={openAll} testID="view_the_rewards_store">
            View the Rewards Store
          </PanelButton>
          <RewardScreenBonusOffersTile />
          {hasRestrictions && <Text style={styles.note}>{FUEL_REWARD_RESTRICTIONS_MESSAGE}</Text>}
        </ScrollView>
      </PageArea>
    </View>
  );
}

/**
 * The scrolling content has no side padding, which lets the strip run to the edges of the screen
 * as it moves. The strip, the button and the note therefore each bring their own side margin, and
 * anything added beside them needs one too.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.concrete },
  content: { gap: 20, paddingTop: 20, paddingBottom: 32 },
  // The price tags rise above the cards.
  categories: { gap, paddingTop: gap, paddingHorizontal: sideMargin },
  all: { height: 48, marginHorizontal: sideMargin },
  note: { ...textStyles.note, marginHorizontal: sideMargin, textAlign: 'center' },
});
