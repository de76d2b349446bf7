import { FailedFace } from '#/common/faces/FailedFace';
import { getRewardsGamesAction } from '#/state/actions/rewards/games';
import { getRewardsAction } from '#/state/actions/rewards/rewards';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getIsRewardsKnown } from '#/state/reducers/rewards/rewards';

/** What stands in place of the offers while none have come: nobody shall take that for "no offers". */
export function useRewardsFace() {
  const dispatch = useAppDispatch();
  const isKnown = useAppSelector(getIsRewardsKnown);
  const error = useAppSelector(state => state.rewards.error);
  const retry = () => {
    dispatch(getRewardsAction(false, true, true));
    // They have most likely failed with the offers.
    dispatch(getRewardsGamesAction(false));
  };
  const hasFailed = !isKnown && error !== null;
  return {
    isLoading: !isKnown && !hasFailed,
    face: hasFailed && <FailedFace title="We couldn’t load your rewards" error={error ?? null} onRetry={retry} />,
  };
}
