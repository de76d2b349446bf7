import { isRewardsFuelBurnEnabled } from '#/foundation/commonUtils';
import { OfferCouponRedemptionType, OfferSubType } from '#/foundation/constants';
import { captureException } from '#/foundation/crashReport';
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import {
  type BonusOffer,
  extractRewardsCategoryImages,
  GET_REWARDS,
  GET_REWARDS_FAILURE,
  GET_REWARDS_SUCCESS,
  type getRewardsSuccessAction,
  parseBonusOffers,
  parseRewardStoreOffers,
  parseRewardsExtras,
  type RedeemedOffer,
  type RewardExtra,
  type RewardStoreOffers,
  type RewardsResponse,
} from '#/state/actions/rewards/rewards';
import { GET_APP_PREFERENCE_SUCCESS } from '#/state/actions/session/appStart';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { getStoreState, type RootState } from '#/state/storeRef';

/** One that the customer activated stands in the list in the form in which it is kept. */
type ListedOffer = BonusOffer | RedeemedOffer;

type RewardsState = {
  availablePoints?: number | null;
  /** The activated ones first. */
  bonusOffers: readonly ListedOffer[];
  rewardStoreOffers: RewardStoreOffers;
  rewardsCategoryImages: ReadonlyMap<string, string | undefined>;
  rewardExtras: readonly RewardExtra[];
  firstExpiringBonusOfferEndDate: string | null;
  availableTobaccoOffersAndExtrasCount: number;
  /** One waits for the next purchase of fuel. */
  isFuelOfferSelected: boolean;
  rewardsPointsExpiration?: { pointsExpiringSoon: readonly { points: number; timeStamp: string }[] };
  isLoading: boolean;
  error?: ApiError | null;
  /** All that came, also what isn't listed: the preferences that decide on it may come later. */
  answer?: Answer;
};

const initialState: RewardsState = {
  availablePoints: 0,
  bonusOffers: [],
  rewardStoreOffers: new Map(),
  rewardsCategoryImages: new Map(),
  rewardExtras: [],
  firstExpiringBonusOfferEndDate: null,
  availableTobaccoOffersAndExtrasCount: 0,
  isFuelOfferSelected: false,
  isLoading: false,
  error: null,
};

type Answer = ReturnType<typeof getRewardsSuccessAction>;

/** Fuel offers are claimed at the gateway, so that they are of no use without it. */
const isFuelShown = ({ isRewardsFuelBurnEnabled, isAppOnline }: Answer) => isRewardsFuelBurnEnabled && isAppOnline;

const isBonus = ({ isBonusOffer }: RedeemedOffer) => isBonusOffer === true;

/** Activated offers stay listed, though the answer may lack them; those that wait for their report are hidden. */
function listBonusOffers(answer: Answer): ListedOffer[] {
  const active = answer.activeRedeemedOffers.filter(isBonus);
  const redeemed = [...active, ...answer.expiredNotSyncedRedeemedOffers.filter(isBonus)];
  const redeemedIds = redeemed.map(({ userOfferId }) => userOfferId);
  const open = parseBonusOffers(answer.rewardsResponse?.bonusOffers)
    .filter(({ isFuelOffer }) => isFuelShown(answer) || !isFuelOffer)
    .filter(({ userOfferId }) => !userOfferId || !redeemedIds.includes(userOfferId));
  return [...active, ...open].filter(({ offerSubType }) => offerSubType !== OfferSubType.TOBACCO);
}

function listStoreOffers(answer: Answer): RewardStoreOffers {
  const offers = parseRewardStoreOffers(answer.rewardsResponse?.rewardStoreOffers, answer.activeRedeemedOffers);
  if (isFuelShown(answer)) return offers;
  return new Map([...offers].map(([price, tier]) => [price, tier?.filter(({ isFuelOffer }) => !isFuelOffer)]));
}

const listOffers = (answer: Answer) => ({
  bonusOffers: listBonusOffers(answer),
  rewardStoreOffers: listStoreOffers(answer),
});

function countAgeRestricted(sent: RewardsResponse | undefined, before: number) {
  if (!sent?.tobaccoLoyalty) return 0;
  return sent.availableAgeRestrictedExtraAndBonusOfferCount ?? before;
}

export function rewardsReducer(state = initialState, action: AppAction): RewardsState {
  switch (action.type) {
    case GET_REWARDS:
      return { ...state, isLoading: true, error: null };
    case GET_REWARDS_SUCCESS: {
      const sent = action.rewardsResponse;
      return {
        ...state,
        availablePoints: sent ? sent.availablePoints && Math.max(0, sent.availablePoints) : 0,
        answer: action,
        ...listOffers(action),
        rewardsCategoryImages: extractRewardsCategoryImages(sent?.rewardStoreOffers),
        rewardExtras: parseRewardsExtras(sent?.extras),
        firstExpiringBonusOfferEndDate: sent?.firstExpiringBonusOfferEndDate ?? state.firstExpiringBonusOfferEndDate,
        availableTobaccoOffersAndExtrasCount: countAgeRestricted(sent, state.availableTobaccoOffersAndExtrasCount),
        isFuelOfferSelected: sent?.isFuelOfferSelected ?? false,
        isLoading: false,
        error: null,
      };
    }
    case GET_APP_PREFERENCE_SUCCESS: {
      if (!state.answer) return state;
      const isFuelBurnEnabled = isRewardsFuelBurnEnabled(action.response.preferences);
      if (isFuelBurnEnabled === state.answer.isRewardsFuelBurnEnabled) return state;
      const answer = { ...state.answer, isRewardsFuelBurnEnabled: isFuelBurnEnabled };
      return { ...state, answer, ...listOffers(answer) };
    }
    case GET_REWARDS_FAILURE:
      return { ...state, isLoading: false, error: action.error };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}

/** What is left to spend: the gateway's balance less what it hasn't heard of yet. */
export function getRewardsAvailablePoints(points: number | null | undefined, notSyncedPoints = 0): number {
  if (!points || points <= 0) return 0;
  if (points >= notSyncedPoints) return points - notSyncedPoints;
  captureException(new Error('negative-remaining-rewards-points'), {
    extra: { caughtIn: 'getRewardsAvailablePoints' },
  });
  return 0;
}

/** Offers whose coupon is good without asking anybody. */
export const filterOfflineBonusOffers = (offers: readonly ListedOffer[]) =>
  offers.filter(({ couponRedemptionType, couponCode }) =>
    couponRedemptionType === OfferCouponRedemptionType.SINGLE_USE
      ? Boolean(couponCode)
      : couponRedemptionType === OfferCouponRedemptionType.EVERGREEN,
  );

type Counted = Pick<RootState, 'network' | 'rewards'>;

/** The offers that the customer can use now. */
export function getAvailableBonusOffersCount(
  shouldIncludeExtras: boolean,
  state: Counted | undefined = getStoreState(),
): number {
  if (!state) return 0;
  const { answer, bonusOffers, isLoading, rewardExtras, availableTobaccoOffersAndExtrasCount } = state.rewards;
  // What was kept from last time lacks the extras: a number that grows a moment later was none.
  if (shouldIncludeExtras && isLoading && !answer?.rewardsResponse?.extras) return 0;
  const isOnline = state.network.isOnline === true;
  const usable = isOnline ? bonusOffers : filterOfflineBonusOffers(bonusOffers);
  return (
    usable.filter(({ isRedeemed }) => !isRedeemed).length +
    (isOnline ? availableTobaccoOffersAndExtrasCount : 0) +
    (shouldIncludeExtras ? rewardExtras.length : 0)
  );
}

/** False while the loyalty service is out of order. */
export const getIsRewardsAvailable = (state: Pick<RootState, 'session'> | undefined = getStoreState()): boolean =>
  state?.session.isRewardsAvailable ?? true;
