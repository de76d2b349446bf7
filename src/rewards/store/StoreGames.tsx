import type { ScreenProps } from '#/router/types';
import { getRewardsGamesAction, type RewardsGame } from '#/state/actions/rewards/games';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getSpendablePoints } from '#/state/reducers/rewards/spendablePoints';
import type { RootState } from '#/state/storeRef';
import { SweepstakesViewList } from './SweepstakesViewList';

type Rewards = RootState['rewards'];

const GAMES_HEIGHT = 246;
const NO_GAMES_HEIGHT = 120;
/** With a way to try again. */
const FAILED_GAMES_HEIGHT = 132;

/** What stands there in place of the games, and how much room it needs. */
function describeNoGames({ isRewardsGamesLoading, rewardsGamesError }: Rewards) {
  if (isRewardsGamesLoading) return { text: 'Looking for Sweeps …', height: NO_GAMES_HEIGHT };
  if (rewardsGamesError === null) return { height: NO_GAMES_HEIGHT };
  return { text: 'We couldn’t load the Sweeps.', height: FAILED_GAMES_HEIGHT, hasFailed: true };
}

export const getGamesHeight = (rewards: Rewards) =>
  rewards.rewardsGames.length > 0 ? GAMES_HEIGHT : describeNoGames(rewards).height;

/** The games, above all prices. */
export function StoreGames({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const rewards = useAppSelector(state => state.rewards);
  const points = useAppSelector(getSpendablePoints);
  const { text, hasFailed } = describeNoGames(rewards);
  const openGame = ({ gameUrl: url }: RewardsGame) =>
    navigation.navigate({
      routeName: 'WebViewSweepstakes',
      key: `WebViewSweepstakes-${url}`,
      params: { url, shouldShowBackButton: true, slideUp: true },
    });
  return (
    <SweepstakesViewList
      rewardsGames={rewards.rewardsGames}
      noGames={text}
      onRetry={hasFailed ? () => dispatch(getRewardsGamesAction(false)) : undefined}
      availablePoints={points}
      onSweepstakesPress={openGame}
    />
  );
}
