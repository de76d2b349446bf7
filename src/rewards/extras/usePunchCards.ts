import { useRef } from 'react';
import { useStable } from '#/common/hooks/useStable';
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

  // Counted from the last opening, not the last tap: otherwise a card would stay shut for as long as somebody keeps tapping it.
  const openedAt = useRef(Number.NEGATIVE_INFINITY);
  const openCard = useStable((rewardExtra: RewardExtra) => {
    if (performance.now() - openedAt.current < DelayValue.ONE_SECOND_AND_HALF) return;
    openedAt.current = performance.now();
    dispatch(punchCardActionSheetModalAction({ rewardExtra }));
    trackPunchCardTileTap(describeShownCard(rewardExtra));
  });

  const activateCard = (card: RewardExtra) => {
    if (!card.campaignId) return;
    trackPunchCardActivationTap({ ...describeCard(card), imageName: getImageFileName(card.imageUrl) });
    dispatch(activatePunchCardAction(card.campaignId));
  };

  return { openCard, activateCard };
}
