import { showLoadingAction } from '#/state/actions/app/common';
import { getRewardsPointsExpirationAction } from '#/state/actions/rewards/pointsExpiration';
import { useAppDispatch } from '#/state/hooks';

/** Opens the page with the points that expire, once they are there. */
export function useExpirationPage() {
  const dispatch = useAppDispatch();
  return () => {
    dispatch(showLoadingAction());
    dispatch(getRewardsPointsExpirationAction(true, true));
  };
}
