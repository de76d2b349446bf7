import { getLimitedPunchCardName } from '#/common/offers/tileRules';
import { getImageFileName } from '#/foundation/homeOrderHelpers';
import type { RewardExtra } from '#/state/actions/rewards/rewards';

/** Nothing counts on it before the customer has activated it. */
export const isLocked = ({ optinRequired, optedIn }: RewardExtra) => optinRequired && !optedIn;

// What analytics hear of a card

export const describeCard = ({ name, campaignId }: RewardExtra) => ({
  punchCardName: getLimitedPunchCardName(name),
  campaignId: campaignId ?? undefined,
});

export const describeShownCard = (card: RewardExtra) =>
  ({
    ...describeCard(card),
    rewardState: isLocked(card) ? 'inactive' : 'active',
    imageName: getImageFileName(card.imageUrl),
  }) as const;
