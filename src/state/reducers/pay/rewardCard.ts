/*
 * Follows two requests about the rewards card: linking it, which attemptOf handles from three
 * lists of action types, and asking whether its pass is in the phone's wallet. The second adds its
 * answer to the fields of an Attempt.
 */
import type { AppAction } from '#/state/actions';
import * as card from '#/state/actions/pay/rewardCard';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { type Attempt, attemptOf, idle } from '#/state/reducers/attempt';

export const rewardCardReducer = attemptOf({
  starts: [card.LINK_REWARD_CARD],
  fails: [card.LINK_REWARD_CARD_FAIL],
  ends: [card.LINK_REWARD_CARD_SUCCESS],
});

type GoogleWalletPassState = Attempt & {
  /** The rewards card is in the wallet of the phone. */
  isRewardCardGooglePassActive: boolean;
};

const noPass: GoogleWalletPassState = { ...idle, isRewardCardGooglePassActive: false };

export function googleWalletPassReducer(state = noPass, action: AppAction): GoogleWalletPassState {
  switch (action.type) {
    case card.GET_GOOGLE_WALLET_PASS:
      return { ...state, isLoading: true };
    // Only a plain true counts, so an answer without inWallet means that the pass isn't there.
    case card.GET_GOOGLE_WALLET_PASS_SUCCESS:
      return { ...noPass, isRewardCardGooglePassActive: action.getGoogleWalletPassResponse.inWallet === true };
    // Built on noPass, so a failed request also forgets an earlier yes.
    case card.GET_GOOGLE_WALLET_PASS_FAILURE:
      return { ...noPass, error: action.error };
    case LOGOUT_SUCCESS:
      return noPass;
    default:
      return state;
  }
}
