import { isRewardsFuelBurnEnabled } from '#/foundation/commonUtils';
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { isKept } from '#/state/actions/app/kept';
import {
  GET_REWARDS_GAMES,
  GET_REWARDS_GAMES_FAILURE,
  GET_REWARDS_GAMES_SUCCESS,
  type RewardsGame,
} from '#/state/actions/rewards/games';
import { DESELECT_OFFER_SUCCESS } from '#/state/actions/rewards/orderRewards';
import {
  GET_REWARDS_POINTS_EXPIRATION,
  GET_REWARDS_POINTS_EXPIRATION_FAILURE,
  GET_REWARDS_POINTS_EXPIRATION_SUCCESS,
  type RewardsPointsExpiration,
} from '#/state/actions/rewards/pointsExpiration';
import {
  ACTIVATE_PUNCH_CARD,
  ACTIVATE_PUNCH_CARD_FAILURE,
  ACTIVATE_PUNCH_CARD_SUCCESS,
  isCardActivated,
} from '#/state/actions/rewards/punchCard';
import {
  type BonusOffer,
  extractRewardsCategoryImages,
  GET_REWARD_COUPON_STATUS_SUCCESS,
  GET_REWARDS,
  GET_REWARDS_FAILURE,
  GET_REWARDS_SUCCESS,
  LIST_REWARDS_AGAIN,
  LOAD_REDEEMED_REWARDS,
  OFFLINE_REWARDS_SYNC_SUCCESS,
  type OpenSelection,
  parseRewardsExtras,
  REWARD_IN_STORE_REDEMPTION_SUCCESS,
  type RedeemedOffer,
  type RewardExtra,
  type RewardStoreOffers,
  type RewardsResponse,
  SELECT_OFFER_SENT,
  SELECT_OFFER_SUCCESS,
  SELECT_OFFER_VOID,
} from '#/state/actions/rewards/rewards';
import { GET_APP_PREFERENCE_SUCCESS } from '#/state/actions/session/appStart';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { getStoreState, type RootState } from '#/state/storeRef';
import { type Answer, book, describeAnswer, spend } from './answer';
import { filterOfflineBonusOffers } from './offerRules';
import { isSelectionOpen, withoutSelection } from './openSelections';
import {
  getActiveRedeemedOffers,
  getTotalSelectedPoints,
  isSameActivation,
  type RedeemedOffers,
  removeExpiredSyncedScannedRewards,
} from './redeemedOffers';

type RewardsState = {
  availablePoints?: number | null;
  /** The activated ones first, in the form in which they are kept. */
  bonusOffers: readonly (BonusOffer | RedeemedOffer)[];
  rewardStoreOffers: RewardStoreOffers;
  rewardsCategoryImages: ReadonlyMap<string, string | undefined>;
  rewardExtras: readonly RewardExtra[];
  firstExpiringBonusOfferEndDate: string | null;
  availableTobaccoOffersAndExtrasCount: number;
  /** One waits for the next purchase of fuel. */
  isFuelOfferSelected: boolean;
  isLoading: boolean;
  error?: ApiError | null;
  rewardsPointsExpiration?: RewardsPointsExpiration;
  isPointsExpirationLoading: boolean;
  rewardsGames: readonly RewardsGame[];
  isRewardsGamesLoading: boolean;
  rewardsGamesError?: ApiError | null;
  isActivatePunchCardLoading: boolean;
  activatePunchCardError?: ApiError | null;
  /** What the customer chose and the gateway hasn't answered. */
  openSelections: readonly OpenSelection[];
  /** All that came, also what isn't listed: what decides on it may come later. */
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
  isPointsExpirationLoading: false,
  rewardsGames: [],
  isRewardsGamesLoading: false,
  rewardsGamesError: null,
  isActivatePunchCardLoading: false,
  activatePunchCardError: null,
  openSelections: [],
};

/** Lists the last answer anew, after something that it depends on has changed. */
function listAgain(state: RewardsState, changed: (answer: Answer) => Partial<Answer>): RewardsState {
  if (!state.answer) return state;
  const answer = { ...state.answer, ...changed(state.answer) };
  return { ...state, answer, ...describeAnswer(answer) };
}

const without = (offers: RedeemedOffers, gone: RedeemedOffers) =>
  offers.filter(offer => !gone.some(one => isSameActivation(one, offer)));

function countAgeRestricted(sent: RewardsResponse | undefined, before: number) {
  if (!sent?.tobaccoLoyalty) return 0;
  return sent.availableAgeRestrictedExtraAndBonusOfferCount ?? before;
}

function takeAnswer(state: RewardsState, answer: Answer): RewardsState {
  const sent = answer.rewardsResponse;
  const listed = { ...state, answer, ...describeAnswer(answer) };
  return {
    ...listed,
    openSelections: listed.openSelections.filter(selection => isSelectionOpen(listed, selection)),
    rewardsCategoryImages: extractRewardsCategoryImages(sent?.rewardStoreOffers),
    rewardExtras: parseRewardsExtras(sent?.extras),
    firstExpiringBonusOfferEndDate: sent?.firstExpiringBonusOfferEndDate ?? state.firstExpiringBonusOfferEndDate,
    availableTobaccoOffersAndExtrasCount: countAgeRestricted(sent, state.availableTobaccoOffersAndExtrasCount),
    isFuelOfferSelected: sent?.isFuelOfferSelected ?? false,
    isLoading: false,
    error: null,
  };
}

function optIn(extras: readonly RewardExtra[], campaignId: RewardExtra['campaignId']) {
  const chosen = extras.find(extra => extra.campaignId === campaignId);
  return extras.map(extra => (extra === chosen ? { ...extra, optedIn: true } : extra));
}

export function rewardsReducer(state = initialState, action: AppAction): RewardsState {
  switch (action.type) {
    case GET_REWARDS:
      return { ...state, isLoading: true, error: null };
    case GET_REWARDS_SUCCESS: {
      const { type, ...answer } = action;
      // The phone's own copy may be missing or unreadable; what is in hand is better than nothing.
      const rewardsResponse = answer.rewardsResponse ?? state.answer?.rewardsResponse;
      const taken = takeAnswer(state, { ...answer, rewardsResponse });
      if (!isKept(action)) return taken;
      // A kept answer doesn't end the load under way, and knows nothing of later choices.
      const { openSelections, isLoading, error } = state;
      return { ...taken, openSelections, isLoading, error };
    }
    case SELECT_OFFER_SENT: {
      const { selection } = action;
      return { ...state, openSelections: [...withoutSelection(state.openSelections, selection.offer), selection] };
    }
    case SELECT_OFFER_VOID:
      return { ...state, openSelections: withoutSelection(state.openSelections, action.offer) };
    case SELECT_OFFER_SUCCESS: {
      const openSelections = withoutSelection(state.openSelections, action.offer);
      const price = action.isKnown ? 0 : getTotalSelectedPoints([action.offer]);
      return listAgain({ ...state, openSelections }, answer => spend(answer, price));
    }
    case DESELECT_OFFER_SUCCESS:
      return listAgain(state, answer => spend(answer, -getTotalSelectedPoints([action.deselectedOffer])));
    case GET_REWARDS_FAILURE:
      return { ...state, isLoading: false, error: action.error };
    case LIST_REWARDS_AGAIN:
      return listAgain(state, () => ({}));
    case GET_APP_PREFERENCE_SUCCESS: {
      const isFuelBurnEnabled = isRewardsFuelBurnEnabled(action.response.preferences);
      if (isFuelBurnEnabled === state.answer?.isRewardsFuelBurnEnabled) return state;
      return listAgain(state, () => ({ isRewardsFuelBurnEnabled: isFuelBurnEnabled }));
    }
    case LOAD_REDEEMED_REWARDS:
      return listAgain(state, () => ({
        activeRedeemedOffers: getActiveRedeemedOffers(action.redeemedOffers),
        expiredNotSyncedRedeemedOffers: removeExpiredSyncedScannedRewards(action.redeemedOffers),
      }));
    case REWARD_IN_STORE_REDEMPTION_SUCCESS:
      return listAgain(state, answer => ({
        ...(action.redeemedOffer.isSynced && book(answer, [action.redeemedOffer])),
        activeRedeemedOffers: [...answer.activeRedeemedOffers, action.redeemedOffer],
      }));
    case OFFLINE_REWARDS_SYNC_SUCCESS:
      return listAgain(state, answer => ({
        ...book(answer, action.takenOffers),
        expiredNotSyncedRedeemedOffers: without(answer.expiredNotSyncedRedeemedOffers, [
          ...action.takenOffers,
          ...action.refusedOffers,
        ]),
      }));
    case GET_REWARD_COUPON_STATUS_SUCCESS:
      if (action.isKeptInSight) return state;
      return listAgain(state, ({ activeRedeemedOffers }) => ({
        activeRedeemedOffers: without(activeRedeemedOffers, action.scannedOffers),
      }));
    case GET_REWARDS_POINTS_EXPIRATION:
      return { ...state, isPointsExpirationLoading: true };
    case GET_REWARDS_POINTS_EXPIRATION_SUCCESS:
      return { ...state, rewardsPointsExpiration: action.response, isPointsExpirationLoading: false };
    case GET_REWARDS_POINTS_EXPIRATION_FAILURE:
      return { ...state, isPointsExpirationLoading: false };
    case GET_REWARDS_GAMES:
      return { ...state, isRewardsGamesLoading: true, rewardsGamesError: null };
    case GET_REWARDS_GAMES_SUCCESS:
      return { ...state, rewardsGames: action.games, isRewardsGamesLoading: false, rewardsGamesError: null };
    case GET_REWARDS_GAMES_FAILURE:
      return { ...state, rewardsGames: [], isRewardsGamesLoading: false, rewardsGamesError: action.error };
    case ACTIVATE_PUNCH_CARD:
      return { ...state, isActivatePunchCardLoading: true, activatePunchCardError: null };
    case ACTIVATE_PUNCH_CARD_SUCCESS: {
      const rewardExtras = isCardActivated(action.status)
        ? optIn(state.rewardExtras, action.campaignId)
        : state.rewardExtras;
      return { ...state, rewardExtras, isActivatePunchCardLoading: false, activatePunchCardError: null };
    }
    case ACTIVATE_PUNCH_CARD_FAILURE:
      return { ...state, isActivatePunchCardLoading: false, activatePunchCardError: action.error };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}

type Counted = Pick<RootState, 'network' | 'rewards'>;

/** The offers that the customer can use now. */
export function getAvailableBonusOffersCount(
  shouldIncludeExtras: boolean,
  state: Counted | undefined = getStoreState(),
): number {
  if (!state) return 0;
  const { answer, bonusOffers, isLoading, error, rewardExtras, availableTobaccoOffersAndExtrasCount } = state.rewards;
  // What was kept from last time lacks the extras. Until all have come, and when they don't, nobody knows the number.
  const isHalfKnown = (isLoading || error !== null) && !answer?.rewardsResponse?.extras;
  if (shouldIncludeExtras && isHalfKnown) return 0;
  const isOnline = state.network.isOnline === true;
  const usable = isOnline ? bonusOffers : filterOfflineBonusOffers(bonusOffers);
  return (
    usable.filter(({ isRedeemed }) => !isRedeemed).length +
    (isOnline ? availableTobaccoOffersAndExtrasCount : 0) +
    (shouldIncludeExtras ? rewardExtras.length : 0)
  );
}

/** Until an answer has come, or the last one was found on the phone, nobody knows that there is nothing. */
export const getIsRewardsKnown = ({ rewards }: Pick<RootState, 'rewards'>): boolean =>
  rewards.answer?.rewardsResponse !== undefined;

/** False while the loyalty service is out of order. */
export const getIsRewardsAvailable = (state: Pick<RootState, 'session'> | undefined = getStoreState()): boolean =>
  state?.session.isRewardsAvailable ?? true;
