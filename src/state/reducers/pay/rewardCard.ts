import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import * as card from '#/state/actions/pay/rewardCard';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type RewardCardState = { isLoading: boolean; error: ApiError | null };

const noLink: RewardCardState = { isLoading: false, error: null };

export function rewardCardReducer(state = noLink, action: AppAction): RewardCardState {
  switch (action.type) {
    case card.LINK_REWARD_CARD:
      return { ...state, isLoading: true };
    case card.LINK_REWARD_CARD_FAIL:
      return { error: action.error, isLoading: false };
    case card.LINK_REWARD_CARD_SUCCESS:
    case LOGOUT_SUCCESS:
      return noLink;
    default:
      return state;
  }
}

type GoogleWalletPassState = {
  isLoading: boolean;
  error: ApiError | null;
  /** The rewards card is in the wallet of the phone. */
  isRewardCardGooglePassActive: boolean;
};

const noPass: GoogleWalletPassState = { isLoading: false, error: null, isRewardCardGooglePassActive: false };

export function googleWalletPassReducer(state = noPass, action: AppAction): GoogleWalletPassState {
  switch (action.type) {
    case card.GET_GOOGLE_WALLET_PASS:
      return { ...state, isLoading: true };
    case card.GET_GOOGLE_WALLET_PASS_SUCCESS:
      return { ...noPass, isRewardCardGooglePassActive: action.getGoogleWalletPassResponse.inWallet === true };
    case card.GET_GOOGLE_WALLET_PASS_FAILURE:
      return { ...noPass, error: action.error };
    case LOGOUT_SUCCESS:
      return noPass;
    default:
      return state;
  }
}
