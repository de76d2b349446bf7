import { useLeadingEdge } from '#/common/hooks/debounce';
import { openExtraInApp } from '#/common/offers/extraDestination';
import { getInAppText } from '#/common/offers/footers';
import { DelayValue, RewardExtrasCategory } from '#/foundation/constants';
import { getImageFileName } from '#/foundation/homeOrderHelpers';
import { activatePunchCardAction } from '#/state/actions/rewards/punchCard';
import type { RewardExtra } from '#/state/actions/rewards/rewards';
import { toMyCards } from '#/state/actions/rewards/ways';
import { trackComponentTap } from '#/state/analytics/interactions';
import {
  trackPunchCardActivationTap,
  trackPunchCardInAppButtonTap,
  trackPunchCardTileTap,
} from '#/state/analytics/punchCards';
import { REWARDS_LANDING } from '#/state/analytics/vocabulary';
import { useAppDispatch } from '#/state/hooks';
import { openPunchCardSheet } from '../offer/PunchCardActionSheet';
import { describeCard, describeShownCard } from '../punchCard';

function trackInApp(card: RewardExtra) {
  const isFuel = card.extrasCategory === RewardExtrasCategory.FUEL;
  trackComponentTap({
    component_type: 'overlay button',
    component_label: getInAppText(isFuel),
    reward_type: 'punch_card',
    firebaseScreen: REWARDS_LANDING,
  });
  if (!isFuel) trackPunchCardInAppButtonTap({ ...describeCard(card), componentLabel: 'Shop and Order In-App' });
}

/** What a customer can do with a punch card. */
export function usePunchCards() {
  const dispatch = useAppDispatch();

  const openCard = useLeadingEdge((rewardExtra: RewardExtra) => {
    openPunchCardSheet({
      rewardExtra,
      onScanInStore: () => dispatch(toMyCards),
      onOrderInApp: () => {
        trackInApp(rewardExtra);
        openExtraInApp(rewardExtra);
      },
    });
    trackPunchCardTileTap(describeShownCard(rewardExtra));
  }, DelayValue.ONE_SECOND_AND_HALF);

  const activateCard = useLeadingEdge((card: RewardExtra) => {
    if (!card.campaignId) return;
    trackPunchCardActivationTap({ ...describeCard(card), imageName: getImageFileName(card.imageUrl) });
    dispatch(activatePunchCardAction(card.campaignId));
  }, DelayValue.ONE_SECOND_AND_HALF);

  return { openCard, activateCard };
}
