/*
 * Defines the actions for linking a reward card and for making and looking up a Google Wallet
 * pass. Each of the three requests has a success and a failure to answer it, and the failures
 * carry the error. The creators only build objects, apart from the last one, which has the shared
 * modal action opened with a fixed message.
 */
import type { ApiError } from '#/foundation/errors';
import type { Sent } from '#/foundation/sent';
import { openModalAction } from '#/state/actions/app/modal';

export const LINK_REWARD_CARD = 'LINK_REWARD_CARD';
export const LINK_REWARD_CARD_SUCCESS = 'LINK_REWARD_CARD_SUCCESS';
export const LINK_REWARD_CARD_FAIL = 'LINK_REWARD_CARD_FAIL';
export const GENERATE_GOOGLE_WALLET_PASS = 'GENERATE_GOOGLE_WALLET_PASS';
export const GENERATE_GOOGLE_WALLET_PASS_SUCCESS = 'GENERATE_GOOGLE_WALLET_PASS_SUCCESS';
/**
 * Has no blank at its end, unlike the failure of the lookup below. Comparing with the constants
 * instead of typed text keeps the two apart.
 */
export const GENERATE_GOOGLE_WALLET_PASS_FAILURE = 'GENERATE_GOOGLE_WALLET_PASS_FAILURE';
export const GET_GOOGLE_WALLET_PASS = 'GET_GOOGLE_WALLET_PASS';
export const GET_GOOGLE_WALLET_PASS_SUCCESS = 'GET_GOOGLE_WALLET_PASS_SUCCESS';
/** The blank at the end belongs to it. */
export const GET_GOOGLE_WALLET_PASS_FAILURE = 'GET_GOOGLE_WALLET_PASS_FAILURE ';

/**
 * Only the card number is required. Both customer ids may be null or left out, and they go into
 * the action unchanged.
 */
type LinkRewardCardRequest = {
  rewardCardNumber: string;
  customerId?: string | null;
  altCustomerId?: string | null;
};
/**
 * No parser fills in defaults here: the action carries the reply as it came, so `inWallet` may be
 * missing.
 */
export type GoogleWalletPassReply = Sent<{ inWallet: boolean }>;

export const linkRewardCardAction = (linkRewardCardRequest: LinkRewardCardRequest) =>
  ({ type: LINK_REWARD_CARD, linkRewardCardRequest }) as const;
export const linkRewardCardSuccessAction = () => ({ type: LINK_REWARD_CARD_SUCCESS }) as const;
export const linkRewardCardFailAction = (error: ApiError) => ({ type: LINK_REWARD_CARD_FAIL, error }) as const;

export const generateGoogleWalletPassAction = () => ({ type: GENERATE_GOOGLE_WALLET_PASS }) as const;
export const generateGoogleWalletPassSuccessAction = () => ({ type: GENERATE_GOOGLE_WALLET_PASS_SUCCESS }) as const;
export const generateGoogleWalletPassFailAction = (error: ApiError) =>
  ({ type: GENERATE_GOOGLE_WALLET_PASS_FAILURE, error }) as const;
export const getGoogleWalletPassAction = () => ({ type: GET_GOOGLE_WALLET_PASS }) as const;
export const getGoogleWalletPassSuccessAction = (getGoogleWalletPassResponse: GoogleWalletPassReply) =>
  ({ type: GET_GOOGLE_WALLET_PASS_SUCCESS, getGoogleWalletPassResponse }) as const;
export const getGoogleWalletPassFailureAction = (error: ApiError) =>
  ({ type: GET_GOOGLE_WALLET_PASS_FAILURE, error }) as const;

/**
 * Isn't tied to LINK_REWARD_CARD_SUCCESS: that action opens no dialog by itself, so this one has
 * to be dispatched as well.
 */
export const successModalOpenAction = () =>
  openModalAction('SUCCESS_MODAL', { content: 'Your card has been added to your account.', isAddGiftCard: true });
