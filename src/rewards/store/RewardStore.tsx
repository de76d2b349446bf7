/*
 * Lists what points buy as one flat list of rows: the games, then a heading and rows of offers for
 * each price. The store's offers, the spendable points, the network and the height of the games go
 * into layOutStore, which gives each row its height and offset. The list places rows and scrolls
 * to a wanted price by these numbers, so what is drawn must keep to them. The page also fetches
 * games and handles the loss of network or rewards, partly by whether it stands on its own.
 */
import { useEffect, useMemo, useRef } from 'react';
import { FlatList, View } from 'react-native';
import { PageArea } from '#/common/faces/PageArea';
import { useChange } from '#/common/hooks/useChange';
import { useReturn } from '#/common/hooks/useReturn';
import { NoOffersBox } from '#/common/offers/NoOffersBox';
import { openAboutRewards, openRewardsTransactions } from '#/common/offers/pageEndLinks';
import { RewardFooterDisclaimer } from '#/common/offers/RewardFooterDisclaimer';
import { hasRestrictedStoreOffers } from '#/common/offers/restrictedOffers';
import { DelayValue, LONG_AWAY_MS, REWARD_STORE_SWEEPSTAKES_DISCLAIMER } from '#/foundation/constants';
import { flex1 } from '#/foundation/layout';
import type { Navigation, ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { getRewardsGamesAction } from '#/state/actions/rewards/games';
import { rewardsOfflineDisclaimerModalOpenAction } from '#/state/actions/rewards/sheets';
import { useAppDispatch, useAppSelector, useIsOnline } from '#/state/hooks';
import { getRewardStoreOffersCustomData } from '#/state/reducers/rewards/rewardStore';
import { getSpendablePoints } from '#/state/reducers/rewards/spendablePoints';
import { PointsHeader } from '../landing/PointsHeader';
import { useRewardsFace } from '../landing/useRewardsFace';
import { OffersRow } from './OffersRow';
import { getGamesHeight, StoreGames } from './StoreGames';
import { layOutStore, type StoreRow } from './storeRows';
import { TierHeading } from './TierHeading';
import { useStoreOfferPress } from './useStoreOfferPress';

/**
 * Answers the list's question where a row is, from the numbers laid out beforehand. A row that
 * isn't there gets zeros. The list has no header, so a row's offset is also its scroll offset.
 */
const place = (rows: ArrayLike<StoreRow> | null | undefined, index: number) => {
  const { height = 0, offset = 0 } = rows?.[index] ?? {};
  return { index, length: height, offset };
};

/** Goes to the price that the customer was led here for, once it is there, and again when the games above it have come. */
function useWantedTier({ getParam }: Navigation, rows: readonly StoreRow[]) {
  const list = useRef<FlatList<StoreRow>>(null);
  // A ref and not state, as it must outlast the effect's runs and changing it needs no redraw.
  const isDone = useRef(false);
  const areGamesLoading = useAppSelector(state => state.rewards.isRewardsGamesLoading);
  const wanted = getParam('selectedRewardStoreOffersCategory');
  useEffect(() => {
    const tiers = rows.filter(({ kind }) => kind === 'tier');
    // The first tier is passed over, since the list opens there anyway. With tiers 1500 and 350, a
    // link to 350 scrolls and a link to 1500 doesn't. Without a wanted price nothing matches.
    const tier = tiers.slice(1).find(({ key }) => key === wanted);
    if (!tier) return;
    const timer = setTimeout(() => {
      if (isDone.current) return;
      // While the games load, the scroll is provisional: they will push the tier down, the rows
      // change, and the effect runs again. Once they are there, this scroll is the last.
      isDone.current = !areGamesLoading;
      list.current?.scrollToOffset({ offset: tier.offset, animated: true });
    }, DelayValue.HALF_SECOND);
    // New rows cancel a scroll that is still waiting, so it can't go to an offset of the former
    // layout.
    return () => clearTimeout(timer);
  }, [rows, wanted, areGamesLoading]);
  /** Whoever looks around meanwhile is left where they are. */
  const onScrollBeginDrag = () => {
    // Also stops a first scroll that is still waiting.
    isDone.current = true;
  };
  return { ref: list, onScrollBeginDrag };
}

/** Beside the other page of the rewards, that one loads the games at first, and sees to the way out. */
function useStoreUpkeep(navigation: Navigation, isOwnPage: boolean) {
  const dispatch = useAppDispatch();
  const isOnline = useIsOnline();
  // On each focus: online, a page of its own asks for the games; offline, either kind of page
  // tells the customer what to expect.
  useNavigationEvent(navigation, 'didFocus', () => {
    if (isOnline) {
      if (isOwnPage) dispatch(getRewardsGamesAction(false));
      return;
    }
    const content = 'Bummer, looks like you have no internet.';
    const extraContent = 'Some rewards may not be available in the App.';
    dispatch(rewardsOfflineDisclaimerModalOpenAction({ content, extraContent }));
  });
  // The rewards themselves come anew by themselves.
  useReturn(awayMs => {
    // Doesn't ask for isOwnPage, so both kinds of page renew the games after a long absence.
    if (isOnline && awayMs > LONG_AWAY_MS) dispatch(getRewardsGamesAction(false));
  });
  const isRewardsAvailable = useAppSelector(state => state.session.isRewardsAvailable);
  useChange(isRewardsAvailable, isNowAvailable => {
    // Offline the page stays open, as its rows are still built then.
    if (isOwnPage && isOnline && !isNowAvailable) navigation.goBack();
  });
}

function useStoreRows() {
  const isOnline = useIsOnline();
  const offers = useAppSelector(state => state.rewards.rewardStoreOffers);
  // Selects the height as a number, so changes in the rewards that leave it equal don't cause a
  // redraw through this selector.
  const gamesHeight = useAppSelector(state => getGamesHeight(state.rewards));
  const points = useAppSelector(getSpendablePoints);
  // The memo does more than save work: the rows are a dependency of the effect in useWantedTier,
  // and a new array on each render would restart its timer each time. Offline the games get a
  // height of 0.
  return useMemo(
    () => layOutStore(getRewardStoreOffersCustomData(offers, points, isOnline), isOnline ? gamesHeight : 0),
    [offers, points, isOnline, gamesHeight],
  );
}

/** What points buy, price by price: one of the two pages of the rewards, or a page of its own. */
export function RewardStoreScreen({ navigation }: ScreenProps) {
  // The same screen serves both places, and the route's name tells them apart. On its own it draws
  // the points header and takes charge of loading the games and going back.
  const isOwnPage = navigation.state.routeName === 'RewardStore';
  const hasFooter = useAppSelector(hasRestrictedStoreOffers);
  const openOffer = useStoreOfferPress();
  const rows = useStoreRows();
  const wantedTier = useWantedTier(navigation, rows);
  useStoreUpkeep(navigation, isOwnPage);

  const drawRow = (row: StoreRow) => {
    switch (row.kind) {
      case 'games':
        // The box has the height that the layout gave this row, whatever the games draw in it. If
        // it grew with them, the rows below would no longer stand at their offsets.
        return (
          <View style={{ height: row.height }}>
            <StoreGames navigation={navigation} />
          </View>
        );
      case 'tier':
        return <TierHeading section={row.section} />;
      case 'offers':
        return <OffersRow row={row} onPress={openOffer} />;
    }
  };
  // The note about no rewards goes by the kinds of rows, so it shows when the games are the one
  // row left and also when there are no rows at all. The small print below it is independent of
  // that.
  return (
    <View style={flex1}>
      {isOwnPage && <PointsHeader name="REWARDS STORE" />}
      <PageArea {...useRewardsFace()}>
        <FlatList
          {...wantedTier}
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
