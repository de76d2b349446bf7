import { useLeadingEdge } from '#/common/hooks/debounce';
import { DelayValue } from '#/foundation/constants';
import { getImageFileName } from '#/foundation/homeOrderHelpers';
import { activatePunchCardAction } from '#/state/actions/rewards/punchCard';
import type { RewardExtra } from '#/state/actions/rewards/rewards';
import { punchCardActionSheetModalAction } from '#/state/actions/rewards/sheets';
import { trackPunchCardActivationTap, trackPunchCardTileTap } from '#/state/analytics/punchCards';
import { useAppDispatch } from '#/state/hooks';
import { describeCard, describeShownCard } from '../punchCard';

/** What a customer can do with a punch card. */
export function usePunchCards() {
  const dispatch = useAppDispatch();

  const openCard = useLeadingEdge((rewardExtra: RewardExtra) => {
    dispatch(punchCardActionSheetModalAction({ rewardExtra }));
    trackPunchCardTileTap(describeShownCard(rewardExtra));
  }, DelayValue.ONE_SECOND_AND_HALF);

  const activateCard = useLeadingEdge((card: RewardExtra) => {
    if (!card.campaignId) return;
    trackPunchCardActivationTap({ ...describeCard(card), imageName: getImageFileName(card.imageUrl) });
    dispatch(activatePunchCardAction(card.campaignId));
  }, DelayValue.ONE_SECOND_AND_HALF);

  return { openCard, activateCard };
}
