import { useEffect, useMemo, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { PageArea } from '#/common/faces/PageArea';
import { useChange } from '#/common/hooks/useChange';
import { NoOffersBox } from '#/common/offers/NoOffersBox';
import { tileWidth } from '#/common/offers/OfferTile';
import { openAboutRewards, openRewardsTransactions } from '#/common/offers/pageEndLinks';
import { RewardFooterDisclaimer } from '#/common/offers/RewardFooterDisclaimer';
import { isRewardsFuelBurnEnabled, isTobaccoLoyaltyNamed } from '#/foundation/commonUtils';
import { DelayValue, REWARD_STORE_SWEEPSTAKES_DISCLAIMER } from '#/foundation/constants';
import { gap, sideMargin } from '#/foundation/scale';
import type { Navigation, ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { getRewardsGamesAction, type RewardsGame } from '#/state/actions/rewards/games';
import { rewardsOfflineDisclaimerModalOpenAction } from '#/state/actions/rewards/sheets';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getInStoreOffersCount } from '#/state/reducers/rewards/redeemedOffers';
import { getRewardStoreOffersCustomData } from '#/state/reducers/rewards/rewardStore';
import { getSpendablePoints } from '#/state/reducers/rewards/spendablePoints';
import type { RootState } from '#/state/storeRef';
import { PointsHeader } from '../landing/PointsHeader';
import { useRewardsFace } from '../landing/useRewardsFace';
import { RewardStoreListItem } from './StoreTile';
import { SweepstakesViewList } from './SweepstakesViewList';
import { FAILED_GAMES_HEIGHT, GAMES_HEIGHT, layOutStore, NO_GAMES_HEIGHT, ROW_GAP, type StoreRow } from './storeRows';
import { getTierGround, TierHeading } from './TierHeading';
import { useStoreOfferPress } from './useStoreOfferPress';

const place = (rows: ArrayLike<StoreRow> | null | undefined, index: number) => {
  const { height = 0, offset = 0 } = rows?.[index] ?? {};
  return { index, length: height, offset };
};

/** Goes to the price that the customer was led here for, once it is there. */
function useWantedTier({ getParam }: Navigation, rows: readonly StoreRow[]) {
  const list = useRef<FlatList<StoreRow>>(null);
  const isFound = useRef(false);
  const wanted = getParam('selectedRewardStoreOffersCategory');
  useEffect(() => {
    const tiers = rows.filter(({ kind }) => kind === 'tier');
    const tier = tiers.slice(1).find(({ key }) => key === wanted);
    if (!tier || isFound.current) return;
    const timer = setTimeout(() => {
      isFound.current = true;
      list.current?.scrollToOffset({ offset: tier.offset, animated: true });
    }, DelayValue.HALF_SECOND);
    return () => clearTimeout(timer);
  }, [rows, wanted]);
  return list;
}

/** What stands there in place of the games, and how much room it needs. */
function describeNoGames({ isRewardsGamesLoading, rewardsGamesError }: RootState['rewards']) {
  if (isRewardsGamesLoading) return { text: 'Looking for Sweeps …', height: NO_GAMES_HEIGHT };
  if (rewardsGamesError === null) return { height: NO_GAMES_HEIGHT };
  return { text: 'We couldn’t load the Sweeps.', height: FAILED_GAMES_HEIGHT, hasFailed: true };
}

/** What points buy, price by price: one of the two pages of the rewards, or a page of its own. */
export function RewardStoreScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const isOwnPage = navigation.state.routeName === 'RewardStore';
  const isOnline = useAppSelector(state => state.network.isOnline === true);
  const rewards = useAppSelector(state => state.rewards);
  const { rewardStoreOffers, rewardsGames, isFuelOfferSelected } = rewards;
  const redeemedOffers = useAppSelector(state => state.redeemedRewards.activeRedeemedOffers);
  const points = useAppSelector(getSpendablePoints);
  const hasFooter = useAppSelector(
    ({ session }) => isRewardsFuelBurnEnabled(session.preferences) || isTobaccoLoyaltyNamed(session.preferences),
  );
  const openOffer = useStoreOfferPress();

  const noGames = describeNoGames(rewards);
  const gamesHeight = rewardsGames.length > 0 ? GAMES_HEIGHT : noGames.height;
  const rows = useMemo(
    () => layOutStore(getRewardStoreOffersCustomData(rewardStoreOffers, points, isOnline), isOnline ? gamesHeight : 0),
    [rewardStoreOffers, points, isOnline, gamesHeight],
  );
  const list = useWantedTier(navigation, rows);

  const loadGames = () => dispatch(getRewardsGamesAction(false));
  useNavigationEvent(navigation, 'didFocus', () => {
    if (isOnline) {
      // Beside the other page of the rewards they are asked for already.
      if (isOwnPage) loadGames();
      return;
    }
    const content = 'Bummer, looks like you have no internet.';
    const extraContent = 'Some rewards may not be available in the App.';
    dispatch(rewardsOfflineDisclaimerModalOpenAction({ content, extraContent }));
  });
  const isRewardsAvailable = useAppSelector(state => state.session.isRewardsAvailable);
  useChange(isRewardsAvailable, isNowAvailable => {
    if (isOwnPage && isOnline && !isNowAvailable) navigation.goBack();
  });

  const openGame = ({ gameUrl: url }: RewardsGame) =>
    navigation.navigate({
      routeName: 'WebViewSweepstakes',
      key: `WebViewSweepstakes-${url}`,
      params: { url, availablePoints: points, shouldShowBackButton: true, slideUp: true },
    });

  const drawRow = (row: StoreRow) => {
    if (row.kind === 'games') {
      return (
        <View style={{ height: row.height }}>
          <SweepstakesViewList
            rewardsGames={rewardsGames}
            noGames={noGames.text}
            onRetry={noGames.hasFailed ? loadGames : undefined}
            availablePoints={points}
            onSweepstakesPress={openGame}
          />
        </View>
      );
    }
    if (row.kind === 'tier') return <TierHeading section={row.section} />;
    return (
      <View style={[styles.row, { height: row.height, backgroundColor: getTierGround(row.section) }]}>
        {row.offers.map((offer, index) => (
          <RewardStoreListItem
            key={offer.offerId ?? index}
            offer={offer}
            isLocked={!row.section.rewardAvailability}
            isOnline={isOnline}
            isFuelOfferSelected={isFuelOfferSelected}
            readyCount={getInStoreOffersCount(redeemedOffers, offer.offerId)}
            onPress={openOffer}
            style={styles.tile}
          />
        ))}
      </View>
    );
  };

  return (
    <View style={styles.page}>
      {isOwnPage && <PointsHeader name="REWARDS STORE" />}
      <PageArea {...useRewardsFace()}>
        <FlatList
          ref={list}
          data={rows}
          getItemLayout={place}
          keyExtractor={({ key }) => key}
          renderItem={({ item }) => drawRow(item)}
          ListFooterComponent={
            <>
              {rows.every(({ kind }) => kind === 'games') && <NoOffersBox text="No rewards found" />}
              {hasFooter && (
                <RewardFooterDisclaimer
                  disclaimerMessage={REWARD_STORE_SWEEPSTAKES_DISCLAIMER}
                  onPressRewardsTransactions={() => openRewardsTransactions(navigation)}
                  onPressAboutReward={() => openAboutRewards(navigation)}
                />
              )}
            </>
          }
          initialNumToRender={5}
          windowSize={5}
        />
      </PageArea>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  tile: { width: tileWidth },
  row: { flexDirection: 'row', gap, paddingBottom: ROW_GAP, paddingHorizontal: sideMargin },
});
