import { FailedFace, failureCauses } from '#/common/faces/FailedFace';
import { PageFace } from '#/common/faces/PageFace';
import { getRewardsGamesAction } from '#/state/actions/rewards/games';
import { getRewardsAction } from '#/state/actions/rewards/rewards';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getIsRewardsKnown } from '#/state/reducers/rewards/rewards';

const TITLE = 'We couldn’t load your rewards';

/** What stands in place of the offers while none have come: nobody shall take that for "no offers". */
export function useRewardsFace() {
  const dispatch = useAppDispatch();
  const isKnown = useAppSelector(getIsRewardsKnown);
  const isOffline = useAppSelector(state => state.network.isOnline === false);
  const error = useAppSelector(state => state.rewards.error);
  const retry = () => {
    dispatch(getRewardsAction(true, true, true));
    // The games have most likely failed together with the offers.
    dispatch(getRewardsGamesAction(false));
  };
  if (isKnown) return { isLoading: false };
  // The way back to the network stands above every page.
  if (isOffline) return { isLoading: false, face: <PageFace {...failureCauses.connection} title={TITLE} /> };
  return { isLoading: error === null, face: <FailedFace title={TITLE} error={error ?? null} onRetry={retry} /> };
}
